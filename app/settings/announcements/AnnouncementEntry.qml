import QtQuick
import Tessellane.Components
import Tessellane.Settings

Column {
    id: entry

    required property var announcement
    // Instead of a part of it, which takes less room among others.
    property bool showsWholePicture: false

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
    PressableCard {
        id: picture

        readonly property string address: entry.announcement.imageUrl ?? ""

        x: 18
        width: parent.width - x
        visible: address !== ""
        focusRadius: 8
        text: Texts.translate("imagePreviewTitle")
        onClicked: Layers.open("Tessellane.Components/PictureViewer",
                               {pictures: [{url: address, title: entry.announcement.title}],
                                minimumZoom: 0.1, maximumZoom: 10})

        contentItem: NetworkImageView {
            implicitHeight: entry.showsWholePicture ? 200 : 140
            fit: entry.showsWholePicture ? PictureView.Contain : PictureView.Cover
            radius: 8
            address: picture.address
        }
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
        text: entry.announcement.day
        size: 12
        color: AppColors.textSecondary
    }
}
