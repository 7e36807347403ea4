import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Brings beads of many colours into the stock, or takes them out.
Page {
    id: page

    property bool isStockIn: true
    // The tab to start with: colours, lines, a file or, for what comes in, a set.
    property int initialMode: 0
    // Packs of the shopping list that have come, each a RestockItem.
    property var prefill: []
    readonly property int setMode: 3

    function confirm() {
        if (modes.current === setMode && stock.setSize === 0 && stock.lines.colorCount === 0)
            Layers.showToast(Texts.translate("beadStockPickSet"))
        else if (stock.setSize === 0)
            stock.book()
        else if (modes.current === setMode)
            confirmSet(stock.codesAboveSet())
        else // whoever only looked there would overwrite what he has counted
            Layers.confirm({
                title: Texts.translate("beadStockSetToo", {count: stock.setSize}),
                message: Texts.translate(stock.clearsOthers ? "beadStockSetTooClears" : "beadStockSetTooHint",
                                         {count: stock.setSize, beads: stock.beadsPerColor}),
                confirmLabel: Texts.translate("beadStockSetTooConfirm")
            }, () => stock.book())
    }
    // A set gives each colour its number, also where there are more beads already.
    function confirmSet(codes) {
        if (codes === "")
            return stock.book()
        Layers.confirm({
            title: Texts.translate("beadStockSetLess", {beads: stock.beadsPerColor}),
            message: Texts.translate("beadStockSetLessHint", {codes: codes, beads: stock.beadsPerColor}),
            confirmLabel: Texts.translate("beadStockSetLessConfirm", {beads: stock.beadsPerColor})
        }, () => stock.book())
    }

    title: Texts.translate(isStockIn ? "beadStockRefillIn" : "beadStockManualOut")
    actions: IconButton {
        visible: page.isStockIn
        icon.name: "content_paste"
        text: Texts.translate("beadQuickStockInTitle")
        onClicked: Layers.open("Tessellane.Warehouse/QuickStockInSheet")
    }

    breadth: Metrics.Broad
    head: PageTabs {
        id: modes
        width: parent.width
        labels: ["beadStockBatchEntry", "beadStockManualEntry", "beadImportFile"]
            .concat(page.isStockIn ? "beadStockSetIn" : []).map(key => Texts.translate(key))
        current: page.prefill.length > 0 ? 1 : Math.max(0, Math.min(page.initialMode, page.isStockIn ? 3 : 2))
    }
    foot: PageFoot {
        id: foot

        // A double click books once. What it leaves is looked at first.
        property int entryId: 0

        // What is entered colour by colour is in the stock already.
        height: modes.current !== 0 || stock.lines.colorCount > 0 || stock.setSize > 0 ? 72 : 0
        visible: height > 0
        text: Texts.translate(page.isStockIn ? "beadStockConfirmIn" : "beadStockConfirmOut")
        loading: stock.booking.running
        onClicked: page.confirm()
    }

    StockEntry {
        id: stock
        isStockIn: page.isStockIn
        onBooked: page.leave(true)
        onLinesLeft: {
            modes.current = 1
            ++foot.entryId
        }
    }
    Component.onCompleted: {
        stock.fillIn(prefill)
        stock.joinPage()
    }

    FocusScope {
        id: panels

        anchors { fill: parent; topMargin: 8 }
        focus: true

        // Built when it is first looked at.
        component Panel: Loader {
            required property int mode

            anchors.fill: parent
            active: visible || item
            visible: modes.current === mode
            focus: visible
        }

        Panel {
            mode: 0
            sourceComponent: EntryColorsPanel { focus: true; margin: page.margin; entry: stock }
        }
        Panel {
            mode: 1
            sourceComponent: LinesPanel { focus: true; margin: page.margin; entry: stock }
        }
        Panel {
            mode: 2
            sourceComponent: FilePanel { focus: true; margin: page.margin; entry: stock }
        }
        Panel {
            mode: page.setMode
            sourceComponent: SetPanel { focus: true; margin: page.margin; entry: stock }
        }
    }
}
