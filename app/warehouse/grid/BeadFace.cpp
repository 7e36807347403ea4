/*
 * Draws a bead as four layers: a coloured square, a gloss, the code and the count.
 * updatePaintNode() derives all colours, sizes and places anew from m_bead and m_marksOwned, then
 * hands the layers to showLayers() with the node from before. Both texts pass through tagLayer(),
 * which fits them into their room and leaves the painting to a stored call of paint(). The frame
 * colours come from m_colors, which is null until componentComplete() has run.
 */
#include "BeadFace.h"

#include "components/surfaces/SurfaceNode.h"
#include "components/theme/AppColors.h"
#include "patterns/colors/Lab.h"
#include "warehouse/grid/BeadStatus.h"

#include <QGuiApplication>
#include <QPainter>
#include <QQuickWindow>
#include <cmath>

namespace {

/// A short text, on a ground of its own if that has a colour.
struct Tag {
    QString text;
    int letterSize = 0;
    QColor ink;
    QColor ground = Qt::transparent;
    QColor frame = Qt::transparent;
    // Rounds the ground, and also pads the letters on the left and right in tagLayer().
    qreal radius = 0;
    QSizeF size = {};
};

} // namespace

void BeadFace::componentComplete()
{
    DrawnItem::componentComplete();
    // The colours are shared through the QML engine, so the item has to be created by one.
    m_colors = &SharedObjects::of<AppColors>(*qmlEngine(this));
    connect(m_colors, &AppColors::changed, this, &QQuickItem::update);
}

static QFont letters(int size)
{
    QFont font = QGuiApplication::font();
    font.setBold(true);
    // Pixels, not points, so that letters are measured in the units of the item and only paint()
    // scales them to the screen.
    font.setPixelSize(size);
    return font;
}

static QImage paint(const Tag &tag, qreal ratio)
{
    QImage picture(pictureSize(tag.size, ratio, 0), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(ratio, ratio);
    const QRectF place({}, tag.size);
    if (tag.ground.alpha() > 0) {
        painter.setPen(tag.frame);
        painter.setBrush(tag.ground);
        // A pen one unit wide is centred on the edge, so without the inset half of the frame would
        // be cut off.
        painter.drawRoundedRect(place.adjusted(0.5, 0.5, -0.5, -0.5), tag.radius, tag.radius);
    }
    painter.setFont(letters(tag.letterSize));
    painter.setPen(tag.ink);
    painter.drawText(place, Qt::AlignCenter | Qt::TextDontClip, tag.text);
    return picture;
}

/// The letters become smaller when there is too little room. The place is that of the middle, or with an anchor of 1
/// that of the lower right corner.
static SurfaceLayer tagLayer(Tag tag, QPointF place, qreal room, qreal ratio, qreal anchor = 0.5)
{
    const qreal wanted = QFontMetricsF(letters(tag.letterSize)).horizontalAdvance(tag.text);
    // Text 40 wide in a room of 30 goes from size 12 to 9, but nothing goes below 4.
    if (wanted > room)
        tag.letterSize = std::max(4, int(tag.letterSize * room / wanted));
    // Grows with the text but is never narrower than asked: a count 25 wide with a radius of 5
    // makes 35 instead of 22.
    tag.size.setWidth(std::max(tag.size.width(), std::ceil(std::min(wanted, room)) + 2 * tag.radius));
    SurfaceLayer layer;
    // Holds the ratio and each field of the tag that paint() uses. Whatever else paint() comes to
    // depend on must be added, or different pictures would have the same look.
    QDataStream(&layer.look, QIODevice::WriteOnly) << 't' << ratio << tag.text << tag.letterSize << tag.ink.rgba()
                                                   << tag.ground.rgba() << tag.frame.rgba() << tag.radius << tag.size;
    layer.paint = [=] { return paint(tag, ratio); };
    // Taken back from whole pixels, so that the picture is not stretched on the screen.
    layer.size = QSizeF(pictureSize(tag.size, ratio, 0)) / ratio;
    const QPointF corner = place - anchor * QPointF(tag.size.width(), tag.size.height());
    layer.place = {QPointF((corner * ratio).toPoint()) / ratio, layer.size}; // on whole pixels the letters stay sharp
    return layer;
}

QSGNode *BeadFace::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    if (size().isEmpty() || m_bead.code.isEmpty()) {
        // The scene graph leaves it to the item to delete a node that it does not return.
        delete before;
        return nullptr;
    }
    const PictureRules rules = pictureRules(*window());
    const BeadStatus status = beadStatus(m_bead);
    const bool isOut = status == BeadStatus::out;
    const bool isLow = status == BeadStatus::low;
    const bool isMarked = m_marksOwned && !isOut;
    const QColor color(m_bead.hex); // whether there are any or not, as users hold real beads beside it
    SurfaceBody body;
    body.shape = {size(), {12, 12, 12, 12}};
    body.color = color;
    body.borderWidth = isMarked ? 1.5 : 1;
    body.borderColor = isMarked ? m_colors->accent() : m_colors->border();
    // All beads shine alike, so they share the picture of it.
    SurfaceBody gloss;
    gloss.shape = body.shape;
    // For a colour that is out both stops are fully transparent, which leaves the square flat.
    gloss.stops = {{0, QColor(255, 255, 255, isOut ? 0 : 80)}, {0.62, QColor(255, 255, 255, 0)}};
    gloss.gradientEnd = {0, 1};

    const QColor ink = QColor::fromRgb(inkOn(color.rgb()));
    const Tag code = {.text = m_bead.code, .letterSize = 12, .ink = ink, .size = {0, 16}};
    Tag count = {.text = QString::number(m_bead.quantity), .letterSize = 10, .radius = 5, .size = {22, 15}};
    count.ink = isLow ? QColor(0x33, 0x2B, 0x25) : QColor(Qt::white);
    count.ground = isOut ? QColor(0x77, 0x70, 0x6A) : isLow ? QColor(0xF5, 0x9E, 0x0B) : QColor(0x4B, 0x44, 0x40, 0xE6);
    count.frame = isLow ? Qt::white : Qt::transparent; // or it would vanish on orange beads
    const QPointF middle(width() / 2, height() / 2);
    // The middle of a tag 15 high that keeps 4 units free below it: 7.5 + 4.
    const QPointF below(middle.x(), height() - 11.5);
    const QPointF corner(width() - 3, height() - 3);
    // The room for the count is 16 less than the width: 10 for its padding and 3 for the margin on
    // either side.
    return showLayers(before, *window(),
                      {bodyLayer(body, rules), bodyLayer(gloss, rules),
                       tagLayer(code, middle - QPointF(0, m_marksOwned ? 3 : 8), width() - 6, rules.ratio),
                       m_marksOwned ? tagLayer(count, corner, width() - 16, rules.ratio, 1)
                                    : tagLayer(count, below, width() - 16, rules.ratio)});
}
