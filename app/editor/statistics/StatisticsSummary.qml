import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The canvas, its colours and how much of it is painted.
Surface {
    id: summary

    required property ColorStatistics statistics

    implicitHeight: 58
    radius: 8
    color: AppColors.accentSoft
    borderWidth: 1
    borderColor: Qt.alpha(AppColors.accent, 0.4)

    Row {
        id: row
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }

        Repeater {
            model: [
                {textKey: "editorStatisticsCanvas",
                 value: `${summary.statistics.canvas.width}×${summary.statistics.canvas.height}`},
                {textKey: "editorStatisticsColors", value: summary.statistics.colors.length},
                {textKey: "editorStatisticsCoverage", value: summary.statistics.coverage}
            ]

            Column {
                required property var modelData

                width: row.width / 3
                spacing: 2

                Label {
                    width: parent.width
                    text: Texts.translate(modelData.textKey)
                    size: 11
                    color: AppColors.textSecondary
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    width: parent.width
                    text: modelData.value
                    size: 13
                    font.weight: 600
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
}
