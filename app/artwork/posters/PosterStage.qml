import QtQuick
import Tessellane.Components

// The picture of a work in a frame, with stickers around it.
Item {
    id: slot

    required property real unit
    required property RemotePicture picture

    readonly property real ratio: picture.ratio || 1
    readonly property size room: Qt.size(Math.max(width - 64 * unit, 1), Math.max(height - 64 * unit, 1))
    readonly property real pictureWidth: Math.min(room.width, room.height * ratio)
    readonly property real pictureHeight: pictureWidth / ratio

    Item {
        id: stage
        anchors.centerIn: parent
        width: slot.pictureWidth + 64 * slot.unit
        height: slot.pictureHeight + 64 * slot.unit

        Surface {
            id: frame
            anchors { fill: parent; margins: 8 * slot.unit }
            radius: 17 * slot.unit
            color: "#FFFEFC"
            borderWidth: slot.unit
            borderColor: "#E9DFD3"
            shadows: Shadow { color: "#1A8B735B"; y: 5 * slot.unit; blur: 15 * slot.unit }

            Rectangle {
                anchors { fill: parent; margins: 10 * slot.unit }
                radius: 12 * slot.unit
                color: "#F8F2E9"

                PictureView {
                    anchors { fill: parent; margins: 14 * slot.unit }
                    image: slot.picture.image
                    fit: PictureView.Contain
                    smooth: false
                }
            }
        }
        Repeater {
            // From the upper left corner of the stage, in units.
            model: {
                const right = stage.width / slot.unit - 64
                const bottom = stage.height / slot.unit - 64
                return [["flower_yellow", -2, -2, 32, 32, -0.16], ["flower_pink", right + 34, -2, 34, 34, 0.12],
                        ["sparkle_star", 29, -5, 16, 16, 0.2], ["cat_sleeping", -8, bottom + 30, 56, 38, -0.1],
                        ["flower_green", right + 34, bottom + 34, 32, 30, 0.14],
                        ["paw_print", right / 2 + 19, bottom + 40, 26, 26, -0.14]]
            }
            Image {
                required property var modelData

                source: "qrc:/assets/images/poster/" + modelData[0] + ".png"
                x: modelData[1] * slot.unit
                y: modelData[2] * slot.unit
                width: modelData[3] * slot.unit
                height: modelData[4] * slot.unit
                rotation: modelData[5] * 180 / Math.PI
                fillMode: Image.PreserveAspectFit
                mipmap: true
            }
        }
    }
}
