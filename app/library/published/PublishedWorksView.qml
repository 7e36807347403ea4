import QtQuick
import Tessellane.Components
import Tessellane.Library

// What the user has published.
WorkGrid {
    id: view

    required property PublishedWorks works
    property real headHeight: 0
    readonly property var emptyTitles: ({all: "libraryPublishedTitle", "public": "libraryPublishedEmptyPublic",
                                         "private": "libraryPublishedEmptyPrivate"})

    list: works.works
    topPadding: headHeight + (width >= 740 ? 16 : 12)

    delegate: PublishedCard {
        required property var modelData
        required property int index

        work: modelData
        number: index
        onClicked: ArtworkDocuments.open(work.artwork)
    }
    emptyView: Loader {
        sourceComponent: view.works.isNarrowed ? nothingFound : nothingYet

        Component {
            id: nothingFound
            NothingFound { room: view.room; title: Texts.translate("libraryPublishedNothingFound") }
        }
        Component {
            id: nothingYet
            PictureMessage {
                picture: "projects_header_cat"
                pictureSize: 168
                room: view.room
                title: Texts.translate(view.emptyTitles[view.works.visibility])
                message: Texts.translate("libraryPublishedHint")
            }
        }
    }

    Connections {
        target: view.works
        function onRestarted() { view.showStart() }
    }
}
