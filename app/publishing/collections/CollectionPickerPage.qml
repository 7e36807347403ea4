import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

// Lets the owner of a collection add works to it.
Page {
    id: page

    property alias collectionId: selectable.collectionId

    title: Texts.translate("selectAlbumArtworkTitle")
    foot: PageFoot {
        text: canGoOn ? Texts.translate("selectAlbumArtworkAddSelected", {count: selectable.chosen.length})
                      : Texts.translate("albumAddWorks")
        canGoOn: selectable.chosen.length > 0
        loading: selectable.adding.running
        onClicked: selectable.addChosen()
    }

    SelectableArtworks {
        id: selectable
        onAdded: page.leave()
    }

    ListPane {
        list: selectable.works

        delegate: ChoiceRow {
            id: row

            required property var modelData

            text: line.title
            horizontalPadding: 12
            verticalPadding: 8
            radius: 14
            fill: check.isSelected ? AppColors.accentSoft : AppColors.cardBackground
            Accessible.role: Accessible.CheckBox
            Accessible.checkable: true
            Accessible.checked: check.isSelected
            Accessible.description: line.spokenDetails
            onClicked: selectable.toggle(modelData.id)

            contentItem: RowLayout {
                spacing: 12

                SelectionCheck {
                    id: check
                    isSelected: selectable.chosen.includes(row.modelData.id)
                }
                ArtworkLine { id: line; artwork: row.modelData }
            }
        }
        emptyView: EmptyStateView {
            icon: "bookmark_border"
            title: Texts.translate("selectAlbumArtworkEmptyAvailable")
        }
    }
}
