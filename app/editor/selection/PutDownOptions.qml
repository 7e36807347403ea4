import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// How cells stop to float: in a layer that the user chooses, or where they came from.
Row {
    id: options

    required property Drawing drawing
    required property color accent
    readonly property CanvasSelection selection: drawing.selection

    function askWhere() {
        const choices = [
            {value: "current", icon: "layers", label: "toolOptCurrentLayer", description: "toolOptCurrentLayerDesc"},
            {value: "new", icon: "add_to_photos", label: "toolOptNewLayer", description: "toolOptNewLayerDesc"}
        ]
        Layers.open("Tessellane.Editor/ChoiceSheet", {title: Texts.translate("toolOptApplyToTitle"), choices}, place => {
            if (place === "current")
                selection.apply()
            else if (place === "new")
                selection.applyToNewLayer(Texts.translate("toolOptNewLayer"))
        })
    }
    function askToPutBack() {
        const question = {
            title: Texts.translate("toolOptCancelAdjustTitle"),
            message: Texts.translate(selection.isPlaced ? "toolOptCancelAdjustPlaced" : "toolOptCancelAdjustLifted"),
            confirmLabel: Texts.translate("editorConfirm")
        }
        Layers.open("Tessellane.Components/ConfirmDialog", question, sure => { if (sure) selection.putBack() })
    }

    spacing: 4

    OptionChip {
        icon.name: "done_all"
        text: Texts.translate("toolOptApply")
        inkColor: AppColors.textPrimary
        iconColor: options.accent
        frameColor: options.accent
        isBold: true
        onClicked: options.askWhere()
    }
    OptionIconButton {
        icon.name: "delete_outline"
        text: Texts.translate("toolOptCancel")
        color: "#FF8A80"
        onClicked: options.askToPutBack()
    }
}
