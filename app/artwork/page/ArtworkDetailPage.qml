import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// A work that somebody has published, with all that people say and make of it.
FocusScope {
    id: view

    property alias artworkId: work.artworkId
    property alias summary: work.summary
    property var highlightCommentId
    property var rootCommentId
    property var highlightHomeworkId
    property int initialTab: 0
    readonly property bool isWide: Metrics.width >= 760 && Math.min(Metrics.width, Metrics.height) >= 600
                                   && Metrics.width > Metrics.height
    readonly property real bodyWidth: Math.min(width, isWide ? 1180 : 720)
    // Not when the server has just told so: then the reader shall see why.
    readonly property bool wasDeleted: work.gone && !work.loading.running && work.loading.failure === ""
    readonly property bool hasFailed: !work.upToDate && !work.loading.running && work.loading.failure !== ""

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

    focus: true
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Refresh)
        if (event.accepted)
            work.load()
    }

    // Below another page it waits for its reader.
    onWasDeletedChanged: if (wasDeleted && visible) Router.back()

    ArtworkPage { id: work }
    WarmBackdrop { anchors.fill: parent }

    ArtworkPageBar {
        id: bar
        anchors.horizontalCenter: parent.horizontalCenter
        width: view.bodyWidth
        height: view.isWide ? 66 : 58
        page: work
    }
    Loader {
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: foot.top }
        focus: true
        sourceComponent: work.gone ? missing : view.hasFailed ? failed : !work.artwork ? loading
                         : view.isWide ? wideBody : narrowBody
    }
    Loader {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        active: work.complete && !work.gone && !view.hasFailed
        sourceComponent: ArtworkActionBar { page: work; bodyWidth: view.bodyWidth }
    }

    component Picture: ArtworkMediaView {
        width: parent.width
        artwork: work.artwork
        embedded: !view.isWide

        Loader {
            anchors.fill: parent
            active: work.complete && !work.artwork.isBlocked
            sourceComponent: TipOverlay { artworkId: work.artwork.id }
        }
    }
    Component {
        id: wideBody

        FocusScope {
            focus: true

            Item {
                id: columns

                anchors.horizontalCenter: parent.horizontalCenter
                width: view.bodyWidth - 16
                height: parent.height

                ScrollingColumn {
                    id: pictureSide
                    z: 1
                    width: 0.55 * columns.width
                    height: parent.height
                    bottomMargin: 16
                    margin: 8
                    spacing: 16

                    Picture {}
                    AuthorCard { width: parent.width; page: work }
                }
                // Lies below the picture, too, so that the wheel turns it from there.
                ScrollingColumn {
                    anchors.fill: parent
                    focus: true
                    bottomMargin: 16
                    margin: 8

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
            margin: (view.width - view.bodyWidth) / 2 + 16
            spacing: 16

            Picture {}
            ArtworkSections { width: parent.width; page: work; visit: view.visit; embedded: true }
        }
    }
    Component {
        id: loading
        Item { LoadingAnimation { anchors.centerIn: parent } }
    }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: work.loading.failure
                title: Texts.translate("artworkLoadFailed")
                onRetry: work.load()
            }
        }
    }
    Component {
        id: missing
        Item {
            EmptyStateView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                icon: "image_not_supported"
                title: Texts.translate("apiArtworkNotFound")
                actionText: Texts.translate("commonBack")
                onAction: Router.back()
            }
        }
    }
}
