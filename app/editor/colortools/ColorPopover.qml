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

    readonly property var target: source.target

    OfferedPalette { id: offered; drawing: popover.tool.drawing }

    // Whichever side of the colour has enough room, else the larger one.
    readonly property real top: parent?.mapToItem(null, 0, 0).y ?? 0
    readonly property real roomAbove: top - 16
    readonly property real roomBelow: windowHeight - top - (parent?.height ?? 0) - 16
    readonly property bool isBelow: roomBelow >= 220 || roomBelow >= roomAbove

    component Heading: Label {
        required property string title
        required property int count

        text: `${title} (${count})`
        topPadding: 4
        bottomPadding: 4
        size: 12
        font.weight: 700
        color: AppColors.textSecondary
    }
    component Colors: SwatchGrid {
        id: grid

        signal chosen(int place)

        cellWidth: Math.floor(width / 6)
        cellHeight: 60

        delegate: ColorTile {
            width: grid.cellWidth
            height: grid.cellHeight
            padding: 4
            isChosen: modelData.code === popover.target?.code && modelData.color === popover.target.color
            onClicked: grid.chosen(index)
            onActiveFocusChanged: if (activeFocus) beads.reveal(this)
        }
    }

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
        Colors {
            id: beads

            function reveal(tile: Item) {
                const top = tile.mapToItem(contentItem, 0, 0).y
                contentY = Math.max(top + tile.height - height, Math.min(contentY, top))
            }

            Layout.fillWidth: true
            Layout.fillHeight: true
            implicitHeight: Math.min(contentHeight, 300)
            enabled: !popover.isKept
            opacity: enabled ? 1 : 0.4
            model: offered.colors
            onOriginYChanged: contentY = originY // the header has found its height
            onChosen: place => popover.closeWith({bead: offered.colors[place]})

            header: Column {
                width: beads.width

                Heading {
                    title: Texts.translate("colorReplaceSourceCanvas")
                    count: popover.tool.colorsOfDrawing.length
                }
                Colors {
                    width: parent.width
                    height: contentHeight
                    interactive: false
                    model: popover.tool.colorsOfDrawing
                    onChosen: place => popover.closeWith({index: place})
                }
                Heading {
                    visible: count > 0
                    title: Texts.translate("colorReplaceSourcePalette")
                    count: offered.colors.length
                }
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
