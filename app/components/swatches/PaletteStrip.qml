import Tessellane.Components

// All colours of a palette, side by side in a thin strip.
Surface {
    property var colors: []

    // Where a colour begins, and where it ends just before the next one.
    readonly property var edges: Array.from({length: 2 * colors.length},
                                            (_, edge) => Math.ceil(edge / 2) - edge % 2 / 1000)

    implicitHeight: 7
    radius: height / 2
    gradientColors: edges.map((_, edge) => colors[Math.floor(edge / 2)])
    gradientStops: edges.map(edge => edge / colors.length)
    gradientEnd: "1,0"
    borderWidth: 1
    borderColor: "#1F000000"
}
