import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Components
import Tessellane.Home

// The works that others publish. A tag, the filter and the words of the search narrow them.
FocusScope {
    id: view

    property real margin: 0
    readonly property alias list: list
    readonly property bool isWide: Metrics.isWideLayout
    readonly property real titleHeight: 48
    // So many of the first cards have entered since the page was opened. None does so again.
    property int entered: 0
    // Whoever asks for news wants to see them.
    readonly property bool refreshing: Feed.works.refreshing

    function takeEntrance(index: int): bool {
        const isFirstTime = index >= entered && index < 8
        if (isFirstTime)
            entered = index + 1
        return isFirstTime
    }

    onRefreshingChanged: if (refreshing) list.showStart()

    RowLayout {
        id: bar
        x: view.margin
        width: parent.width - 2 * view.margin
        height: 52
        spacing: 8

        TagPill {
            visible: view.isWide
            icon.name: "people"
            text: Texts.translate("myInteractionsTabFollowing")
            selected: Feed.following
            onClicked: selected ? Feed.showAll(Feed.search.tag) : Feed.showFollowed()
        }
        FeedTags {
            Layout.fillWidth: true
            Layout.leftMargin: -10 // for the spark
            offersFollowing: !view.isWide
        }
        FeedFilterButton {
            // In a narrow window it stands beside the title, as long as that can be seen.
            visible: !Feed.following && (view.isWide || list.position > view.titleHeight)
        }
    }
    PagedListView {
        id: list
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: parent.bottom }
        focus: true
        list: Feed.works
        columns: view.isWide ? Math.max(1, Math.min(Math.floor((width - 2 * margin) / 210), 4)) : width < 540 ? 2 : 3
        gap: view.isWide ? 18 : 14
        margin: view.margin
        topPadding: view.isWide ? 8 : 0
        bottomPadding: Metrics.footMargin
        masonry: true
        skeleton: FeedSkeleton { columns: list.columns; gap: list.gap }

        Connections {
            target: Feed
            function onSearchChanged() { if (!Feed.following) list.showStart() }
            function onSectionChanged() { list.showStart() }
        }
        Connections {
            target: Auth
            function onSignedIn() {
                const rows = [...Array(list.list.rowCount()).keys()].filter(row => list.cardAt(row))
                if (rows.length > 0)
                    Feed.showMarks(rows[0], rows[rows.length - 1])
            }
        }

        header: RowLayout {
            height: view.isWide ? 0 : view.titleHeight
            visible: !view.isWide
            spacing: 6

            Image {
                source: "qrc:/assets/images/section_star_face.webp"
                sourceSize: Qt.size(52, 52)
                Layout.preferredWidth: 26
                Layout.preferredHeight: 26
                fillMode: Image.PreserveAspectFit
                mipmap: true
            }
            SectionTitle {
                Layout.fillWidth: true
                text: Texts.translate(Feed.following ? "myInteractionsTabFollowing" : "homeSectionEveryone")
                size: 18
            }
            FeedFilterButton {
                isQuiet: true
                visible: !Feed.following
            }
        }
        delegate: EntranceTransition {
            id: place

            required property var modelData

            Component.onCompleted: enters = view.takeEntrance(index)

            FeedCard {
                width: place.width
                modelData: place.modelData
                index: place.index
            }
        }
        emptyView: EmptyStateView {
            readonly property bool isNarrowed: !Feed.following
                && [Feed.search.tag, Feed.search.keyword, Feed.search.width, Feed.search.height, Feed.search.colorMin,
                    Feed.search.colorMax].some(value => value)

            icon: Feed.following ? "people" : "search_off"
            title: Texts.translate(Feed.following ? "myInteractionsEmptyFollowing"
                                   : isNarrowed ? "homeFeedNoMatch" : "homeFeedEmpty")
            actionText: Feed.following ? Texts.translate("homeFeedShowAll")
                                       : isNarrowed ? Texts.translate("homeFeedClear") : ""
            onAction: Feed.following ? Feed.showAll()
                : Feed.lookFor({tag: "", keyword: "", width: 0, height: 0, colorMin: 0, colorMax: 0})
        }
    }
}
