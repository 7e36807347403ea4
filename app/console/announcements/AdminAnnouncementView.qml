import QtQuick
import Tessellane.Components
import Tessellane.Console

// The beginning of an announcement, and how far it has come.
Column {
    id: view

    // An AdminAnnouncement.
    required property var announcement
    readonly property var statusLook: AnnouncementTexts.entryOf(AnnouncementTexts.statuses, announcement.status)
    readonly property var priorityLook: AnnouncementTexts.entryOf(AnnouncementTexts.priorities, announcement.priority)

    spacing: 8

    Item {
        width: parent.width
        height: Math.max(title.height, status.height)

        Label {
            id: title
            anchors { left: parent.left; right: status.left; rightMargin: 10; verticalCenter: parent.verticalCenter }
            text: view.announcement.title
            font.weight: 700
            elide: Text.ElideRight
        }
        ToneLabel {
            id: status
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: view.statusLook.label
            tone: view.statusLook.tone
        }
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: view.announcement.content ?? ""
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    Loader {
        active: Boolean(view.announcement.imageUrl)
        visible: active
        sourceComponent: BareButton {
            focusRadius: 6
            text: Texts.translate("imagePreviewTitle")
            contentItem: NetworkImageView {
                implicitWidth: 160
                implicitHeight: 80
                radius: 6
                address: view.announcement.imageUrl
            }
            onClicked: Layers.open("Tessellane.Components/PictureViewer", {
                pictures: [{url: view.announcement.imageUrl, title: view.announcement.title}]
            })
        }
    }
    Flow {
        width: parent.width
        spacing: 6

        ToneLabel {
            text: AnnouncementTexts.entryOf(AnnouncementTexts.types, view.announcement.type).label
            tone: AppColors.textSecondary
        }
        ToneLabel { text: view.priorityLook.label; tone: view.priorityLook.tone }
        Label {
            height: 24
            text: ReviewLooks.formatAdminDateTime(view.announcement.updatedAt, true)
            size: 12
            color: AppColors.textSecondary
        }
    }
}
