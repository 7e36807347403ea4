import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The options of the select tool.
OptionPanel {
    id: panel

    required property Drawing drawing
    readonly property CanvasSelection selection: drawing.selection
    readonly property string mode: Tools.settings.selectMode
    readonly property bool choosesCells: mode !== "region" && !selection.isFloating

    readonly property var modes: [
        {value: "element", icon: "touch_app", label: "toolOptSelectElement",
         description: "toolOptSelectElementDesc"},
        {value: "color", icon: "colorize", label: "toolOptSelectColor",
         description: "toolOptSelectColorDesc"},
        {value: "region", icon: "crop", label: "toolOptSelectRegion",
         description: "toolOptSelectRegionDesc"}
    ]
    readonly property var matches: [
        {value: "channelThreshold", icon: "equalizer", label: "toolOptColorMatchChannel",
         description: "toolOptColorMatchChannelDesc"},
        {value: "perceptual", icon: "visibility", label: "toolOptColorMatchPerceptual",
         description: "toolOptColorMatchPerceptualDesc"}
    ]
    readonly property var shownMode: modes.find(entry => entry.value === mode)
    readonly property var shownMatch: matches.find(entry => entry.value === Tools.settings.selectColorMatchMode)

    function takeMode(mode: string) {
        FloatingGuard.settle(drawing, () => {
            selection.startAnew(mode === "region")
            Tools.change({selectMode: mode})
        })
    }

    OptionChip {
        icon.name: panel.shownMode.icon
        text: Texts.translate(panel.shownMode.label)
        inkColor: AppColors.textPrimary
        iconColor: AppColors.accent
        frameColor: AppColors.accent
        endIcon: "arrow_drop_down"
        isBold: true
        Accessible.role: Accessible.ComboBox
        onClicked: Layers.open("Tessellane.Editor/ChoiceSheet", {
            title: Texts.translate("toolOptSelectMode"), choices: panel.modes, current: panel.mode
        }, mode => { if (mode) panel.takeMode(mode) })
    }
    OptionGroupDivider {}

    OptionLabel {
        visible: panel.mode === "region" && !panel.selection.hasRegion
        text: Texts.translate("toolOptDragToDrawRegion")
        font.italic: true
    }
    OptionChip {
        visible: panel.mode === "region" && panel.selection.hasRegion
        icon.name: "close"
        text: Texts.translate("toolOptCancelSelection")
        inkColor: AppColors.textPrimary
        iconColor: AppColors.accent
        frameColor: AppColors.accent
        onClicked: panel.selection.leaveRegion()
    }

    Row {
        visible: panel.choosesCells
        spacing: 4

        OptionChoice {
            setting: "selectSubtract"
            model: [
                {value: false, icon: "add_circle_outline", label: "toolOptAddSelection"},
                {value: true, icon: "remove_circle_outline", label: "toolOptSubtractSelection"}
            ]
        }
    }
    OptionGroupDivider { visible: panel.choosesCells }
    OptionLabel {
        visible: panel.choosesCells && panel.mode === "color"
        text: Texts.translate("toolOptTapToSelectColorRegion")
        font.italic: true
    }
    Row {
        visible: panel.choosesCells && panel.mode === "color"
        spacing: 4

        OptionChip {
            icon.name: panel.shownMatch.icon
            text: Texts.translate(panel.shownMatch.label)
            onClicked: Layers.open("Tessellane.Editor/ChoiceSheet", {
                title: Texts.translate("toolOptColorMatchAlgorithm"), choices: panel.matches,
                current: panel.shownMatch.value
            }, match => { if (match) Tools.change({selectColorMatchMode: match}) })
        }
        OptionChip {
            icon.name: "tune"
            text: Texts.translate("toolOptSimilarColorTolerance") + ": " + Tools.settings.selectColorTolerance
            onClicked: Layers.open("Tessellane.Editor/ToleranceSheet", {}, tolerance => {
                if (tolerance !== undefined)
                    Tools.change({selectColorTolerance: tolerance})
            })
        }
    }
    OptionGroupDivider { visible: panel.choosesCells && panel.mode === "color" }
    Row {
        visible: panel.choosesCells

        OptionIconButton {
            icon.name: "select_all"
            text: Texts.translate("toolOptSelectAll")
            onClicked: panel.selection.chooseAll()
        }
        OptionIconButton {
            icon.name: "deselect"
            text: Texts.translate("toolOptDeselect")
            enabled: panel.selection.hasCells
            onClicked: panel.selection.chooseNone()
        }
        OptionIconButton {
            icon.name: "swap_horiz"
            text: Texts.translate("toolOptInvertSelection")
            onClicked: panel.selection.invert()
        }
    }
    OptionGroupDivider { visible: panel.choosesCells }
    Row {
        visible: panel.choosesCells
        enabled: panel.selection.hasCells
        spacing: 4

        OptionChip {
            icon.name: "open_with"
            text: Texts.translate("toolOptCutOut")
            inkColor: AppColors.textPrimary
            iconColor: AppColors.accent
            opacity: enabled ? 1 : 0.35
            onClicked: panel.selection.cutOut()
        }
        FillButton { drawing: panel.drawing }
        OptionIconButton {
            icon.name: "delete_outline"
            text: Texts.translate("toolOptClear")
            color: AppColors.danger
            onClicked: panel.selection.clear()
        }
    }

    TransformOptions { visible: panel.selection.isFloating; drawing: panel.drawing }
    OptionGroupDivider { visible: panel.selection.isFloating }
    Row {
        visible: panel.selection.isFloating
        spacing: 4

        PutDownButton { drawing: panel.drawing }
        OptionIconButton {
            icon.name: "undo"
            text: Texts.translate(panel.selection.isPlaced ? "discardFloatingConfirm" : "toolOptUndo")
            onClicked: FloatingGuard.settle(panel.drawing)
        }
    }
}
