import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// All keys of the editor at a glance, as they are now.
LayerDialog {
    id: dialog

    component Line: RowLayout {
        id: line

        required property string text
        required property string keys

        width: parent.width
        spacing: 12

        Label { Layout.fillWidth: true; text: line.text; wrapMode: Text.Wrap }
        Label {
            text: line.keys || Texts.translate("shortcutUnsetLabel")
            size: 13
            font.weight: line.keys ? 700 : 400
            color: line.keys ? AppColors.accent : AppColors.textSecondary
        }
    }
    component Heading: Label {
        topPadding: 10
        size: 14
        font.weight: 800
        color: AppColors.accent
    }

    preferredWidth: 480
    contentSpacing: 8
    title: Texts.translate("shortcutCheatsheetLabel")
    defaultAction: closeButton
    actions: [
        TextButton {
            text: Texts.translate("shortcutOpenSettingsLabel")
            onClicked: {
                dialog.close()
                Router.push("shortcutSettings")
            }
        },
        FilledButton {
            id: closeButton
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    ]

    Label {
        width: parent.width
        visible: !Shortcuts.editorEnabled
        text: Texts.translate("shortcutOffHint")
        color: AppColors.danger
        wrapMode: Text.Wrap
    }
    Repeater {
        model: [{group: "tools", label: "shortcutGroupTools"},
                {group: "view", label: "shortcutGroupView"},
                {group: "file", label: "shortcutGroupFile"}]

        Column {
            id: group

            required property var modelData

            width: parent.width
            spacing: 8

            Heading { text: Texts.translate(group.modelData.label) }
            Repeater {
                model: Shortcuts.editor.actions.filter(action => action.group === group.modelData.group)

                Line {
                    required property var modelData

                    text: Texts.translate(modelData.label)
                    keys: Shortcuts.editor.keys[modelData.id] ?? ""
                }
            }
        }
    }
    Heading { visible: Shortcuts.colorCode.enabled; text: Texts.translate("shortcutColorCodeLabel") }
    Line {
        visible: Shortcuts.colorCode.enabled
        text: Texts.translate("shortcutColorCodeDescription")
        keys: "Alt + A + 1"
    }
}
