import QtQuick
import Tessellane.Components

// Shows a picture under the frame that cuts it out:
//     CropView { id: view; image: …; aspectRatio: 4 / 3 }     … use(view.frame)
CropFrame {
    id: view

    property color color: Theme.shade("#EFECE8", "#1B1B1B")
    property color outsideColor: "#73000000"
    readonly property bool turned: frame.quarterTurns % 2 === 1

    clip: true
    Accessible.role: Accessible.Graphic
    Accessible.name: Texts.translate("cropFrame")
    Accessible.description: Texts.translate("cropFrameKeys")
    Accessible.focusable: true

    Rectangle {
        anchors.fill: parent
        color: view.color
    }
    Item {
        x: view.pictureRect.x
        y: view.pictureRect.y
        width: view.pictureRect.width
        height: view.pictureRect.height
        transform: Scale { origin.x: view.pictureRect.width / 2; xScale: view.frame.isFlipped ? -1 : 1 }

        CheckerBackground {
            anchors { fill: parent; margins: 1 }
        }
        PictureView {
            anchors.centerIn: parent
            image: view.image
            width: view.turned ? parent.height : parent.width
            height: view.turned ? parent.width : parent.height
            rotation: 90 * view.frame.quarterTurns
        }
    }

    // What of the picture gets lost: all that the border of the opening covers.
    Item {
        id: whole
        // In whole pixels, or a line of the picture stays bright at its edge.
        x: Math.floor(view.pictureRect.x)
        y: Math.floor(view.pictureRect.y)
        width: Math.ceil(view.pictureRect.right) - x
        height: Math.ceil(view.pictureRect.bottom) - y
        clip: true

        Rectangle {
            x: opening.x - whole.x - border.width
            y: opening.y - whole.y - border.width
            width: opening.width + 2 * border.width
            height: opening.height + 2 * border.width
            color: "transparent"
            border { width: Math.ceil(Math.max(whole.width, whole.height)); color: view.outsideColor }
        }
    }
    Item {
        id: opening
        x: view.frameRect.x
        y: view.frameRect.y
        width: view.frameRect.width
        height: view.frameRect.height
        visible: width > 0

        Rectangle {
            anchors { fill: parent; margins: -border.width }
            color: "transparent"
            border { width: view.activeFocus ? 2 : 1; color: view.activeFocus ? AppColors.accent : "white" }
        }
        // Lines at the thirds, to place what matters.
        Repeater {
            model: 4

            Rectangle {
                required property int index
                readonly property real share: (1 + index % 2) / 3

                x: index < 2 ? opening.width * share : 0
                y: index < 2 ? 0 : opening.height * share
                width: index < 2 ? 1 : opening.width
                height: index < 2 ? opening.height : 1
                color: "#59FFFFFF"
            }
        }
        // The corners, as brackets.
        Repeater {
            model: 4

            Item {
                required property int index

                x: index % 2 ? opening.width : 0
                y: index < 2 ? 0 : opening.height
                transform: Scale { xScale: index % 2 ? -1 : 1; yScale: index < 2 ? 1 : -1 }

                component Bar: Rectangle { x: -4; y: -4; radius: 1; color: AppColors.accent }
                Bar { width: 22; height: 4 }
                Bar { width: 4; height: 22 }
            }
        }
    }
}
