import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Blocks everything at once and without an end of its own. A LoadingOverlay opens it.
Layer {
    id: overlay

    // Offers to, once the user has waited for a while.
    property bool mayGiveUp: false
    property int patience: 5000
    // What the user waits for.
    property string textKey

    signal givenUp()

    dismissible: false
    barrierColor: "#47000000"
    fadeTime: 0
    anchors.centerIn: T.Overlay.overlay
    padding: 24

    background: Surface {
        color: AppColors.cardBackground
        radius: 16
        shadows: Shadow { color: AppColors.cardShadow; y: 8; blur: 24 }
    }
    contentItem: Column {
        spacing: 16

        LoadingAnimation {
            anchors.horizontalCenter: parent.horizontalCenter
            size: 48
            Accessible.role: Accessible.Animation
            Accessible.name: Texts.translate(overlay.textKey || "commonLoading")
        }
        Label { visible: text !== ""; text: overlay.textKey && Texts.translate(overlay.textKey) }
        TextButton {
            id: cancelButton
            anchors.horizontalCenter: parent.horizontalCenter
            visible: false
            text: Texts.translate("cancel")
            onClicked: overlay.givenUp()
        }
    }

    Timer {
        interval: overlay.patience
        running: overlay.mayGiveUp
        onTriggered: {
            cancelButton.visible = true
            cancelButton.forceActiveFocus()
        }
    }
}
