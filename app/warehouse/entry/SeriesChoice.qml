import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user look at one series of beads, or at all of them.
Flow {
    id: row

    required property EntryColors colors
    readonly property var finishLetters: colors.finishes.map(finish => finish.series)

    visible: colors.allSeries.length > 1
    spacing: 6

    Repeater {
        model: [""].concat(row.colors.allSeries)

        SeriesFilterChip {
            required property string modelData

            text: modelData || Texts.translate("communityTabAll")
            hasFinish: row.finishLetters.includes(modelData)
            selected: row.colors.series === modelData
            Accessible.checkable: true
            Accessible.checked: selected
            onClicked: row.colors.series = modelData
        }
    }
}
