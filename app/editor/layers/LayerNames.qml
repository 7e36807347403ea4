pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

QtObject {
    // For a layer that lies on top of the others.
    function next(drawing: Drawing): string {
        return Texts.translate("editorLayerPrefix") + " " + (drawing.layerCount() + 1)
    }
}
