import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// What the user hears of others.
Page {
    title: Texts.translate("notifTitle")
    actions: TextButton {
        visible: news.hasUnread || Auth.state.unreadCount > 0 // which may lie further down
        loading: news.markingAll.running
        text: Texts.translate("notifMarkAllRead")
        onClicked: news.markAllRead()
    }

    NotificationList { id: news }

    ListPane {
        gap: 0
        list: news.notifications
        delegate: NotificationRow {
            required property var modelData

            notification: modelData
            list: news
        }
        emptyView: EmptyStateView {
            icon: "notifications_none"
            title: Texts.translate("notifEmpty")
            subtitle: Texts.translate("notifEmptySubtitle")
        }
    }
}
