import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// Stands in place of the profile for whoever has none yet.
FocusScope {
    id: view

    required property Component leading
    readonly property color inkColor: AppColors.textPrimary

    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    Item {
        id: bar
        width: parent.width
        height: 52

        Loader {
            id: start
            anchors { left: parent.left; leftMargin: 8; verticalCenter: parent.verticalCenter }
            width: item?.implicitWidth ?? 0 // else it would keep that of the menu when the window gets wide
            sourceComponent: view.leading
        }
        Label {
            anchors { left: start.right; right: news.left; leftMargin: start.width > 0 ? 8 : 16; rightMargin: 8
                      verticalCenter: parent.verticalCenter }
            text: Texts.translate("profileTitle")
            size: 17
            font.weight: 700
            elide: Text.ElideRight
            Accessible.role: Accessible.Heading
        }
        NewsButton {
            id: news
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        }
    }
    ScrollingColumn {
        anchors { fill: parent; topMargin: bar.height }
        margin: Math.max(24, (width - 360) / 2)
        topPadding: Math.max(16, (height - texts.height) / 2 - 24)
        bottomPadding: 24
        focus: true

        Column {
            id: texts
            width: parent.width
            spacing: 14

            PictureMessage {
                width: parent.width
                bottomPadding: 10
                picture: "cat_peek"
                title: Texts.translate(Auth.isGuestSession ? "guestAccountTitle" : "profileGuestTitle")
                message: Texts.translate(Auth.isGuestSession ? "guestAccountSubtitle" : "profileGuestSubtitle")
            }
            FilledButton {
                width: parent.width
                implicitHeight: 48
                textWeight: 700
                text: Texts.translate("authLogin")
                onClicked: Router.push("login")
            }
            OutlinedButton {
                width: parent.width
                implicitHeight: 48
                text: Texts.translate("authRegister")
                onClicked: Router.push("register")
            }
        }
    }
}
