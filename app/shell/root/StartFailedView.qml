import QtQuick
import Tessellane.Components
import Tessellane.Shell

// Shown when the program cannot start: what happened, and a way to try again.
Rectangle {
    color: AppColors.pageBackground

    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 480)
        spacing: 16

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "error"
            outlined: true
            size: 48
            color: AppColors.danger
        }

        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            text: Texts.translate("startFailedTitle")
            size: 20
            font.weight: 800
        }

        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            text: Texts.translate(StartUp.failure)
            size: 14
            leading: 1.5
        }

        FilledButton {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Texts.translate("startFailedRetry")
            focus: true
            onClicked: StartUp.start()
        }
    }
}
