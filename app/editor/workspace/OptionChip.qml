import QtQuick
import Tessellane.Components

// A small button on the strip: it does something, or opens what it can be set to. What lies in it stands before its
// text.
BareButton {
    id: chip

    default property alias pictures: pictures.data
    property color inkColor: scheme.textSecondary
    property color iconColor: inkColor
    property color fillColor: scheme.panelBackground
    property color frameColor: "transparent"
    property string endIcon
    property bool isBold: false

    implicitHeight: 26
    padding: 1
    horizontalPadding: 0
    scheme: WorkspaceColors
    focusRadius: 7
    hoverEnabled: true
    focusPolicy: Qt.TabFocus // after a click, the keys go on with what is on the canvas
    opacity: enabled ? 1 : 0.35

    contentItem: Surface {
        id: box

        implicitWidth: Math.max(28, content.implicitWidth + 16)
        radius: 4
        color: chip.fillColor
        borderWidth: chip.frameColor.a > 0 ? 1 : 0
        borderColor: chip.frameColor

        StateLayer {
            anchors.fill: parent
            control: chip
            pressed: chip.down
            radius: box.radius
            color: chip.scheme.textPrimary
        }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: 6

            Row {
                id: pictures
                anchors.verticalCenter: parent.verticalCenter
                visible: children.length > 0
                spacing: 2
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: chip.icon.name
                size: 14
                color: chip.iconColor
            }
            SteadyLabel {
                anchors.verticalCenter: parent.verticalCenter
                visible: text !== ""
                width: Math.min(chip.frameColor.a > 0 ? steadyWidth : Math.ceil(implicitWidth), 180)
                text: chip.text
                size: 11
                shrinks: true
                font.weight: chip.isBold ? 700 : 400
                color: chip.inkColor
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: chip.endIcon
                size: 16
                color: chip.iconColor
            }
        }
    }
}
