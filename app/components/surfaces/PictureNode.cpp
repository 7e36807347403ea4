/*
 * Shows a texture at a place in one of two ways, which the constructor chooses by the window's
 * renderer: a mesh that stretches the picture from its middle, or a plain image node for the
 * software renderer. show() may be called again with another texture or place. The node holds a
 * share in the texture, so that it lives as long as the child that draws it.
 */
#include "PictureNode.h"

#include <QQuickWindow>
#include <QSGGeometryNode>
#include <QSGImageNode>
#include <QSGTextureMaterial>

class PictureNode::StretchedNode : public QSGGeometryNode {
public:
    StretchedNode()
        : m_mesh(QSGGeometry::defaultAttributes_TexturedPoint2D(), 4 * 4, 3 * 3 * 6)
    {
        quint16 *corner = m_mesh.indexDataAsUShort();
        for (int row = 0; row < 3; ++row) {
            for (int column = 0; column < 3; ++column) {
                const int first = row * 4 + column;
                // Two triangles for each patch. As a row has 4 points, the first patch takes 0, 1,
                // 4 and 4, 1, 5.
                for (const int index : {first, first + 1, first + 4, first + 4, first + 1, first + 5})
                    *corner++ = quint16(index);
            }
        }
        m_mesh.setDrawingMode(QSGGeometry::DrawTriangles);
        m_material.setFiltering(QSGTexture::Linear);
        // Both are members, so the node is not given the flags that would make it delete them.
        setGeometry(&m_mesh);
        setMaterial(&m_material);
    }

    void setTexture(QSGTexture *texture)
    {
        m_material.setTexture(texture);
        markDirty(DirtyMaterial);
    }

    void setPlace(QSizeF picture, const QRectF &place)
    {
        // The texture may be a part of an atlas, so the shares below count within that part. This
        // needs a texture, so setTexture() has to come first.
        const QRectF source = m_material.texture()->normalizedTextureSubRect();
        // A picture 20 wide in a place from 0 to 100 gives 0, 10, 90 and 100: the outer patches
        // keep their size and the middle one takes the rest.
        const qreal x[] = {place.left(), place.left() + picture.width() / 2, place.right() - picture.width() / 2,
                           place.right()};
        const qreal y[] = {place.top(), place.top() + picture.height() / 2, place.bottom() - picture.height() / 2,
                           place.bottom()};
        // Both inner points show the middle of the picture, so the patch between them repeats what
        // is there.
        const qreal share[] = {0, 0.5, 0.5, 1};
        auto *point = m_mesh.vertexDataAsTexturedPoint2D();
        for (int row = 0; row < 4; ++row) {
            for (int column = 0; column < 4; ++column)
                (point++)->set(float(x[column]), float(y[row]), float(source.x() + share[column] * source.width()),
                               float(source.y() + share[row] * source.height()));
        }
        markDirty(DirtyGeometry);
    }

private:
    QSGGeometry m_mesh;
    QSGTextureMaterial m_material;
};

bool PictureNode::canStretch(const QQuickWindow &window)
{
    return window.rendererInterface()->graphicsApi() != QSGRendererInterface::Software;
}

PictureNode::PictureNode(QQuickWindow &window)
{
    if (canStretch(window)) {
        m_stretched = new StretchedNode;
        appendChildNode(m_stretched);
    } else {
        m_plain = window.createImageNode();
        m_plain->setFiltering(QSGTexture::Linear);
        appendChildNode(m_plain);
    }
}

PictureNode::~PictureNode()
{
    // The children go before the texture that they show.
    delete m_stretched;
    // One of the two is null, which delete ignores. A deleted child takes itself out of this node.
    delete m_plain;
}

void PictureNode::show(const SharedTexture &texture, QSizeF size, const QRectF &place)
{
    // In a place smaller than the picture the inner points would change sides, so it grows: a
    // picture 20 wide in a place of 19.5 is shown 20 wide.
    const QRectF filled(place.topLeft(), place.size().expandedTo(size));
    if (m_stretched) {
        if (texture != m_texture)
            m_stretched->setTexture(texture.get());
        m_stretched->setPlace(size, filled);
    } else {
        if (texture != m_texture)
            m_plain->setTexture(texture.get());
        m_plain->setSourceRect({{}, texture->textureSize()});
        m_plain->setRect(filled);
    }
    // This comes last because it may delete the old texture, which the child must no longer show
    // by then.
    m_texture = texture;
}
