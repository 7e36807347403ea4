import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// An entry of a menu that opens others below it.
ColumnLayout {
    id: group

    required property var entry
    property bool expanded: false
    property ColorScheme scheme: AppColors

    signal chosen(value: var)

    spacing: 0

    PopupMenuRow {
        Layout.fillWidth: true
        scheme: group.scheme
        entry: group.entry
        expanded: group.expanded
        fill: expanded ? scheme.accentSoft : "transparent"
        onClicked: group.expanded = !group.expanded
    }
    Item {
        Layout.fillWidth: true
        implicitWidth: inner.implicitWidth // also while closed, so that the menu keeps its width
        implicitHeight: group.expanded ? inner.implicitHeight : 0
        clip: true
        Behavior on implicitHeight {
            NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic }
        }

        ColumnLayout {
            id: inner
            width: parent.width
            visible: group.expanded || parent.height > 0
            spacing: 0

            Repeater {
                model: group.entry.entries

                PopupMenuRow {
                    id: row

                    required property var modelData

                    Layout.fillWidth: true
                    leftPadding: 39 // below the label of the group
                    scheme: group.scheme
                    entry: modelData
                    onClicked: group.chosen(modelData.value)
                }
            }
        }
    }
}
