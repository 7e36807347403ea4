import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Everybody whom the user has blocked, and a way to take that back.
Page {
    id: page

    Ground.isBoard: true
    title: Texts.translate("blockedListTitle")
    topBar: BlockTopBar { title: page.title; onBack: page.goBack() }
    ground: BlockBoard { start: page.margin }

    BlockedPeople { id: blocked }
    ListPane {
        topPadding: 18
        list: blocked.people
        delegate: BlockCardSmall {
            id: card

            required property var modelData

            PersonRow { width: parent.width; person: card.modelData; canFollow: false }
        }
        emptyView: EmptyStateView {
            icon: "block"
            title: Texts.translate("blockedListEmpty")
        }
    }
}
