import QtQuick
import Tessellane.Components
import Tessellane.Palettes

// Shared palettes side by side. Pressing one opens it, or closes the page with it where somebody wants one.
ListPane {
    id: grid

    required property bool managerMode

    function open(palette: var) {
        if (managerMode)
            Router.push("paletteDetail", {paletteId: palette.id}, palette)
        else
            choice.pick(palette.id)
    }

    columns: Math.max(1, Math.min(Math.floor((width - 2 * margin) / 340), 3))
    gap: 12

    delegate: PaletteCard {
        required property var modelData

        palette: modelData
        onClicked: grid.open(palette)
    }
    skeleton: SkeletonList { columns: grid.columns; gap: grid.gap }

    PaletteChoice {
        id: choice
        onPicked: palette => Router.back(palette)
    }
}
