#include "conversion/extractor/ColorBudget.h"
#include "DrawnGrid.h"

#include <gtest/gtest.h>

TEST(ColorBudget, KeepsTheBeadsThatAreMissedMost)
{
    const PreparedPalette palette({{"w", "#FFFFFF"},
                                   {"v", "#F4F4F4"},
                                   {"s", "#F0C8A8"},
                                   {"t", "#ECC8B0"},
                                   {"r", "#E02020"},
                                   {"q", "#D02828"},
                                   {"p", "#C03030"},
                                   {"o", "#B01818"},
                                   {"k", "#101010"}});
    const struct {
        int budget;
        const char *cells, *kept;
    } cases[] = {
        {4, "wwsstrrk", "wsrk"},
        {2, "wsrk", "wsrk"}, // never fewer than four
        {9, "wwsstrrk", "wstrk"},
        // Strong colours, however many, don't drive out the pale ones,
        {4, "wwwwssssrrqqppookk", "wsqk"},
        // nor do large even areas drive out a detail.
        {4, "wwwwwvvvvvvvsssssssttttttttK", "wvtk"},
        {4, "........", ""},
    };
    for (const auto &[budget, cells, expected] : cases) {
        QString kept;
        for (const int bead : reduceToBudget(cellsOf(cells, palette), palette, budget))
            kept += palette[bead].code;
        EXPECT_EQ(kept.toStdString(), expected) << cells << " with " << budget;
    }
}
