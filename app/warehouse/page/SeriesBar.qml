import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user look at one series, or only at the colours that he has.
Rectangle {
    id: bar

    required property BeadInventory inventory
    readonly property var finishLetters: inventory.finishes.map(finish => finish.series)

    height: 54
    color: AppColors.cardBackground

    Flickable {
        id: view
        anchors { fill: parent; leftMargin: -3; rightMargin: -3 } // for the ring of the keyboard
        contentWidth: chips.width
        boundsBehavior: Flickable.StopAtBounds
        flickableDirection: Flickable.HorizontalFlick
        clip: contentWidth > width

        Row {
            id: chips
            y: 7
            leftPadding: 3
            rightPadding: 3
            spacing: 6

            SeriesFilterChip {
                text: bar.inventory.onlyOwned ? Texts.translate("beadInvOnlyOwned")
                    : `${Texts.translate("communityTabAll")} (${bar.inventory.allSeries.length})`
                icon.name: "expand_more"
                selected: bar.inventory.series === ""
                Accessible.role: Accessible.ButtonMenu
                onClicked: Layers.open("Tessellane.Warehouse/OwnedFilterSheet", {onlyOwned: bar.inventory.onlyOwned},
                                       choice => { if (choice !== undefined) bar.inventory.showOnlyOwned(choice) })
            }
            Repeater {
                model: bar.inventory.allSeries

                SeriesFilterChip {
                    required property string modelData

                    text: modelData
                    hasFinish: bar.finishLetters.includes(modelData)
                    selected: bar.inventory.series === modelData
                    Accessible.checkable: true
                    Accessible.checked: selected
                    onClicked: bar.inventory.series = modelData
                    onActiveFocusChanged: {
                        if (activeFocus)
                            view.contentX = Math.max(x + width + 3 - view.width, Math.min(view.contentX, x - 3))
                    }
                }
            }
        }
    }
}
