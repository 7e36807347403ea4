import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The main action of a page, below what scrolls.
FocusScope {
    id: foot

    property alias symbol: button.symbol
    property alias text: button.text
    property alias loading: button.loading
    property alias canGoOn: button.enabled
    // Stands beside it, if there is another way on.
    property alias otherText: other.text

    signal clicked()
    signal otherClicked()

    anchors.bottom: parent.bottom
    width: parent.width
    height: 72

    FootGround {}
    RowLayout {
        anchors.centerIn: parent
        width: parent.width - 2 * Metrics.margin(parent.width)
        spacing: 12

        OutlinedButton {
            id: other
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            implicitHeight: 48
            visible: text !== ""
            textSize: 16
            onClicked: foot.otherClicked()
        }
        MainButton {
            id: button
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            implicitHeight: 48
            focus: true
            textSize: 16
            onClicked: foot.clicked()
        }
    }
}
