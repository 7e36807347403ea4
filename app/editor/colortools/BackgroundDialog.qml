import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Empties the cells around the motif.
ColorToolDialog {
    id: dialog

    readonly property BackgroundRemoval removal: BackgroundRemoval { drawing: dialog.drawing }

    tool: removal
    title: Texts.translate("editorRemoveBackground")
    description: Texts.translate("bgRemoveDescription")
    summary: !removal.color ? Texts.translate("bgRemoveNone")
        : Texts.translate("bgRemoveDetected", {color: removal.color.code, count: removal.cellCount})
    summaryColor: removal.color?.color ?? "transparent"
    confirmText: Texts.translate("bgRemoveApply")
    doneText: Texts.translate("bgRemoveSuccess", {count: removal.cellCount})

    settings: [
        SettingSlider {
            width: parent.width
            title: Texts.translate("bgRemoveTolerance")
            to: BackgroundRemoval.MostTolerance
            stepSize: 4
            value: dialog.removal.tolerance
            onMoved: value => dialog.removal.tolerance = value
        }
    ]
}
