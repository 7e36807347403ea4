import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Lets the latest tips of a work drift over its picture. It takes no presses.
Item {
    id: overlay

    property alias artworkId: tips.artworkId
    readonly property int mostTips: 8
    readonly property var shown: (tips.latest.value ?? []).slice(0, mostTips)
    readonly property int lanes: height >= 300 ? 4 : 3
    readonly property int laneHeight: lanes === 4 ? 70 : 78
    property real phase: 0

    clip: true
    visible: !Motion.reduced && width > 0

    ArtworkTips { id: tips }
    LoopAnimation on phase { view: overlay; isOrnament: true; active: overlay.shown.length > 0; duration: 16000 }

    Repeater {
        model: overlay.shown

        TipCard {
            required property int index
            readonly property real phase: (overlay.phase + index / overlay.shown.length) % 1
            readonly property real sway: Math.sin((2 * phase + 0.37 * index) * Math.PI)

            x: overlay.width - (overlay.width + 320) * phase
            y: index % overlay.lanes * overlay.laneHeight + 14 + 2.2 * sway
            width: Math.min(implicitWidth, 0.76 * overlay.width)
            visible: y <= overlay.height - 78
            opacity: Math.max(0, Math.min(1, (overlay.width - x) / 56)) * Math.max(0, Math.min(1, (300 + x) / 56))
        }
    }
}
