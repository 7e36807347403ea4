import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The colours that tools mix, and the way to others.
OptionChip {
    id: chip

    required property Drawing drawing
    property int mostSwatches: 8
    property color tone: scheme.accent
    // Shown while no colour is chosen.
    property string emptyText
    readonly property bool isEmpty: mix.colors.length === 0
    readonly property int paletteSize: offered.colors.length

    enabled: paletteSize >= 2
    icon.name: isEmpty ? "grain" : ""
    text: isEmpty ? emptyText : Texts.translate("editorColorCount", {count: mix.colors.length})
    inkColor: isEmpty ? WorkspaceColors.inkOf(scheme.danger) : scheme.textSecondary
    frameColor: Qt.alpha(isEmpty ? scheme.danger : tone, 0.5)
    onClicked: Layers.open("Tessellane.Editor/MultiColorDialog", {drawing})

    OfferedPalette { id: offered; drawing: chip.drawing }
    ColorMix { id: mix; drawing: chip.drawing; chosen: Tools.colorSet }
    Repeater {
        model: mix.colors.slice(0, chip.mostSwatches)

        Swatch {
            required property color modelData

            size: 12
            color: modelData
        }
    }
}
