import QtQuick

// Lets a wheel that turns up and down move a strip that runs sideways.
WheelHandler {
    required property Flickable flickable

    function moveTo(x: real) {
        flickable.contentX = Math.max(0, Math.min(x, flickable.contentWidth - flickable.width))
    }
    // Moves the strip no further than it takes to see an item of it, with some room beside that.
    function reveal(item: Item, room = 0) {
        const x = item.mapToItem(flickable.contentItem, 0, 0).x
        moveTo(Math.max(x + item.width + room - flickable.width, Math.min(flickable.contentX, x - room)))
    }

    onWheel: event => moveTo(flickable.contentX - (event.angleDelta.y || event.angleDelta.x))
}
