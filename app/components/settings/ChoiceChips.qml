import QtQuick
import Tessellane.Components

// Offers a few short answers, each {value, label} and maybe a symbol. What is written into it stands behind them.
Flow {
    id: choice

    property real chipMargin: 14
    property var options
    property var current
    property int tick: ChoiceChip.None
    property ColorScheme scheme: AppColors

    signal chosen(value: var)

    spacing: 4
    Accessible.role: Accessible.Grouping

    Repeater {
        model: choice.options

        ChoiceChip {
            required property var modelData

            margin: choice.chipMargin
            symbol: modelData.symbol ?? ""
            scheme: choice.scheme
            text: modelData.label
            selected: modelData.value === choice.current
            tick: choice.tick
            onClicked: choice.chosen(modelData.value)
        }
    }
}
