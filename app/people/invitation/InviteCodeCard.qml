import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The code of the user, and the ways to hand it on.
Surface {
    id: card

    property string code
    property string link
    property bool loading: false
    // What a friend gets.
    property int reward: 0

    signal shareWanted()

    function copy(text: string, thanks: string) {
        Clipboard.copy(text)
        Layers.showToast(Texts.translate(thanks))
    }

    component WhiteButton: LabelledButton {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        implicitHeight: 44
        enabled: card.code !== ""
        color: "white"
        disabledColor: "white"
        textWeight: 700
    }

    implicitHeight: column.height + 40
    radius: 22
    gradientColors: ["#8A55F5", "#5F33D6"]
    gradientEnd: Qt.point(1, 1)

    Image {
        anchors { right: parent.right; rightMargin: 18; top: parent.top; topMargin: 14 }
        height: 112
        visible: card.width >= 460
        source: "qrc:/assets/images/cat_mascot.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Column {
        id: column
        x: 20
        y: 20
        width: parent.width - 2 * x
        spacing: 14

        Column {
            width: parent.width - (card.width >= 460 ? 120 : 0)
            spacing: 6

            Row {
                spacing: 5

                Icon { name: "auto_awesome"; size: 15; color: "#FFFBEF" }
                Label { text: Texts.translate("inviteHeroBadge"); size: 12.5; font.weight: 700; color: "#FFFBEF" }
            }
            Label {
                width: parent.width
                text: Texts.translate("inviteHeroTitle")
                size: 22
                leading: 1.25
                font.weight: 900
                color: "white"
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                text: Texts.translate("inviteHeroSubtitle", {count: card.reward})
                size: 13.5
                leading: 1.4
                color: "#FAF7FF"
                wrapMode: Text.Wrap
            }
        }
        Rectangle {
            width: parent.width
            height: 72
            radius: 16
            color: "#FFFDF8"

            Column {
                x: 16
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x - 60
                spacing: 2

                Label { text: Texts.translate("inviteYourCode"); size: 12; color: "#756A5F" }
                Label {
                    width: parent.width
                    text: card.code || "--"
                    size: 25
                    font { weight: 900; letterSpacing: 2 }
                    color: "#5F33D6"
                    shrinks: true
                }
            }
            IconButton {
                anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
                enabled: card.code !== ""
                loading: card.loading
                icon.name: "content_copy"
                text: Texts.translate("inviteCopyCode")
                color: "#5F33D6"
                onClicked: card.copy(card.code, "inviteCodeCopied")
            }
        }
        GridLayout {
            width: parent.width
            columns: card.width < 400 ? 1 : 2
            columnSpacing: 10
            rowSpacing: 10

            WhiteButton {
                icon.name: "share"
                text: Texts.translate("inviteShareNow")
                fillColor: color
                inkColor: "#5F33D6"
                onClicked: card.shareWanted()
            }
            WhiteButton {
                icon.name: "link"
                text: Texts.translate("inviteCopyLink")
                frameColor: "#80FFFFFF"
                onClicked: card.copy(card.link, "inviteLinkCopied")
            }
        }
    }
}
