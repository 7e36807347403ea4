import QtQuick
import Tessellane.Components
import Tessellane.Console

// Asks before something changes for everybody, and shows each value from what the server has now to what it shall be.
// A ServiceForm opens it. Answers true, or nothing.
LayerDialog {
    id: dialog

    // Each a ValueChange.
    required property var changes
    // What has no label is not shown.
    property var labelOf: name => name
    property var textOf: (name, value) => value ?? ""
    // For something new there is no state before.
    property bool isNew: false
    property alias message: explanation.text
    // What may go wrong, in red.
    property string danger
    // Its button is red, and Enter doesn't press it by itself.
    property bool isSevere: danger !== ""
    property string confirmLabel: Texts.translate("adminChangeForAll")

    function shown(name: string, value: var): string {
        return textOf(name, value) || Texts.translate("adminEmptyValue")
    }

    title: Texts.translate("adminChangeForAllTitle")
    preferredWidth: 480
    contentSpacing: 14
    defaultAction: isSevere ? null : confirmButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: confirmButton
            text: dialog.confirmLabel
            textWeight: 700
            color: dialog.isSevere ? AppColors.danger : AppColors.accent
            onClicked: dialog.closeWith(true)
        }
    ]

    Notice { width: parent.width; visible: text !== ""; text: dialog.danger }
    Label {
        id: explanation
        width: parent.width
        visible: text !== ""
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Repeater {
        model: dialog.changes.filter(change => dialog.labelOf(change.name) !== "")

        ChangeView {
            required property var modelData

            width: parent?.width ?? 0
            label: dialog.labelOf(modelData.name)
            from: dialog.isNew ? undefined : dialog.shown(modelData.name, modelData.now)
            to: dialog.shown(modelData.name, modelData.wanted)
            hint: modelData.isContested && !dialog.isNew ? Texts.translate("adminChangedByOther", {
                value: dialog.shown(modelData.name, modelData.opened)
            }) : ""
        }
    }
}
