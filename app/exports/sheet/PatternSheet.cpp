/*
 * Draws a complete pattern sheet: title, numbered grid, legend and watermark. The legend is built
 * first because the layout needs its number of beads, and the layout then gives the places and
 * sizes that the drawing starts from. Ground and cells are written straight into the image's
 * memory, row by row in parallel; only then is a QPainter opened on the sheet for what lies on
 * top. The legend also links the cells to their looks, since its order is that of the prepared
 * tiles.
 */
#include "PatternSheet.h"

#include "core/tasks/ParallelFor.h"
#include "exports/sheet/SheetLayout.h"
#include "exports/sheet/SheetLegend.h"
#include "exports/sheet/SheetText.h"
#include "exports/sheet/WatermarkFooter.h"

#include <QPainter>
#include <cstring>

namespace {

constexpr QRgb white = 0xFFFFFFFF;
constexpr QRgb quietText = 0xFF374151;

// Holds only references, so the sheet and all that describes it must outlive the painter.
class SheetPainter {
public:
    SheetPainter(QImage &sheet, const ExportSource &source, const SheetDecoration &decoration,
                 const SheetLayout &layout, const SheetLegend &legend)
        : m_sheet(sheet)
        , m_source(source)
        , m_decoration(decoration)
        , m_style(decoration.style)
        , m_layout(layout)
        , m_legend(legend)
    {
    }

    void paint()
    {
        // The order matters: the first two steps write raw pixels before a QPainter is active on
        // the sheet. The grid then covers the edges of cells and index ground, and the numbers
        // come after the lines.
        clear();
        drawCells();
        QPainter painter(&m_sheet);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        const SheetText text(painter, m_decoration.fontFamily);
        drawTitle(painter, text);
        drawIndexGround(painter);
        drawGrid(painter);
        drawIndexNumbers(text);
        if (m_layout.legend.height > 0)
            drawLegend(painter, text);
        if (m_style.showWatermark)
            drawWatermarkFooter(painter, text, m_layout, m_decoration);
    }

private:
    int weight(int usual, int bold) const { return m_style.boldText ? bold : usual; }

    /// A sheet is so large that the first touch of its memory takes most of the time: all processor cores share it.
    void clear()
    {
        // Fetched once before the threads start, because bits() may detach the image. Each thread
        // then fills a row of its own, so no lock is needed.
        uchar *const pixels = m_sheet.bits();
        const qsizetype length = m_sheet.bytesPerLine();
        parallelFor(m_sheet.height(), [=](int y) { std::memset(pixels + y * length, 0xFF, size_t(length)); });
    }

    QStringList codes() const
    {
        QStringList codes;
        for (const SheetLegendEntry &entry : m_legend.entries)
            codes += entry.code;
        return codes;
    }

    /// All cells of a bead look the same, so each bead is drawn once and then copied. They lie one below the other, the
    /// last one for cells without a bead.
    QImage drawLooks() const
    {
        // The tile of entry i starts at line i * side, and the one for empty cells at
        // entries.size() * side.
        const int side = m_layout.cell;
        const QList<SheetLegendEntry> &beads = m_legend.entries;
        QImage looks(side, int(beads.size() + 1) * side, QImage::Format_RGB32);
        looks.fill(white);
        QPainter painter(&looks);
        painter.setRenderHint(QPainter::Antialiasing);
        // The empty colour goes below all tiles. Where it is translucent it mixes with the white,
        // as the sheet itself has no alpha.
        painter.fillRect(looks.rect(), QColor::fromRgba(m_style.emptyCellColor));
        for (int i = 0; i < beads.size(); ++i)
            painter.fillRect(0, i * side, side, side, QColor::fromRgba(beads[i].color));
        if (!m_layout.showsCodes)
            return looks;

        const SheetText text(painter, m_decoration.fontFamily);
        const double margin = std::max(1.5, 0.12 * side);
        const QRectF place = QRectF(0, 0, side, side).adjusted(margin, margin, -margin, -margin);
        // One size is worked out from all codes together, so that they look alike across the
        // sheet.
        const double size = text.commonSize(codes(), place.size(), {.weight = weight(700, 900), .size = 0.5 * side});
        // The text colour is chosen from the painted tile, not from the bead's colour, because a
        // translucent bead has mixed with the ground by then.
        for (int i = 0; i < beads.size(); ++i)
            text.drawFitted(beads[i].code, place.translated(0, i * side),
                            readableOn(looks.pixel(0, i * side), weight(700, 900), size));
        return looks;
    }

    void drawCells()
    {
        const QImage looks = drawLooks();
        const QPoint corner = m_layout.cells.topLeft().toPoint();
        const int side = m_layout.cell;
        uchar *const pixels = m_sheet.bits();
        // Each pattern row covers its own lines of the sheet, so the threads never write to the
        // same memory.
        parallelFor(m_source.cells.height(), [&](int row) {
            for (int column = 0; column < m_source.cells.width(); ++column) {
                // Leads from the number in the cell to its tile. It must lie between 0 and the
                // number of entries, as the copy below relies on it.
                const int look = int(m_legend.places[m_source.codes.numbers().at(column, row)]);
                uchar *target = pixels + (corner.y() + row * side) * m_sheet.bytesPerLine()
                    + (corner.x() + column * side) * qsizetype(sizeof(QRgb));
                for (int line = 0; line < side; ++line, target += m_sheet.bytesPerLine())
                    std::memcpy(target, looks.constScanLine(look * side + line), side * sizeof(QRgb));
            }
        });
    }

    void drawTitle(QPainter &painter, const SheetText &text) const
    {
        const SheetLayout::Title &title = m_layout.title;
        if (title.bar.isEmpty())
            return;
        painter.fillRect(title.bar, QColor::fromRgba(m_style.titleBackgroundColor));
        // A title of nothing but spaces counts as none, and the name of the source takes its
        // place.
        const QString own = m_style.titleText.trimmed();
        QString words = own.isEmpty() ? m_source.name.trimmed() : own;
        const QSizeF padding = title.padding;
        const QRectF box = title.bar.adjusted(padding.width(), padding.height(), -padding.width(), -padding.height());

        QFont font = text.font(title.fontSize, weight(800, 900));
        double width = SheetText::sizeOf(words, font).width();
        if (width > box.width()) {
            // Shrinks the font just as far as needed, but not below 10 pixels or 55 % of its size;
            // what is still too long is elided. In a box of 800, a title of size 40 that is 1000
            // wide gets size 32; one that is 2500 wide would need 12.8, gets 22 and loses its
            // middle.
            font.setPixelSize(int(std::max({10.0, 0.55 * title.fontSize, title.fontSize * box.width() / width})));
            // Its end may tell which sheet is the mirrored one.
            words = QFontMetricsF(font).elidedText(words, Qt::ElideMiddle, box.width());
            // Measured again, because centring needs the width of the final words.
            width = SheetText::sizeOf(words, font).width();
        }
        const bool isLeft = m_style.titleAlign == BlueprintTitleAlign::left;
        const double x = isLeft ? box.left() : box.center().x() - width / 2;
        painter.setFont(font);
        painter.setPen(QColor::fromRgba(m_style.titleTextColor));
        // The point lies on the baseline, so it goes a little below the centre for the letters to
        // sit in the middle. Rounding puts it on whole pixels.
        painter.drawText(QPointF(std::round(x), std::round(box.center().y() + 0.35 * font.pixelSize())), words);
    }

    /// Calls visit(cell, number) for each cell of the ring around the grid; the corners have the number 0.
    template <class Visit> void visitIndex(Visit visit) const
    {
        const int side = m_layout.cell;
        // The ring adds one cell on each side: 10 columns are numbered 1 to 10, between the
        // corners in columns 0 and 11.
        const int lastColumn = m_source.cells.width() + 1;
        const int lastRow = m_source.cells.height() + 1;
        const auto place = [&](int column, int row) {
            return QRectF(m_layout.frame.topLeft() + QPointF(column * side, row * side), QSizeF(side, side));
        };
        for (int column = 0; column <= lastColumn; ++column) {
            for (const int row : {0, lastRow})
                visit(place(column, row), column == lastColumn ? 0 : column);
        }
        // Leaves out the first and last row, whose cells the loop above has visited; a translucent
        // ground would otherwise be painted twice in the corners.
        for (int row = 1; row < lastRow; ++row) {
            for (const int column : {0, lastColumn})
                visit(place(column, row), row);
        }
    }

    void drawIndexGround(QPainter &painter) const
    {
        // Indexed by the value of the setting, so the order must match its enum. 0 turns the
        // alternation off and must not reach the division below.
        constexpr int periods[] = {0, 1, 5, 10};
        const int period = periods[int(m_style.indexStagger)];
        visitIndex([&](const QRectF &cell, int number) {
            // With a period of 5, the numbers 1 to 5 have the usual ground, 6 to 10 the staggered
            // one and 11 to 15 the usual one again. Corners keep the usual ground.
            const bool isStaggered = period && number && (number - 1) / period % 2;
            painter.fillRect(
                cell, QColor::fromRgba(isStaggered ? m_style.indexStaggeredColor : m_style.indexBackgroundColor));
        });
    }

    void drawIndexNumbers(const SheetText &text) const
    {
        const double margin = 0.14 * m_layout.cell;
        // Digits are asked for at 7 pixels or more: a cell of 10 would otherwise give 4.2.
        const SheetText::Style style{QColor::fromRgba(m_style.indexTextColor), weight(600, 800),
                                     std::max(7.0, 0.42 * m_layout.cell)};
        visitIndex([&](const QRectF &cell, int number) {
            if (number)
                text.drawFitted(QString::number(number), cell.adjusted(margin, margin, -margin, -margin), style);
        });
    }

    struct Line {
        QColor color;
        int width;
    };
    /// The line before a column or row.
    Line lineBefore(int cell) const
    {
        // An interval below 2 switches its lines off, which also keeps a zero out of the modulo.
        const auto isAt = [&](int interval) { return interval >= 2 && cell % interval == 0; };
        if (isAt(m_style.majorInterval))
            return {QColor::fromRgba(m_style.majorGridColor), m_layout.majorLine};
        if (isAt(m_style.minorInterval))
            return {QColor::fromRgba(m_style.minorGridColor), m_layout.minorLine};
        return {QColor::fromRgba(m_style.gridColor), m_layout.baseLine};
    }

    void drawGrid(QPainter &painter) const
    {
        const QRect frame = m_layout.frame.toRect();
        const int side = m_layout.cell;
        // Whole pixels, so that lines stay sharp.
        for (int i = 0; i <= m_source.cells.width(); ++i) {
            // Line i lies one cell further in because the index ring comes first. It is centred on
            // the boundary: a line of width 3 at x = 100 covers 99 to 101. The last i closes the
            // grid behind the last column.
            const Line line = lineBefore(i);
            painter.fillRect(frame.x() + (i + 1) * side - line.width / 2, frame.y(), line.width, frame.height(),
                             line.color);
        }
        for (int i = 0; i <= m_source.cells.height(); ++i) {
            const Line line = lineBefore(i);
            painter.fillRect(frame.x(), frame.y() + (i + 1) * side - line.width / 2, frame.width(), line.width,
                             line.color);
        }
        if (m_style.showTableBorder) {
            const double width = std::max(1.0, std::round(1.15 * m_layout.majorLine));
            QPen pen(QColor::fromRgba(m_style.tableBorderColor), width);
            pen.setJoinStyle(Qt::MiterJoin);
            painter.setPen(pen);
            painter.setBrush(Qt::NoBrush);
            // A pen is centred on its path, so half its width inwards keeps the whole border
            // inside the frame.
            painter.drawRect(m_layout.frame.adjusted(width / 2, width / 2, -width / 2, -width / 2));
        }
    }

    void drawLegend(QPainter &painter, const SheetText &text) const
    {
        const SheetLayout::Legend &place = m_layout.legend;
        const QString title = m_style.paletteTitle.trimmed();
        int total = 0;
        for (const SheetLegendEntry &entry : m_legend.entries)
            total += entry.count;
        SheetText::Style quiet{quietText, weight(600, 800), double(place.headerFontSize), Qt::AlignLeft};
        text.drawFitted("# " + (title.isEmpty() ? m_decoration.legendTitle : title), place.header, quiet);
        quiet.alignment = Qt::AlignRight;
        // A copy, since replace() changes the string itself and the decoration must keep its
        // placeholder.
        QString totalText = total == 1 ? m_decoration.legendTotalForOne : m_decoration.legendTotal;
        text.drawFitted(totalText.replace("{count}", QString::number(total)), place.header, quiet);

        // The same style now serves the counts below the swatches, centred and in their own size.
        quiet.alignment = Qt::AlignHCenter;
        quiet.size = place.countFontSize;
        const double side = place.swatch;
        for (int i = 0; i < m_legend.entries.size(); ++i) {
            const SheetLegendEntry &entry = m_legend.entries[i];
            const QRectF swatch(place.placeOf(i), QSizeF(side, side));
            const double outline = std::max(1.0, std::round(0.035 * side));
            painter.setPen(Qt::NoPen);
            painter.setBrush(QColor::fromRgba(entry.color));
            painter.drawRoundedRect(swatch, 0.16 * side, 0.16 * side);
            painter.setPen(QPen(QColor(0, 0, 0, 46), outline));
            painter.setBrush(Qt::NoBrush);
            // Moved inwards by half the pen, so that the translucent edge darkens the swatch and
            // not the paper around it.
            painter.drawRoundedRect(swatch.adjusted(outline / 2, outline / 2, -outline / 2, -outline / 2), 0.16 * side,
                                    0.16 * side);
            text.drawFitted(entry.code, swatch.adjusted(0.1 * side, 0.1 * side, -0.1 * side, -0.1 * side),
                            readableOn(entry.color, weight(700, 900), 0.36 * side));
            // The count's box is as wide as the swatch and begins at a gap below it.
            text.drawFitted(QString::number(entry.count),
                            {swatch.left(), swatch.bottom() + place.countGap, side, 1.4 * place.countFontSize}, quiet);
        }
    }

    QImage &m_sheet;
    const ExportSource &m_source;
    const SheetDecoration &m_decoration;
    const BlueprintExportSettings &m_style;
    const SheetLayout &m_layout;
    const SheetLegend &m_legend;
};

} // namespace

QImage renderPatternSheet(const ExportSource &source, const SheetDecoration &decoration)
{
    const SheetLegend legend = buildSheetLegend(source);
    const SheetLayout layout = computeSheetLayout(source.size(), int(legend.entries.size()), decoration.style);
    QImage sheet(layout.image, QImage::Format_RGB32);
    // An image is null if its size is empty or its memory could not be had. Nothing is painted
    // then, and the caller receives the null image.
    if (!sheet.isNull())
        SheetPainter(sheet, source, decoration, layout, legend).paint();
    constexpr int printerDots = 11811; // to the metre: 300 to the inch
    sheet.setDotsPerMeterX(printerDots);
    sheet.setDotsPerMeterY(printerDots);
    return sheet;
}
