import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Gives colours in only a few cells a similar one.
ColorToolDialog {
    id: dialog

    readonly property NoiseRemoval removal: NoiseRemoval { drawing: dialog.drawing }

    tool: removal
    title: Texts.translate("editorRemoveNoise")
    description: Texts.translate("denoisePreviewHint")
    summary: !removal.hasColors ? Texts.translate("denoiseNone")
        : Texts.translate("colorToolCellCount", {count: removal.cellCount})
    applyText: Texts.translate("colorReplaceApply")
    doneText: Texts.translate("colorReplaceSuccess", {count: removal.swapCount})

    settings: [
        NamedSlider {
            width: parent.width
            text: Texts.translate("denoiseThresholdLabel")
            from: 1
            to: 50
            value: dialog.removal.threshold
            onMoved: value => dialog.removal.threshold = value
        },
        ColorSwaps { width: parent.width; tool: dialog.removal; canKeep: true }
    ]
}
