import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Settings

// Every key that the user can change, and whether the editor listens to them.
Page {
    id: page

    // The ids of those that the editor has from which the user comes; all when he comes from elsewhere.
    property var offered

    component Heading: RowLayout {
        id: heading

        required property string text
        required property ShortcutList list
        required property string unchangedKey
        required property string changedKey

        signal reset()

        width: parent.width

        Column {
            Layout.fillWidth: true

            Label {
                width: parent.width
                text: heading.text
                size: 17
                font.weight: 800
                elide: Text.ElideRight
                Accessible.role: Accessible.Heading
                Accessible.name: text
            }
            Label {
                readonly property int count: heading.list.customized.length

                width: parent.width
                text: count ? Texts.translate(heading.changedKey, {count}) : Texts.translate(heading.unchangedKey)
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        TextButton {
            text: Texts.translate("shortcutResetAllLabel")
            onClicked: heading.reset()
        }
    }
    component Switches: Card {
        id: card

        default property alias content: column.data

        width: parent.width
        height: column.height + 16

        Column {
            id: column
            x: 8
            y: 8
            width: parent.width - 16
        }
    }

    title: Texts.translate("shortcutPageTitle")

    ShortcutSettings { id: keys }

    ColumnPane {
        Heading {
            text: Texts.translate("shortcutAppSectionTitle")
            list: Shortcuts.everywhere
            unchangedKey: "shortcutAppSectionSubtitleDefault"
            changedKey: "shortcutAppSectionSubtitleCustom"
            onReset: list.resetAll()
        }
        ShortcutCard { width: parent.width; settings: keys; list: Shortcuts.everywhere; group: "everywhere" }

        Heading {
            text: Texts.translate("shortcutEditorSectionTitle")
            list: Shortcuts.editor
            unchangedKey: "shortcutPageSubtitleDefault"
            changedKey: "shortcutPageSubtitleCustom"
            onReset: Shortcuts.resetEditor()
        }
        Switches {
            OptionRow {
                isSwitch: true
                icon.name: "keyboard"
                text: Texts.translate("shortcutEnabledLabel")
                isOn: Shortcuts.editorEnabled
                onClicked: Shortcuts.editorEnabled = !isOn
            }
        }
        Repeater {
            model: [{group: "tools", label: "shortcutGroupTools"},
                    {group: "view", label: "shortcutGroupView"},
                    {group: "file", label: "shortcutGroupFile"},
                    {group: "help", label: "shortcutGroupHelp"}]

            ShortcutCard {
                required property var modelData

                width: parent.width
                settings: keys
                list: Shortcuts.editor
                group: modelData.group
                offered: page.offered
                title: Texts.translate(modelData.label)
            }
        }
        Switches {
            OptionRow {
                isSwitch: true
                icon.name: "pin"
                text: Texts.translate("shortcutColorCodeLabel")
                detail: Texts.translate("shortcutColorCodeDescription")
                isOn: Shortcuts.colorCode.enabled
                onClicked: Shortcuts.changeColorCode({enabled: !isOn})
            }
            OptionRow {
                isSwitch: true
                enabled: Shortcuts.colorCode.enabled
                opacity: enabled ? 1 : 0.5
                icon.name: "manage_search"
                text: Texts.translate("shortcutOverlayHintLabel")
                detail: "Alt + A + 1"
                isOn: Shortcuts.colorCode.showOverlayHint
                onClicked: Shortcuts.changeColorCode({showOverlayHint: !isOn})
            }
        }
    }
}
