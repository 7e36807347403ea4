import QtQuick
import Tessellane.Components

// The photos of the beads themselves that the author has added to a work.
PressableCard {
    id: card

    required property var artwork

    readonly property var photos: artwork.realPhotos
    readonly property int count: photos?.imageCount ?? photos?.images.length ?? 0
    readonly property bool isVerified: photos?.status === 1
    readonly property bool isRefused: photos?.aiReviewStatus === 2
    readonly property string cover: photos?.coverUrl || photos?.images[0]?.url || ""
    readonly property string review: photos?.review ? Texts.translate(photos.review) : ""

    visible: count > 0 // an author who has added none may have sent an empty list
    enabled: photos?.images.length > 0
    focusRadius: 18
    text: Texts.translate("artworkRealPhotosTitle")
    onClicked: Layers.open("Tessellane.Components/PictureViewer",
                           {pictures: photos.images.map(photo => ({url: photo.url, title: ""}))})

    contentItem: Surface {
        implicitHeight: Math.max(76, texts.height) + 20
        radius: 16
        gradientColors: [Theme.shade("#FFFBF2", "#2B2430"), Theme.shade("#FDF0DD", "#241D27")]
        gradientEnd: "1,1"
        borderWidth: 1
        borderColor: AppColors.border

        Surface {
            id: thumbnail
            x: 10
            y: 10
            width: 76
            height: 76
            radius: 12
            color: AppColors.panelBackground

            Icon {
                anchors.centerIn: parent
                visible: card.cover === ""
                name: "photo_camera"
                outlined: true
                size: 28
                color: AppColors.textSecondary
            }
            NetworkImageView {
                anchors.fill: parent
                visible: address !== ""
                address: card.cover
                radius: thumbnail.radius
            }
        }
        Column {
            id: texts
            anchors { left: thumbnail.right; right: arrow.left; leftMargin: 12; rightMargin: 8 }
            anchors.verticalCenter: parent.verticalCenter
            spacing: 4

            Row {
                width: parent.width
                spacing: 4

                Icon { id: mark; anchors.verticalCenter: parent.verticalCenter; name: "verified"; size: 15 }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth,
                                    parent.width - mark.width - 4 - (pill.visible ? pill.width + 4 : 0))
                    text: card.text
                    size: 13.5
                    font.weight: 800
                    elide: Text.ElideRight
                }
                Surface {
                    id: pill
                    anchors.verticalCenter: parent.verticalCenter
                    width: verified.implicitWidth + 12
                    height: verified.implicitHeight + 4
                    visible: card.isVerified
                    radius: height / 2
                    color: Theme.shade("#EAF5EC", "#24382A")

                    Label {
                        id: verified
                        anchors.centerIn: parent
                        text: Texts.translate("artworkRealPhotosVerified")
                        size: 9.5
                        font.weight: 700
                        color: Theme.shade("#4D7B55", "#9BD3A5")
                    }
                }
            }
            Label {
                width: parent.width
                text: Texts.translate("artworkRealPhotosCount", {count: card.count})
                size: 11.5
                color: AppColors.textSecondary
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: card.review
                size: 10.5
                leading: 1.35
                color: card.isRefused ? AppColors.danger : AppColors.warning
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: card.enabled
            name: "chevron_right"
            size: 20
            color: AppColors.textSecondary
        }
    }
}
