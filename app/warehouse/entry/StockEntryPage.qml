import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Brings beads of many colours into the stock, or takes them out. Closes with the codes of the lines that were booked.
Page {
    id: page

    property bool isStockIn: true
    // The tab to start with: colours, lines, a file or, for what comes in, a set.
    property int initialMode: 0
    // Packs that have come, each a RestockItem.
    property var prefill: []
    readonly property int setMode: 3

    function confirm() {
        if (entry.setSize === 0 || modes.current === setMode)
            entry.book()
        else // whoever only looked there would overwrite what he has counted
            Layers.confirm({
                title: Texts.translate("beadStockSetToo", {count: entry.setSize}),
                message: Texts.translate(entry.clearsOthers ? "beadStockSetTooClears" : "beadStockSetTooHint",
                                         {count: entry.setSize, beads: entry.beadsPerColor}),
                confirmLabel: Texts.translate("beadStockSetTooConfirm")
            }, () => entry.book())
    }

    title: Texts.translate(isStockIn ? "beadStockRefillIn" : "beadStockManualOut")
    actions: IconButton {
        visible: page.isStockIn
        icon.name: "content_paste"
        text: Texts.translate("beadQuickStockInTitle")
        onClicked: Layers.open("Tessellane.Warehouse/QuickStockInSheet")
    }

    StockEntry {
        id: entry
        isStockIn: page.isStockIn
        onBooked: codes => { if (page.enabled) Router.back(codes) } // else the user has left already
        onImported: modes.current = 1
    }
    Component.onCompleted: {
        entry.fillIn(prefill)
        entry.joinPage()
    }

    PageTabs {
        id: modes
        x: panels.margin
        y: 4
        width: parent.width - 2 * x
        labels: ["beadStockBatchEntry", "beadStockManualEntry", "beadImportFile"]
            .concat(page.isStockIn ? "beadStockSetIn" : []).map(key => Texts.translate(key))
        current: page.prefill.length > 0 ? 1 : Math.max(0, Math.min(page.initialMode, page.isStockIn ? 3 : 2))
    }
    FocusScope {
        id: panels

        readonly property real margin: Math.max(16, (width - 900) / 2)

        anchors { top: modes.bottom; topMargin: 8; bottom: foot.top; left: parent.left; right: parent.right }
        focus: true

        ColorsPanel {
            anchors.fill: parent
            visible: modes.current === 0
            focus: visible
            margin: panels.margin
            entry: entry
        }
        LinesPanel {
            anchors.fill: parent
            visible: modes.current === 1
            focus: visible
            margin: panels.margin
            entry: entry
        }
        FilePanel {
            anchors.fill: parent
            visible: modes.current === 2
            focus: visible
            margin: panels.margin
            entry: entry
        }
        SetPanel {
            anchors.fill: parent
            visible: modes.current === page.setMode
            focus: visible
            margin: panels.margin
            entry: entry
        }
    }
    Item {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: 72

        Divider { width: parent.width }
        FilledButton {
            anchors.centerIn: parent
            width: Math.min(parent.width - 32, 560)
            height: 48
            text: Texts.translate(page.isStockIn ? "beadStockConfirmIn" : "beadStockConfirmOut")
            textSize: 16
            textWeight: 700
            loading: entry.booking.running
            onClicked: page.confirm()
        }
    }
}
