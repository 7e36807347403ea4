import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Opens the menu of the document, and does what is chosen there.
PanelButton {
    id: button

    required property OpenDocument document
    // "basic" leaves out what only the full editor has.
    property string mode: "advanced"
    // What belongs to the view; the document does the rest.
    readonly property var actions: ({
        reset_view: () => viewReset(),
        reference: () => ReferenceImageStore.state.image ? ReferenceImageStore.openReferenceQuickControls()
                                                         : ReferenceImageStore.addReferenceImage(document.drawing),
        settings: () => Layers.open("Tessellane.Editor/CanvasSettings", {drawing: document.drawing}),
        shortcuts: () => Layers.open("Tessellane.Editor/ShortcutsDialog", {offered: OfferedShortcuts.of(mode)}),
        projects: () => ProjectSwitch.choose(document, mode),
        guidelines: () => guidelinesWanted(),
        mirror: () => MirrorMenu.open(button, document.drawing, false),
        horizontal: () => Tools.toggleSymmetry("horizontal"),
        vertical: () => Tools.toggleSymmetry("vertical"),
        mode: () => modeWanted(mode === "basic" ? "advanced" : "basic"),
        statistics: () => FloatingGuard.settle(document.drawing, () =>
            Layers.open("Tessellane.Editor/ColorStatisticsDialog", {drawing: document.drawing}))
    })

    signal viewReset()
    signal guidelinesWanted()
    /// The user wants to go on in the other editor.
    signal modeWanted(string mode)

    function run(id: var) {
        if (id in actions)
            actions[id]()
        else if (ColorTools.entries.some(entry => entry.value === id))
            ColorTools[id](document.drawing)
        else if (id)
            document.runMenuAction(id)
    }

    icon.name: "more_vert"
    text: Texts.translate("editorMenu")
    Accessible.role: Accessible.ButtonMenu
    onClicked: Layers.open("Tessellane.Editor/EditorMenu", {
        parent: button,
        y: height + 8,
        document,
        isBasic: mode === "basic"
    }, run)
}
