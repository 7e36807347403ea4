import QtQuick
import Tessellane.Components

// Stands where something should be that could not be loaded, and offers to try again.
Column {
    id: view

    property string icon: "wifi_off"
    property string message: Texts.translate("artworkLoadFailed")

    signal retry()

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 72
        height: 72
        radius: 0.3 * width
        color: Qt.alpha(AppColors.danger, 0.08)

        Icon {
            anchors.centerIn: parent
            name: view.icon
            size: 32
            color: Qt.alpha(AppColors.danger, 0.72)
        }
    }
    Label {
        width: parent.width
        topPadding: 14
        bottomPadding: 16
        text: view.message
        size: 15
        font.weight: 700
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    TonalButton {
        anchors.horizontalCenter: parent.horizontalCenter
        text: Texts.translate("artworkRetry")
        textWeight: 600
        onClicked: view.retry()
    }
}
