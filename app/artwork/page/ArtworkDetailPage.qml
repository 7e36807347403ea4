import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// A work that somebody has published, with all that people say and make of it.
FocusScope {
    id: view

    property alias artworkId: work.recordId
    property alias summary: work.record
    property var highlightCommentId
    property var rootCommentId
    property var highlightHomeworkId
    property int initialTab: 0
    readonly property alias title: bar.title
    readonly property bool isWide: Metrics.width >= 760 && Math.min(Metrics.width, Metrics.height) >= 600
                                   && Metrics.width > Metrics.height
    readonly property real margin: Metrics.margin(width, isWide ? Metrics.Broad : Metrics.Narrow)

    // What the reader looks at, also when the window changes its form.
    readonly property QtObject visit: QtObject {
        property int tab: view.highlightCommentId ? 3 : view.initialTab
        property var highlightCommentId: view.highlightCommentId
        readonly property var rootCommentId: view.rootCommentId
        readonly property var highlightHomeworkId: view.highlightHomeworkId

        // Opened once, not again with each look at the comments.
        function takeComment(): var {
            const wanted = highlightCommentId
            highlightCommentId = undefined
            return wanted
        }
        property bool opensHomework: Boolean(view.highlightHomeworkId)
        function takeHomework(): bool {
            const wanted = opensHomework
            opensHomework = false
            return wanted
        }
    }

    Ground.isPaper: true
    focus: true
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Refresh)
        if (event.accepted)
            work.load()
    }

    ShownArtwork { id: work }
    Visit { action: "浏览作品"; target: work.record?.title.trim() || "作品ID:" + view.artworkId }
    WarmBackdrop { anchors.fill: parent }

    ArtworkPageBar {
        id: bar
        width: parent.width
        page: work
    }
    Item {
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: foot.top }

        RecordPane {
            shown: work
            missing: Texts.translate("artworkLoadFailed")
            goneKey: "apiArtworkNotFound"
            content: view.isWide ? wideBody : narrowBody
        }
    }
    Loader {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        active: work.complete && work.content === ShownRecord.Shown
        sourceComponent: ArtworkActionBar { page: work; margin: view.margin }
    }

    component Picture: ArtworkMediaView {
        width: parent.width
        artwork: work.record

        Loader {
            anchors.fill: parent
            active: work.complete && !work.record.isBlocked
            sourceComponent: TipOverlay { artworkId: work.record.id }
        }
    }
    Component {
        id: wideBody

        FocusScope {
            focus: true

            Item {
                id: columns

                readonly property real gap: 16

                x: view.margin - gap / 2
                width: parent.width - 2 * x
                height: parent.height

                ScrollingColumn {
                    id: pictureSide
                    z: 1
                    width: 0.55 * columns.width
                    height: parent.height
                    bottomMargin: 16
                    margin: columns.gap / 2
                    spacing: 16

                    Picture { room: pictureSide.height - author.height - 32 }
                    AuthorCard { id: author; width: parent.width; page: work }
                }
                // Lies below the picture, too, so that the wheel turns it from there.
                ScrollingColumn {
                    anchors.fill: parent
                    focus: true
                    bottomMargin: 16
                    margin: columns.gap / 2

                    ArtworkSections {
                        x: pictureSide.width
                        width: parent.width - x
                        page: work
                        visit: view.visit
                    }
                }
            }
        }
    }
    Component {
        id: narrowBody

        ScrollingColumn {
            focus: true
            bottomMargin: 16
            margin: view.margin
            spacing: 16

            Picture {}
            ArtworkSections { width: parent.width; page: work; visit: view.visit; embedded: true }
        }
    }
}
