import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// The options of the tool in hand.
Loader {
    id: toolOptions

    required property Drawing drawing
    required property AiWorkspace ai
    // Colours are chosen elsewhere.
    property bool hasColorPanel: false
    readonly property bool takesColor: !Tools.showsViewControls && ["pen", "eyedropper"].includes(Tools.settings.tool)

    signal guidelinesWanted()

    sourceComponent: Tools.showsViewControls ? viewControls : !takesColor ? others : hasColorPanel ? pen : colors

    Component {
        id: viewControls
        ViewControlsPanel { drawing: toolOptions.drawing; onGuidelinesWanted: toolOptions.guidelinesWanted() }
    }
    Component { id: pen; OptionPanel { PenQuickBar {} } }
    Component { id: colors; ColorStrip { drawing: toolOptions.drawing } }
    Component { id: others; ToolOptionsStrip { drawing: toolOptions.drawing; ai: toolOptions.ai } }
}
