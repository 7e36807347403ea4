import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// The latest comments on a work, and the way to all of them: a part of its page.
Item {
    id: section

    required property var artwork
    // A comment that the page was opened for, and the one at the top of its thread.
    property var highlightCommentId
    property var rootCommentId
    readonly property var target: ({kind: "artwork", id: artwork.id})
    // Where there is room for more than the first ones.
    property bool grows: false
    property int most: 3

    function write() { CommentPanels.write(target, shown.count) }
    function openAll(options: var) { CommentPanels.open(target, shown.count, options) }

    implicitHeight: column.implicitHeight
    Component.onCompleted: shown.comments.refresh()

    Timer {
        interval: 800 // the reader sees first where he is
        running: Boolean(section.highlightCommentId)
        onTriggered: section.openAll({wantedId: section.rootCommentId ?? section.highlightCommentId,
                                      answeredId: section.highlightCommentId})
    }

    ColumnLayout {
        id: column
        width: parent.width
        spacing: 12

        RowLayout {
            spacing: 8

            Label { text: Texts.translate("commentSectionTitle"); size: 16; font.weight: 800 }
            Label {
                Layout.fillWidth: true
                text: shown.count
                size: 13
                color: AppColors.textSecondary
            }
            TextButton {
                text: Texts.translate("commentViewAll")
                textSize: 13
                onClicked: section.openAll({})
            }
        }
        BareButton {
            Layout.fillWidth: true
            implicitHeight: 44
            focusRadius: 22
            text: Texts.translate("commentInputHint")
            onClicked: section.write()

            contentItem: Surface {
                radius: 22
                color: AppColors.panelBackground
                borderWidth: 1
                borderColor: AppColors.border

                Icon {
                    id: bubble
                    x: 14
                    anchors.verticalCenter: parent.verticalCenter
                    name: "chat_bubble_outline"
                    size: 18
                    color: AppColors.textSecondary
                }
                Label {
                    anchors { left: bubble.right; leftMargin: 10; right: arrow.left; verticalCenter: parent.verticalCenter }
                    text: CommentDrafts.of(section.target).text || Texts.translate("commentInputHint")
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                    maximumLineCount: 1
                }
                Icon {
                    id: arrow
                    anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
                    name: "send"
                    size: 18
                }
            }
        }
        Loader {
            Layout.fillWidth: true
            sourceComponent: [loading, failed, empty, previews][shown.comments.content]

            Component { id: loading; SkeletonList { rows: section.most } }
            Component {
                id: failed
                LoadFailedView {
                    failure: shown.comments.failure
                    isPart: true
                    missing: Texts.translate("commentLoadFailed")
                    onRetry: shown.comments.refresh()
                }
            }
            Component {
                id: empty
                EmptyStateView {
                    topPadding: 12
                    bottomPadding: 12
                    icon: "chat_bubble_outline"
                    title: Texts.translate("commentEmptyTitle")
                    subtitle: Texts.translate("commentEmptyDescription")
                    actionText: Texts.translate("commentWrite")
                    onAction: section.write()
                }
            }
            Component {
                id: previews
                Column {
                    Repeater {
                        id: rows
                        model: shown.comments

                        CommentPreview {
                            required property var modelData
                            required property int index

                            width: parent?.width ?? 0
                            comment: modelData
                            threads: shown
                            isFirst: index === 0
                            onClicked: section.openAll({wantedId: modelData.id})
                        }
                    }
                    TextButton {
                        visible: section.grows && section.most < 33 && (rows.count >= section.most || loading)
                        loading: shown.comments.refreshing
                        text: Texts.translate("commentViewMore")
                        textSize: 13
                        onClicked: {
                            section.most += 5
                            shown.comments.refresh()
                        }
                    }
                }
            }
        }
    }
    CommentThreads { // goes after whatever shows it
        id: shown
        target: section.target
        count: section.artwork.commentsCount
        pageSize: section.most
        replyPageSize: 2
    }
    Connections {
        target: shown.comments
        function onRefreshFailed() {
            section.most -= 5 // the next press asks for them again
            Layers.tellFailure(Texts.translate(shown.comments.failure))
        }
    }
}
