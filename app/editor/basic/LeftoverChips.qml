import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// What was chosen in the other editor and still holds, though nothing here can set it. A press ends it.
Flow {
    id: chips

    required property Drawing drawing
    readonly property CanvasSelection selection: drawing.selection
    readonly property string symmetry: Tools.settings.symmetryMode

    component Leftover: OptionChip {
        icon.name: "close"
        inkColor: scheme.textPrimary
        fillColor: scheme.cardBackground
    }

    spacing: 8

    Leftover {
        visible: chips.selection.hasRegion
        text: Texts.translate("toolOptCancelSelection")
        onClicked: chips.selection.leaveRegion()
    }
    Leftover {
        visible: chips.selection.hasCells
        text: Texts.translate("toolOptDeselect")
        onClicked: chips.selection.chooseNone()
    }
    Leftover {
        visible: ["horizontal", "both"].includes(chips.symmetry)
        text: Texts.translate("editorEnableYSymmetry")
        onClicked: Tools.toggleSymmetry("horizontal")
    }
    Leftover {
        visible: ["vertical", "both"].includes(chips.symmetry)
        text: Texts.translate("editorEnableXSymmetry")
        onClicked: Tools.toggleSymmetry("vertical")
    }
}
