import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// How cells that float are changed as a whole.
Row {
    id: options

    required property Drawing drawing
    readonly property CanvasSelection selection: drawing.selection

    OptionIconButton {
        icon.name: "zoom_in"
        text: Texts.translate("toolOptZoomIn")
        enabled: options.selection.canMagnify
        onClicked: options.selection.magnify()
    }
    OptionIconButton {
        icon.name: "zoom_out"
        text: Texts.translate("toolOptZoomOut")
        enabled: options.selection.canShrink
        onClicked: options.selection.shrink()
    }
    OptionGroupDivider {}
    OptionIconButton {
        icon.name: "flip"
        text: Texts.translate("toolOptFlipHorizontal")
        onClicked: options.selection.mirror()
    }
    OptionIconButton {
        icon.name: "flip"
        text: Texts.translate("toolOptFlipVertical")
        onClicked: options.selection.flip()
        contentItem.rotation: 90
    }
    OptionIconButton {
        icon.name: "rotate_90_degrees_cw"
        text: Texts.translate("toolOptRotate")
        onClicked: options.selection.turn()
    }
}
