import QtQuick
import Tessellane.Components
import Tessellane.Settings

// What the makers of the program have announced.
Page {
    title: Texts.translate("announcementListTitle")

    AnnouncementList { id: news }

    PagedListView {
        anchors.fill: parent
        margin: Math.max(width < 720 ? 16 : 32, (width - 640) / 2)
        gap: 12
        focus: true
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
