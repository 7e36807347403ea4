#include "SheetLayout.h"

static int rounded(double value) { return int(std::lround(value)); }

static int footerGapBelow(int avatar) { return rounded(std::clamp(0.35 * avatar, 10.0, 18.0)); }

static SheetLayout::Legend measureLegend(QPointF corner, double width, int cell, int colorCount, int columns)
{
    SheetLayout::Legend legend;
    legend.columns = std::clamp(columns, 4, 40);
    legend.swatch = int(width / (legend.columns + 0.24 * (legend.columns - 1)));
    legend.columnGap = (width - legend.columns * legend.swatch) / (legend.columns - 1);
    legend.countFontSize = rounded(std::max(0.3 * legend.swatch, 7.0));
    legend.countGap = rounded(0.16 * legend.swatch);
    legend.rowGap = rounded(0.34 * legend.swatch);
    legend.rowHeight = legend.swatch + legend.countGap + 1.4 * legend.countFontSize;
    legend.headerFontSize = rounded(std::max(0.85 * cell, 12.0));
    legend.header = {corner, QSizeF(width, rounded(1.6 * legend.headerFontSize))};
    legend.firstSwatch = legend.header.bottomLeft() + QPointF(0, rounded(std::max(0.35 * cell, 6.0)));
    if (const int rows = (colorCount + legend.columns - 1) / legend.columns; rows > 0)
        legend.height = rows * legend.rowHeight + (rows - 1) * legend.rowGap;
    return legend;
}

static SheetLayout::Footer measureFooter(const QRectF &frame, double contentBottom, int cell)
{
    SheetLayout::Footer footer;
    const double smallest = std::min({0.075 * frame.width(), 0.085 * frame.height(), 22.0});
    const int avatar = rounded(std::clamp(std::max(1.5 * cell, 0.045 * frame.width()), smallest, 48.0));
    footer.avatar = avatar;
    footer.nameFontSize = rounded(std::clamp(0.44 * avatar, 11.0, 18.0));
    footer.subtitleFontSize = rounded(std::clamp(0.24 * avatar, 8.5, 12.0));
    footer.textGap = rounded(std::clamp(0.28 * avatar, 8.0, 14.0));
    footer.lineGap = rounded(std::clamp(0.06 * avatar, 2.0, 4.0));
    footer.padding = rounded(std::clamp(0.42 * avatar, 10.0, 18.0));
    const int content = std::max(avatar, footer.nameFontSize + footer.lineGap + footer.subtitleFontSize);
    const int height = content + 2 * rounded(std::clamp(0.26 * avatar, 6.0, 12.0));
    const int gapAbove = rounded(std::clamp(0.45 * avatar, 12.0, 22.0));
    footer.area = {frame.left(), contentBottom + gapAbove, frame.width(), double(height)};
    return footer;
}

static SheetLayout measureSheetLayout(int cell, QSize pattern, int colorCount, const BlueprintExportSettings &style)
{
    SheetLayout layout;
    const auto lineWidth = [&](double scale) { return std::max(1, rounded(scale * 0.055 * cell)); };
    const double margin = rounded(std::max(0.9 * cell, 12.0));
    const double width = double(pattern.width() + 2) * cell;
    const double height = double(pattern.height() + 2) * cell;

    layout.cell = cell;
    layout.baseLine = lineWidth(style.lineScale);
    layout.minorLine = lineWidth(style.minorLineScale);
    layout.majorLine = lineWidth(style.majorLineScale);
    layout.showsCodes = cell >= 13;

    layout.title.fontSize = rounded(std::max(1.05 * cell, 15.0));
    layout.title.padding = QSizeF(rounded(std::max(0.5 * cell, 10.0)), rounded(std::max(0.35 * cell, 8.0)));
    const double titleHeight = style.showTitle ? 2 * layout.title.padding.height() + layout.title.fontSize : 0;
    const double titleGap = style.showTitle ? rounded(std::max(0.5 * cell, 8.0)) : 0;
    layout.title.bar = {margin, margin, width, titleHeight};

    layout.frame = {margin, layout.title.bar.bottom() + titleGap, width, height};
    layout.cells = layout.frame.adjusted(cell, cell, -cell, -cell);

    const double legendGap = rounded(std::max(0.8 * cell, 12.0));
    layout.legend =
        measureLegend(layout.frame.bottomLeft() + QPointF(0, legendGap), width, cell, colorCount, style.legendColumns);
    double bottom = layout.legend.height > 0 ? layout.legend.bottom() : layout.frame.bottom();

    layout.footer = measureFooter(layout.frame, bottom, cell);
    if (style.showWatermark)
        bottom = layout.footer.area.bottom() + footerGapBelow(layout.footer.avatar);
    layout.image = QSize(int(std::ceil(2 * margin + width)), int(std::ceil(bottom + margin)));
    return layout;
}

SheetLayout computeSheetLayout(QSize pattern, int colorCount, const BlueprintExportSettings &style)
{
    constexpr int longestSide = 8192;
    constexpr qint64 mostPixels = 32'000'000;
    for (int cell = std::clamp(style.cellSize, 4, 512); cell > 1; --cell) {
        const SheetLayout layout = measureSheetLayout(cell, pattern, colorCount, style);
        const QSize image = layout.image;
        if (std::max(image.width(), image.height()) <= longestSide
            && qint64(image.width()) * image.height() <= mostPixels)
            return layout;
    }
    return measureSheetLayout(1, pattern, colorCount, style);
}
