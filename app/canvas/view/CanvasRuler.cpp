/*
 * Paints ticks and numbers along the cells into one image, which is shown as a single picture. A
 * changed property, size or pixel ratio asks for an update, and updatePaintNode then has the strip
 * put together in device pixels. Digits are written as text when their look changes and are copied
 * from m_digits otherwise. Positions are worked out along the ruler, and x and y are swapped late
 * for the upright one.
 */
#include "CanvasRuler.h"

#include "canvas/view/Blend.h"
#include "canvas/view/PictureNodes.h"

#include <QFontMetrics>
#include <QPainter>

/// From here on each cell has a tick of its own, in units of the view.
constexpr double roomyCell = 10;

CanvasRuler::CanvasRuler(QQuickItem *parent)
    : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    connect(this, &CanvasRuler::changed, this, &QQuickItem::update);
}

void CanvasRuler::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    update();
}

void CanvasRuler::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemDevicePixelRatioHasChanged)
        update();
    QQuickItem::itemChange(change, value);
}

QSGNode *CanvasRuler::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    // There is no image for an empty item; null tells the scene graph that the deleted node is
    // gone.
    if (size().isEmpty()) {
        delete node;
        return nullptr;
    }
    auto *nodes = node ? static_cast<PictureNodes *>(node) : new PictureNodes;
    const double ratio = window()->effectiveDevicePixelRatio();
    const QImage image = picture(ratio);
    // The image has whole device pixels, so the area is derived back from its rounded size: one
    // pixel of it then covers one of the screen.
    nodes->show(*window(), {{QRectF({}, QSizeF(image.size()) / ratio), image}});
    return nodes;
}

static QRgb *row(QImage &image, int y) { return reinterpret_cast<QRgb *>(image.scanLine(y)); }

static void fill(QImage &image, const QRect &area, QRgb color)
{
    // Cutting to the image keeps the raw writes within its memory. Without an overlap the bottom
    // lies above the top and the loop does not run.
    const QRect part = area & image.rect();
    for (int y = part.top(); y <= part.bottom(); ++y)
        std::fill_n(row(image, y) + part.left(), part.width(), color);
}

static void copy(const QImage &from, QImage &to, QPoint corner)
{
    // The part is counted in the target, and subtracting the corner leads back to the source: with
    // a corner at x = -3 the copy goes from source pixel 3 to target pixel 0.
    const QRect part = QRect(corner, from.size()) & to.rect();
    for (int y = part.top(); y <= part.bottom(); ++y) {
        const auto *pixels = reinterpret_cast<const QRgb *>(from.constScanLine(y - corner.y()));
        std::copy_n(pixels + part.left() - corner.x(), part.width(), row(to, y) + part.left());
    }
}

QRgb CanvasRuler::inkOf(double strength) const { return mix(m_ground.rgb(), m_ink.rgb(), strength); }

void CanvasRuler::prepareDigits(double pixelRatio)
{
    const DigitLook look{pixelRatio, m_ground, m_ink};
    // Stores the new look and compares the old one in a single step. The default look has a ratio
    // of 0, so the first call draws the digits.
    if (std::exchange(m_digitLook, look) == look)
        return;
    QFont font;
    font.setPixelSize(int(std::lround(9 * pixelRatio)));
    font.setWeight(QFont::DemiBold);
    const QFontMetrics metrics(font);
    for (int digit = 0; digit < 10; ++digit) {
        // Every digit is as wide as the advance of '0', so the size of m_digits[0] holds for all,
        // and widthOf can multiply.
        QImage image(metrics.horizontalAdvance('0'), metrics.capHeight() + 1, QImage::Format_RGB32);
        image.fill(m_ground);
        QPainter painter(&image);
        painter.setFont(font);
        painter.setPen(m_ink);
        painter.drawText(QPoint(0, image.height() - 1), QString::number(digit));
        m_digits[size_t(digit)] = image;
    }
}

static int widthOf(int number, const QImage &digit) { return int(QString::number(number).size()) * digit.width(); }

void CanvasRuler::writeOverCell(QImage &image, int number, double start, double cell) const
{
    const QSize digit = m_digits[0].size();
    const int width = widthOf(number, m_digits[0]);
    // The number is centred on the cell along the ruler. On the upright one it stays horizontal
    // and is centred across as well.
    QPoint corner = m_isUpright ? QPointF((image.width() - width) / 2.0, start + (cell - digit.height()) / 2).toPoint()
                                : QPointF(start + (cell - width) / 2, image.height() * 0.15).toPoint();
    for (const QChar each : QString::number(number)) {
        copy(m_digits[size_t(each.digitValue())], image, corner);
        corner.rx() += digit.width();
    }
}

void CanvasRuler::writeBeforeTick(QImage &image, int number, double start) const
{
    const int thickness = m_isUpright ? image.width() : image.height();
    const int margin = thickness * 3 / 20;
    // The number ends this far before its tick. Turned digits go upwards, so the first one lies
    // lowest and each further one a digit's width higher.
    const int width = widthOf(number, m_digits[0]);
    // An upright one is read from the bottom to the top.
    int place = int(std::lround(start)) - margin - (m_isUpright ? m_digits[0].width() : width);
    for (const QChar each : QString::number(number)) {
        const QImage &digit = m_digits[size_t(each.digitValue())];
        if (m_isUpright)
            copy(digit.transformed(QTransform().rotate(-90)), image, {margin, place});
        else
            copy(digit, image, {place, margin});
        place += m_isUpright ? -digit.width() : digit.width();
    }
}

int CanvasRuler::numberInterval(double cell) const
{
    const int needed = m_isUpright ? m_digits[0].height() : widthOf(m_count, m_digits[0]);
    // Takes the first interval that leaves a fifth more than the needed room. For numbers 20
    // pixels wide and cells of 10, 24 are needed: 1 gives 10, 2 gives 20 and 5 gives 50, so every
    // fifth cell is numbered.
    for (const int interval : {1, 2, 5})
        if (interval * cell >= needed * 1.2)
            return interval;
    return 10;
}

QImage CanvasRuler::picture(double pixelRatio)
{
    prepareDigits(pixelRatio);
    QImage image((size() * pixelRatio).toSize(), QImage::Format_RGB32);
    image.fill(m_ground);
    const int thickness = m_isUpright ? image.width() : image.height();
    const int length = m_isUpright ? image.height() : image.width();
    const int line = std::max(int(pixelRatio), 1);
    const auto draw = [&](int start, int along, double across, QRgb color) {
        const int height = int(std::lround(across * pixelRatio));
        const QRect bar(start, thickness - height, along, height);
        fill(image, m_isUpright ? QRect(bar.y(), bar.x(), bar.height(), bar.width()) : bar, color);
    };
    draw(0, length, line / pixelRatio, inkOf(0.12));

    const bool isRoomy = m_cellSide >= roomyCell;
    // Ticks of small cells are thinned by doubling until they stand 30 units apart: cells of 4
    // units get one every 8 cells, which is 32.
    int step = 1;
    while (!isRoomy && step < 512 && step * m_cellSide < 30)
        step *= 2;
    const double cell = m_cellSide * pixelRatio;
    const double origin = m_origin * pixelRatio;
    const int interval = isRoomy ? numberInterval(cell) : 5 * step;
    // The interval was fixed before with the thinned step, so the numbers stay as sparse while
    // each cell gets its tick.
    if (m_longTickInterval > 0 && m_cellSide >= 4)
        step = 1;
    // Begins at a multiple of the interval, so the same cells have ticks however the view moves.
    // With the origin at -130, cells of 10 and an interval of 5, 13 cells are hidden and it starts
    // at 10.
    const int first = std::max(int(-origin / cell), 0) / interval * interval;
    // Before ticks there is one more than there are cells: the edge that closes the last one.
    const int last = isRoomy ? m_count - 1 : m_count;
    const double reach = length + interval * cell; // a number may reach into sight
    for (int i = first; i <= last && origin + i * cell <= reach; i += step) {
        const double start = origin + i * cell;
        // Over a cell stands which one it is, before a tick how many lie there: so the 40th is found with both.
        const int number = isRoomy ? i + 1 : i;
        const bool isNumbered = number > 0 && number % interval == 0;
        const bool isLong = m_longTickInterval > 0 && i % m_longTickInterval == 0;
        const int tick = isRoomy ? (isLong ? 12 : 7) : isLong || isNumbered ? 11 : 6;
        draw(int(std::lround(start)), line, tick, inkOf(0.7));
        if (isNumbered && isRoomy)
            writeOverCell(image, number, start, cell);
        else if (isNumbered)
            writeBeforeTick(image, number, start);
    }
    return image;
}
