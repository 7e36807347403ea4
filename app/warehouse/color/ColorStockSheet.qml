import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Tells of the beads of one colour, and changes their stock.
BottomSheet {
    id: sheet

    property alias bead: color.bead

    function change(mode: string) {
        // Else a second Enter would press the button again that has opened the sheet.
        Layers.open("Tessellane.Warehouse/BeadStockSheet", {bead, mode}, isDone => { if (isDone) log?.forceActiveFocus() })
    }

    radius: 24
    maximumShare: 0.72

    header: ColumnLayout {
        spacing: 12

        StockedColor { id: color }

        BeadHeading {
            Layout.fillWidth: true
            bead: sheet.bead
            title: sheet.bead.code
            subtitle: [Texts.translate("beadViewerStockCount", {count: sheet.bead.quantity}),
                       sheet.bead.note].filter(text => text !== "").join(" · ")

            IconButton {
                icon.name: "tune"
                text: Texts.translate("beadViewerEditCode", {code: sheet.bead.code})
                onClicked: Layers.open("Tessellane.Warehouse/BeadItemSettingsSheet", {bead: sheet.bead})
            }
        }
        GridLayout {
            columns: 2 * Math.max(adder.implicitWidth, taker.implicitWidth) + 10 <= width ? 2 : 1
            columnSpacing: 10
            rowSpacing: 8

            FilledButton {
                id: adder
                Layout.fillWidth: true
                Layout.preferredWidth: 100
                icon.name: "add"
                text: Texts.translate("beadStockIn")
                onClicked: sheet.change("in")
            }
            OutlinedButton {
                id: taker
                Layout.fillWidth: true
                Layout.preferredWidth: 100
                icon.name: "remove"
                text: Texts.translate("beadStockOut")
                onClicked: sheet.change("out")
            }
        }
        TextButton {
            Layout.fillWidth: true
            icon.name: "edit"
            text: Texts.translate("beadStockCorrectQty")
            onClicked: sheet.change("set")
        }
        Label {
            Layout.fillWidth: true
            text: Texts.translate("beadViewerRecentLogs")
            size: 13
            font.weight: 700
        }
    }
    list: PagedListView {
        id: log
        anchors.fill: parent
        margin: 20
        topPadding: 0
        list: color.log
        delegate: LedgerRow { hasArrow: true }
        emptyView: Label {
            text: Texts.translate("beadLogEmpty")
            size: 13
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
