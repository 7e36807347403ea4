pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Opens what changes the colours of whole layers. Cells that float would be left out, so they come down before.
QtObject {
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
