import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// A work of an album that is being sorted.
SortableArtwork {
    id: row

    // It is being taken out of the album.
    property bool isLeaving: false

    signal removalWanted()

    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    trailing: IconButton {
        focusPolicy: activeFocus ? Qt.StrongFocus : row.idleFocusPolicy
        icon.name: "link_off"
        iconSize: 20
        color: AppColors.danger
        text: Texts.translate("albumRemoveWork")
        loading: row.isLeaving
        onClicked: row.removalWanted()
    }
}
