import QtQuick
import Tessellane.Components

// A card about something that comes to a figure. Its words stand between a symbol or face and that.
Card {
    id: card

    property alias symbol: start.data
    default property alias words: column.data
    // Stands before the figure.
    property alias picture: middle.data
    property alias figure: sum.text
    property alias figureTone: sum.color
    property alias figureSize: sum.size
    // Stands below the figure.
    property alias remark: rest.text

    implicitHeight: Math.max(start.height, column.height, middle.height, end.height) + 24

    Item {
        id: start
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        width: childrenRect.width
        height: childrenRect.height
    }
    Column {
        id: column
        anchors {
            left: start.right; leftMargin: 12
            right: middle.left; rightMargin: 12
            verticalCenter: parent.verticalCenter
        }
        spacing: 2
    }
    Item {
        id: middle
        anchors { right: end.left; rightMargin: width > 0 ? 12 : 0; verticalCenter: parent.verticalCenter }
        width: childrenRect.width
        height: childrenRect.height
    }
    Column {
        id: end
        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        spacing: 2

        Label { id: sum; anchors.right: parent.right; size: 17; font.weight: 900 }
        Label {
            id: rest
            anchors.right: parent.right
            visible: text !== ""
            size: 12
            color: AppColors.textSecondary
        }
    }
}
