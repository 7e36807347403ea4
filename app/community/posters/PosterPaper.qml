import QtQuick
import Tessellane.Community
import Tessellane.Components

// What a poster is printed on: warm paper.
Surface {
    id: paper

    required property real unit

    radius: 18 * unit
    gradientColors: ["#FFF9EF", "#F7EEDF", "#FFF8EC"]
    gradientEnd: "1,1"

    LooseBeads { anchors.fill: parent; unit: paper.unit }
}
