#pragma once

#include "components/surfaces/SharedTexture.h"

#include <QSGNode>

/// Shows a shared texture. Where the graphics card draws, a picture that is smaller than its place is stretched from
/// its middle, so its corners keep their form.
class PictureNode : public QSGNode {
public:
    /// Whether pictures are stretched in this window; elsewhere they have to be painted in full size.
    static bool canStretch(const QQuickWindow &window);

    explicit PictureNode(QQuickWindow &window);
    ~PictureNode() override;

    /// The picture's size is given in the units of the place.
    void show(const SharedTexture &texture, QSizeF size, const QRectF &place);

private:
    class StretchedNode;

    SharedTexture m_texture;
    StretchedNode *m_stretched = nullptr;
    class QSGImageNode *m_plain = nullptr;
};
