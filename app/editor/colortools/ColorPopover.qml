import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// Asks beside a colour, its parent, what takes its place. Answers {index} for a colour of the drawing, {bead} for one of
// the palette, or {isCleared: true}.
Popover {
    id: popover

    required property ColorSwapTool tool
    required property var source
    property bool canClear: false
    property bool canKeep: false
    property bool isKept: false

    property bool showsPalette: false
    readonly property var target: source.target

    OfferedPalette { id: palette; drawing: popover.tool.drawing }

    // Whichever side of the colour has enough room, else the larger one.
    readonly property real top: parent?.mapToItem(null, 0, 0).y ?? 0
    readonly property real roomAbove: top - 16
    readonly property real roomBelow: windowHeight - top - (parent?.height ?? 0) - 16
    readonly property bool isBelow: roomBelow >= 220 || roomBelow >= roomAbove

    margins: 10
    width: Math.min(windowWidth - 20, 328)
    height: Math.min(column.implicitHeight + topPadding + bottomPadding, Math.max(200, isBelow ? roomBelow : roomAbove))
    y: isBelow ? (parent?.height ?? 0) + 4 : -height - 4
    padding: 12

    contentItem: ColumnLayout {
        id: column
        spacing: 10
        Accessible.role: Accessible.Dialog
        Accessible.name: title.text

        RowLayout {
            spacing: 8

            Swatch { color: popover.source.color }
            Label {
                id: title
                Layout.fillWidth: true
                text: Texts.translate("colorReplaceSelectColor", {color: popover.source.code})
                size: 14
                font.weight: 700
                elide: Text.ElideRight
            }
        }
        ChoiceChips {
            Layout.fillWidth: true
            visible: palette.colors.length > 0
            enabled: !popover.isKept
            options: [{value: false, label: Texts.translate("colorReplaceSourceCanvas")},
                      {value: true, label: Texts.translate("colorReplaceSourcePalette")}]
            current: popover.showsPalette
            onChosen: showsPalette => popover.showsPalette = showsPalette
        }
        SwatchGrid {
            id: grid
            Layout.fillWidth: true
            Layout.fillHeight: true
            implicitHeight: Math.min(Math.ceil(count / perLine) * cellHeight, 220)
            enabled: !popover.isKept
            opacity: enabled ? 1 : 0.4
            model: popover.showsPalette ? palette.colors : popover.tool.colorsOfDrawing
            cellWidth: Math.floor(width / 6)
            cellHeight: 60

            delegate: ColorTile {
                width: grid.cellWidth
                height: grid.cellHeight
                padding: 4
                isChosen: modelData.code === popover.target?.code && modelData.color === popover.target.color
                onClicked: popover.closeWith(popover.showsPalette ? {bead: modelData} : {index})
            }
        }
        OptionRow {
            Layout.fillWidth: true
            visible: popover.canKeep
            isSwitch: true
            isOn: popover.isKept
            icon.name: "block"
            text: Texts.translate("denoiseKeepColor")
            onClicked: popover.isKept = !popover.isKept
        }
        TextButton {
            visible: popover.canClear
            color: AppColors.danger
            icon.name: "undo"
            text: Texts.translate("colorReplaceClear")
            onClicked: popover.closeWith({isCleared: true})
        }
    }
}
