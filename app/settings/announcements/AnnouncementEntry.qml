import QtQuick
import Tessellane.Components
import Tessellane.Settings

Column {
    id: entry

    required property var announcement

    spacing: 8

    Item {
        width: parent.width
        height: title.height

        AnnouncementDot { y: 6; type: entry.announcement.type }
        Label {
            id: title
            x: 18
            width: parent.width - x
            text: entry.announcement.title
            font.weight: 700
            leading: 1.4
            wrapMode: Text.Wrap
        }
    }
    NetworkImageView {
        x: 18
        width: parent.width - x
        height: 140
        visible: address !== ""
        radius: 8
        address: entry.announcement.imageUrl ?? ""
    }
    SelectableLabel {
        x: 18
        width: parent.width - x
        visible: text !== ""
        text: entry.announcement.content
        color: AppColors.textSecondary
    }
    Label {
        x: 18
        // The day that the server named, wherever one is.
        text: entry.announcement.publishedAt.toISOString().slice(0, 10)
        size: 12
        color: AppColors.textSecondary
    }
}
