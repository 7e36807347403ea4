import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// Where on the web a work comes from, as its author says.
DetailSection {
    id: section

    required property var artwork

    PressableCard {
        id: link
        width: parent.width
        text: section.artwork.sourceLabel?.trim() || section.artwork.sourceUrl.trim()
        focusRadius: 8
        Accessible.role: Accessible.Link
        Accessible.description: Texts.translate("artworkSourceTitle")
        onClicked: {
            if (!WebPages.openLink(section.artwork.sourceUrl))
                Layers.showToast(Texts.translate("artworkSourceOpenFailed"))
        }

        contentItem: RowLayout {
            spacing: 10

            IconBadge { symbol: "link" }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("artworkSourceTitle")
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    text: link.text
                    size: 14
                    font.underline: true
                    elide: Text.ElideRight
                }
            }
            Icon { name: "open_in_new"; size: 18; color: AppColors.textSecondary }
        }
    }
}
