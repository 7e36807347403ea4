#include "CanvasNodes.h"

#include <QPainter>

void PictureNode::show(QQuickWindow &window, const QImage &image)
{
    if (image.isNull()) {
        delete std::exchange(m_node, nullptr);
        return;
    }
    if (!m_node) {
        m_node = window.createImageNode();
        m_node->setOwnsTexture(true);
        m_node->setFiltering(QSGTexture::Nearest);
        m_node->setRect(m_area);
        appendChildNode(m_node);
    }
    const auto options =
        QQuickWindow::CreateTextureOptions(QQuickWindow::TextureCanUseAtlas) | QQuickWindow::TextureHasAlphaChannel;
    m_node->setTexture(window.createTextureFromImage(image, options));
}

void PictureNode::place(const QRectF &area)
{
    m_area = area;
    if (m_node)
        m_node->setRect(area);
}

void TileNodes::show(QQuickWindow &window, TilePosition tile, const QImage &image)
{
    PictureNode *&node = m_tiles[tile];
    if (!node) {
        node = new PictureNode;
        node->place(tile.cells());
        appendChildNode(node);
    }
    node->show(window, image);
}

void TileNodes::clear()
{
    qDeleteAll(m_tiles);
    m_tiles.clear();
}

void TileNodes::place(const ViewPlace &place)
{
    QMatrix4x4 matrix;
    matrix.translate(float(place.origin.x()), float(place.origin.y()));
    matrix.scale(float(place.cell()));
    if (matrix != this->matrix())
        setMatrix(matrix);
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

static QImage arrowPicture()
{
    QImage image(64, 64, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0xCF, 0xFF, 0xDD));
    const QPointF tip(64, 32);
    const auto corner = [&](double angle) { return tip - QPointF(std::cos(angle), std::sin(angle)) * 60; };
    painter.drawPolygon(QPolygonF{tip, corner(0.55), corner(-0.55)});
    return image;
}

void ArrowNodes::show(QQuickWindow &window, const QList<AxisArrow> &arrows, double length)
{
    while (QSGNode *child = firstChild())
        delete child;
    const double side = length * 64 / 60;
    for (const AxisArrow &arrow : arrows) {
        QMatrix4x4 matrix;
        matrix.translate(float(arrow.tip.x()), float(arrow.tip.y()));
        matrix.rotate(float(arrow.turn), 0, 0, 1);
        auto *turned = new QSGTransformNode;
        turned->setMatrix(matrix);
        auto *picture = new PictureNode;
        picture->place({-side, -side / 2, side, side});
        picture->show(window, arrowPicture());
        turned->appendChildNode(picture);
        appendChildNode(turned);
    }
}

CanvasNodes::CanvasNodes()
{
    strokeOpacity.appendChildNode(&stroke);
    for (QSGNode *node :
         std::initializer_list<QSGNode *>{&background, &tiles, &lines, &arrows, &strokeOpacity, &footprint, &loupe}) {
        node->setFlag(OwnedByParent, false);
        appendChildNode(node);
    }
    stroke.setFlag(OwnedByParent, false);
}
