/*
 * Checks how palettes are reordered and extended. The functions return a new list, which is
 * compared by its codes or as a whole.
 */
#include "editor/colors/PaletteEdits.h"

#include <gtest/gtest.h>

/// A palette with one-letter codes, each with a colour of its own.
static QList<PixelColor> palette(const QString &codes)
{
    // The colour comes from the letter's character code: A is 0x41 and gets #000041.
    QList<PixelColor> colors;
    for (const QChar code : codes)
        colors += {code, QString("#0000%1").arg(code.unicode(), 2, 16, QChar('0'))};
    return colors;
}

static QString codesOf(const QList<PixelColor> &colors)
{
    QString codes;
    for (const PixelColor &entry : colors)
        codes += entry.code;
    return codes;
}

TEST(PaletteEdits, AMovedColorLandsBeforeItsTarget)
{
    // D before B turns ABCD into ADBC. Without a known target the colour goes to the end, as in
    // ACDB.
    const struct {
        const char *moved;
        const char *target;
        const char *after;
    } cases[] = {
        {"A", "C", "BACD"}, {"D", "B", "ADBC"}, {"A", "A", "ABCD"}, {"X", "B", "ABCD"}, // the document lacks it
        {"B", "X", "ACDB"},
    };
    for (const auto &[moved, target, after] : cases)
        EXPECT_EQ(codesOf(withColorBefore(palette("ABCD"), moved, target)), after) << moved << " to " << target;
    // The named colours lead in the order given, X is skipped, and the others keep their order.
    EXPECT_EQ(codesOf(withColorsFirst(palette("ABCD"), {"D", "B", "X"})), "BDAC");
}

TEST(PaletteEdits, OnlyNewColorsAreAddedAndOnlyWhileThereIsRoom)
{
    EXPECT_EQ(withColor(palette("AB"), palette("C").first()), palette("ABC"));
    // The code decides, not the colour: a second A is refused even with another shade.
    EXPECT_EQ(withColor(palette("AB"), {"A", "#123456"}), palette("AB"));
    EXPECT_EQ(withColor(palette("AB"), {"C", "#000041"}).size(), 3) << "it looks like A, but is another bead";

    QList<PixelColor> full;
    for (int i = 0; i < PatternDocument::mostColors; ++i)
        full += {QString::number(i), QString("#%1").arg(i, 6, 16, QChar('0'))};
    EXPECT_EQ(withColor(full, {"X", "#FFFFFF"}), full);
}
