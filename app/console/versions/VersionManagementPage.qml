import QtQuick
import Tessellane.Components
import Tessellane.Console

// The newest version on each channel, and the oldest that may still be used.
ConsolePage {
    id: page

    function edit(version: var) {
        Layers.open("Tessellane.Console/VersionDialog", {version}, saved => {
            if (saved?.id)
                versions.entries.showLast(saved)
            else if (saved)
                versions.entries.refresh()
        })
    }

    title: Texts.translate("adminVersionManagement")
    list: versions
    emptyIcon: "system_update"
    emptyText: Texts.translate("adminVersionEmpty")
    bottomPadding: adding.room
    foot: PageButton {
        id: adding
        symbol: "add"
        text: Texts.translate("adminVersionCreateTitle")
        onClicked: page.edit()
    }
    delegate: ReviewCard {
        id: card
        queue: versions
        hasLog: false
        firstTools: DecisionButton {
            text: Texts.translate("artworkEdit")
            icon.name: "edit"
            onClicked: page.edit(card.modelData)
        }

        AppVersionView { width: parent.width; version: card.modelData }
    }

    AppVersions { id: versions }
}
