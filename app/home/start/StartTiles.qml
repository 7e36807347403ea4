import QtQuick
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Home

// Every way to a new pattern, side by side.
Grid {
    id: tiles

    readonly property real tileWidth: (width - (columns - 1) * spacing) / columns

    columns: width < 620 ? width < 300 ? 2 : 3 : 6
    spacing: 10

    StartTile {
        width: tiles.tileWidth
        icon.name: "add"
        tone: AppColors.textOnAccent
        fill: AppColors.accent
        text: Texts.translate("createCanvasTitle")
        onClicked: Router.push("createCanvas")
    }
    Repeater {
        model: ways.all

        StartTile {
            required property var modelData

            width: tiles.tileWidth
            icon.name: modelData.icon
            tone: AppColors[modelData.tone]
            text: Texts.translate(modelData.key)
            onClicked: modelData.begin()
        }
    }

    QuickStartWays { id: ways; visible: false } // or it would take a cell
}
