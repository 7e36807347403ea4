import QtQuick
import Tessellane.Components

// The picture that somebody got from the AI for his credits, or that there is none.
Item {
    id: view

    required property var entry // a CreditLedgerEntry
    readonly property bool isJob: entry.scene.startsWith("voziruro_")
    readonly property string address: isJob ? entry.jobImageUrl ?? "" : ""
    readonly property bool hasFailed: isJob && !address && entry.jobStatus >= 3

    visible: address !== "" || hasFailed
    width: visible ? 48 : 0
    height: hasFailed ? 52 : width

    Loader {
        anchors.fill: parent
        active: view.address !== ""
        sourceComponent: BareButton {
            focusRadius: 10
            text: Texts.translate("imagePreviewTitle")
            contentItem: NetworkImageView { radius: 10; address: view.address; asUser: true }
            onClicked: Layers.open("Tessellane.Components/PictureViewer", {
                pictures: [{url: view.address, asUser: true}], isPattern: true
            })
        }
    }
    Rectangle {
        anchors.fill: parent
        visible: view.hasFailed
        radius: 10
        color: AppColors.tint(AppColors.danger)

        Label {
            anchors.centerIn: parent
            width: parent.width - 6
            text: Texts.translate("adminLedgerJobFailed")
            size: 11
            color: AppColors.danger
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
