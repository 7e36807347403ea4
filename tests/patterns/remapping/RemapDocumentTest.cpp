/*
 * Checks how a target palette is cleaned up, how the cells of a document move to it, and how a
 * document is cut down to fewer colours. The helpers turn a list of codes into a one-row document
 * and read its first layer back as a list, so input and result can be compared cell by cell.
 */
#include "patterns/remapping/RemapDocument.h"

#include "core/failure/Failure.h"

#include <gtest/gtest.h>

static constexpr auto euclidean = PaletteMatchAlgorithm::euclidean;

/// A document with one row of cells.
static PatternDocument documentOf(const QList<PixelColor> &colors, const QStringList &cells)
{
    PatternDocument document{.colors = colors};
    PatternLayer layer;
    for (int x = 0; x < cells.size(); ++x)
        layer.pixels.set(x, 0, cells[x]);
    document.frames += PatternFrame{.layers = {layer}};
    return document;
}

// The tests compare these lists in order, so they rely on visit() going through the row from left
// to right.
static QStringList cellsOf(const PatternDocument &document)
{
    QStringList cells;
    document.frames[0].layers[0].pixels.visit([&](int, int, const QString &code) { cells += code; });
    return cells;
}

TEST(PrepareTargetPalette, LetsEachColorAndCodeStandOnce)
{
    // B repeats the colour of A in other letters and is dropped. Codes that differ only in case
    // count as equal, so A1 becomes A11. In the last case C11 is taken, which sends the repeated
    // C1 to C12 and the next one to C13.
    const struct {
        QList<PixelColor> palette, prepared;
    } cases[] = {
        {{{"A", "#ff0000"}, {"B", "#FF0000"}, {"C", "00FF00"}}, {{"A", "#ff0000"}, {"C", "00FF00"}}},
        {{{"a1", "#000001"}, {"A1", "#000002"}}, {{"a1", "#000001"}, {"A11", "#000002"}}},
        // The real C11 keeps its code.
        {{{"C1", "#000001"}, {"C1", "#000002"}, {"C11", "#000003"}, {"C1", "#000004"}},
         {{"C1", "#000001"}, {"C12", "#000002"}, {"C11", "#000003"}, {"C13", "#000004"}}},
    };
    for (const auto &[palette, prepared] : cases)
        EXPECT_EQ(prepareTargetPalette(palette), prepared);
}

TEST(RemapDocument, GivesEveryCellTheNearestColor)
{
    // P03 lies equally far from S and T, and the earlier one wins. "#12345" and "lost" give no
    // readable colour and end at K.
    const PatternDocument document = documentOf({{"P01", "#FF1010"}, {"P02", "#0000F0"}, {"P03", "#808080"}},
                                                {"P01", "P02", "P03", "#00FF00", "#12345", "lost"});
    const QList<PixelColor> target{{"K", "#000000"}, {"W", "#FFFFFF"}, {"R", "#FF0000"}, {"G", "#00F000"},
                                   {"B", "#0000FF"}, {"S", "#7F7F7F"}, {"T", "#818181"}};
    const PatternDocument remapped = remapDocumentPalette(euclidean, target, document);
    EXPECT_EQ(cellsOf(remapped), (QStringList{"R", "B", "S", "G", "K", "K"}));
    EXPECT_EQ(remapped.colors, target);
    EXPECT_TRUE(remapped.updatedAt.isValid());

    // An empty target leaves the cells as they are, while an unreadable colour in the target makes
    // the whole call fail.
    EXPECT_EQ(cellsOf(remapDocumentPalette(euclidean, {}, document)), cellsOf(document));
    EXPECT_THROW(remapDocumentPalette(euclidean, {{"R", "#GG0000"}}, document), Failure);
}

TEST(RemapDocument, StoresEveryFormOfAColorAsSixDigits)
{
    const QList<PixelColor> target{{"R", "FF000080"}, {"B", "#0000ff"}, {"G", " 00fF00"}};
    const PatternDocument remapped = remapDocumentPalette(euclidean, target, documentOf({}, {"#FE0000"}));
    EXPECT_EQ(remapped.colors, (QList<PixelColor>{{"R", "#FF0000"}, {"B", "#0000FF"}, {"G", "#00FF00"}}));
    EXPECT_EQ(cellsOf(remapped), QStringList{"R"});
}

TEST(RemapDocument, UsesOnlyColorsThatTheDocumentCanHold)
{
    // The cell has the colour of the last entry, as 4AF is 1199 in hexadecimal. Even if that entry
    // is cut off, the cell must get a code that the shortened palette still holds.
    QList<PixelColor> target;
    for (int i = 0; i < 1200; ++i)
        target += {QString("N%1").arg(i), QString("#%1").arg(i, 6, 16, QChar('0'))};
    const PatternDocument remapped = remapDocumentPalette(euclidean, target, documentOf({}, {"#0004AF"}));
    EXPECT_EQ(remapped.colors.size(), PatternDocument::mostColors);
    EXPECT_TRUE(std::ranges::count(remapped.colors, cellsOf(remapped)[0], &PixelColor::code));
}

TEST(LimitDocumentColors, KeepsTheMostUsedOnes)
{
    const PatternDocument document =
        documentOf({{"C", "#0000F0"}, {"B", "#0000FF"}, {"A", "#FF0000"}}, {"A", "A", "A", "B", "B", "C"});
    const PatternDocument limited = limitDocumentColors(document, 2, euclidean);
    // C is used once and goes; its cell moves to B, the nearer blue. What is left keeps the order
    // of the document, not that of use.
    EXPECT_EQ(limited.colors, (QList<PixelColor>{{"B", "#0000FF"}, {"A", "#FF0000"}}));
    EXPECT_EQ(cellsOf(limited), (QStringList{"A", "A", "A", "B", "B", "B"}));
    EXPECT_EQ(limitDocumentColors(document, 3, euclidean).colors, document.colors);
}
