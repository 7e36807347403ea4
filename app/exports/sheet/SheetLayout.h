#pragma once

#include "exports/sheet/SheetStyle.h"

#include <QRectF>

/// Where everything lies on a pattern sheet, in its pixels.
struct SheetLayout {
    int cell = 0;
    QSize image;

    /// The grid with the ring of numbers around it.
    QRectF frame;
    /// Only the cells.
    QRectF cells;
    int baseLine = 0;
    int minorLine = 0;
    int majorLine = 0;
    bool showsCodes = false;

    struct Title {
        QRectF bar;
        int fontSize = 0;
        QSizeF padding;
    } title;

    struct Legend {
        QRectF header;
        int headerFontSize = 0;
        QPointF firstSwatch;
        int columns = 0;
        int swatch = 0;
        double columnGap = 0;
        double rowGap = 0;
        double rowHeight = 0;
        /// Of all rows; 0 without colours.
        double height = 0;
        int countFontSize = 0;
        int countGap = 0;

        QPointF placeOf(int index) const
        {
            return firstSwatch
                + QPointF(index % columns * (swatch + columnGap), index / columns * (rowHeight + rowGap));
        }
        double bottom() const { return firstSwatch.y() + height; }
    } legend;

    struct Footer {
        QRectF area;
        int gapBelow = 0;
        int avatar = 0;
        int nameFontSize = 0;
        int subtitleFontSize = 0;
        int textGap = 0;
        int lineGap = 0;
        int padding = 0;
    } footer;
};

/// Takes smaller cells than the style asks for where the picture would become too large.
SheetLayout computeSheetLayout(QSize pattern, int colorCount, const BlueprintExportSettings &style);
