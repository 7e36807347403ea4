import QtQuick
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Home

// Every way to a new pattern, side by side.
Flow {
    id: tiles

    readonly property var all: [
        ways.all[0],
        {icon: "add", tone: "accent", key: "createCanvasTitle", begin: () => Router.push("createCanvas")},
        ...ways.all.slice(1)
    ]
    property int columns: width < 620 ? width < 300 ? 2 : 3 : all.length
    readonly property real tileWidth: Math.floor((width - (columns - 1) * spacing) / columns)
    // The first tile is as wide as the others leave room for, so that no row has a gap.
    readonly property int firstCells: 1 + (columns - all.length % columns) % columns

    spacing: 10

    Repeater {
        model: tiles.all

        StartTile {
            required property var modelData
            required property int index

            width: (isMain ? tiles.firstCells : 1) * (tiles.tileWidth + tiles.spacing) - tiles.spacing
            isMain: index === 0
            icon.name: modelData.icon
            tone: AppColors[modelData.tone]
            text: Texts.translate(modelData.key)
            onClicked: modelData.begin()
        }
    }

    QuickStartWays { id: ways; visible: false } // or it would take room
}
