import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// What the reader can do with a work at once.
Surface {
    id: bar

    required property ShownArtwork page
    required property real margin
    readonly property var artwork: page.record
    readonly property bool isOwner: artwork.userUuid === Auth.uuid
    readonly property string mainAction: isOwner ? "editAndUpdate" : "download"
    readonly property string priceText: artwork.downloadPrice < 1 ? Texts.translate("artworkFree")
        : ArtworkPrices.paid.includes(String(artwork.id)) ? Texts.translate("artworkPaid")
        : Texts.translate("artworkPrice", {count: artwork.downloadPrice})

    implicitHeight: 76
    color: AppColors.noteBackground

    Divider { width: parent.width }
    RowLayout {
        anchors.centerIn: parent
        width: parent.width - 2 * bar.margin
        spacing: 10

        Surface {
            implicitWidth: reactions.width + 36
            implicitHeight: 52
            radius: 26
            color: AppColors.panelBackground

            Row {
                id: reactions
                anchors.centerIn: parent
                spacing: 18

                BouncingCounterButton {
                    enabled: bar.page.upToDate
                    picture: "qrc:/assets/images/pixel_heart.png"
                    outline: "qrc:/assets/images/pixel_heart_outline.png"
                    count: bar.artwork.likesCount
                    active: bar.artwork.isLiked
                    activeColor: Theme.shade("#D93A3A", "#FF8787")
                    Accessible.name: Texts.translate("artworkLike")
                    Accessible.description: count
                    onClicked: Artworks.like(bar.artwork)
                }
                Divider { height: 30; anchors.verticalCenter: parent.verticalCenter }
                BouncingCounterButton {
                    enabled: bar.page.upToDate
                    picture: "qrc:/assets/images/pixel_star.png"
                    outline: "qrc:/assets/images/pixel_star_outline.png"
                    count: bar.artwork.favoritesCount
                    active: bar.artwork.isFavorited
                    activeColor: Theme.shade("#A05F00", "#F3B44E")
                    Accessible.name: Texts.translate("artworkFavorite")
                    Accessible.description: count
                    onClicked: Artworks.favorite(bar.artwork)
                }
            }
        }
        FilledButton {
            Layout.fillWidth: true
            implicitHeight: 52
            enabled: bar.page.upToDate
            horizontalPadding: 14
            icon.name: bar.isOwner ? "edit" : bar.width < 480 ? "" : "download" // the price needs the room
            text: bar.isOwner ? Texts.translate("artworkEdit")
                              : Texts.translate("artworkDownload") + " · " + bar.priceText
            textSize: 16
            textWeight: 800
            onClicked: ArtworkActions.run(bar.mainAction, bar.artwork)
        }
    }
}
