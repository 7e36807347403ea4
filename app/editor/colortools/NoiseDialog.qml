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
    summary: removal.colorCount === 0 ? Texts.translate("denoiseNone")
        : !removal.hasTargets ? Texts.translate("denoiseNoTarget")
        : Texts.translate("denoiseFound", {count: removal.colorCount}) + "\n"
          + Texts.translate("colorToolCellCount", {count: removal.cellCount})
    confirmText: Texts.translate("denoiseApply", {count: removal.swapCount})
    doneText: Texts.translate("colorReplaceSuccess", {count: removal.swapCount})

    settings: [
        SettingSlider {
            width: parent.width
            title: Texts.translate("denoiseThresholdLabel")
            from: 1
            to: NoiseRemoval.MostThreshold
            stepSize: 1
            value: dialog.removal.threshold
            onMoved: value => dialog.removal.threshold = value
        },
        ColorSwaps { width: parent.width; tool: dialog.removal; canKeep: true }
    ]
}
