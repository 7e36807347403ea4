import QtQuick
import Tessellane.Warehouse

// Offers the series of some beads, in a line that scrolls sideways. What is written into it stands before them.
Item {
    id: row

    default property alias lead: lead.data
    property var allSeries: []
    // Each a BeadFinish.
    property var finishes: []
    property string current
    property bool isRound: false
    readonly property var finishLetters: finishes.map(finish => finish.series)

    signal chosen(series: string)

    Flickable {
        id: view
        anchors { fill: parent; leftMargin: -3; rightMargin: -3 } // for the ring of the keyboard
        contentWidth: chips.width
        boundsBehavior: Flickable.StopAtBounds
        flickableDirection: Flickable.HorizontalFlick
        clip: contentWidth > width

        Row {
            id: chips
            y: (view.height - height) / 2
            leftPadding: 3
            rightPadding: 3
            spacing: 6

            Row { id: lead }
            Repeater {
                model: row.allSeries

                SeriesFilterChip {
                    required property int index
                    required property string modelData

                    text: modelData
                    isRound: row.isRound
                    hasFinish: row.finishLetters.includes(modelData)
                    selected: row.current === modelData
                    Accessible.checkable: true
                    Accessible.checked: selected
                    onClicked: row.chosen(modelData)
                    onActiveFocusChanged: {
                        const start = index > 0 ? x - 3 : 0 // with what comes before them all
                        if (activeFocus)
                            view.contentX = Math.max(x + width + 3 - view.width, Math.min(view.contentX, start))
                    }
                }
            }
        }
    }
}
