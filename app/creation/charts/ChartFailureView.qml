import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Why there is no chart, and another try, for which the user can help the reader.
ScrollingColumn {
    id: view

    required property ChartExtraction extraction
    readonly property string failure: extraction.reading.failure
    readonly property bool isHelpWanted: !extraction.isRead && failure !== "apiCreditInsufficient"

    readonly property int usualSize: 32

    function retry() {
        if (!isHelpWanted)
            extraction.retry()
        else if (columns.check() & rows.check())
            extraction.retry(Qt.size(columns.text, rows.text))
    }

    focus: true
    margin: Metrics.margin(width)
    topPadding: 48
    bottomPadding: 24
    spacing: 24

    EmptyStateView {
        width: parent.width
        icon: "grid_off"
        tone: AppColors.danger
        title: view.failure && Texts.translate(view.failure)
        subtitle: view.extraction.isRead ? Texts.translate("chartExtractKept")
            : view.isHelpWanted ? Texts.translate("chartExtractSizeHint") : ""
    }
    Row {
        width: parent.width
        visible: view.isHelpWanted
        spacing: 12

        component Count: NumberField {
            width: (parent.width - parent.spacing) / 2
            smallest: 1
            largest: 512
            text: view.usualSize
            onAccepted: view.retry()
        }
        Count { id: columns; label: Texts.translate("chartExtractColumns") }
        Count { id: rows; label: Texts.translate("chartExtractRows") }
    }
    FilledButton {
        width: parent.width
        focus: true
        text: Texts.translate("artworkRetry")
        onClicked: view.retry()
    }
}
