import QtQuick
import Tessellane.Components

// The beads that a work takes, in two rows at most.
Rectangle {
    id: box

    required property real unit
    // Each an ArtworkColor.
    required property var colors
    required property string count

    readonly property var entries: colors.filter(color => color.code.trim() !== "")
    readonly property int perRow: Math.floor((chips.width / unit + 3) / 20)
    // The last place tells how many more there are.
    readonly property int shown: entries.length > 2 * perRow ? 2 * perRow - 1 : entries.length

    height: chips.y + chips.height + 6 * unit
    radius: 12 * unit
    color: "#FFFEFC"

    component Chip: Rectangle {
        property alias text: code.text
        property alias ink: code.color

        width: 17 * box.unit
        height: 13 * box.unit
        radius: 3 * box.unit
        border { width: 0.45 * box.unit; color: "#D9D0C6" }

        Label {
            id: code
            anchors.centerIn: parent
            width: parent.width - box.unit
            size: 5 * box.unit
            font.weight: 900
            horizontalAlignment: Text.AlignHCenter
            shrinks: true
        }
    }

    Label {
        id: title
        x: 7 * box.unit
        y: 6 * box.unit
        text: Texts.translate("artworkPosterPaletteTitle")
        size: 10 * box.unit
        font.weight: 900
        color: "#493D35"
    }
    Label {
        anchors { right: parent.right; rightMargin: title.x; baseline: title.baseline }
        text: box.count
        size: 7 * box.unit
        color: "#B0A092"
    }
    Flow {
        id: chips
        anchors { top: title.bottom; topMargin: 5 * box.unit }
        x: title.x
        width: box.width - 2 * x
        spacing: 3 * box.unit

        Repeater {
            model: box.entries.slice(0, box.shown)

            Chip {
                required property var modelData

                color: modelData.color
                text: modelData.code.trim()
                ink: Ink.on(color)
            }
        }
        Chip {
            visible: box.shown < box.entries.length
            color: "#F1E7DA"
            text: "+" + (box.entries.length - box.shown)
            ink: "#8A7768"
        }
    }
}
