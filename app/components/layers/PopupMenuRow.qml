import QtQuick
import QtQuick.Layouts
import Tessellane.Components

ChoiceRow {
    id: row

    required property var entry
    readonly property color inkColor: entry.destructive ? AppColors.danger : AppColors.textPrimary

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
            Layout.preferredWidth: 17
            visible: name !== ""
            name: row.entry.icon ?? ""
            size: row.entry.iconSize ?? 17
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
            color: AppColors.textSecondary
            elide: Text.ElideRight
        }
        Icon {
            visible: Boolean(row.entry.valueText)
            name: "chevron_right"
            size: 16
            color: AppColors.textSecondary
        }
        Icon {
            visible: row.entry.checked ?? false
            name: "check"
            size: 18
            color: AppColors.accent
        }
    }
}
