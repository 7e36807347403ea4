import QtQuick
import Tessellane.Components

// All colours of a palette as thin stripes.
Surface {
    property var colors: []
    readonly property var edges: Array.from({length: 2 * colors.length}, (_, i) => i)

    implicitHeight: 7
    radius: 3.5
    gradientEnd: Qt.point(1, 0)
    gradientColors: edges.map(i => colors[i >> 1])
    // Each stripe begins where the last one ends, without a soft change.
    gradientStops: edges.map(i => ((i + 1) >> 1) / colors.length - (i % 2 ? 0.0001 : 0))
}
