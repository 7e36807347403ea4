import QtQuick
import Tessellane.Components
import Tessellane.Community

// Lets the user choose some of his public works: `co_await router.askView("Tessellane.Community/WorksPickerPage",
// {{"existing", ids}})`. Answers with the ids of those he has chosen.
Page {
    id: page

    property alias existing: pickable.existing

    title: Texts.translate("selectAlbumArtworkTitle")
    subtitle: pickable.chosen.length > 0
              ? Texts.translate("selectAlbumArtworkSubtitleSelected", {count: pickable.chosen.length})
              : Texts.translate("selectAlbumArtworkSubtitleEmpty")

    PickableWorks { id: pickable }

    Item {
        id: head

        readonly property real margin: Math.max(16, (page.width - 760) / 2)

        x: margin
        width: parent.width - 2 * margin
        height: 52

        SearchInputField {
            id: field
            anchors { left: parent.left; right: order.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            placeholderText: Texts.translate("selectAlbumArtworkSearchHint")
            onTextChanged: pickable.search = text
        }
        ChipChoice {
            id: order
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            options: [{value: "latest", label: Texts.translate("selectAlbumArtworkSortLatest")},
                      {value: "hot", label: Texts.translate("selectAlbumArtworkSortHot")}]
            current: pickable.sort
            onChosen: value => pickable.sort = value
        }
    }
    PagedListView {
        anchors { fill: parent; topMargin: head.height; bottomMargin: foot.height }
        clip: true
        focus: true
        list: pickable.works
        margin: head.margin
        columns: Math.max(2, Math.ceil((width - 2 * margin) / 180))
        gap: 10

        delegate: PickableWork {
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
    Item {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 72

        FilledButton {
            anchors.centerIn: parent
            width: Math.min(parent.width - 32, 760)
            enabled: pickable.chosen.length > 0
            text: enabled ? Texts.translate("selectAlbumArtworkAddSelected", {count: pickable.chosen.length})
                          : Texts.translate("selectAlbumArtworkAddAction")
            onClicked: Router.back(pickable.chosen)
        }
    }
}
