#pragma once

#include <QImage>
#include <QObject>
#include <QRectF>

/// How the user framed a picture: he turned it, mirrored it and then cut it out.
struct PictureFrame {
    Q_GADGET
    Q_PROPERTY(int quarterTurns MEMBER quarterTurns)
    Q_PROPERTY(bool isFlipped MEMBER isFlipped)
    Q_PROPERTY(QRectF area MEMBER area)

public:
    /// To the right, 0 to 3.
    int quarterTurns = 0;
    /// Whether left and right are exchanged.
    bool isFlipped = false;
    /// What is left of the picture as it then lies, from 0 to 1 in width and height.
    QRectF area{0, 0, 1, 1};

    bool operator==(const PictureFrame &) const = default;

    /// The size of a picture once it is turned.
    QSize turned(QSize picture) const { return quarterTurns % 2 ? picture.transposed() : picture; }
    /// The pixels that are left, as they lie in a picture that is not turned yet.
    QRect pixelsIn(QSize picture) const;
    /// Cuts a picture out and turns what is left.
    QImage cutOut(const QImage &picture) const;
};
