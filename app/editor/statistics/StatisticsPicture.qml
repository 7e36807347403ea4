import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The statistics as a picture to keep: with so many colours in a line that it never gets too high.
Rectangle {
    id: picture

    required property ColorStatistics statistics
    readonly property int columns: Math.max(6, Math.ceil(Math.sqrt(0.6 * statistics.colors.length)))

    width: grid.width + 32
    height: grid.y + grid.height + 16
    color: AppColors.cardBackground

    StatisticsSummary { x: 16; y: 16; width: grid.width; statistics: picture.statistics }
    Grid {
        id: grid
        x: 16
        y: 90
        columns: picture.columns
        spacing: 10

        Repeater {
            model: picture.statistics.colors

            StatisticChip {
                required property var modelData
                statistic: modelData
            }
        }
    }
}
