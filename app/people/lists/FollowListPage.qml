import QtQuick
import Tessellane.Components
import Tessellane.People

// Who follows a user, and beside it whom he follows.
Page {
    id: page

    property alias publicId: lists.publicId
    // 0 for followers, 1 for those he follows.
    property alias listKind: tabs.current
    readonly property real margin: Math.max(16, (width - 720) / 2)

    title: lists.person?.displayName ?? tabs.labels[tabs.current]

    FollowLists { id: lists }
    PageTabs {
        id: tabs
        x: page.margin
        width: parent.width - 2 * x
        labels: [Texts.translate("profileFans"), Texts.translate("myInteractionsTabFollowing")]
    }

    component People: PagedListView {
        property string emptyText

        anchors { fill: parent; topMargin: tabs.height }
        clip: true
        focus: visible
        margin: page.margin
        gap: 8
        delegate: Component { PersonCard {} }
        emptyView: Component { EmptyStateView { icon: "people"; title: emptyText } }
    }
    People { visible: tabs.current === 0; list: lists.followers; emptyText: Texts.translate("followEmptyFans") }
    People { visible: tabs.current === 1; list: lists.followings; emptyText: Texts.translate("followEmptyFollowing") }
}
