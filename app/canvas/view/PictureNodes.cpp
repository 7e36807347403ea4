/*
 * Keeps scene graph image nodes in step with a list of pictures, each index having its own node,
 * and makes a texture only when the cache key of the image has changed.
 */
#include "PictureNodes.h"

void ViewPictureNode::show(QQuickWindow &window, GroupNode &group, const ViewPicture &picture)
{
    const bool isNew = !m_node;
    if (isNew) {
        m_node = window.createImageNode();
        // So each new texture frees the one before it.
        m_node->setOwnsTexture(true);
    }
    if (std::exchange(m_shownImage, picture.image.cacheKey()) != picture.image.cacheKey()) {
        m_node->setFiltering(picture.isSmooth ? QSGTexture::Linear : QSGTexture::Nearest);
        m_node->setTexture(window.createTextureFromImage(picture.image, QQuickWindow::TextureHasAlphaChannel));
    }
    move(picture.area);
    if (isNew)
        group.appendChildNode(m_node); // which needs its texture by now
}

void ViewPictureNode::move(const QRectF &area)
{
    if (m_node->rect() != area)
        m_node->setRect(area);
}

// Copies of a ViewPictureNode share the pointer, so deleting is left to an explicit call.
// Afterwards m_node dangles and the object has to be dropped.
void ViewPictureNode::remove() { delete m_node; }

void PictureNodes::show(QQuickWindow &window, const QList<ViewPicture> &pictures)
{
    while (m_pictures.size() > pictures.size())
        m_pictures.takeLast().remove();
    m_pictures.resize(pictures.size());
    for (int i = 0; i < pictures.size(); ++i)
        m_pictures[i].show(window, *this, pictures[i]);
}
