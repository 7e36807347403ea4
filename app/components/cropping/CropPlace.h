#pragma once

#include <QRectF>

/// Where in a view a picture lies, and over it the frame that cuts it out. The frame never leaves either of them.
struct CropPlace {
    /// What the view has room for.
    QRectF room;
    /// Reaches beyond the room when it is enlarged.
    QRectF picture;
    QRectF frame;
    /// How much larger the picture is than it would have to be to be seen whole.
    qreal zoom = 1;
    /// Width by height of the frame; 0 leaves it to the user.
    qreal ratio = 0;

    /// Which way an edge goes when it is dragged: -1 to the left or up, 1 to the right or down. Both 0 is the middle.
    struct Grip {
        int x = 0;
        int y = 0;
    };

    /// The part of the picture in the frame, from 0 to 1.
    QRectF area() const;

    /// Puts the frame over a part of the picture and both into the room, after any of them has changed.
    void arrange(QSizeF pictureSize, const QRectF &area);
    /// The largest frame in the middle of the picture, made smaller by a factor.
    QRectF freshArea(QSizeF pictureSize, qreal size) const;

    void moveFrame(QPointF by);
    /// Drags an edge or a corner of the frame. The opposite one stays.
    void resizeFrame(Grip grip, QPointF by);
    void movePicture(QPointF by);
    /// Enlarges the picture around a point. The frame stays where it is, as long as there is a picture below it, and
    /// grows once the picture can't get smaller.
    void zoomPicture(qreal factor, QPointF around);

private:
    QRectF bounds() const { return room & picture; }
    void keepPictureInRoom();
};
