#pragma once

#include "components/cropping/CropPlace.h"
#include "core/pictures/PictureFrame.h"

#include <QQuickItem>
#include <optional>

/// Lets the user frame a picture: he moves and resizes the frame with the pointer or the arrow keys, enlarges the
/// picture below it with the wheel or two fingers, and turns it. The frame stays over its part of the picture when the
/// view changes its size.
class CropFrame : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    /// The picture as it comes. The frame belongs to the whole of it, whatever its size in pixels.
    Q_PROPERTY(QImage image MEMBER m_image NOTIFY sourceChanged)
    /// Width by height of the frame; 0 leaves it to the user. A new ratio brings a fresh frame.
    Q_PROPERTY(qreal aspectRatio MEMBER m_ratio NOTIFY sourceChanged)
    /// How much of the largest possible frame the first one takes.
    Q_PROPERTY(qreal initialSize MEMBER m_initialSize NOTIFY sourceChanged)
    /// The room at the edges of the view, where a finger can still grasp the frame.
    Q_PROPERTY(qreal margin MEMBER m_margin NOTIFY sourceChanged)

    Q_PROPERTY(PictureFrame frame READ frame NOTIFY changed)
    Q_PROPERTY(QRectF pictureRect READ pictureRect NOTIFY changed)
    Q_PROPERTY(QRectF frameRect READ frameRect NOTIFY changed)

public:
    explicit CropFrame(QQuickItem *parent = nullptr);

    const PictureFrame &frame() const { return m_frame; }
    QRectF pictureRect() const { return m_place.picture; }
    QRectF frameRect() const { return m_place.frame; }

    Q_INVOKABLE void turn();
    Q_INVOKABLE void flip();
    /// Starts anew, with the picture as it came.
    Q_INVOKABLE void reset();

signals:
    void sourceChanged();
    void changed();

protected:
    void componentComplete() override;
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;

private:
    enum Part { Middle, Edge, Outside };
    struct Grasp {
        Part part = Outside;
        CropPlace::Grip grip = {};
    };

    QSizeF lyingSize() const { return m_frame.turned(m_image.size()); }
    void startAnew();
    void arrange();
    void keepArea();
    Grasp graspAt(QPointF position) const;
    void startDrag(QPointF position);
    void drag(QPointF position);
    void zoom(qreal factor, QPointF around);

    QImage m_image;
    qreal m_ratio = 0;
    qreal m_initialSize = 1;
    qreal m_margin = 20;

    PictureFrame m_frame;
    CropPlace m_place;

    Grasp m_grasp;
    QPointF m_pressed;
    QList<QPointF> m_fingers;
    /// As it was when the drag began.
    std::optional<CropPlace> m_before;
};
