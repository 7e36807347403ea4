pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Opens what changes the colours of whole layers. Cells that float would be left out, so they come down before.
QtObject {
    // For chips and menus. Each value is one of the functions.
    readonly property var entries: [
        {value: "removeNoise", icon: "auto_fix_high", label: Texts.translate("editorRemoveNoise")},
        {value: "removeBackground", icon: "layers_clear", label: Texts.translate("editorRemoveBackground")},
        {value: "replaceColors", icon: "find_replace", label: Texts.translate("toolColorReplace")}
    ]

    function removeBackground(drawing: Drawing) {
        FloatingGuard.settle(drawing, () => Layers.open("Tessellane.Editor/BackgroundDialog", {drawing}))
    }
    function removeNoise(drawing: Drawing) {
        FloatingGuard.settle(drawing, () => Layers.open("Tessellane.Editor/NoiseDialog", {drawing}))
    }
    function replaceColors(drawing: Drawing) {
        FloatingGuard.settle(drawing, () => Layers.open("Tessellane.Editor/ColorReplaceDialog", {drawing}))
    }
}
