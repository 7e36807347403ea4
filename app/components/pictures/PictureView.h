#pragma once

#include "components/surfaces/DrawnItem.h"

#include <QImage>

/// Shows a picture that lies in memory, fitted into its bounds. Without `smooth`, every pixel of an enlarged picture
/// stays a sharp square, as those of a tiny picture do anyway.
class PictureView : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QImage image MEMBER m_image NOTIFY changed)
    Q_PROPERTY(Fit fit MEMBER m_fit NOTIFY changed)
    /// Where the picture lies when it leaves room, and which part of it is seen when it is too large.
    Q_PROPERTY(Qt::Alignment alignment MEMBER m_alignment NOTIFY changed)
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)

public:
    enum Fit {
        Cover, ///< fills the bounds and loses what lies outside
        Contain, ///< is seen whole
    };
    Q_ENUM(Fit)

    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    /// The bounds of the whole picture, which may reach beyond those of the view.
    QRectF place() const;

    QImage m_image;
    Fit m_fit = Cover;
    Qt::Alignment m_alignment = Qt::AlignCenter;
    qreal m_radius = 0;
};
