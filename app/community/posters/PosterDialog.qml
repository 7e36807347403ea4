import QtQuick
import Tessellane.Components

// Shows a picture that is made to be shared, and saves it as a file.
LayerDialog {
    id: dialog

    // A view that looks the same in every width.
    required property Component poster
    required property string fileName
    // RemotePictures. They have some time to come.
    property var awaited: []
    // What else is needed is not there yet.
    property bool isPreparing: false
    readonly property bool isLoading: isPreparing
        || (patience.running && awaited.some(picture => picture.state === RemotePicture.Loading))
    property bool hasFailed: false
    readonly property bool isReady: !isLoading && !hasFailed
    // Before that, only a poster that tells itself what is missing.
    property bool isShown: isReady
    // It can also be saved to be sent, and the dialog stays.
    property bool canBeSent: false
    property bool closesOnceSaved: true
    readonly property real posterWidth: Math.max(240, Math.min(width - 48, 0.75 * (windowHeight - 190)))

    signal retried()

    function save(closes: bool) {
        closesOnceSaved = closes
        printed.active = true
        saver.save(sheet)
    }

    preferredWidth: 420
    radius: 24
    dismissible: !saver.saving.running
    defaultAction: saveButton
    actions: [
        TextButton {
            text: Texts.translate("commonClose")
            enabled: dialog.dismissible
            onClicked: dialog.close()
        },
        OutlinedButton {
            visible: dialog.canBeSent
            enabled: dialog.isReady && (dialog.dismissible || loading)
            loading: saver.saving.running && dialog.closesOnceSaved
            icon.name: "download"
            text: Texts.translate("commonSave")
            onClicked: dialog.save(true)
        },
        FilledButton {
            id: saveButton
            enabled: dialog.isReady && (dialog.dismissible || loading)
            loading: saver.saving.running && dialog.closesOnceSaved !== dialog.canBeSent
            icon.name: dialog.canBeSent ? "share" : "download"
            text: Texts.translate(dialog.canBeSent ? "commonShare" : "artworkPosterSave")
            onClicked: dialog.save(!dialog.canBeSent)
        }
    ]

    Timer { id: patience; interval: 12000; running: true }
    ViewSaver {
        id: saver
        fileName: dialog.fileName
        textKey: "artworkPosterSaved"
        onSaved: if (dialog.closesOnceSaved) dialog.close()
    }
    // Larger than what the dialog shows, and as sharp.
    Rectangle {
        id: sheet
        width: 1080
        height: printed.height
        visible: false
        color: "#FFF9EF"

        Loader {
            id: printed
            width: parent.width
            active: false
            sourceComponent: dialog.poster
            onLoaded: item.radius = 0 // a file has corners of its own
        }
    }

    Loader {
        anchors.horizontalCenter: parent.horizontalCenter
        width: dialog.posterWidth
        active: dialog.isShown
        visible: active
        sourceComponent: dialog.poster
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: dialog.posterWidth
        height: width / 0.75
        visible: !dialog.isShown

        Column {
            anchors.centerIn: parent
            width: parent.width - 32
            spacing: 16

            LoadingAnimation {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: dialog.isLoading
                size: 40
            }
            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: !dialog.isLoading
                name: "broken_image"
                size: 40
                color: AppColors.danger
            }
            Label {
                width: parent.width
                text: Texts.translate(dialog.isLoading ? "artworkPosterGenerating" : "artworkPosterFailed")
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            OutlinedButton {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: !dialog.isLoading
                text: Texts.translate("artworkRetry")
                onClicked: {
                    patience.restart()
                    dialog.retried()
                }
            }
        }
    }
}
