import QtQuick
import Tessellane.Components

// Stands in place of a page that cannot be shown, and leads home.
Page {
    id: page

    property string message: Texts.translate("commonPageNotFound")

    function goBack() { Router.goHome() }

    title: Texts.translate("commonLoadFailed")
    topBar: BlockTopBar { title: page.title; onBack: page.goBack() }
    ground: BlockBoard { color: BlockColors.bar }

    BlockCard {
        anchors.centerIn: parent
        width: Math.min(400, parent.width - 48)
        padding: 24
        spacing: 24

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 48
            height: 48
            color: BlockColors.pink
            border { width: 2; color: BlockColors.frame }

            Icon {
                anchors.centerIn: parent
                name: "error_outline"
                size: 28
                color: BlockColors.inkOnSignal
            }
        }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: page.message
            size: 14
            leading: 1.4
            font.weight: 700
            color: BlockColors.ink
            wrapMode: Text.Wrap
            maximumLineCount: 8
            elide: Text.ElideRight
        }
        ShadowPrimaryButton {
            width: parent.width
            text: Texts.translate("commonBack")
            onClicked: page.goBack()
        }
    }
}
