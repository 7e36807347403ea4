import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// Who has made a work.
DetailSection {
    id: section

    required property ShownArtwork page
    readonly property var artwork: page.record
    readonly property var author: artwork.author
    // Smaller numbers belong to the service itself.
    readonly property bool hasHomepage: (author?.publicId ?? 0) >= 100000

    RowLayout {
        width: parent.width
        spacing: 10

        PressableCard {
            Layout.fillWidth: true
            text: section.author?.displayName || "?"
            enabled: section.hasHomepage
            dims: section.hasHomepage
            focusRadius: 12
            onClicked: PeopleActions.visit(section.author)

            contentItem: RowLayout {
                spacing: 10

                UserAvatar { implicitWidth: 42; user: section.author ?? ({}) }
                ColumnLayout {
                    Layout.maximumWidth: Number.POSITIVE_INFINITY // else a short name moves away from the picture
                    spacing: 2

                    RowLayout {
                        spacing: 6

                        Label {
                            Layout.fillWidth: true
                            Layout.maximumWidth: Math.ceil(implicitWidth)
                            text: section.author?.displayName ?? ""
                            size: 15
                            font.weight: 800
                            elide: Text.ElideRight
                        }
                        TitleBadge { maximumWidth: 130; title: section.author?.currentTitle }
                    }
                    Label {
                        Layout.fillWidth: true
                        visible: text !== ""
                        text: section.artwork.publishedAt
                              ? Texts.translate("artworkPublishedAt",
                                                {date: DetailTexts.day(section.artwork.publishedAt)}) : ""
                        size: 12
                        color: AppColors.textSecondary
                        shrinks: true
                        elide: Text.ElideRight
                    }
                }
            }
        }
        FollowButton {
            visible: section.page.complete && section.artwork.userUuid !== Auth.uuid && !section.artwork.isBlocked
                     && Boolean(section.author?.uuid)
            enabled: section.page.upToDate
            person: section.author ?? ({})
            asksToUnfollow: true
        }
    }
}
