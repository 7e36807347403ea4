import QtQuick
import Tessellane.Components
import Tessellane.Settings

// What the makers of the program have announced.
Page {
    title: Texts.translate("announcementListTitle")

    AnnouncementList { id: news }

    ListPane {
        list: news.announcements
        delegate: AnnouncementCard {
            required property var modelData

            announcement: modelData
            onClicked: Layers.open("Tessellane.Settings/AnnouncementSheet", {announcement})
        }
        emptyView: EmptyStateView {
            icon: "campaign"
            title: Texts.translate("announcementEmpty")
        }
    }
}
