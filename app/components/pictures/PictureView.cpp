/*
 * Draws the picture as one textured rectangle in the scene graph. place() computes where the whole
 * picture would lie, and updatePaintNode() derives the filtering and the visible part from that.
 * With a radius, the texture is painted to match the view and covers it exactly; without one, the
 * picture itself is the texture and only a section of it is shown. The node keeps its texture
 * until the next one is set.
 */
#include "PictureView.h"

#include "components/surfaces/RoundedPicture.h"
#include "components/surfaces/SharedTexture.h"

#include <QQuickWindow>
#include <QSGImageNode>

namespace {

/// Holds the texture for as long as it is drawn.
class Node : public QSGNode {
public:
    explicit Node(QQuickWindow &window)
        : image(window.createImageNode())
    {
        appendChildNode(image);
    }
    // The image goes before the texture that it uses, since members are destroyed after this body.
    ~Node() override { delete image; }

    void show(const SharedTexture &next)
    {
        // The image must point to the new texture before the assignment below lets go of the old
        // one.
        image->setTexture(next.get());
        texture = next;
    }

    SharedTexture texture;
    QSGImageNode *image;
};

} // namespace

QRectF PictureView::place() const
{
    const auto mode = m_fit == Cover ? Qt::KeepAspectRatioByExpanding : Qt::KeepAspectRatio;
    const QSizeF whole = QSizeF(m_image.size()).scaled(size(), mode);
    // Negative where the picture is larger than the view. A picture of 400 x 200 that covers 100 x
    // 100 becomes 200 x 100, which leaves -100 in width: centred it starts at -50, aligned right
    // at -100.
    const QSizeF room = size() - whole;
    const auto share = [this](Qt::Alignment start, Qt::Alignment end) {
        return m_alignment & start ? 0.0 : m_alignment & end ? 1.0 : 0.5;
    };
    return {{room.width() * share(Qt::AlignLeft, Qt::AlignRight), room.height() * share(Qt::AlignTop, Qt::AlignBottom)},
            whole};
}

QSGNode *PictureView::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    if (m_image.isNull() || size().isEmpty()) {
        // The scene graph leaves the old node to this method, so it has to be deleted before null
        // is returned.
        delete before;
        return nullptr;
    }
    auto *node = before ? static_cast<Node *>(before) : new Node(*window());
    const QRectF whole = place();
    const bool isEnlarged = whole.width() * window()->effectiveDevicePixelRatio() >= m_image.width();
    const bool wasDrawnByPixels = whole.width() >= 8 * m_image.width();
    // A reduced picture is smoothed whatever smooth() says. An enlarged one is smoothed if that is
    // set and it is drawn less than 8 times as wide: 16 pixels are smooth at a width of 100 and
    // sharp from 128 on.
    const bool isSmooth = !isEnlarged || (smooth() && !wasDrawnByPixels);
    QByteArray look = "picture " + QByteArray::number(m_image.cacheKey());
    if (m_radius > 0) {
        const qreal ratio = window()->effectiveDevicePixelRatio();
        // All that the painted pixels depend on goes into the key, or a view could get a texture
        // made for another shape.
        for (const qreal part : {width(), height(), ratio, m_radius, qreal(m_fit), qreal(m_alignment), qreal(isSmooth)})
            look += ' ' + QByteArray::number(part);
        node->show(sharedTexture(*window(), look,
                                 [&] { return roundedPicture(m_image, whole, size(), m_radius, ratio, isSmooth); }));
        node->image->setSourceRect({{}, node->texture->textureSize()});
        node->image->setRect(boundingRect());
    } else {
        // Below half the width, linear filtering alone would skip pixels, so mipmaps are used. The
        // key tells this texture from the plain one of the same picture.
        const bool isShrunk = 2 * whole.width() < m_image.width();
        if (isShrunk)
            look += " shrunk";
        node->show(sharedTexture(
            *window(), look, [this] { return m_image; }, isShrunk));
        node->image->setMipmapFiltering(isShrunk ? QSGTexture::Linear : QSGTexture::None);
        const QRectF seen = whole & boundingRect();
        // Picture pixels per unit of the view. In the example of place(), 400 / 200 = 2, so the
        // visible part starts at pixel 100 and is 200 x 200 large.
        const qreal scale = m_image.width() / whole.width();
        node->image->setSourceRect({(seen.topLeft() - whole.topLeft()) * scale, seen.size() * scale});
        node->image->setRect(seen);
    }
    node->image->setFiltering(isSmooth ? QSGTexture::Linear : QSGTexture::Nearest);
    return node;
}
