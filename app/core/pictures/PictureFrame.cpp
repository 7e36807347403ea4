/*
 * Finds the pixels that a frame covers, with its area given in shares of the turned picture, and
 * cuts them out. pixelsIn() undoes the flip and then the turns; cutOut() applies them in the
 * opposite order, so the two must change together.
 */
#include "PictureFrame.h"

#include <QTransform>

QRect PictureFrame::pixelsIn(QSize picture) const
{
    QSize whole = turned(picture);
    // The size is rounded by itself, so that a square stays one wherever it lies.
    const QSize size = QSizeF(area.width() * whole.width(), area.height() * whole.height())
                           .toSize()
                           .expandedTo({1, 1})
                           .boundedTo(whole);
    // As the size is bounded by the whole, no upper limit falls below 0, which std::clamp needs.
    QRect pixels(QPoint(std::clamp(qRound(area.x() * whole.width()), 0, whole.width() - size.width()),
                        std::clamp(qRound(area.y() * whole.height()), 0, whole.height() - size.height())),
                 size);
    if (isFlipped)
        pixels.moveLeft(whole.width() - pixels.x() - pixels.width());
    for (int turn = 0; turn < quarterTurns; ++turn) {
        whole.transpose();
        // One quarter turn back: in a whole of 30 x 40, 10 x 5 pixels at (0, 0) become 5 x 10 at
        // (0, 20) in 40 x 30.
        pixels = QRect(pixels.y(), whole.height() - pixels.x() - pixels.width(), pixels.height(), pixels.width());
    }
    return pixels;
}

QImage PictureFrame::cutOut(const QImage &picture) const
{
    const QImage part = picture.copy(pixelsIn(picture.size()));
    return part.transformed(QTransform().rotate(90 * quarterTurns)).mirrored(isFlipped, false);
}
