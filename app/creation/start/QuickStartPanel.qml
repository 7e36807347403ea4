import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

// Offers what a pattern can begin with besides an empty canvas.
GridLayout {
    id: panel

    property alias name: ways.name

    columns: width < 440 ? 1 : 2
    columnSpacing: 10
    rowSpacing: 10

    Repeater {
        model: ways.all

        OptionCard {
            required property int index
            required property var modelData

            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 100
            // The last one fills its line.
            Layout.columnSpan: index === ways.all.length - 1 && index % 2 === 0 ? panel.columns : 1
            icon.name: modelData.icon
            color: AppColors[modelData.tone]
            text: Texts.translate(modelData.key)
            description: Texts.translate(modelData.hint)
            onClicked: modelData.begin()
        }
    }

    QuickStartWays { id: ways }
}
