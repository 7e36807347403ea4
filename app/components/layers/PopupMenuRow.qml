import QtQuick
import QtQuick.Layouts
import Tessellane.Components

ChoiceRow {
    id: row

    required property var entry
    readonly property color inkColor: entry.destructive ? Theme.error : Theme.onSurface

    implicitHeight: 40
    horizontalPadding: 12
    radius: 6
    text: entry.label
    Accessible.description: entry.valueText ?? ""
    Accessible.checkable: entry.checked !== undefined
    Accessible.checked: entry.checked ?? false

    contentItem: RowLayout {
        spacing: 10

        Icon {
            visible: name !== ""
            name: row.entry.icon ?? ""
            size: 17
            color: row.inkColor
        }
        Label {
            Layout.fillWidth: true
            text: row.text
            size: 13
            color: row.inkColor
            elide: Text.ElideRight
        }
        Label {
            Layout.maximumWidth: 92
            visible: text !== ""
            text: row.entry.valueText ?? ""
            size: 11.5
            color: Theme.onSurfaceVariant
            elide: Text.ElideRight
        }
        Icon {
            visible: Boolean(row.entry.valueText)
            name: "chevron_right"
            size: 16
            color: Qt.alpha(Theme.onSurfaceVariant, 0.7)
        }
        Icon {
            visible: row.entry.checked ?? false
            name: "check"
            size: 18
            color: Theme.primary
        }
    }
}
