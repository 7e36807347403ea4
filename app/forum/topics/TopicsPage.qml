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
    readonly property TopicSearch shown: tabs.current === 1 ? followed : recommended
    readonly property string keyword: shown.keyword

    title: Texts.translate("topicListTitle")
    breadth: Metrics.Broad
    onKeywordChanged: field.text = keyword
    head: GridLayout {
        id: head
        width: parent.width
        columns: width >= 640 ? 2 : 1
        columnSpacing: 12
        rowSpacing: 10

        PageTabs {
            id: tabs
            Layout.preferredWidth: 320
            Layout.fillWidth: head.columns === 1
            labels: [Texts.translate("topicListTabRecommended"), Texts.translate("topicListTabFollowed")]
        }
        SearchInputField {
            id: field
            Layout.fillWidth: true
            Layout.preferredHeight: 44
            placeholderText: Texts.translate("topicListSearchHint")
            onTextChanged: page.shown.keyword = text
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
