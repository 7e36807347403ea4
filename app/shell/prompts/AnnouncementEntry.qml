import QtQuick
import Tessellane.Components

Column {
    id: entry

    required property var announcement
    readonly property var typeColors: ({notice: AppColors.accent, activity: "#E8804C", update: "#30A46C"})

    spacing: 8

    Item {
        width: parent.width
        height: title.height

        Rectangle {
            y: 6
            width: 8
            height: 8
            radius: 4
            color: entry.typeColors[entry.announcement.type]
        }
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
