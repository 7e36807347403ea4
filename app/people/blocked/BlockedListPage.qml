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
        id: pane
        topPadding: 18
        list: blocked.people
        skeleton: SkeletonGrid {
            id: skeleton
            columns: 1
            gap: pane.gap
            card: BlockBox {
                width: skeleton.cardWidth
                height: 64
                frameColor: Qt.alpha(BlockColors.ink, 0.2)
                hasShadow: false

                SkeletonBlock { x: 12; y: 10; width: 44; height: 44; radius: 22 }
                SkeletonBlock { x: 68; y: 26; width: 0.4 * parent.width; height: 12 }
            }
        }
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
