import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Fills in the lines from a file that the user has.
ScrollingColumn {
    id: panel

    required property StockEntry entry

    spacing: 16

    Flow {
        width: parent.width
        topPadding: 8

        NoteChip { entry: panel.entry }
    }
    Notice {
        width: parent.width
        visible: !panel.entry.isStockIn
        symbol: "lightbulb"
        tone: AppColors.warning
        text: Texts.translate("beadStockManualOutHint")
    }
    Column {
        width: parent.width
        spacing: 4

        SettingTitle {
            width: parent.width
            text: Texts.translate("beadStockFromFile")
        }
        Label {
            width: parent.width
            text: Texts.translate(panel.entry.isStockIn ? "beadStockCsvInHint" : "beadStockCsvOutHint")
            leading: 1.4
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    Flow {
        width: parent.width
        spacing: 12

        FilledButton {
            icon.name: "file_open"
            text: Texts.translate("beadStockPickFile")
            loading: panel.entry.importing.running
            onClicked: panel.entry.importFile()
        }
        OutlinedButton {
            icon.name: "download"
            text: Texts.translate("beadStockDownloadTemplate")
            loading: panel.entry.savingTemplate.running
            onClicked: panel.entry.saveTemplate()
        }
    }
}
