import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Settings

// An action with its key, which can be changed here.
RowLayout {
    id: row

    required property ShortcutSettings settings
    required property ShortcutList list
    required property string action
    required property string label
    readonly property string key: list.keys[action] ?? ""

    spacing: 0

    Label {
        Layout.fillWidth: true
        Layout.topMargin: 6
        Layout.bottomMargin: 6
        Layout.rightMargin: 8
        text: row.label
        wrapMode: Text.Wrap
    }
    Pressable {
        id: keyButton
        focusRadius: 11
        text: Texts.keys(row.key) || Texts.translate("shortcutUnsetLabel")
        Accessible.name: `${row.label}: ${text}`
        onClicked: row.settings.record(row.list, row.action)

        contentItem: Surface {
            implicitWidth: Math.max(keyLabel.implicitWidth + 20, 44)
            implicitHeight: 32
            radius: 8
            color: AppColors.panelBackground
            borderWidth: 1
            borderColor: AppColors.border

            Label {
                id: keyLabel
                anchors.centerIn: parent
                text: keyButton.text
                size: 13
                color: row.key ? AppColors.textPrimary : AppColors.textSecondary
            }
        }

        Hint { text: Texts.translate("shortcutRecordLabel"); shown: keyButton.hovered || keyButton.visualFocus }
    }
    IconButton {
        Layout.leftMargin: 4
        iconSize: 20
        icon.name: "close"
        text: Texts.translate("shortcutClearLabel")
        Accessible.description: row.label
        enabled: row.key !== ""
        onClicked: row.list.clear(row.action)
    }
    IconButton {
        iconSize: 20
        icon.name: "restart_alt"
        text: Texts.translate("shortcutResetDefaultLabel")
        Accessible.description: row.label
        enabled: row.list.customized.includes(row.action)
        onClicked: row.settings.reset(row.list, row.action)
    }
}
