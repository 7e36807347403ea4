import QtQuick
import Tessellane.Components

// Tells what the letters of special beads mean.
Flow {
    id: legend

    // Each a BeadFinish.
    property var finishes: []

    visible: finishes.length > 0
    spacing: 10

    Repeater {
        model: legend.finishes

        Label {
            required property var modelData

            text: modelData.series + " " + Texts.translate(modelData.textKey)
            size: 11
            color: AppColors.textSecondary
        }
    }
}
