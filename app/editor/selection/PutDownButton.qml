import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Puts cells that float down, in a layer that the user chooses.
PulsingApplyChip {
    id: button

    required property Drawing drawing

    text: Texts.translate("toolOptApply")
    onClicked: {
        const choices = [
            {value: "current", icon: "layers", label: "toolOptCurrentLayer", description: "toolOptCurrentLayerDesc"},
            {value: "new", icon: "add_to_photos", label: "toolOptNewLayer", description: "toolOptNewLayerDesc"}
        ]
        Layers.open("Tessellane.Editor/ChoiceSheet", {title: Texts.translate("toolOptApplyToTitle"), choices}, place => {
            if (place === "current")
                drawing.selection.apply()
            else if (place === "new")
                drawing.selection.applyToNewLayer(LayerNames.next(drawing))
        })
    }
}
