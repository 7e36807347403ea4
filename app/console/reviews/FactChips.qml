import QtQuick
import Tessellane.Components

// A few short facts. Empty ones are left out.
Flow {
    id: chips

    property var facts
    property int textSize: 12

    spacing: 6

    Repeater {
        model: chips.facts.filter(Boolean)

        ToneLabel {
            required property string modelData

            maximumWidth: chips.width
            text: modelData
            textSize: chips.textSize
            tone: AppColors.textSecondary
        }
    }
}
