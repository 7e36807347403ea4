import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Lets the user choose some of his public works: `co_await router.askView("Tessellane.Publishing/ArtworkPickerPage",
// {{"existing", ids}})`. Answers with the ids of those he has chosen.
DecoratedPage {
    property alias existing: pickable.existing

    title: Texts.translate("selectAlbumArtworkTitle")
    subtitle: pickable.chosen.length > 0
              ? Texts.translate("selectAlbumArtworkSubtitleSelected", {count: pickable.chosen.length})
              : Texts.translate("selectAlbumArtworkSubtitleEmpty")

    head: Item {
        width: parent.width
        height: 40

        SearchInputField {
            id: field
            anchors { left: parent.left; right: order.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            placeholderText: Texts.translate("selectAlbumArtworkSearchHint")
            onTextChanged: pickable.search = text
        }
        ChoiceChips {
            id: order
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            options: [{value: "latest", label: Texts.translate("selectAlbumArtworkSortLatest")},
                      {value: "hot", label: Texts.translate("selectAlbumArtworkSortHot")}]
            current: pickable.sort
            onChosen: value => pickable.sort = value
        }
    }
    foot: PageFoot {
        canGoOn: pickable.chosen.length > 0
        text: canGoOn ? Texts.translate("selectAlbumArtworkAddSelected", {count: pickable.chosen.length})
                      : Texts.translate("selectAlbumArtworkAddAction")
        onClicked: Router.back(pickable.chosen)
    }

    PickableArtworks { id: pickable }
    ListPane {
        list: pickable.works
        columns: Math.max(2, Math.ceil((width - 2 * margin) / 180))

        delegate: PickableArtwork {
            required property var modelData

            artwork: modelData
            isSelected: pickable.chosen.includes(artwork.id)
            onClicked: pickable.toggle(artwork.id)
        }
        emptyView: PictureMessage {
            picture: "projects_header_cat"
            title: Texts.translate(pickable.search ? "libraryPublishedNothingFound" : "selectAlbumArtworkEmptyAvailable")
            message: pickable.search ? "" : Texts.translate("selectAlbumArtworkEmptyAvailableHint")
        }
    }
}
