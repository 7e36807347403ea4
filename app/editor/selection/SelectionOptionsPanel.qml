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
         description: "toolOptSelectElementDesc", tone: "#80CBC4"},
        {value: "color", icon: "colorize", label: "toolOptSelectColor",
         description: "toolOptSelectColorDesc", tone: "#4FC3F7"},
        {value: "region", icon: "crop", label: "toolOptSelectRegion",
         description: "toolOptSelectRegionDesc", tone: "#FF9800"}
    ]
    readonly property var matches: [
        {value: "channelThreshold", icon: "equalizer", label: "toolOptColorMatchChannel",
         description: "toolOptColorMatchChannelDesc"},
        {value: "perceptual", icon: "visibility", label: "toolOptColorMatchPerceptual",
         description: "toolOptColorMatchPerceptualDesc"}
    ]
    readonly property var shownMode: modes.find(entry => entry.value === mode)
    readonly property var shownMatch: matches.find(entry => entry.value === Tools.settings.selectColorMatchMode)

    tone: shownMode.tone

    function takeMode(mode: string) {
        FloatingGuard.settle(drawing, () => {
            selection.startAnew(mode === "region")
            Tools.change({selectMode: mode})
        })
    }

    OptionMenuChip {
        tone: panel.tone
        icon.name: panel.shownMode.icon
        text: Texts.translate(panel.shownMode.label)
        isBold: true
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
    OptionToggleChip {
        visible: panel.mode === "region" && panel.selection.hasRegion
        tone: panel.tone
        selected: true
        icon.name: "close"
        text: Texts.translate("toolOptCancelSelection")
        Accessible.role: Accessible.Button
        Accessible.checkable: false
        onClicked: panel.selection.leaveRegion()
    }

    OptionChoice {
        visible: panel.choosesCells
        setting: "selectSubtract"
        model: [
            {value: false, icon: "add_circle_outline", label: "toolOptAddSelection", tone: "#80CBC4"},
            {value: true, icon: "remove_circle_outline", label: "toolOptSubtractSelection", tone: "#EF5350"}
        ]
    }
    OptionGroupDivider { visible: panel.choosesCells }
    OptionGroup {
        visible: panel.choosesCells && panel.mode === "color"

        OptionLabel { text: Texts.translate("toolOptTapToSelectColorRegion"); font.italic: true }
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
    OptionGroup {
        visible: panel.choosesCells

        OptionChip {
            icon.name: "select_all"
            text: Texts.translate("toolOptSelectAll")
            onClicked: panel.selection.chooseAll()
        }
        OptionChip {
            icon.name: "deselect"
            text: Texts.translate("toolOptDeselect")
            enabled: panel.selection.hasCells
            onClicked: panel.selection.chooseNone()
        }
        OptionChip {
            icon.name: "swap_horiz"
            text: Texts.translate("toolOptInvertSelection")
            onClicked: panel.selection.invert()
        }
    }
    OptionGroupDivider { visible: panel.choosesCells }
    OptionGroup {
        visible: panel.choosesCells
        enabled: panel.selection.hasCells

        OptionChip {
            icon.name: "open_with"
            text: Texts.translate("toolOptCutOut")
            onClicked: panel.selection.cutOut()
        }
        FillButton { drawing: panel.drawing }
        OptionChip {
            icon.name: "delete_outline"
            text: Texts.translate("toolOptClear")
            inkColor: WorkspaceColors.inkOf(scheme.danger)
            onClicked: panel.selection.clear()
        }
    }

    TransformOptions { visible: panel.selection.isFloating; drawing: panel.drawing }
    OptionGroupDivider { visible: panel.selection.isFloating }
    OptionGroup {
        visible: panel.selection.isFloating

        PutDownButton { drawing: panel.drawing }
        OptionChip {
            icon.name: "undo"
            text: Texts.translate(panel.selection.isPlaced ? "discardFloatingConfirm" : "toolOptUndo")
            onClicked: FloatingGuard.settle(panel.drawing)
        }
    }
}
