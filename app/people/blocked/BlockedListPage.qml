import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Everybody whom the user has blocked, and a way to take that back.
Page {
    id: page
    title: Texts.translate("blockedListTitle")

    BlockedPeople { id: blocked }
    PagedListView {
        anchors.fill: parent
        focus: true
        margin: Math.max(16, (width - 720) / 2)
        gap: 8
        list: blocked.people
        delegate: PersonCard { canFollow: false }
        emptyView: EmptyStateView {
            icon: "block"
            title: Texts.translate("blockedListEmpty")
        }
    }
}
