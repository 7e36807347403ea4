import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// All keys of the editor at a glance.
LayerDialog {
    id: dialog

    component Line: RowLayout {
        id: line

        required property string text
        required property string keys

        width: parent.width
        spacing: 12

        Label { Layout.fillWidth: true; text: line.text; wrapMode: Text.Wrap }
        Label { text: line.keys; size: 13; font.weight: 700; color: AppColors.accent }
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
    actions: FilledButton {
        id: closeButton
        text: Texts.translate("commonClose")
        onClicked: dialog.close()
    }

    Repeater {
        model: ShortcutList.groups

        Column {
            id: group

            required property var modelData

            width: parent.width
            spacing: 8

            Heading { text: Texts.translate(group.modelData.label) }
            Repeater {
                model: ShortcutList.entries.filter(entry => entry.group === group.modelData.group)

                Line {
                    required property var modelData

                    text: Texts.translate(modelData.label)
                    keys: modelData.keys.split("+").join(" + ")
                }
            }
        }
    }
    Heading { text: Texts.translate("shortcutColorCodeLabel") }
    Line { text: Texts.translate("shortcutColorCodeDescription"); keys: "Alt + A + 1" }
}
