import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components
import Tessellane.Forum

// What a topic is about, who has begun it, and what the reader can do with it. Its works follow below.
Item {
    id: head

    required property ShownTopic page
    readonly property var topic: page.record
    readonly property var startedAt: topic.publishedAt ?? topic.createdAt ?? topic.updatedAt
    readonly property string creatorName: topic.creator?.displayName || Texts.translate("topicDetailCreator")

    implicitHeight: texts.height + works.height + 28

    Column {
        id: texts
        width: Math.min(parent.width, 720)
        spacing: 14

        Label {
            width: parent.width
            text: head.topic.title
            size: 26
            leading: 1.25
            font.weight: 900
            wrapMode: Text.Wrap
            Accessible.role: Accessible.Heading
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
                    size: 13
                    font.weight: 600
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
        }
        Notice {
            width: parent.width
            visible: head.page.loading.failure !== ""
            text: Texts.translate("topicDetailRefreshFailed")
            endRoom: again.width + 12

            TextButton {
                id: again
                anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
                text: Texts.translate("artworkRetry")
                onClicked: head.page.load()
            }
        }
        Notice { // for its creator, as nobody else sees it
            width: parent.width
            visible: head.topic.status !== "normal"
            tone: AppColors.warning
            symbol: "schedule"
            text: head.topic.status === "disabled"
                  ? [Texts.translate("topicDetailDisabled"), head.topic.reviewRemark].join(" ").trim()
                  : Texts.translate("topicDetailReviewing")
        }
        Card {
            width: parent.width
            height: about.height + 36
            visible: intro.visible || description.visible || examples.visible

            Column {
                id: about
                x: 18
                y: 18
                width: parent.width - 36
                spacing: 12

                Item {
                    width: parent.width
                    height: intro.height
                    visible: intro.visible

                    Rectangle { width: 4; height: parent.height; radius: 2; color: AppColors.accent }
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
                    id: description
                    width: parent.width
                    lines: 5
                    visible: text !== ""
                    text: head.topic.description.trim()
                }
                TopicExamples {
                    id: examples
                    width: parent.width
                    addresses: head.topic.examplePicUrls.filter(address => address !== "")
                }
            }
        }
        Flow {
            id: actions

            readonly property int count: head.page.commentsOpen ? 3 : 2
            readonly property real buttonWidth: Math.max(84, Math.min((width - (count - 1) * spacing) / count, 200))

            width: parent.width
            spacing: width >= 360 ? 10 : 8

            TopicAction {
                width: actions.buttonWidth
                enabled: head.page.upToDate
                symbol: isOn ? "favorite" : "favorite_border"
                caption: Texts.translate(isOn ? "topicDetailLiked" : "topicDetailLike")
                count: head.topic.likeCount
                isOn: head.topic.liked
                tone: Theme.shade("#C73030", "#FF8787")
                onClicked: head.page.toggleLike()
            }
            TopicAction {
                width: actions.buttonWidth
                enabled: head.page.upToDate
                symbol: isOn ? "bookmark" : "bookmark_border"
                caption: Texts.translate(isOn ? "topicDetailFollowed" : "topicDetailFollow")
                count: head.topic.followCount
                isOn: head.topic.followed
                tone: Theme.shade("#8F5500", "#F3B44E")
                onClicked: head.page.toggleFollow()
            }
            TopicAction {
                width: actions.buttonWidth
                visible: head.page.commentsOpen
                symbol: "chat_bubble_outline"
                caption: Texts.translate("topicDetailComment")
                count: head.topic.commentCount
                onClicked: CommentPanels.open({kind: "topic", id: head.topic.id}, head.topic.commentCount)
            }
        }
    }
    Label {
        id: works
        anchors { top: texts.bottom; topMargin: 28 }
        width: parent.width
        bottomPadding: 12
        text: head.page.workCount > 0 ? Texts.translate("topicDetailArtworkCount", {count: head.page.workCount}) : ""
        size: 17
        font.weight: 800
        Accessible.role: Accessible.Heading
    }
}
