import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// All keys of the editor at a glance, as they are now.
LayerDialog {
    id: dialog

    // The ids of those that work in this editor.
    required property var offered
    readonly property var halves: [[
        {label: "shortcutGroupTools", lines: linesOf(Shortcuts.editor, "tools").filter(isOffered)},
        {label: "shortcutGroupSelection", lines: offered.includes("toolSelect") ? selectionLines.filter(isFree) : []},
        {label: "shortcutColorCodeLabel", lines: Shortcuts.colorCode.enabled ? [colorCodeLine] : []}
    ], [
        {label: "shortcutGroupView", lines: linesOf(Shortcuts.editor, "view").filter(isOffered)},
        {label: "shortcutGroupFile", lines: linesOf(Shortcuts.editor, "file").filter(isOffered)},
        {label: "shortcutAppSectionTitle", lines: linesOf(Shortcuts.everywhere, "everywhere").filter(isFree)}
    ]].map(groups => groups.filter(group => group.lines.length > 0))
    readonly property bool isWide: windowWidth >= 900
    // Those of SelectionKeys.
    readonly property var selectionLines: [
        {label: "toolOptSelectAll", keys: "Ctrl + A"},
        {label: "shortcutSelectionMove", keys: "← ↑ → ↓"},
        {label: "toolOptApply", keys: "Enter"},
        {label: "toolOptDeselect", keys: "Esc"},
        {label: "toolOptClear", keys: "Delete"}
    ]
    readonly property var colorCodeLine: ({label: "shortcutColorCodeDescription", keys: "Alt + A + 1"})

    function linesOf(list: ShortcutList, group: string): var {
        return list.actions.filter(action => action.group === group)
            .map(({id, label}) => ({id, label, keys: list.keys[id] ?? ""}))
    }
    function isOffered(line: var): bool { return offered.includes(line.id) }
    // The keys that the user has given to something in the editor do that.
    function isFree(line: var): bool { return !Object.values(Shortcuts.editor.keys).includes(line.keys) }

    component Line: RowLayout {
        id: line

        required property string text
        required property string keys

        width: parent.width
        spacing: 12

        Label { Layout.fillWidth: true; text: line.text; wrapMode: Text.Wrap }
        Label {
            text: Texts.keys(line.keys) || Texts.translate("shortcutUnsetLabel")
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

    preferredWidth: isWide ? 860 : 480
    contentSpacing: 8
    title: Texts.translate("shortcutCheatsheetLabel")
    defaultAction: closeButton
    actions: [
        TextButton {
            text: Texts.translate("shortcutOpenSettingsLabel")
            onClicked: {
                dialog.close()
                Router.push("shortcutSettings", {}, dialog.offered)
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
    Row {
        width: parent.width
        spacing: 40

        Repeater {
            model: dialog.isWide ? dialog.halves : [[...dialog.halves[0], ...dialog.halves[1]]]

            Column {
                id: half

                required property var modelData

                width: dialog.isWide ? (parent.width - parent.spacing) / 2 : parent.width
                spacing: 8

                Repeater {
                    model: half.modelData

                    Column {
                        id: group

                        required property var modelData

                        width: parent.width
                        spacing: 8

                        Heading { text: Texts.translate(group.modelData.label) }
                        Repeater {
                            model: group.modelData.lines

                            Line {
                                required property var modelData

                                text: Texts.translate(modelData.label)
                                keys: modelData.keys
                            }
                        }
                    }
                }
            }
        }
    }
}
