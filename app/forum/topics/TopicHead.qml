import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components
import Tessellane.Forum

// What a topic is about, who has begun it, and what the reader can do with it. Its works follow below.
Column {
    id: head

    required property ShownTopic page
    // Those of the works below: the card ends with one of them.
    required property int columns
    required property real gap
    readonly property var topic: page.record
    readonly property var startedAt: topic.publishedAt ?? topic.createdAt ?? topic.updatedAt
    readonly property string creatorName: topic.creator?.displayName || Texts.translate("topicDetailCreator")
    readonly property real cardWidth: {
        const step = Math.floor((width - (columns - 1) * gap) / columns) + gap
        return Math.min(columns, Math.floor((900 + gap) / step)) * step - gap
    }

    topPadding: 12
    spacing: 14

    Item {
        width: head.cardWidth
        height: title.height

        TriColorMarker { y: 10 }
        OutlinedText { id: title; x: 60; width: parent.width - x; text: head.topic.title }
    }
    BlockErrorBanner {
        width: head.cardWidth
        visible: head.page.loading.failure !== ""
        text: Texts.translate("topicDetailRefreshFailed")

        ShadowSecondaryButton {
            implicitHeight: 32
            text: Texts.translate("artworkRetry")
            onClicked: head.page.load()
        }
    }
    BlockBanner { // for its creator, as nobody else sees it
        width: head.cardWidth
        visible: head.topic.status !== "normal"
        color: BlockColors.yellow
        symbol: "schedule"
        text: head.topic.status === "disabled"
              ? [Texts.translate("topicDetailDisabled"), head.topic.reviewRemark].join(" ").trim()
              : Texts.translate("topicDetailReviewing")
    }
    BlockCard {
        width: head.cardWidth
        spacing: 14

        Item {
            width: parent.width
            height: intro.height
            visible: intro.visible

            Rectangle { width: 4; height: parent.height; color: BlockColors.yellow }
            ExpandableText {
                id: intro
                x: 16
                width: parent.width - x
                lines: 5
                visible: text !== ""
                text: head.topic.intro.trim()
            }
        }
        ExpandableText {
            width: parent.width
            lines: 5
            visible: text !== ""
            text: head.topic.description.trim()
        }
        TopicExamples {
            width: parent.width
            addresses: head.topic.examplePicUrls.filter(address => address !== "")
        }
        PressableCard {
            id: creator
            width: Math.min(implicitWidth, parent.width)
            enabled: Boolean(head.topic.creator?.publicId || head.topic.creator?.uuid)
            focusRadius: 14
            text: head.startedAt ? head.creatorName + " · "
                                   + Texts.translate("topicDetailPublishedAt", {date: PlainTimes.day(head.startedAt)})
                                 : head.creatorName
            onClicked: PeopleActions.visit(head.topic.creator)

            contentItem: RowLayout {
                spacing: 8

                UserAvatar { implicitWidth: 28; borderWidth: 1; user: head.topic.creator }
                Label {
                    Layout.fillWidth: true
                    text: creator.text
                    size: 12.5
                    font.weight: 800
                    color: BlockColors.softInk
                    elide: Text.ElideRight
                }
            }
        }
        Flow {
            id: actions

            readonly property int count: head.page.commentsOpen ? 3 : 2
            readonly property real buttonWidth: Math.max(84, Math.min((width - (count - 1) * spacing) / count, 120))

            width: parent.width
            spacing: width >= 360 ? 10 : 8

            ShadowCountPill {
                width: actions.buttonWidth
                enabled: head.page.upToDate
                icon.name: active ? "favorite" : "favorite_border"
                text: Texts.translate(active ? "topicDetailLiked" : "topicDetailLike")
                count: head.topic.likeCount
                active: head.topic.liked
                activeColor: BlockColors.pink
                Accessible.checkable: true
                Accessible.checked: active
                onClicked: head.page.toggleLike()
            }
            ShadowCountPill {
                width: actions.buttonWidth
                enabled: head.page.upToDate
                icon.name: active ? "bookmark" : "bookmark_border"
                text: Texts.translate(active ? "topicDetailFollowed" : "topicDetailFollow")
                count: head.topic.followCount
                active: head.topic.followed
                Accessible.checkable: true
                Accessible.checked: active
                onClicked: head.page.toggleFollow()
            }
            ShadowCountPill {
                width: actions.buttonWidth
                visible: head.page.commentsOpen
                icon.name: "chat_bubble_outline"
                text: Texts.translate("topicDetailComment")
                count: head.topic.commentCount
                onClicked: CommentPanels.open({kind: "topic", id: head.topic.id}, head.topic.commentCount)
            }
        }
    }
    SwatchLabelRow {
        width: parent.width
        topPadding: 14
        bottomPadding: 12
        opacity: text ? 1 : 0 // nothing jumps once they are there
        color: BlockColors.cyan
        text: head.page.workCount > 0 ? Texts.translate("topicDetailArtworkCount", {count: head.page.workCount}) : ""
    }
}
