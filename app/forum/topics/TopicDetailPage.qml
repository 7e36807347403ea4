import QtQuick
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components
import Tessellane.Forum

// A topic, with what people say about it and the works that belong to it.
Page {
    id: page

    property alias topicId: shown.recordId
    property alias topic: shown.record
    // A comment that the page was opened for, and the one at the top of its thread.
    property var highlightCommentId
    property var rootCommentId
    readonly property bool isOwn: Boolean(topic) && topic.creatorUuid === Auth.uuid
    readonly property bool isVisible: Boolean(topic) && (topic.status === "normal" || isOwn)

    function share() {
        Layers.open("Tessellane.Components/CopyTextDialog", {
            title: Texts.translate("topicDetailShare"),
            text: topic.title + " - Tessellane Guild\n" + WebPages.linkInto("/topics/" + topic.id)
        })
    }

    Ground.isBoard: true
    breadth: Metrics.Broad
    title: isVisible ? topic.title : Texts.translate("topicDetailTitle")
    ground: BlockBoard { start: page.margin }
    topBar: BlockTopBar {
        title: page.title
        onBack: page.goBack()

        ShadowIconButton {
            visible: Boolean(page.topic)
            icon.name: "share"
            text: Texts.translate("topicDetailShare")
            onClicked: page.share()
        }
        ShadowIconButton {
            icon.name: "refresh"
            text: Texts.translate("topicDetailRefresh")
            onClicked: shown.works.refresh()
        }
        ShadowIconButton {
            visible: Boolean(page.topic) && !page.isOwn
            icon.name: "flag"
            text: Texts.translate("topicDetailReport")
            onClicked: Layers.open("Tessellane.Community/ReportDialog",
                                   {targetType: "topic", targetId: page.topic.id})
        }
    }

    ShownTopic { id: shown }

    Timer {
        interval: 800 // the reader sees first where he is
        running: Boolean(page.highlightCommentId) && page.isVisible && page.enabled
        onTriggered: {
            const answeredId = page.highlightCommentId
            page.highlightCommentId = undefined
            CommentPanels.open({kind: "topic", id: page.topic.id}, page.topic.commentCount,
                               {wantedId: page.rootCommentId ?? answeredId, answeredId})
        }
    }

    RecordPane {
        shown: shown
        missing: Texts.translate("topicDetailLoadFailed")
        content: page.isVisible ? works : hidden
    }
    Component {
        id: hidden
        Item {
            EmptyStateView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                icon: "visibility_off"
                title: Texts.translate("topicDetailNotVisible")
                subtitle: Texts.translate("topicDetailNotVisibleDesc")
            }
        }
    }
    Component {
        id: works
        ListPane {
            id: pane

            readonly property real room: width - 2 * margin

            list: shown.works
            margin: page.margin
            columns: room >= 1080 ? 5 : room >= 820 ? 4 : room >= 560 ? 3 : 2
            gap: 18
            skeleton: TopicSkeleton { columns: pane.columns; gap: pane.gap; cardHeight: width / columns + 48 }
            header: TopicHead { page: shown; columns: pane.columns; gap: pane.gap }
            delegate: TopicArtworkTile {
                required property var modelData

                artwork: modelData
            }
            emptyView: EmptyStateView {
                icon: "photo_library"
                title: Texts.translate("topicDetailNoArtworks")
                subtitle: Texts.translate("topicDetailNoArtworksDesc")
            }
        }
    }
}
