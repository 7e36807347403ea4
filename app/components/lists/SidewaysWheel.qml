import QtQuick

// Lets a wheel that turns up and down move a strip that runs sideways.
WheelHandler {
    required property Flickable flickable

    onWheel: event => {
        const way = event.angleDelta.y || event.angleDelta.x
        flickable.contentX = Math.max(0, Math.min(flickable.contentX - way, flickable.contentWidth - flickable.width))
    }
}
