import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Console

// Lets a moderator choose the topic that a work moves to. Answers with its id and its title, the `target`.
BottomSheet {
    id: sheet

    required property var decision
    required property var entry
    property string subject
    property string failure
    property var written

    function choose(topic: var) {
        Layers.confirm({
            title: Texts.translate("adminTopicArtworkMoveConfirmTitle"),
            message: Texts.translate("adminTopicArtworkMoveConfirmBody", {artwork: subject, target: topic.title}),
            confirmLabel: Texts.translate("adminTopicArtworkMove")
        }, () => closeWith({id: topic.id, target: topic.title}))
    }

    title: Texts.translate(decision.title)
    maximumShare: 0.7
    leastHeight: 0.7 * windowHeight
    hasCloseButton: true
    header: SearchInputField {
        Layout.fillWidth: true
        focus: true
        placeholderText: Texts.translate("adminTopicArtworkTopicSearchHint")
        onTextChanged: topics.typed = text
        onAccepted: topics.search()
    }
    list: PagedListView {
        anchors.fill: parent
        margin: 20
        gap: 8
        list: topics.entries
        delegate: PressableCard {
            id: row

            required property var modelData

            text: modelData.title.trim() || Texts.translate("adminTargetTopic", {id: String(modelData.id)})
            focusRadius: 16
            Accessible.description: details.text
            onClicked: sheet.choose(modelData)

            contentItem: Card {
                implicitHeight: words.height + 24
                borderColor: row.hovered ? AppColors.accent : AppColors.border

                Icon {
                    id: star
                    x: 12
                    anchors.verticalCenter: parent.verticalCenter
                    visible: Boolean(row.modelData.isRecommended)
                    name: "star"
                    size: 18
                    color: AppColors.warning
                }
                Icon {
                    id: arrow
                    anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                    name: "chevron_right"
                    size: 18
                    color: AppColors.textSecondary
                }
                Column {
                    id: words
                    x: star.visible ? 40 : 14
                    y: 12
                    width: arrow.x - x - 8
                    spacing: 3

                    Label { width: parent.width; text: row.text; font.weight: 700; elide: Text.ElideRight }
                    Label {
                        id: details
                        width: parent.width
                        text: ["#" + row.modelData.id,
                               row.modelData.isRecommended ? Texts.translate("adminRecommended") : "",
                               row.modelData.intro.trim()].filter(Boolean).join(" · ")
                        size: 12
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                }
            }
        }
        emptyView: EmptyStateView {
            icon: "forum"
            title: Texts.translate(topics.keyword ? "adminTopicArtworkTopicSearchEmpty" : "adminTopicArtworkNoTopics")
        }
    }

    TargetTopics { id: topics; from: sheet.entry.topicId }
}
