import QtQuick
import Tessellane.Components
import Tessellane.People

// Who follows a user, and beside it whom he follows.
Page {
    property alias publicId: lists.publicId
    // 0 for followers, 1 for those he follows.
    property alias listKind: tabs.current

    title: lists.person?.displayName ?? tabs.labels[tabs.current]
    head: PageTabs {
        id: tabs
        width: parent.width
        labels: [Texts.translate("profileFans"), Texts.translate("myInteractionsTabFollowing")]
    }

    FollowLists { id: lists }

    component People: ListPane {
        property string emptyText

        focus: visible
        delegate: Component { PersonCard {} }
        emptyView: Component { EmptyStateView { icon: "people"; title: emptyText } }
    }
    People { visible: tabs.current === 0; list: lists.followers; emptyText: Texts.translate("followEmptyFans") }
    People { visible: tabs.current === 1; list: lists.followings; emptyText: Texts.translate("followEmptyFollowing") }
}
