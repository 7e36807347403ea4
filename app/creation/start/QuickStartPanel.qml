import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Offers what a pattern can begin with besides an empty canvas.
Flow {
    id: panel

    spacing: 10

    Repeater {
        model: ways.all

        OptionCard {
            required property int index
            required property var modelData
            // The last one has a line of its own.
            readonly property bool fillsLine: panel.width < 440 || index === ways.all.length - 1

            width: fillsLine ? panel.width : (panel.width - panel.spacing) / 2
            icon.name: modelData.icon
            color: AppColors[modelData.tone]
            text: Texts.translate(modelData.key)
            description: Texts.translate(modelData.hint)
            onClicked: modelData.begin()
        }
    }

    QuickStartWays { id: ways }
}
