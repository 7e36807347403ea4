import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// How cells that float are changed as a whole.
OptionGroup {
    id: options

    required property Drawing drawing
    readonly property CanvasSelection selection: drawing.selection

    OptionChip {
        icon.name: "zoom_in"
        text: Texts.translate("toolOptZoomIn")
        enabled: options.selection.canMagnify
        onClicked: options.selection.magnify()
    }
    OptionChip {
        icon.name: "zoom_out"
        text: Texts.translate("toolOptZoomOut")
        enabled: options.selection.canShrink
        onClicked: options.selection.shrink()
    }
    OptionGroupDivider {}
    OptionChip {
        icon.name: "flip"
        text: Texts.translate("toolOptFlipHorizontal")
        onClicked: options.selection.mirror()
    }
    OptionChip {
        icon.name: "flip_camera_android"
        text: Texts.translate("toolOptFlipVertical")
        onClicked: options.selection.flip()
    }
    OptionChip {
        icon.name: "rotate_90_degrees_cw"
        text: Texts.translate("toolOptRotate")
        onClicked: options.selection.turn()
    }
}
