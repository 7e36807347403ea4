import QtQuick
import Tessellane.Components

// A colour with its name and how many beads it takes.
Surface {
    id: chip

    required property var statistic // a ColorStatistic
    readonly property color inkColor: Ink.on(color)

    implicitWidth: 130
    implicitHeight: 52
    radius: 10
    color: statistic.color
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.textPrimary, 0.16)

    Label {
        anchors { left: parent.left; right: parent.right; margins: 6 }
        height: 26
        text: chip.statistic.name
        size: 12
        font.weight: 700
        color: chip.inkColor
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
    }
    Surface {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 26
        bottomLeftRadius: chip.radius
        bottomRightRadius: chip.radius
        color: Qt.alpha(Ink.on(chip.inkColor), 0.2) // on which the ink is even clearer

        Label {
            anchors.fill: parent
            text: chip.statistic.count
            font.weight: 700
            color: chip.inkColor
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
