#include "CanvasNodes.h"

void ViewPictureNode::show(QQuickWindow &window, GroupNode &group, const ViewPicture &picture)
{
    const bool isNew = !m_node;
    if (isNew) {
        m_node = window.createImageNode();
        m_node->setOwnsTexture(true);
    }
    if (std::exchange(m_shownImage, picture.image.cacheKey()) != picture.image.cacheKey()) {
        m_node->setFiltering(picture.isSmooth ? QSGTexture::Linear : QSGTexture::Nearest);
        const QQuickWindow::CreateTextureOptions options(QQuickWindow::TextureCanUseAtlas
                                                         | QQuickWindow::TextureHasAlphaChannel);
        m_node->setTexture(window.createTextureFromImage(picture.image, options));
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

void ViewPictureNode::remove() { delete m_node; }

void PictureNodes::show(QQuickWindow &window, const QList<ViewPicture> &pictures)
{
    while (m_pictures.size() > pictures.size())
        m_pictures.takeLast().remove();
    m_pictures.resize(pictures.size());
    for (int i = 0; i < pictures.size(); ++i)
        m_pictures[i].show(window, *this, pictures[i]);
}

void TileNodes::show(QQuickWindow &window, TilePosition tile, const QImage &image)
{
    if (image.isNull())
        m_tiles.take(tile).remove();
    else
        m_tiles[tile].show(window, *this, {areaOf(tile), image});
}

void TileNodes::place(const QQuickWindow &window, const ViewPlace &place)
{
    if (std::exchange(m_place, place) == place)
        return;
    m_isSoftware = window.rendererInterface()->graphicsApi() == QSGRendererInterface::Software;
    if (m_isSoftware) {
        for (auto tile = m_tiles.begin(); tile != m_tiles.end(); ++tile)
            tile->move(areaOf(tile.key()));
    } else {
        QMatrix4x4 matrix;
        matrix.translate(float(place.origin.x()), float(place.origin.y()));
        matrix.scale(float(place.cell()));
        setMatrix(matrix);
    }
}

QRectF TileNodes::areaOf(TilePosition tile) const
{
    if (!m_isSoftware)
        return tile.cells(); // the matrix does the rest
    // Without a graphics card, tiles that end within a pixel would have gaps between them.
    const QRectF area = m_place.toView(QRectF(tile.cells()));
    return {QPointF(area.topLeft().toPoint()), QPointF(area.bottomRight().toPoint())};
}

void BarNodes::show(QQuickWindow &window, const QList<Bar> &bars)
{
    while (m_bars.size() > bars.size())
        delete m_bars.takeLast();
    while (m_bars.size() < bars.size()) {
        m_bars.append(window.createRectangleNode());
        appendChildNode(m_bars.last());
    }
    for (int i = 0; i < bars.size(); ++i) {
        m_bars[i]->setRect(bars[i].area);
        m_bars[i]->setColor(QColor::fromRgba(bars[i].color));
    }
}

CanvasNodes::CanvasNodes()
{
    strokeOpacity.appendChildNode(&stroke);
    for (QSGNode *node :
         std::initializer_list<QSGNode *>{&background, &tiles, &lines, &strokeOpacity, &footprint, &loupe}) {
        node->setFlag(OwnedByParent, false);
        appendChildNode(node);
    }
    stroke.setFlag(OwnedByParent, false);
}
