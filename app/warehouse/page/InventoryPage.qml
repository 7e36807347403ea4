import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// The beads that the user has, of the brand that he works with.
FocusScope {
    id: page

    // Whether it lies in another page, which has a head of its own.
    property bool embedded: false
    readonly property string title: Texts.translate("beadInventoryTitle")
    readonly property real margin: Metrics.margin(width, Metrics.Whole)
    readonly property bool isWide: width >= 860

    function enterStock(isStockIn: bool, mode: int) {
        Router.pushView("Tessellane.Warehouse/StockEntryPage", {isStockIn, initialMode: mode, prefill: []})
    }

    function greet() {
        if (visible)
            inventory.greet()
    }

    focus: true
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Find)
        if (event.accepted)
            tools.startSearch()
    }
    onVisibleChanged: greet()
    Component.onCompleted: greet()

    BeadInventory {
        id: inventory
        onBeadsAskedFor: Layers.open("Tessellane.Warehouse/InventoryOnboardingDialog", {},
                                     mode => { if (mode !== undefined) page.enterStock(true, mode) })
    }

    PawDecorations { anchors.fill: parent; visible: !page.embedded; opacity: Theme.decoration }

    Item {
        id: room
        x: page.embedded ? (parent.width - width) / 2 : 0
        width: parent.width + page.margin - Metrics.endMargin(parent.width, Metrics.Broad)
        height: parent.height

        DecoratedHeroHeader {
            id: head
            visible: !page.embedded
            x: page.margin
            y: Metrics.isWideLayout ? 16 : 10
            width: parent.width - 2 * page.margin - cat.bodyWidth
            title: page.title
            subtitle: Texts.translate("beadWarehouseSubtitle")
        }
        Surface {
            id: card
            anchors { fill: parent; topMargin: page.embedded ? 0 : head.y + head.height + 14 }
            anchors.leftMargin: page.embedded ? -room.x : Metrics.isWideLayout ? 8 : 0
            anchors.rightMargin: anchors.leftMargin
            anchors.bottomMargin: page.embedded ? 0 : -Metrics.footHeight
            topLeftRadius: page.embedded ? 0 : 32
            topRightRadius: page.embedded ? 0 : 32
            color: AppColors.noteBackground
            borderWidth: page.embedded ? 0 : 1
            borderColor: AppColors.border
        }
        ScrollingColumn {
            id: scrolling
            anchors { fill: card; topMargin: 6; bottomMargin: -card.anchors.bottomMargin } // below its round corners
            margin: page.margin - card.anchors.leftMargin
            bottomPadding: Metrics.footMargin
            covered: barPlace.isStuck ? bar.height + title.height : 0
            stuck: barPlace.isStuck ? bar : null
            focus: true
            Ground.isPaper: false // the white card

            InventoryHead {
                id: tools
                width: parent.width
                inventory: inventory
                isWide: page.isWide
                onStockWanted: isStockIn => page.enterStock(isStockIn, 0)
            }
            Item {
                id: barPlace

                readonly property bool isStuck: y <= scrolling.contentY + 1.5

                z: 1
                width: parent.width
                height: bar.height

                SeriesBar {
                    id: bar
                    y: Math.max(0, scrolling.contentY - parent.y)
                    width: parent.width
                    inventory: inventory
                }
            }
            FinishLegend {
                width: parent.width
                bottomPadding: 6
                finishes: inventory.finishes
            }
            BeadGrid {
                id: grid
                width: parent.width
                cells: inventory.cells
                visibleTop: scrolling.contentY - y
                visibleHeight: scrolling.height
                onChosen: bead => Layers.open("Tessellane.Warehouse/ColorStockSheet", {bead})
            }
            Loader {
                width: parent.width
                active: inventory.content !== BeadInventory.Beads
                visible: active
                sourceComponent: inventory.content === BeadInventory.Loading ? loading : message
            }
        }
        Rectangle {
            // The last series whose title has gone up to the bar.
            readonly property int number: inventory.cells.series.filter(
                series => grid.y + series.top <= scrolling.contentY + bar.height + 1.5).length - 1

            anchors { left: scrolling.left; right: scrolling.right; margins: scrolling.margin }
            y: scrolling.y + bar.height
            height: title.height
            visible: barPlace.isStuck && number >= 0
            color: card.color

            SeriesTitle {
                id: title
                width: parent.width
                series: inventory.cells.series[Math.max(0, parent.number)] ?? {series: "", finish: "", colorsOfSeries: 0}
            }
            Rectangle { // a faint shadow
                anchors { left: parent.left; right: parent.right; top: parent.bottom }
                height: 6
                gradient: Gradient {
                    GradientStop { position: 0; color: AppColors.cardShadow }
                    GradientStop { position: 1; color: "transparent" }
                }
            }
        }
        LyingCat {
            id: cat
            visible: !page.embedded
            anchors { right: card.right; rightMargin: page.isWide ? 26 : 12; bottom: card.top; bottomMargin: -10 }
        }
    }

    Component {
        id: loading
        Item {
            implicitHeight: 144
            ProgressRing { anchors.centerIn: parent; size: 32 }
        }
    }
    Component {
        id: message
        Label {
            topPadding: 56
            bottomPadding: 56
            text: Texts.translate(inventory.content === BeadInventory.Failed ? inventory.failure
                                  : inventory.content === BeadInventory.NoColors ? "beadColorsEmpty" : "beadNoMatchColors")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
