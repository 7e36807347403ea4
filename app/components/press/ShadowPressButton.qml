import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A boldly framed button that sinks into its hard shadow while pressed. The shadow lies outside the button's bounds.
BareButton {
    id: button

    readonly property real depth: 2
    property real frameWidth: 1.5
    property color color: AppColors.cardBackground
    property color inkColor: AppColors.textPrimary
    readonly property color frameColor: Theme.shade("#332B25", "#5A5060")

    property string caption: text
    property real iconSize: 16

    property real sinking: down ? 1 : 0
    Behavior on sinking {
        SequentialAnimation {
            // A quick tap sinks all the way, too, before it comes back.
            Sink { to: 1; duration: Motion.quick * (1 - button.sinking) }
            Sink { duration: Motion.quick }
        }
    }

    focusRadius: 13
    implicitHeight: 36
    horizontalPadding: 14

    component Sink: NumberAnimation { easing: Motion.easeInOut }
    component Sunk: Translate { x: button.sinking * button.depth; y: button.sinking * button.depth }

    background: Surface {
        transform: Sunk {}
        radius: 10
        color: button.color
        borderWidth: button.frameWidth
        borderColor: button.frameColor
        shadows: Shadow {
            color: button.frameColor
            x: (1 - button.sinking) * button.depth
            y: (1 - button.sinking) * button.depth
        }
    }
    contentItem: Item {
        transform: Sunk {}
        implicitWidth: label.iconRoom + label.implicitWidth

        Row {
            anchors.centerIn: parent
            spacing: 6
            opacity: button.loading ? 0 : 1

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: button.icon.name !== ""
                name: button.icon.name
                size: button.iconSize
                color: button.inkColor
            }
            Label {
                id: label

                readonly property real iconRoom: button.icon.name !== "" ? button.iconSize + parent.spacing : 0

                anchors.verticalCenter: parent.verticalCenter
                visible: button.display !== T.AbstractButton.IconOnly
                width: Math.min(implicitWidth, button.availableWidth - iconRoom)
                text: button.caption
                size: 12
                fontSizeMode: Text.HorizontalFit
                minimumPointSize: 7
                elide: Text.ElideRight
                font { weight: 900; letterSpacing: 0.4 }
                color: button.inkColor
            }
        }
        ProgressRing {
            anchors.centerIn: parent
            visible: button.loading
            size: 18
            color: button.inkColor
        }
    }
}
