import QtQuick
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// The figures of a work: its size, colours, beads and layers.
DetailSection {
    id: panel

    required property var artwork
    readonly property int tilesInRow: !embedded && width - 2 * margin >= 430 ? 4 : 2
    readonly property var tiles: [
        {symbol: "grid_on", tone: "#E0783C", label: "artworkCanvasSize", value: artwork.gridCols + "×" + artwork.gridRows},
        {symbol: "palette", tone: "#B65BC9", label: "artworkVisibleColorCount",
         value: ArtworkLooks.colorText(artwork) || "-"},
        {symbol: "grain", tone: "#3F9A66", label: "beadStatTotal", value: beadsText()},
        {symbol: "layers", tone: "#4C86D9", label: "artworkLayerCount",
         value: artwork.artworkType === 2 ? Texts.translate("artworkAnimation")
                                          : Texts.translate("publishLayersCount", {count: artwork.layerCount || 1})}
    ]

    function beadsText(): string {
        if (artwork.totalBeads > 0)
            return Texts.translate("artworkColorBeads", {count: artwork.totalBeads})
        const cells = artwork.gridCols * artwork.gridRows // maybe not all of them have a bead
        return cells > 0 ? Texts.formatThousands(cells) : "-"
    }

    DetailHeading { width: parent.width; symbol: "tune"; text: Texts.translate("artworkParams") }
    Grid {
        id: grid

        readonly property real tileWidth: (width - (columns - 1) * columnSpacing) / columns
        readonly property real tileHeight: Math.max(...Array.from(children).map(tile => tile.implicitHeight))

        width: parent.width
        columns: panel.tilesInRow
        columnSpacing: 10
        rowSpacing: 10

        Repeater {
            model: panel.tiles.length

            Surface {
                id: tile

                required property int index
                readonly property var entry: panel.tiles[index]

                width: grid.tileWidth
                height: grid.tileHeight
                implicitHeight: texts.y + texts.height + 10
                radius: 12
                color: AppColors.panelBackground

                IconBadge {
                    id: badge
                    x: 10
                    y: 10
                    implicitWidth: 30
                    implicitHeight: 30
                    symbol: tile.entry.symbol
                    tone: tile.entry.tone
                }
                Column {
                    id: texts

                    readonly property bool isBeside: tile.width > 170

                    x: isBeside ? 50 : 10
                    y: isBeside ? 9 : 46
                    width: parent.width - x - 8
                    spacing: 2

                    Label {
                        width: parent.width
                        text: Texts.translate(tile.entry.label)
                        size: 11.5
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                        maximumLineCount: 4
                        elide: Text.ElideRight
                    }
                    Label {
                        width: parent.width
                        text: tile.entry.value
                        size: 14
                        font.weight: 800
                        elide: Text.ElideRight
                        shrinks: true
                    }
                }
            }
        }
    }
}
