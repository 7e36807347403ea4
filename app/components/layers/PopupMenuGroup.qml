import QtQuick
import Tessellane.Components

// An entry of a menu that opens others below it.
Column {
    id: group

    required property var entry
    property bool expanded: false

    signal chosen(value: var)

    PopupMenuRow {
        width: parent.width
        entry: group.entry
        expanded: group.expanded
        fill: expanded ? AppColors.accentSoft : "transparent"
        onClicked: group.expanded = !group.expanded
    }
    Item {
        width: parent.width
        implicitWidth: inner.implicitWidth
        height: group.expanded ? inner.height : 0
        visible: height > 0
        clip: true
        Behavior on height {
            NumberAnimation { duration: Motion.reduced ? 0 : Motion.quick; easing: Motion.easeOutCubic }
        }

        Column {
            id: inner
            width: parent.width

            Repeater {
                model: group.entry.entries

                PopupMenuRow {
                    id: row

                    required property var modelData

                    width: parent.width
                    leftPadding: 39 // below the label of the group
                    entry: modelData
                    onClicked: group.chosen(modelData.value)
                }
            }
        }
    }
}
