/*
 * Does the geometry of cropping, without any input or drawing. Room, picture and frame share the
 * coordinates of the view, while an area is a part of the picture from 0 to 1; area and arrange
 * convert between the two. Changes to the picture end in keepPictureInRoom, and the frame is held
 * inside the bounds, where room and picture overlap. Room has to be set before arrange is called.
 */
#include "CropPlace.h"

#include <algorithm>
#include <utility>

/// A frame that is smaller than this on the screen cannot be grasped.
static constexpr qreal smallestSide = 40;
static constexpr qreal mostZoom = 10;

QRectF CropPlace::area() const
{
    if (picture.isEmpty())
        return {0, 0, 1, 1};
    // A picture at 100 that is 400 wide, with a frame at 200 that is 100 wide, gives 0.25 for both
    // the left edge and the width.
    return {(frame.x() - picture.x()) / picture.width(), (frame.y() - picture.y()) / picture.height(),
            frame.width() / picture.width(), frame.height() / picture.height()};
}

QRectF CropPlace::freshArea(QSizeF pictureSize, qreal size) const
{
    // For a ratio of 1, a picture of 400 by 200 and a size of 0.5, the largest frame is 200 by
    // 200, and the area becomes 0.25 by 0.5 around the middle. The picture must not be empty, as
    // its sides are divisors.
    const QSizeF largest = ratio > 0 ? QSizeF(ratio, 1).scaled(pictureSize, Qt::KeepAspectRatio) : pictureSize;
    QRectF area(0, 0, size * largest.width() / pictureSize.width(), size * largest.height() / pictureSize.height());
    area.moveCenter({0.5, 0.5});
    return area;
}

void CropPlace::arrange(QSizeF pictureSize, const QRectF &area)
{
    const QSizeF whole = pictureSize.scaled(room.size(), Qt::KeepAspectRatio);
    // The zoom at which the frame would fill the room in one direction. With more, it would not
    // fit.
    const qreal most =
        std::min(room.width() / (whole.width() * area.width()), room.height() / (whole.height() * area.height()));
    zoom = std::min(zoom, most);
    picture.setSize(whole * zoom);
    const auto inPicture = [this](QPointF part) {
        return QPointF(part.x() * picture.width(), part.y() * picture.height());
    };
    // Brings the frame to the middle of the room. The picture may then be pushed back to cover the
    // room, so the frame is computed last, from where the picture ends up.
    picture.moveTopLeft(room.center() - inPicture(area.center()));
    keepPictureInRoom();
    frame = QRectF(picture.topLeft() + inPicture(area.topLeft()), picture.topLeft() + inPicture(area.bottomRight()));
}

/// Where a length begins so that it stays between two bounds; in their middle when it is too short to fill them.
static qreal placeIn(qreal start, qreal length, qreal from, qreal to)
{
    // From 0 to 100, a length of 60 starts at 20, and one of 150 anywhere from -50 to 0, so that
    // no gap opens.
    return length <= to - from ? (from + to - length) / 2 : std::clamp(start, to - length, from);
}

void CropPlace::keepPictureInRoom()
{
    picture.moveTopLeft({placeIn(picture.x(), picture.width(), room.left(), room.right()),
                         placeIn(picture.y(), picture.height(), room.top(), room.bottom())});
}

void CropPlace::moveFrame(QPointF by)
{
    const QRectF bounds = this->bounds();
    const auto inside = [](qreal start, qreal length, qreal from, qreal to) {
        // Unlike std::clamp, this allows a frame that rounding made slightly longer than the
        // bounds; it then begins at their start.
        return std::max(from, std::min(start, to - length));
    };
    frame.moveTopLeft({inside(frame.x() + by.x(), frame.width(), bounds.left(), bounds.right()),
                       inside(frame.y() + by.y(), frame.height(), bounds.top(), bounds.bottom())});
}

namespace {

/// One direction of a frame that is being resized.
struct Side {
    qreal start, length;
    /// How long it can get.
    qreal most;
    int grip;

    Side(qreal start, qreal length, qreal from, qreal to, int grip)
        : start(start)
        , length(length)
        , grip(grip)
    {
        const qreal before = start - from;
        const qreal behind = to - start - length;
        // Without a grip the side grows both ways from its middle, so the nearer bound counts
        // twice. A side at 10 with length 40, between 0 and 100, can reach 90 by its end, 50 by
        // its start and 60 from the middle.
        most = length + (grip < 0 ? before : grip > 0 ? behind : 2 * std::min(before, behind));
    }
    /// The edge opposite to the grip stays, or the middle.
    qreal startFor(qreal newLength) const
    {
        return grip > 0 ? start : grip < 0 ? start + length - newLength : start + (length - newLength) / 2;
    }
};

} // namespace

void CropPlace::resizeFrame(Grip grip, QPointF by)
{
    const QRectF bounds = this->bounds();
    const Side across(frame.x(), frame.width(), bounds.left(), bounds.right(), grip.x);
    const Side down(frame.y(), frame.height(), bounds.top(), bounds.bottom(), grip.y);
    QSizeF size(frame.width() + grip.x * by.x(), frame.height() + grip.y * by.y());
    // The upper limit is applied last and wins when there is less room than the smallest side.
    const auto within = [](qreal length, qreal least, qreal most) { return std::min(std::max(length, least), most); };
    if (ratio > 0) {
        const qreal wanted = !grip.y ? size.width()
            : !grip.x                ? size.height() * ratio
                                     : std::max(size.width(), size.height() * ratio);
        // Keeps the shorter side at 40 or more: a ratio of 2 needs a width of 80, and one of 0.5 a
        // width of 40.
        const qreal least = smallestSide * std::max(1.0, ratio);
        size.setWidth(within(wanted, least, std::min(across.most, down.most * ratio)));
        size.setHeight(size.width() / ratio);
    } else {
        size = {within(size.width(), smallestSide, across.most), within(size.height(), smallestSide, down.most)};
    }
    frame = QRectF(QPointF(across.startFor(size.width()), down.startFor(size.height())), size);
}

void CropPlace::movePicture(QPointF by)
{
    picture.translate(by);
    keepPictureInRoom();
}

void CropPlace::zoomPicture(qreal factor, QPointF around)
{
    const qreal wanted = zoom * factor;
    const qreal before = std::exchange(zoom, std::clamp(wanted, 1.0, mostZoom));
    // The growth that is left after clamping, so that the picture stops at the limits of the zoom.
    const qreal growth = zoom / before;
    picture = QRectF(around + (picture.topLeft() - around) * growth, picture.size() * growth);
    keepPictureInRoom();
    const QSizeF most = bounds().size();
    // At a zoom of 1, a factor of 0.5 leaves the picture as it is and makes the frame twice as
    // large instead, as far as the bounds allow.
    const qreal more = std::max(1.0, 1 / wanted); // that a picture seen whole can't show by getting smaller
    // Falls below 1 when the picture has become smaller than the frame. One factor for both sides
    // keeps the ratio.
    const qreal change = std::min({more, most.width() / frame.width(), most.height() / frame.height()});
    const QPointF middle = frame.center();
    frame.setSize(frame.size() * change);
    frame.moveCenter(middle);
    // Moves by nothing, just to bring the frame back inside the bounds.
    moveFrame({});
}
