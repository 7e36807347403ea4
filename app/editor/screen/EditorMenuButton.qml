import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Everything that can be done with the open document.
PanelButton {
    id: button

    required property OpenDocument document

    signal viewReset()

    function showMenu() {
        const entries = [
            {value: "save", icon: "save", label: Texts.translate("editorSave")},
            {value: "mark_finalized", icon: "task_alt", label: Texts.translate("workflowMarkFinalized")},
            {value: "reset_view", icon: "fit_screen", label: Texts.translate("editorCanvasReset")},
            {value: "reference", icon: "add_photo_alternate",
             label: Texts.translate(ReferenceImageStore.state.image ? "editorRefQuickControls" : "editorAddReferenceImage")},
            {value: "settings", icon: "settings", label: Texts.translate("editorCanvasSettings")},
            {value: "shortcuts", icon: "keyboard", label: Texts.translate("shortcutCheatsheetLabel")},
            {divider: true},
            {value: "clear", icon: "delete_sweep", label: Texts.translate("editorClearCanvas"), destructive: true},
            {value: "exit", icon: "logout", label: Texts.translate("editorExit")}
        ]
        Layers.open("Tessellane.Components/PopupMenu", {
            parent: button,
            y: height + 8,
            entries: entries.filter(entry => entry.value !== "mark_finalized" || document.designStage === "draft")
        }, run)
    }

    function run(id: var) {
        if (id === "reset_view")
            viewReset()
        else if (id === "reference" && ReferenceImageStore.state.image)
            ReferenceImageStore.openReferenceQuickControls()
        else if (id === "reference")
            ReferenceImageStore.addReferenceImage(document.drawing)
        else if (id === "settings")
            Layers.open("Tessellane.Editor/CanvasSettings", {drawing: document.drawing})
        else if (id === "shortcuts")
            Layers.open("Tessellane.Editor/ShortcutsDialog")
        else if (id)
            document.runMenuAction(id)
    }

    icon.name: "more_vert"
    text: Texts.translate("editorMenu")
    Accessible.role: Accessible.ButtonMenu
    onClicked: showMenu()
}
