import QtQuick
import QtQuick.Layouts
import Tessellane.Components

ChoiceRow {
    id: row

    required property var entry
    // Whether the entries below this one can be seen.
    property bool expanded: false
    readonly property color inkColor: entry.destructive ? scheme.danger
                                      : expanded ? scheme.accent : scheme.textPrimary

    implicitHeight: entry.hint ? 52 : 40
    horizontalPadding: 12
    radius: 6
    text: entry.label
    Accessible.role: Accessible.MenuItem
    Accessible.description: entry.hint ?? entry.valueText ?? entry.shortcut ?? ""
    Accessible.checkable: entry.checked !== undefined
    Accessible.checked: entry.checked ?? false

    contentItem: RowLayout {
        spacing: 10

        Icon {
            Layout.preferredWidth: 17
            visible: name !== ""
            name: row.entry.icon ?? ""
            size: 17
            color: row.entry.checked && row.entry.tone || row.inkColor
        }
        Item {
            implicitWidth: 48
            visible: Boolean(row.entry.stroke)

            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: row.entry.stroke?.width ?? 0
                height: row.entry.stroke?.height ?? 0
                radius: height / 2
                color: row.inkColor
            }
        }
        ColumnLayout {
            spacing: 1

            Label {
                Layout.fillWidth: true
                text: row.text
                size: 13
                color: row.inkColor
                elide: Text.ElideRight
                shrinks: true
            }
            Label {
                Layout.fillWidth: true
                visible: text !== ""
                text: row.entry.hint ?? ""
                size: 11
                color: row.scheme.textSecondary
                elide: Text.ElideRight
                shrinks: true
            }
        }
        Label {
            Layout.maximumWidth: 92
            visible: text !== ""
            text: row.entry.valueText ?? ""
            size: 11.5
            color: row.scheme.textSecondary
            elide: Text.ElideRight
            shrinks: true
        }
        Label {
            Layout.leftMargin: 8
            visible: text !== ""
            text: Texts.keys(row.entry.shortcut ?? "")
            size: 11.5
            color: row.scheme.textSecondary
        }
        Icon {
            visible: Boolean(row.entry.valueText || row.entry.entries)
            name: "chevron_right"
            size: 16
            color: row.expanded ? row.inkColor : row.scheme.textSecondary
            rotation: row.expanded ? 90 : 0
            Behavior on rotation { NumberAnimation { duration: Motion.quick } }
        }
        Icon {
            visible: row.entry.checked ?? false
            name: "check"
            size: 18
            color: row.entry.tone ?? row.scheme.accent
        }
    }
}
