import QtQuick
import Tessellane.Components

// As many beads as fit into the width, spread evenly over a palette.
Row {
    id: strip

    property var colors: []
    readonly property int count: Math.max(6, Math.min(Math.floor((width - 2) / 15), 24))

    spacing: 3

    Repeater {
        model: strip.count

        Bead {
            required property int index

            color: strip.colors[Math.floor(index * strip.colors.length / strip.count)]
            hole: AppColors.cardBackground
            border { width: 0.5; color: AppColors.textSecondary }
        }
    }
}
