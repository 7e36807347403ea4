/*
 * Works out where title, grid, legend and footer lie, from top to bottom, all derived from the
 * side of one cell. Each part starts where the one above it ends, so the order of the steps
 * matters. The whole sheet is measured for one cell size at a time, and again with a smaller one
 * until the image keeps within the limits. Nothing is drawn here.
 */
#include "SheetLayout.h"

static int rounded(double value) { return int(std::lround(value)); }

static SheetLayout::Legend measureLegend(QPointF corner, double width, int cell, int colorCount, int columns)
{
    SheetLayout::Legend legend;
    // On a narrow sheet many columns would leave specks whose counts nobody can read.
    const int mostColumns = int(width / (1.55 * cell));
    // The lower bound wins even on a narrow sheet and keeps the divisor columns - 1 below from
    // becoming zero. A width of 480 with cells of 24 has room for int(480 / 37.2) = 12 columns, so
    // a style that asks for 20 gets 12.
    legend.columns = std::clamp(std::min(columns, mostColumns), 4, 40);
    legend.swatch = int(width / (legend.columns + 0.24 * (legend.columns - 1)));
    // Takes up what the rounding down of the swatch left over, so that the last column ends at the
    // right edge: 12 swatches of 32 in 480 leave 96 for 11 gaps.
    legend.columnGap = (width - legend.columns * legend.swatch) / (legend.columns - 1);
    legend.countFontSize = rounded(std::max(0.3 * legend.swatch, 7.0));
    legend.countGap = rounded(0.16 * legend.swatch);
    legend.rowGap = rounded(0.34 * legend.swatch);
    legend.rowHeight = legend.swatch + legend.countGap + 1.4 * legend.countFontSize;
    legend.headerFontSize = rounded(std::max(0.85 * cell, 12.0));
    legend.header = {corner, QSizeF(width, rounded(1.6 * legend.headerFontSize))};
    legend.firstSwatch = legend.header.bottomLeft() + QPointF(0, rounded(std::max(0.35 * cell, 6.0)));
    // Rounds up: 25 colours in 12 columns need 3 rows. Without colours the height stays 0, by
    // which the caller knows that there is no legend.
    if (const int rows = (colorCount + legend.columns - 1) / legend.columns; rows > 0)
        legend.height = rows * legend.rowHeight + (rows - 1) * legend.rowGap;
    return legend;
}

static SheetLayout::Footer measureFooter(const QRectF &frame, double contentBottom, int cell)
{
    SheetLayout::Footer footer;
    // These bounds are made for a screen. On the larger sheet for a printer the footer grows with the cells, so that it
    // looks as in the preview and can be read on paper.
    const double unit = std::max(1.0, cell / 24.0);
    const auto bounded = [unit](double value, double least, double most) {
        return rounded(std::clamp(value, least * unit, most * unit));
    };
    // Divided by the unit because bounded() multiplies its limits by it again. The 22 keeps this
    // lower limit below the upper one of 48, as std::clamp requires.
    const double smallest = std::min({0.075 * frame.width() / unit, 0.085 * frame.height() / unit, 22.0});
    const int avatar = bounded(std::max(1.5 * cell, 0.045 * frame.width()), smallest, 48);
    footer.avatar = avatar;
    footer.nameFontSize = bounded(0.44 * avatar, 11, 18);
    footer.subtitleFontSize = bounded(0.24 * avatar, 8.5, 12);
    footer.textGap = bounded(0.28 * avatar, 8, 14);
    footer.lineGap = bounded(0.06 * avatar, 2, 4);
    footer.padding = bounded(0.42 * avatar, 10, 18);
    const int content = std::max(avatar, footer.nameFontSize + footer.lineGap + footer.subtitleFontSize);
    const int height = content + 2 * bounded(0.26 * avatar, 6, 12);
    const int gapAbove = bounded(0.45 * avatar, 12, 22);
    footer.gapBelow = bounded(0.35 * avatar, 10, 18);
    footer.area = {frame.left(), contentBottom + gapAbove, frame.width(), double(height)};
    return footer;
}

static SheetLayout measureSheetLayout(int cell, QSize pattern, int colorCount, const BlueprintExportSettings &style)
{
    SheetLayout layout;
    // A thin line never vanishes: with cells of 24, a scale of 1 gives 1.32 and thus 1 pixel, a
    // scale of 2.6 gives 3.
    const auto lineWidth = [&](double scale) { return std::max(1, rounded(scale * 0.055 * cell)); };
    const double margin = rounded(std::max(0.9 * cell, 12.0));
    // The two extra cells are the ring of numbers, one on either side.
    const double width = double(pattern.width() + 2) * cell;
    const double height = double(pattern.height() + 2) * cell;

    layout.cell = cell;
    layout.baseLine = lineWidth(style.lineScale);
    layout.minorLine = lineWidth(style.minorLineScale);
    layout.majorLine = lineWidth(style.majorLineScale);
    layout.showsCodes = cell >= 13;

    layout.title.fontSize = rounded(std::max(1.05 * cell, 15.0));
    layout.title.padding = QSizeF(rounded(std::max(0.5 * cell, 10.0)), rounded(std::max(0.35 * cell, 8.0)));
    // A hidden title has neither height nor gap, so the frame moves up to the margin.
    const double titleHeight = style.showTitle ? 2 * layout.title.padding.height() + layout.title.fontSize : 0;
    const double titleGap = style.showTitle ? rounded(std::max(0.5 * cell, 8.0)) : 0;
    layout.title.bar = {margin, margin, width, titleHeight};

    layout.frame = {margin, layout.title.bar.bottom() + titleGap, width, height};
    layout.cells = layout.frame.adjusted(cell, cell, -cell, -cell);

    const double legendGap = rounded(std::max(0.8 * cell, 12.0));
    layout.legend =
        measureLegend(layout.frame.bottomLeft() + QPointF(0, legendGap), width, cell, colorCount, style.legendColumns);
    double bottom = layout.legend.height > 0 ? layout.legend.bottom() : layout.frame.bottom();

    // Measured in any case, but a hidden footer adds nothing to the height of the image.
    layout.footer = measureFooter(layout.frame, bottom, cell);
    if (style.showWatermark)
        bottom = layout.footer.area.bottom() + layout.footer.gapBelow;
    layout.image = QSize(int(std::ceil(2 * margin + width)), int(std::ceil(bottom + margin)));
    return layout;
}

SheetLayout computeSheetLayout(QSize pattern, int colorCount, const BlueprintExportSettings &style)
{
    constexpr int longestSide = 8192;
    constexpr qint64 mostPixels = 32'000'000;
    // Each size is measured anew, since the least font sizes and margins don't shrink along with
    // the cells. A pattern 200 cells wide needs 202 * 48 = 9696 pixels for its frame at a cell of
    // 48, so smaller cells are tried. This may go below the 4 that bounds the style's wish.
    for (int cell = std::clamp(style.cellSize, 4, 512); cell > 1; --cell) {
        const SheetLayout layout = measureSheetLayout(cell, pattern, colorCount, style);
        const QSize image = layout.image;
        if (std::max(image.width(), image.height()) <= longestSide
            && qint64(image.width()) * image.height() <= mostPixels)
            return layout;
    }
    return measureSheetLayout(1, pattern, colorCount, style);
}
