import QtQuick
import Tessellane.Components

// Says that notifications can't be managed here yet.
Page {
    title: Texts.translate("adminNotificationManagement")

    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 520)
        spacing: 16

        EmptyStateView {
            width: parent.width
            icon: "notifications"
            title: Texts.translate("adminNotificationManagement")
            subtitle: Texts.translate("adminNotificationPlaceholderDesc")
        }
        ToneLabel {
            anchors.horizontalCenter: parent.horizontalCenter
            maximumWidth: parent.width
            text: Texts.translate("adminNotificationPlaceholderReady")
            tone: AppColors.textSecondary
        }
    }
}
