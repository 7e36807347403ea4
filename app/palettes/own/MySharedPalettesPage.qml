import QtQuick
import Tessellane.Components
import Tessellane.Palettes

// The palettes that the user has shared, to take them down and put them back, or to pick one.
Page {
    id: page

    property bool managerMode: false

    title: Texts.translate("paletteMyShares")
    breadth: Metrics.Broad

    MySharedPalettes { id: mine }
    PaletteListing { id: changes; onRelisted: mine.palettes.refresh() }

    SharedPaletteGrid {
        id: grid
        margin: page.margin
        managerMode: page.managerMode
        list: mine.palettes
        delegate: PaletteCard {
            id: card

            required property var modelData

            palette: modelData
            status: Texts.translate(palette.isShared ? "paletteListed" : "workflowStatusTakenDown")
            statusTone: palette.isShared ? AppColors.success : AppColors.textSecondary
            endButton: page.managerMode ? listing : null
            onClicked: grid.open(palette)

            Component {
                id: listing

                IconButton {
                    icon.name: card.palette.isShared ? "visibility_off" : "upload"
                    color: card.palette.isShared ? AppColors.danger : AppColors.accent
                    text: Texts.translate(card.palette.isShared ? "paletteUnshare" : "paletteRelist")
                    Accessible.description: card.palette.name
                    loading: changes.listing.subjects.includes(card.palette.id)
                    onClicked: card.palette.isShared ? changes.takeDown(card.palette) : changes.relist(card.palette)
                }
            }
        }
        emptyView: EmptyStateView {
            icon: "palette"
            title: Texts.translate("paletteMySharesEmpty")
        }
    }
}
