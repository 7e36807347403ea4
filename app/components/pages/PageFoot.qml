import QtQuick
import Tessellane.Components

// The main action of a page, below what scrolls.
FocusScope {
    id: foot

    property alias text: button.text
    property alias loading: button.loading
    property alias canGoOn: button.enabled

    signal clicked()

    anchors.bottom: parent.bottom
    width: parent.width
    height: 72

    Rectangle { anchors.fill: parent; color: AppColors.cardBackground }
    Divider { width: parent.width }
    FilledButton {
        id: button
        anchors.centerIn: parent
        width: parent.width - 2 * Metrics.margin(parent.width)
        height: 48
        focus: true
        textSize: 16
        textWeight: 700
        onClicked: foot.clicked()
    }
}
