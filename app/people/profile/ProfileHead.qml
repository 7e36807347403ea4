import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components

// Who is signed in, as others see him, and how his works are liked.
ColumnLayout {
    id: head

    readonly property var user: Auth.state.user
    readonly property bool isRoomy: Metrics.width < 540 && Metrics.height >= 560
    readonly property var genders: ({male: {sign: "♂", label: "profileGenderMale"},
                                     female: {sign: "♀", label: "profileGenderFemale"}})

    spacing: 10

    component Line: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: "white"
        shrinks: true
        elide: Text.ElideRight
    }
    component Figure: BareButton {
        id: figure

        property real count
        property string route

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        enabled: route !== ""
        focusRadius: 10
        focusColor: "white"
        Accessible.description: Texts.formatThousands(count)
        onClicked: Router.push(route, {publicId: head.user.publicId ?? 0})

        contentItem: Column {
            topPadding: head.isRoomy ? 9 : 6
            bottomPadding: topPadding
            spacing: 2

            Line { text: Texts.formatThousands(figure.count); size: head.isRoomy ? 17 : 15; font.weight: 800 }
            Line { text: figure.text; size: head.isRoomy ? 12 : 11; font.weight: 500; color: "#D9FFFFFF" }
        }
    }

    BareButton {
        Layout.fillWidth: true
        Layout.maximumWidth: 720
        focusRadius: 16
        focusColor: "white"
        text: Texts.translate("profileEdit")
        Accessible.description: name.text
        onClicked: Router.push("profileEdit")

        contentItem: RowLayout {
            spacing: 16

            UserAvatar {
                implicitWidth: head.isRoomy ? 84 : 68
                borderWidth: 2
                borderColor: "white"
                user: head.user

                Surface {
                    anchors { right: parent.right; bottom: parent.bottom }
                    width: 24
                    height: 24
                    radius: 12
                    color: "white"

                    Icon { anchors.centerIn: parent; name: "add"; size: 16; color: "#5532A9" }
                }
            }
            ColumnLayout {
                spacing: 4

                RowLayout {
                    spacing: 2

                    Label {
                        id: name
                        Layout.fillWidth: true
                        Layout.maximumWidth: Math.ceil(implicitWidth)
                        text: head.user.nickname.trim() || head.user.username
                        size: 21
                        font.weight: 800
                        color: "white"
                        elide: Text.ElideRight
                    }
                    Icon { name: "expand_more"; size: 20; color: "#D9FFFFFF" }
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("profileAccountLabel", {username: head.user.username})
                    size: 12
                    color: "#D9FFFFFF"
                    elide: Text.ElideRight
                }
                Row {
                    visible: Boolean(gender.shown || Auth.state.currentTitle)
                    spacing: 6

                    Surface {
                        id: gender

                        readonly property var shown: head.genders[head.user.gender]

                        visible: Boolean(shown)
                        width: 28
                        height: 20
                        radius: 10
                        color: "#33FFFFFF"

                        Label {
                            anchors.centerIn: parent
                            text: gender.shown?.sign ?? ""
                            size: 15
                            font.weight: 700
                            color: "white"
                            Accessible.name: gender.shown ? Texts.translate(gender.shown.label) : ""
                        }
                    }
                    TitleBadge { maximumWidth: 200; onCover: true; title: Auth.state.currentTitle }
                }
            }
        }
    }
    Label {
        readonly property string words: (head.user.signature ?? "").trim()

        Layout.fillWidth: true
        Layout.maximumWidth: 720
        text: words || Texts.translate("profileNoSignature")
        font.italic: !words
        color: words ? "#F2FFFFFF" : "#B3FFFFFF"
        wrapMode: Text.Wrap
        maximumLineCount: head.isRoomy ? 2 : 1
        elide: Text.ElideRight
    }
    Surface {
        Layout.fillWidth: true
        Layout.maximumWidth: 560
        implicitHeight: figures.implicitHeight
        radius: 16
        color: "#1FFFFFFF"
        borderWidth: 1
        borderColor: "#33FFFFFF"

        RowLayout {
            id: figures
            anchors { fill: parent; leftMargin: 6; rightMargin: 6 }
            spacing: 4

            Figure { text: Texts.translate("profileFollow"); count: head.user.followCount; route: "userFollowing" }
            Figure { text: Texts.translate("profileFans"); count: head.user.fansCount; route: "userFollowers" }
            Figure { text: Texts.translate("profileLikesReceived"); count: head.user.likeCount }
            Figure { text: Texts.translate("profileFavorites"); count: head.user.favoriteCount }
        }
    }
}
