import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The options of the tool in hand.
Loader {
    id: toolOptions

    required property Drawing drawing
    required property AiWorkspace ai
    // Colours are chosen elsewhere.
    property bool hasColorPanel: false
    property real leastHeight: 0
    // What the options lie on.
    readonly property color ground: {
        const isAi = !Tools.showsViewControls && Tools.settings.tool === "ai"
        return isAi ? AiColors.cardBackground : WorkspaceColors.cardBackground
    }
    readonly property bool takesColor: !Tools.showsViewControls && ["pen", "eyedropper"].includes(Tools.settings.tool)

    signal guidelinesWanted()

    height: Math.max(leastHeight, implicitHeight)
    sourceComponent: Tools.showsViewControls ? viewControls : !takesColor ? others : hasColorPanel ? pen : colors

    Component {
        id: viewControls
        ViewControlsPanel { drawing: toolOptions.drawing; onGuidelinesWanted: toolOptions.guidelinesWanted() }
    }
    Component { id: pen; OptionPanel { PenQuickBar {} } }
    Component { id: colors; ColorStrip { drawing: toolOptions.drawing } }
    Component { id: others; ToolOptionsStrip { drawing: toolOptions.drawing; ai: toolOptions.ai } }
}
