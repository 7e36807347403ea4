import QtQuick
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Home

// Every way to a new pattern, side by side.
Flow {
    id: tiles

    readonly property int count: 1 + others.count
    property int columns: width < 620 ? width < 300 ? 2 : 3 : count
    readonly property real tileWidth: Math.floor((width - (columns - 1) * spacing) / columns)

    spacing: 10

    StartTile {
        // As wide as the others leave room for, so that no row has a gap.
        readonly property int cells: 1 + (tiles.columns - tiles.count % tiles.columns) % tiles.columns

        width: cells * (tiles.tileWidth + tiles.spacing) - tiles.spacing
        icon.name: "add"
        tone: AppColors.textOnAccent
        fill: AppColors.accent
        text: Texts.translate("createCanvasTitle")
        onClicked: Router.push("createCanvas")
    }
    Repeater {
        id: others
        model: ways.all.filter(way => !way.hidden)

        StartTile {
            required property var modelData

            width: tiles.tileWidth
            icon.name: modelData.icon
            tone: AppColors[modelData.tone]
            text: Texts.translate(modelData.key)
            onClicked: modelData.begin()
        }
    }

    QuickStartWays { id: ways; visible: false } // or it would take room
}
