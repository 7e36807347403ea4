import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// The options of the tool in hand.
Loader {
    id: options

    required property Drawing drawing
    // Colours are chosen elsewhere.
    property bool hasColorPanel: false
    readonly property bool takesColor: Tools.settings.tool === "pen" || Tools.settings.tool === "eyedropper"

    sourceComponent: !takesColor ? others : hasColorPanel ? pen : colors

    Component { id: pen; PenOptions {} }
    Component { id: colors; ColorStrip { drawing: options.drawing } }
    Component { id: others; ToolOptionsStrip { drawing: options.drawing } }
}
