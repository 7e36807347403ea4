/*
 * Checks how adaptDocumentToColorSystem repaints a pattern in the colours of another system.
 * documentWith() lays counted runs of values into one row, the function under test maps them to
 * the target codes, and cellsOf() and codesOf() turn the result back into short lists to compare.
 * Along the way the tests pin down the mapping rows, the user's own choices, the merging of rare
 * colours and the limit on the palette's size.
 */
#include "beads/adaptation/AdaptDocument.h"

#include <gtest/gtest.h>

namespace {

/// A document whose single layer holds the values in one row, each as often as said.
PatternDocument documentWith(const QList<std::pair<QString, int>> &values, const QList<PixelColor> &colors)
{
    PatternLayer layer;
    int x = 0;
    // x runs on across all values, so {{"B", 2}, {"A", 5}} fills columns 0 to 1 with B and 2 to 6
    // with A.
    for (const auto &[value, cells] : values) {
        for (int i = 0; i < cells; ++i)
            layer.pixels.set(x++, 0, value);
    }
    PatternFrame frame;
    frame.layers = {layer};
    PatternDocument document;
    document.colors = colors;
    document.frames = {frame};
    return document;
}

/// The values of the first layer's cells from left to right, without repetitions.
QStringList cellsOf(const PatternDocument &document)
{
    QStringList values;
    // Stops at the first empty cell, so it suits only rows without gaps, as documentWith() makes
    // them.
    for (int x = 0; !document.frames[0].layers[0].pixels.at(x, 0).isEmpty(); ++x) {
        // Only neighbours are compared, so A A B A gives A B A. For the first cell the index is
        // -1, for which value() returns an empty string instead of failing.
        if (const QString value = document.frames[0].layers[0].pixels.at(x, 0);
            values.value(values.size() - 1) != value)
            values += value;
    }
    return values;
}

QStringList codesOf(const QList<PixelColor> &palette)
{
    QStringList codes;
    for (const PixelColor &entry : palette)
        codes += entry.code;
    return codes;
}

// Each source colour is a slightly darker red, blue or green of the target, so its nearest
// neighbour is plain.
const QList<PixelColor> source = {{"A", "#F00000"}, {"B", "#0000F0"}, {"C", "#00F000"}};
const QList<PixelColor> target = {{"T1", "#FFFFFF"}, {"T2", "#0000FF"}, {"T3", "#FF0000"}, {"T4", "#00FF00"}};

} // namespace

TEST(AdaptDocument, PaintsEveryColorInTheNearestOneOfTheSystem)
{
    PatternDocument document = documentWith({{"B", 2}, {"A", 5}, {"#01f001", 1}, {"unknown", 3}}, source);
    // A second frame with nine cells of C shows that all frames are painted and counted; column 8
    // is its last cell.
    document.frames += documentWith({{"C", 9}}, source).frames;

    const AdaptationResult result = adaptDocumentToColorSystem("mard", document, target);
    EXPECT_EQ(cellsOf(result.document), (QStringList{"T2", "T3", "T4", "unknown"}));
    EXPECT_EQ(result.document.frames[1].layers[0].pixels.at(8, 0), "T4");
    // The palette holds only codes that are in use, each once: T1 is missing, and T4 appears once
    // though both C and #01f001 lead to it.
    EXPECT_EQ(codesOf(result.document.colors), (QStringList{"T2", "T3", "T4"}));
    EXPECT_EQ(result.document.beadBrandKey, "mard");
    EXPECT_TRUE(result.document.paletteAdaptedAt);
    // Counts the source values that could be matched: A, B, C and #01f001. The value "unknown" is
    // no colour, keeps its cells and gets no row.
    EXPECT_EQ(result.usedColorCount, 4);

    QStringList rows;
    for (const ColorMappingRow &row : result.rows)
        rows += row.sourceCode + ">" + row.targetCode;
    // Sorted by number of cells over all frames: 9, 5, 2 and 1.
    EXPECT_EQ(rows, (QStringList{"C>T4", "A>T3", "B>T2", "#01f001>T4"}));
    EXPECT_EQ(cellsOf(document).first(), "B") << "the original must stay as it was";
}

TEST(AdaptDocument, FollowsTheUsersChoiceWhileTheSystemHasIt)
{
    const PatternDocument document = documentWith({{"A", 2}, {"B", 1}}, source);
    AdaptationOptions options;
    // T1 is far from the red of A but is taken because the user chose it. The system has no
    // "gone", so B falls back to its nearest colour, T2, and its row is not marked as manual.
    options.manualChoices = {{"A", "T1"}, {"B", "gone"}};
    const AdaptationResult result = adaptDocumentToColorSystem("mard", document, target, options);
    EXPECT_EQ(cellsOf(result.document), (QStringList{"T1", "T2"}));
    EXPECT_TRUE(result.rows[0].manual);
    // T1's #FFFFFF with full opacity in the top byte.
    EXPECT_EQ(result.rows[0].targetColor, 0xFFFFFFFF);
    EXPECT_FALSE(result.rows[1].manual);
}

TEST(AdaptDocument, NeverTakesAColorWithoutACodeForTheUsersChoice)
{
    // Hides the list of the same name above. No choice is passed for A, so its red has to become
    // T3 as the nearest colour.
    const QList<PixelColor> target = {{"", "#FFFFFF"}, {"T3", "#FF0000"}};
    EXPECT_EQ(cellsOf(adaptDocumentToColorSystem("mard", documentWith({{"A", 2}}, source), target).document),
              QStringList("T3"));
}

TEST(AdaptDocument, MergesColorsWithTooFewCellsOnlyWhenAsked)
{
    // The second and third case mark the default limit: three cells are merged, four are not. In
    // the second, B's three cells move to T3, which makes one merged colour and three changed
    // cells.
    const struct {
        QList<std::pair<QString, int>> values;
        bool merge;
        QStringList cells;
        int mergedColors, changedCells;
    } cases[] = {
        {{{"A", 10}, {"B", 3}}, false, {"T3", "T2"}, 0, 0},
        {{{"A", 10}, {"B", 3}}, true, {"T3"}, 1, 3},
        {{{"A", 10}, {"B", 4}}, true, {"T3", "T2"}, 0, 0},
        {{{"A", 3}, {"B", 1}}, true, {"T3", "T2"}, 0, 0}, // nothing to merge into
    };
    for (const auto &[values, merge, cells, mergedColors, changedCells] : cases) {
        AdaptationOptions options;
        options.mergeRareColors = merge;
        const AdaptationResult result =
            adaptDocumentToColorSystem("mard", documentWith(values, source), target, options);
        EXPECT_EQ(cellsOf(result.document), cells);
        // A colour that was merged away must leave the palette too, not only the cells.
        EXPECT_EQ(result.document.colors.size(), cells.size());
        EXPECT_EQ(result.mergedColorCount, mergedColors);
        EXPECT_EQ(result.changedPixelCount, changedCells);
    }
}

TEST(AdaptDocument, EveryCellKeepsItsColorInASystemWithACodeTwice)
{
    const PatternDocument document = documentWith({{"A", 1}}, source);
    // A cell stores just the code, so an X could be read back as red or as blue. Red would be
    // nearest to A's #F00000, but the code that stands for a single colour is taken instead.
    const QList<PixelColor> twice = {{"X", "#FF0000"}, {"Y", "#C00000"}, {"X", "#0000FF"}};
    const AdaptationResult result = adaptDocumentToColorSystem("custom:1", document, twice);
    EXPECT_EQ(result.document.colors, (QList<PixelColor>{{"Y", "#C00000"}}));
    EXPECT_EQ(cellsOf(result.document), QStringList("Y"));
}

TEST(AdaptDocument, HoldsEveryCodeOfItsCellsHoweverManyColorsThereAre)
{
    AdaptationOptions options;
    options.algorithm = PaletteMatchAlgorithm::euclidean; // the fastest
    QList<PixelColor> large;
    QList<std::pair<QString, int>> values;
    // Steps of 100 give 1200 different colours, from #000000 to #01d45c. The cells hold the
    // colours themselves and not codes, so each one has an exact partner in the system.
    for (int i = 0; i < 1200; ++i) {
        large.append({QString::number(i), QString("#%1").arg(i * 100, 6, 16, QChar('0'))});
        values.append({large.last().color, 1});
    }
    // With no cells at all the palette is filled from the system and cut at 999.
    EXPECT_EQ(adaptDocumentToColorSystem("custom:1", documentWith({}, {}), large, options).document.colors.size(), 999);

    const PatternDocument adapted =
        adaptDocumentToColorSystem("custom:1", documentWith(values, {}), large, options).document;
    // 1200 exact matches would need 1200 codes, so some cells have to share a colour. The loop
    // below checks that none kept a code that the palette had no room for.
    EXPECT_LE(adapted.colors.size(), 999);
    const QStringList codes = codesOf(adapted.colors);
    for (const QString &value : cellsOf(adapted))
        ASSERT_TRUE(codes.contains(value)) << value.toStdString();
}
