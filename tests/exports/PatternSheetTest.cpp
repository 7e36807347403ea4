/*
 * Checks the printed pattern sheet in the order in which it is made: a source is built from named
 * stripes, its beads are counted for the legend, the layout is computed from the pattern's size
 * and the number of colours, and the sheet is painted from both. The remaining tests cover the
 * common size of the codes and the reading and writing of the settings. Expected positions are
 * taken from the layout, so that painting and computing must agree.
 */
#include "exports/sheet/PatternSheet.h"
#include "exports/sheet/SheetLayout.h"
#include "exports/sheet/SheetLegend.h"
#include "exports/sheet/SheetText.h"

#include <QPainter>
#include <gtest/gtest.h>

static const QRgb white = 0xFFFFFFFF;

/// Columns of cells with these texts, each as wide as it is named.
static ExportSource stripes(const QList<std::pair<QString, int>> &columns, const QList<PixelColor> &palette,
                            int height = 1)
{
    PatternDocument document{.name = "Rose", .height = height, .colors = palette, .frames = {{.layers = {{}}}}};
    for (const auto &[text, width] : columns) {
        // The document's width is also the counter: each stripe starts where the last one ended,
        // and the end is fixed before the width begins to grow.
        for (const int end = document.width + width; document.width < end; ++document.width) {
            for (int y = 0; y < height; ++y)
                document.frames[0].layers[0].pixels.set(document.width, y, text);
        }
    }
    return *exportSourceOf(document);
}

static std::string legendOf(const ExportSource &source)
{
    QStringList beads;
    for (const SheetLegendEntry &entry : buildSheetLegend(source).entries)
        beads += QString("%1 %2").arg(entry.code).arg(entry.count);
    return beads.join(", ").toStdString();
}

TEST(PatternSheet, namesAndCountsEachBeadAsTheEditorDoes)
{
    // A02 and B09 share a colour on purpose: beads placed by code must stay apart in the legend.
    // Codes outside the palette are counted too, and the three empty cells are not.
    const QList<PixelColor> palette{{"A02", "#FF0000"}, {"A01", "#0000FF"}, {"B09", "#FF0000"}};
    ExportSource source = stripes({{"A01", 3}, {"#aabbcc", 2}, {"lost", 1}, {"", 3}, {"A02", 2}, {"B09", 2}}, palette);
    EXPECT_EQ(legendOf(source), "A01 3, A02 2, B09 2, AABBCC 2, lost 1") << "people buy by these numbers";
    // A cell given only as a colour counts as the first bead of that colour, so 2 and 1 make 3 of
    // A02 and none of B09.
    EXPECT_EQ(legendOf(stripes({{"#FF0000", 2}, {"A02", 1}}, palette)), "A02 3");
    source.codes.set(-1, 0, "A01"); // beside the canvas
    // A bead beside the canvas must not slip into the count when the pattern is mirrored.
    EXPECT_EQ(legendOf(source), legendOf(mirrored(source)));
}

TEST(PatternSheet, countsBeadsWhoseLayerShowsThroughOnce)
{
    PatternDocument document;
    document.width = 3;
    document.height = 1;
    document.colors = {{"A01", "#0000FF"}, {"A02", "#FFFFFF"}, {"B01", "#FF0000"}};
    document.frames.resize(1);
    PatternLayer below, above;
    below.pixels.set(0, 0, "A01");
    below.pixels.set(1, 0, "A02");
    above.zIndex = 1;
    // The upper layer is half transparent, so the colours that are seen are mixtures. Each cell
    // still takes one bead, that of the upper layer, and the legend shows its pure red.
    above.opacity = 0.5;
    for (const int x : {0, 1, 2})
        above.pixels.set(x, 0, "B01");
    document.frames.first().layers = {below, above};

    const QList<SheetLegendEntry> legend = buildSheetLegend(*exportSourceOf(document)).entries;
    ASSERT_EQ(legend.size(), 1);
    EXPECT_EQ(legend[0].code, "B01");
    EXPECT_EQ(legend[0].count, 3);
    EXPECT_EQ(legend[0].color, 0xFFFF0000);
}

TEST(PatternSheet, findsRoomForEveryPattern)
{
    // A height of 0 means that it isn't compared. Cells are 24 pixels where there is room and
    // shrink for large patterns, down to 1, even when the sheet then grows to 9026.
    const struct {
        QSize pattern;
        int colors;
        int cell;
        QSize image;
    } cases[] = {
        {{30, 30}, 12, 24, {812, 1056}},
        {{400, 400}, 40, 12, {4848, 5722}}, // 13 would take too many pixels
        {{9000, 10}, 1, 1, {9026, 0}}, // nothing smaller is left
    };
    for (const auto &[pattern, colors, cell, image] : cases) {
        const SheetLayout layout = computeSheetLayout(pattern, colors, {});
        EXPECT_EQ(layout.cell, cell);
        EXPECT_EQ(layout.image.width(), image.width());
        if (image.height())
            EXPECT_EQ(layout.image.height(), image.height());
    }

    // A few wide colours, not a row of specks; and the file looks like its preview.
    BlueprintExportSettings style;
    const SheetLayout preview = computeSheetLayout({10, 10}, 16, style);
    const SheetLayout file = computeSheetLayout({10, 10}, 16, copyForOutput(style));
    EXPECT_GE(preview.legend.swatch, preview.cell);
    // The copy for the file is twice as large as the preview. Rounding may shift the footer by a
    // few pixels, hence the tolerance of 4.
    EXPECT_NEAR(file.footer.area.height(), 2 * preview.footer.area.height(), 4);

    BlueprintExportSettings bare;
    bare.showTitle = bare.showWatermark = false;
    const SheetLayout layout = computeSheetLayout({10, 10}, 0, bare);
    EXPECT_EQ(layout.frame.topLeft(), QPointF(22, 22));
    // Ten cells and one more on each side for the numbers make 12 × 24 = 288, and a margin of 22
    // all round brings it to 332.
    EXPECT_EQ(layout.image, QSize(12 * 24 + 44, 12 * 24 + 44));
}

TEST(PatternSheet, drawsEachCellWhereItsNumbersSay)
{
    const ExportSource source = stripes({{"#0000FF", 3}, {"", 1}, {"#FF0000", 2}}, {}, 4);
    for (const bool isMirrored : {false, true}) {
        // Mirroring doesn't change the size, so one layout serves both sheets.
        const SheetLayout layout = computeSheetLayout(source.size(), 2, {});
        const QImage sheet = renderPatternSheet(isMirrored ? mirrored(source) : source, {});
        ASSERT_EQ(sheet.size(), layout.image);
        for (int x = 0; x < 6; ++x) {
            // Beside the code and the lines.
            const QPoint place = (layout.cells.topLeft() + QPointF(x * layout.cell + 3, 2 * layout.cell + 3)).toPoint();
            // Read from the source as it was before mirroring: column 0 of the mirrored sheet must
            // show column 5. An empty cell appears as white paper.
            const QRgb color = source.cells.pixel(isMirrored ? 5 - x : x, 2);
            EXPECT_EQ(sheet.pixel(place), qAlpha(color) ? color : white) << x;
        }
    }
}

TEST(PatternSheet, writesAllUsualCodesInOneSize)
{
    QImage sheet(1, 1, QImage::Format_RGB32);
    QPainter painter(&sheet);
    const SheetText text(painter, {});
    // Finds one size of text for all the codes in a box of 36 by 36, starting from 24. M12 is
    // wider than F11 and therefore decides for both, but a very long code may not pull the rest
    // below half.
    const auto sizeOf = [&](const QStringList &codes) { return text.commonSize(codes, {36, 36}, {.size = 24}); };
    EXPECT_LT(sizeOf({"F11", "M12"}), sizeOf({"F11"}));
    EXPECT_EQ(sizeOf({"F11", "M12"}), sizeOf({"M12"}));
    EXPECT_GT(sizeOf({"F11", "AABBCCDD"}), sizeOf({"F11"}) / 2) << "one odd code doesn't spoil the others";
}

TEST(PatternSheet, keepsItsSettingsAsFarAsTheyMakeSense)
{
    BlueprintExportSettings settings;
    const QJsonObject written = writeSheetSettings(settings);
    EXPECT_EQ(written.size(), 31); // fields without a value are left out
    // Colours are written as unsigned numbers: 4292863212 is 0xFFDFE4EC, the default that is
    // expected again below.
    EXPECT_EQ(written["gridColor"].toDouble(), 4292863212.0);
    EXPECT_EQ(written["indexStagger"], 2);

    // Settings of version 1 are passed over as a whole, so the cell size of 30 isn't taken.
    readSheetSettings({{"version", 1}, {"cellSize", 30}}, settings);
    EXPECT_EQ(settings, BlueprintExportSettings());

    // Numbers out of range are brought to a usable value: 900 becomes 48 and -4 becomes 1. A
    // colour that isn't a number leaves the default, while 4278190335 is read as 0xFF0000FF.
    readSheetSettings({{"version", 2.0},
                       {"cellSize", 900},
                       {"legendColumns", 0},
                       {"minorInterval", -4},
                       {"gridColor", "red"},
                       {"majorGridColor", 4278190335.0},
                       {"indexStagger", 4},
                       {"titleAlign", -1}},
                      settings);
    EXPECT_EQ(settings.cellSize, 48);
    EXPECT_EQ(settings.legendColumns, 6);
    EXPECT_EQ(settings.minorInterval, 1);
    EXPECT_EQ(settings.gridColor, 0xFFDFE4EC);
    EXPECT_EQ(settings.majorGridColor, 0xFF0000FF);
    EXPECT_EQ(settings.indexStagger, BlueprintIndexStagger::every5);
    EXPECT_EQ(settings.titleAlign, BlueprintTitleAlign::center);

    // Text in place of a number throws here. The cell size was read before that and keeps its new
    // value of 20, so a caller who catches the error holds partly changed settings.
    EXPECT_THROW(readSheetSettings({{"version", 2}, {"cellSize", 20}, {"minorInterval", "x"}}, settings), RecordError);
    EXPECT_EQ(settings.cellSize, 20);
}
