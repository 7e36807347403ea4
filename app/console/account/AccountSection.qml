import QtQuick
import Tessellane.Components
import Tessellane.Console

// A part of the page of an account: its name, a line about it with a button, and what belongs to it.
Column {
    id: section

    default property alias entries: body.data
    property alias symbol: heading.symbol
    property alias title: heading.title
    property alias hint: line.text
    property alias tools: end.data
    // Stands there when there is nothing.
    property string emptyText

    spacing: 10

    AdminSectionHeader { id: heading }
    Item {
        width: parent.width
        height: Math.max(line.height, end.height)
        visible: line.text !== ""

        Label {
            id: line
            anchors { left: parent.left; right: end.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Row { id: end; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    }
    Column { id: body; width: parent.width; spacing: 10; visible: section.emptyText === "" }
    Card {
        width: parent.width
        implicitHeight: nothing.height + 40
        visible: section.emptyText !== ""

        Label {
            id: nothing
            anchors.centerIn: parent
            width: parent.width - 32
            text: section.emptyText
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
