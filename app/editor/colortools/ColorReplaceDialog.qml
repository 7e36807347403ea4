import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Puts other colours in the place of those that the user chooses.
ColorToolDialog {
    id: dialog

    readonly property ColorReplacement replacement: ColorReplacement { drawing: dialog.drawing }

    tool: replacement
    title: Texts.translate("toolColorReplace")
    description: Texts.translate("colorReplaceDescription")
    summary: Texts.translate("colorToolCellCount", {count: replacement.cellCount})
    confirmText: Texts.translate("colorReplaceApply")
    doneText: Texts.translate("colorReplaceSuccess", {count: replacement.swapCount})

    settings: [
        ColorSwaps { width: parent.width; tool: dialog.replacement }
    ]
}
