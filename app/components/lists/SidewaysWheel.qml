import QtQuick

// Lets a wheel that turns up and down move a strip that runs sideways.
WheelHandler {
    required property Flickable flickable

    // Moves the strip no further than it takes to see an item of it, with some room beside that.
    function reveal(item: Item, room = 0) {
        flickable.contentX = Math.max(item.x + item.width + room - flickable.width,
                                      Math.min(flickable.contentX, item.x - room))
    }

    onWheel: event => {
        const way = event.angleDelta.y || event.angleDelta.x
        flickable.contentX = Math.max(0, Math.min(flickable.contentX - way, flickable.contentWidth - flickable.width))
    }
}
