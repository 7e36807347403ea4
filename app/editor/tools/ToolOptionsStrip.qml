import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// The options of the tool in hand, as wide as there is room and as high as they need. Empty for tools without any.
Loader {
    id: strip

    required property Drawing drawing
    // Only the editor with all tools has it.
    property AiWorkspace ai

    readonly property var panels: ({
        pan: panPanel,
        eraser: eraserPanel,
        bucket: bucketPanel,
        line: linePanel,
        text: textPanel,
        gradient: gradientPanel,
        stampShape: stampPanel,
        select: selectPanel,
        adjust: adjustPanel,
        colorReplace: colorReplacePanel,
        ai: ai ? aiPanel : noPanel // as the basic editor opens with the last tool
    })

    sourceComponent: panels[Tools.settings.tool] ?? noPanel

    Component { id: noPanel; Item {} }
    Component { id: panPanel; PanOptionsPanel { drawing: strip.drawing } }
    Component { id: eraserPanel; EraserSizePanel {} }
    Component { id: bucketPanel; BucketOptionsPanel { drawing: strip.drawing } }
    Component { id: linePanel; LineOptionsPanel { drawing: strip.drawing } }
    Component { id: textPanel; TextOptionsPanel { drawing: strip.drawing } }
    Component { id: gradientPanel; GradientOptionsPanel { drawing: strip.drawing } }
    Component { id: stampPanel; StampShapeOptionsPanel { drawing: strip.drawing } }
    Component { id: selectPanel; SelectionOptionsPanel { drawing: strip.drawing } }
    Component { id: aiPanel; AiPanel { workspace: strip.ai } }
    Component { id: colorReplacePanel; ColorReplaceOptionsPanel { drawing: strip.drawing } }
    Component { id: adjustPanel; TransformOptionsPanel { drawing: strip.drawing } }
}
