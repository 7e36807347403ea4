import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Who somebody is, how he is liked, and what can be done about that.
ColumnLayout {
    id: head

    required property ShownHomepage home
    readonly property var page: home.record
    readonly property var user: page.user
    readonly property var stats: page.stats
    readonly property bool isNarrow: width < 550

    function copyId() {
        Clipboard.copy(user.publicId)
        Layers.showToast(Texts.translate("homepageIdCopied"), {duration: 1200})
    }

    spacing: 10

    component Chip: Surface {
        property alias text: words.text

        implicitWidth: words.implicitWidth + 16
        implicitHeight: 20
        radius: 10
        color: "#33FFFFFF"

        Label { id: words; anchors.centerIn: parent; size: 11; font.weight: 600; color: "white" }
    }
    component Figure: BareButton {
        property real count
        property string route

        enabled: route !== ""
        focusRadius: 8
        focusColor: "white"
        Accessible.description: Texts.formatThousands(count)
        onClicked: Router.push(route, {publicId: head.home.recordId})

        contentItem: Column {
            spacing: 2

            Label {
                text: Texts.formatThousands(count)
                size: 17
                font.weight: 800
                color: "white"
            }
            Label { text: parent.parent.text; size: 12; font.weight: 500; color: "#D9FFFFFF" }
        }
    }

    RowLayout {
        spacing: 16

        UserAvatar {
            implicitWidth: head.isNarrow ? 84 : 68
            borderWidth: 2
            borderColor: "white"
            user: head.user
        }
        ColumnLayout {
            spacing: 4

            Label {
                Layout.fillWidth: true
                text: head.user.displayName
                size: 21
                font.weight: 800
                color: "white"
                elide: Text.ElideRight
                Accessible.role: Accessible.Heading
            }
            RowLayout {
                spacing: 2

                Label {
                    text: Texts.translate("homepageIdLabel", {id: String(head.user.publicId ?? "")})
                    size: 12
                    color: "#D9FFFFFF"
                }
                IconButton {
                    visible: Boolean(head.user.publicId)
                    implicitWidth: 24
                    implicitHeight: 24
                    icon.name: "content_copy"
                    iconSize: 14
                    color: "#D9FFFFFF"
                    text: Texts.translate("homepageCopyId")
                    onClicked: head.copyId()
                }
            }
            Flow {
                Layout.fillWidth: true
                spacing: 6

                Chip { text: "Lv." + head.user.userLevel }
                TitleBadge { maximumWidth: 160; onCover: true; title: head.user.currentTitle }
                Chip { text: Texts.translate("homepageProfileVisitors", {count: head.stats.profileViewCount}) }
            }
        }
    }
    Label {
        readonly property string words: (head.user.signature ?? "").trim()

        Layout.fillWidth: true
        Layout.maximumWidth: 720
        text: words || Texts.translate("homepageMysteriousSignature")
        font.italic: !words
        color: words ? "#F2FFFFFF" : "#B3FFFFFF"
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    GridLayout {
        columns: head.isNarrow ? 1 : 2
        rowSpacing: 10

        Row {
            Layout.fillWidth: true
            spacing: 28

            Figure { text: Texts.translate("profileFollow"); count: head.stats.followCount; route: "userFollowing" }
            Figure { text: Texts.translate("profileFans"); count: head.stats.fansCount; route: "userFollowers" }
            Figure {
                text: Texts.translate("homepageLikesAndFavorites")
                count: head.stats.likeCount + head.stats.favoriteCount
            }
        }
        Row {
            spacing: 10

            FollowButton {
                visible: head.user.uuid !== Auth.uuid && !head.user.isBlocked
                enabled: head.home.upToDate
                implicitHeight: 34
                color: isFollowed ? "white" : AppColors.accent
                fillColor: isFollowed ? "#33FFFFFF" : color
                person: head.user
            }
            LabelledButton {
                enabled: head.home.upToDate
                implicitHeight: 34
                horizontalPadding: 16
                leftPadding: 12
                color: "white"
                fillColor: "#33FFFFFF"
                inkColor: head.page.isLiked ? "#FF9DB8" : "white"
                icon.name: head.page.isLiked ? "favorite" : "favorite_border"
                text: Texts.formatThousands(head.stats.profileLikeCount)
                textWeight: 700
                Accessible.name: Texts.translate("homepageLike")
                Accessible.description: text
                Accessible.checkable: true
                Accessible.checked: head.page.isLiked
                onClicked: head.home.toggleLike()
            }
        }
    }
}
