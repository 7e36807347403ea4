import QtQuick
import Tessellane.Components

// What happens with an artwork, and a line to what comes after it.
Item {
    id: step

    property alias symbol: badge.symbol
    property alias text: title.text
    property alias detail: subtitle.text
    property bool isLast: false

    width: parent.width
    height: Math.max(badge.height, texts.height) + (isLast ? 0 : 24)

    IconBadge { id: badge; radius: 16 }
    Rectangle {
        anchors { top: badge.bottom; bottom: parent.bottom; horizontalCenter: badge.horizontalCenter; margins: 4 }
        visible: !step.isLast
        width: 2
        radius: 1
        color: Qt.alpha(AppColors.accent, 0.4)
    }
    Column {
        id: texts
        anchors { left: badge.right; leftMargin: 12; right: parent.right }
        spacing: 2

        Label {
            id: title
            width: parent.width
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            id: subtitle
            width: parent.width
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
