import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// The topics of the community: the recommended ones, and those that the user follows.
Page {
    id: page

    readonly property bool isSignedIn: Boolean(Auth.state.user)
    property TopicSearch shown: recommended
    readonly property string keyword: shown.keyword

    Ground.isBoard: true
    title: Texts.translate("topicListTitle")
    breadth: Metrics.Broad
    topBar: BlockTopBar { title: page.title; onBack: page.goBack() }
    ground: BlockBoard { start: page.margin }
    onKeywordChanged: field.text = keyword
    head: Item {
        width: parent.width
        height: head.height + 24

        GridLayout {
            id: head
            y: 16
            width: parent.width
            columns: width >= 640 ? 2 : 1
            columnSpacing: 12
            rowSpacing: 12

            Row {
                id: tabs

                readonly property real tabWidth: (width - spacing) / 2

                Layout.preferredWidth: 352
                Layout.fillWidth: head.columns === 1
                spacing: 12

                component Tab: TopicChoiceChip {
                    required property TopicSearch search

                    width: tabs.tabWidth
                    selected: page.shown === search
                    Accessible.role: Accessible.PageTab
                    Accessible.selectable: true
                    Accessible.selected: selected
                    onClicked: page.shown = search
                }
                Tab { search: recommended; text: Texts.translate("topicListTabRecommended") }
                Tab {
                    search: followed
                    text: Texts.translate("topicListTabFollowed")
                    selectedColor: BlockColors.cyan
                }
            }
            SearchInputField {
                id: field
                Layout.fillWidth: true
                Layout.preferredHeight: 42
                placeholderText: Texts.translate("topicListSearchHint")
                onTextChanged: page.shown.keyword = text
            }
        }
    }

    foot: PageButton {
        id: create
        symbol: "add"
        text: Texts.translate("topicListCreateTopic")
        onClicked: LoginPrompt.ask(Texts.translate("topicListLoginToCreate"), signedIn => {
            if (signedIn)
                Router.push("topicCreate")
        })
    }

    TopicSearch { id: recommended }
    TopicSearch { id: followed; onlyFollowed: true }

    component Topics: TopicList {
        focus: visible
        margin: page.margin
        topPadding: 10
        bottomPadding: create.room
    }
    Topics { visible: page.shown === recommended; search: recommended }
    Topics { visible: page.shown === followed && page.isSignedIn; search: followed }
    EmptyStateView {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 420)
        visible: page.shown === followed && !page.isSignedIn
        icon: "lock"
        title: Texts.translate("topicListLoginToViewFollowed")
        subtitle: Texts.translate("topicListLoginToViewFollowedDesc")
        actionText: Texts.translate("loginPromptAction")
        onAction: Router.push("login")
    }
}
