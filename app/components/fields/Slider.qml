import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Sets a number by dragging or with the arrow keys: `value: Store.size; onMoved: Store.size = value`.
T.Slider {
    id: slider

    // What it sets, for those who listen.
    property string text
    property color color: AppColors.accent

    snapMode: T.Slider.SnapAlways
    implicitWidth: 120
    implicitHeight: 40
    horizontalPadding: 4
    hoverEnabled: true
    Accessible.name: text

    background: Item {
        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            x: slider.leftPadding
            width: slider.availableWidth
            height: 4
            radius: 2
            color: Qt.alpha(slider.color, 0.24)

            Rectangle {
                width: slider.handle.x + slider.handle.width / 2 - parent.x
                height: parent.height
                radius: 2
                color: slider.color
                opacity: slider.enabled ? 1 : 0.4
            }
        }
    }
    handle: Rectangle {
        x: slider.leftPadding + slider.visualPosition * (slider.availableWidth - width)
        y: (slider.height - height) / 2
        implicitWidth: 14
        implicitHeight: 14
        radius: 7
        color: slider.color

        Rectangle {
            anchors { fill: parent; margins: -6 }
            z: -1
            radius: 13
            color: slider.color
            opacity: slider.pressed || slider.visualFocus ? 0.3 : slider.hovered ? 0.12 : 0
            Behavior on opacity { NumberAnimation { duration: Motion.quick } }
        }
    }
}
