import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Something to set or to go to, given as one of the SettingsEntries.
ChoiceRow {
    id: row

    required property var entry
    property color tone: AppColors.accent
    readonly property color inkColor: entry.destructive ? AppColors.danger : AppColors.textPrimary

    horizontalPadding: 12
    verticalPadding: 8
    radius: 12
    text: entry.label
    Accessible.description: [value.text, hint.text, entry.count || ""].filter(Boolean).join(", ")

    contentItem: RowLayout {
        spacing: 12

        IconBadge {
            implicitWidth: 36
            implicitHeight: 36
            visible: symbol !== ""
            symbol: row.entry.icon ?? ""
            tone: row.entry.destructive ? AppColors.danger : row.tone
        }
        ColumnLayout {
            spacing: 2

            Label {
                Layout.fillWidth: true
                text: row.text
                size: 14.5
                font.weight: 600
                color: row.inkColor
                wrapMode: Text.Wrap
            }
            Label {
                id: hint
                Layout.fillWidth: true
                visible: text !== ""
                text: row.entry.hint ?? ""
                size: 12.5
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Label {
            id: value
            Layout.maximumWidth: 0.4 * row.width
            visible: text !== ""
            text: row.entry.valueText ?? ""
            size: 13
            color: AppColors.textSecondary
            elide: Text.ElideRight
            shrinks: true
        }
        CountBadge { implicitHeight: 18; textSize: 11; count: row.entry.count ?? 0 }
        Icon {
            visible: !row.entry.destructive
            name: "chevron_right"
            size: 20
            color: AppColors.textSecondary
        }
    }
}
