import QtQuick
import Tessellane.Components

// A small button in the options of a tool. What lies in it stands before its text.
BareButton {
    id: chip

    default property alias pictures: pictures.data
    property color inkColor: AppColors.textSecondary
    property color iconColor: inkColor
    property color fillColor: AppColors.panelBackground
    property color frameColor: AppColors.border
    property string endIcon
    property bool isBold: false

    implicitHeight: 32
    verticalPadding: (32 - box.implicitHeight) / 2
    focusRadius: 16
    hoverEnabled: true

    contentItem: Surface {
        id: box

        implicitWidth: content.implicitWidth + 20
        implicitHeight: Math.max(24, label.implicitHeight + 4)
        radius: height / 2
        color: chip.fillColor
        borderWidth: 1
        borderColor: chip.frameColor

        StateLayer {
            anchors.fill: parent
            control: chip
            pressed: chip.down
            radius: box.radius
            color: AppColors.textPrimary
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
                id: label
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(steadyWidth, 128)
                text: chip.text
                size: 11
                font.weight: chip.isBold ? 700 : 400
                color: chip.inkColor
                wrapMode: Text.Wrap
                maximumLineCount: 2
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
