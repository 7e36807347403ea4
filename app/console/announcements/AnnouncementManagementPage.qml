import QtQuick
import Tessellane.Components
import Tessellane.Console

// What operators tell everybody.
ConsolePage {
    id: page

    function edit(announcement: var) {
        Layers.open("Tessellane.Console/AnnouncementEditDialog", {announcement}, saved => {
            if (saved?.id)
                announcements.entries.showFirst(saved)
            else if (saved)
                announcements.entries.refresh()
        })
    }

    title: Texts.translate("adminAnnouncementManagement")
    list: announcements
    emptyIcon: "campaign"
    emptyText: Texts.translate("announcementEmpty")
    bottomPadding: adding.room
    foot: PageButton {
        id: adding
        symbol: "add"
        text: Texts.translate("adminAnnouncementCreate")
        onClicked: page.edit()
    }
    delegate: ReviewCard {
        id: card
        queue: announcements
        hasLog: false
        firstTools: DecisionButton {
            text: Texts.translate("artworkEdit")
            icon.name: "edit"
            onClicked: page.edit(card.modelData)
        }

        AdminAnnouncementView { width: parent.width; announcement: card.modelData }
    }

    Announcements { id: announcements }
}
