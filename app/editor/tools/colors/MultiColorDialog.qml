import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Lets the user choose the colours that tools mix, and their order.
InputDialog {
    id: dialog

    required property Drawing drawing
    readonly property var palette: offered.colors
    readonly property var chosen: mix.chosen.indices
    readonly property var chosenColors: chosen.map(index => palette[index]?.color ?? "transparent")

    preferredWidth: Math.max(600, Math.min(windowWidth * 0.9, 900))
    contentSpacing: 12
    title: Texts.translate("editorMultiColorSelection")
    confirmIcon: "check"
    canConfirm: chosen.length > 0
    onConfirmed: {
        const indices = [...offered.take(chosen)] // only an array becomes JSON
        Tools.changeColorSet({indices, includeTransparent: mix.chosen.includeTransparent})
        close()
    }

    OfferedPalette { id: offered; drawing: dialog.drawing }
    ColorMix { id: mix; drawing: dialog.drawing; chosen: Tools.colorSet }

    component Heading: Label {
        size: 13
        font.weight: 700
    }

    Notice {
        width: parent.width
        symbol: "info"
        tone: AppColors.accent
        text: Texts.translate("editorMultiColorHint")
        endRoom: count.width + 24

        Label {
            id: count
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            text: `${dialog.chosen.length} / ${mix.chosen.count}`
            font.weight: 700
        }
    }
    Heading { text: Texts.translate("editorAvailableColors") }
    PaletteGrid {
        readonly property var clear: ({code: Texts.translate("editorTransparent"), color: "transparent"})
        readonly property int clearIndex: dialog.palette.length

        width: parent.width
        height: Math.min(implicitHeight, Math.max(180, dialog.windowHeight * 0.3))
        colors: clearIndex > 0 ? [...dialog.palette, clear] : []
        isChosen: index => dialog.chosen.includes(index === clearIndex ? -1 : index)
        onPicked: index => mix.toggle(index === clearIndex ? -1 : index)
    }
    Row {
        visible: order.visible
        spacing: 8

        Heading { id: orderTitle; text: Texts.translate("editorSelectedColors") }
        Label {
            anchors.baseline: orderTitle.baseline
            text: Texts.translate("editorDragToReorder")
            size: 12
            color: AppColors.textSecondary
        }
    }
    ColorOrder {
        id: order
        visible: dialog.chosen.length > 0
        width: parent.width
        colors: dialog.chosenColors
        most: mix.chosen.count
        isClear: index => dialog.chosen[index] === -1
        onMoved: (from, to) => mix.move(from, to)
        onRemoved: index => mix.toggle(dialog.chosen[index])
    }
    Heading { visible: order.visible; text: Texts.translate("editorPreview") }
    CheckerBackground {
        visible: order.visible
        width: parent.width
        height: 48
        radius: 8

        Surface {
            anchors.fill: parent
            radius: 8
            gradientColors: dialog.chosenColors.length === 1 ? [...dialog.chosenColors, ...dialog.chosenColors]
                                                             : dialog.chosenColors
            gradientEnd: Qt.point(1, 0)
        }
    }
}
