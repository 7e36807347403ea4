import QtQuick
import Tessellane.Components

// What the block kit is made of: a square in a frame, over a hard shadow that lies outside its bounds. The shadow never
// moves: what is pressed slides onto it and covers it, so that nothing around gives way.
Item {
    id: box

    default property alias content: face.data
    property alias color: face.color
    property alias gradient: face.gradient
    property color frameColor: BlockColors.frame
    property real frameWidth: 2
    // How far the shadow reaches to the right and down.
    property real depth: 2
    property bool hasShadow: true
    property bool isDown: false

    property real sinking: isDown ? depth : 0
    Behavior on sinking { NumberAnimation { duration: Motion.quick; easing: Motion.easeInOut } }

    Rectangle {
        x: box.depth
        y: box.depth
        width: parent.width
        height: parent.height
        visible: box.hasShadow
        color: BlockColors.shadow
    }
    Rectangle {
        id: face
        x: box.sinking
        y: box.sinking
        width: parent.width
        height: parent.height
        color: BlockColors.paper
        // In whole pixels of the screen, or two sides would look thicker.
        border {
            pixelAligned: false
            width: Math.round(box.frameWidth * Screen.devicePixelRatio) / Screen.devicePixelRatio
            color: box.frameColor
        }
    }
}
