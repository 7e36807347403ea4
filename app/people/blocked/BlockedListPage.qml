import Tessellane.Components
import Tessellane.People

// Everybody whom the user has blocked, and a way to take that back.
Page {
    title: Texts.translate("blockedListTitle")

    BlockedPeople { id: blocked }
    ListPane {
        list: blocked.people
        delegate: PersonCard { canFollow: false }
        emptyView: EmptyStateView {
            icon: "block"
            title: Texts.translate("blockedListEmpty")
        }
    }
}
