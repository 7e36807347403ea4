import Tessellane.Components

// Lets the card below it shine.
Surface {
    property real strength: 0.3

    gradientColors: [Qt.rgba(1, 1, 1, strength), Qt.rgba(1, 1, 1, 0)]
    gradientStops: [0, 0.62]
}
