import QtQuick
import Tessellane.Components

// Soft lights and a few scattered beads in the dark, which only the dark theme has.
Surface {
    id: night

    readonly property list<color> tones: ["#A18BFF", "#F3A6C0", "#F3B44E"]
    // Shares of its size, with the size and the tone of each bead.
    readonly property var beads: [
        [0.06, 0.14, 5, 0], [0.14, 0.33, 7, 1], [0.09, 0.62, 9, 2], [0.18, 0.82, 11, 0], [0.31, 0.09, 5, 1],
        [0.39, 0.91, 7, 2], [0.74, 0.11, 7, 0], [0.89, 0.24, 12, 2], [0.81, 0.56, 8, 1], [0.94, 0.78, 5, 0],
        [0.86, 0.93, 8, 1], [0.04, 0.92, 6, 2]
    ]

    opacity: 1 - Theme.decoration
    visible: opacity > 0
    gradientColors: ["#15121F", "#100E19", "#0B0A14"]
    gradientEnd: Qt.point(1, 1)

    Glow { x: -width / 2; y: -height / 2; width: 420; height: width; color: "#577C63F2" }
    Glow { x: parent.width - width / 2; y: 120 - height / 2; width: 480; height: width; color: "#42F3A6C0" }
    Glow { x: 60 - width / 2; y: parent.height + 60 - height / 2; width: 440; height: width; color: "#388B6BFF" }

    DotGrid { anchors.fill: parent; color: Qt.alpha(night.tones[0], 0.07) }
    Repeater {
        model: night.beads

        Rectangle {
            id: bead

            required property int index
            required property var modelData

            x: modelData[0] * night.width
            y: modelData[1] * night.height
            width: modelData[2]
            height: width
            radius: index % 2 ? width / 2 : 1.5
            rotation: 23 * index
            color: night.tones[modelData[3]]
            opacity: 0.22
            antialiasing: true
        }
    }
}
