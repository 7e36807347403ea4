import QtQuick
import Tessellane.Components
import Tessellane.Shell

// Stands before the program until the user agrees to what it does with his data. Nothing leaves the machine before.
Rectangle {
    id: gate

    property bool isRefused: false

    function ask() {
        isRefused = false
        Layers.open("Tessellane.Shell/PrivacyConsentDialog", {}, isGiven => {
            if (isGiven)
                StartUp.giveConsent()
            else
                gate.isRefused = true
        })
    }

    color: AppColors.pageBackground
    Component.onCompleted: Qt.callLater(ask) // the layers need their host

    // What awaits the user, behind the question.
    AppShell {
        anchors.fill: parent
        visible: !gate.isRefused
        enabled: false

        HomeRoutePage { anchors.fill: parent }
    }
    ScrollingColumn {
        anchors.centerIn: parent
        width: Math.min(parent.width, 476)
        height: Math.min(implicitHeight, parent.height)
        margin: 28
        spacing: 16
        visible: gate.isRefused

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "shield"
            size: 44
            color: AppColors.accent
        }
        Label {
            width: parent.width
            text: Texts.translate("privacyRequiredTitle")
            size: 20
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            text: Texts.translate("privacyRequiredDesc")
            leading: 1.6
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        ConsentItems { width: parent.width }
        FilledButton {
            width: parent.width
            focus: gate.isRefused
            text: Texts.translate("privacyRequiredReview")
            onClicked: gate.ask()
        }
        PrivacyLinks {
            anchors.horizontalCenter: parent.horizontalCenter
            horizontalItemAlignment: Grid.AlignHCenter
        }
    }
    LayerHost { anchors.fill: parent }
}
