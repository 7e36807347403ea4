import QtQuick
import Tessellane.Components

// Shows a PagedList in whatever state it is: `PagedListView { list: page.people; delegate: PersonCard {} }`.
// The delegate gets its item as `required property var modelData`, and its width; its height is its own.
FocusScope {
    id: view

    required property PagedList list
    required property Component delegate
    property alias columns: cards.columns
    property alias gap: cards.gap
    // For cards of different heights.
    property alias masonry: cards.masonry

    // The room at both sides, above and below, which scrolls along.
    property alias margin: scrolling.margin
    property alias endMargin: scrolling.endMargin
    property alias topPadding: scrolling.topPadding
    property alias bottomPadding: scrolling.bottomPadding
    // How much of its upper part lies under something else, such as a head that makes room while one scrolls.
    property alias covered: scrolling.covered
    // How far one has scrolled, without what gives at both ends.
    readonly property real position: Math.max(0, Math.min(scrolling.contentY, contentHeight - height))
    readonly property alias contentHeight: scrolling.contentHeight
    // How far one can scroll at least, however short it is.
    property real reach: 0
    readonly property alias flickable: scrolling

    property Component header
    // Stands below the last item.
    property Component footer
    property bool hasFooterWhenEmpty: false
    property Component emptyView
    // Says what could not be loaded, if the place does not.
    property string missing
    property Component skeleton: columns > 1 ? skeletonGrid : skeletonRows

    readonly property bool pullable: list.paged && list.content !== PagedList.FirstLoading
    readonly property real pull: Math.max(0, -scrolling.verticalOvershoot)

    function showStart() { goTo(0) }
    function goTo(position: real) { scrolling.scrollTo(position) }
    // Puts it at the top, also when it has just come in.
    function showCard(row: int) { goTo(cards.topOf(row) + cards.y - topPadding) }
    // None while it is far out of sight.
    function cardAt(row: int): Item { return cards.cardAt(row) }

    Component { id: skeletonRows; SkeletonList {} }
    Component { id: skeletonGrid; SkeletonGrid { columns: view.columns; gap: view.gap } }
    Component {
        id: failedView
        LoadFailedView {
            failure: view.list.failure
            missing: view.missing
            onRetry: view.list.refresh()
        }
    }

    Keys.forwardTo: [scrolling]
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Refresh) && view.pullable
        if (event.accepted)
            list.refresh()
    }

    Connections {
        target: view.list
        function onRefreshFailed() { Layers.tellFailure(Texts.translate(view.list.failure)) }
    }

    ScrollingColumn {
        id: scrolling
        objectName: "scrolling"
        focus: true
        anchors.fill: parent
        topPadding: 12
        bottomPadding: 12
        interactive: true
        // Without a reach it must not depend on the height: some views are as high as their list.
        contentHeight: view.reach > 0 ? Math.max(implicitHeight, height + view.reach) : implicitHeight
        followsFocusOnResize: false
        boundsBehavior: view.pullable ? Flickable.DragOverBounds : Flickable.StopAtBounds
        onDraggingChanged: if (!dragging && view.pull >= sign.trigger) view.list.refresh()

        Loader { width: parent.width; sourceComponent: view.header }
        CardColumns {
            id: cards
            width: parent.width
            list: view.list
            delegate: view.delegate
            visibleTop: scrolling.contentY - y
            visibleHeight: scrolling.height
            moving: scrolling.moving
            onShifted: distance => scrolling.contentY += distance
        }
        Loader {
            id: placeholder
            width: parent.width
            active: view.list.content === PagedList.FirstLoading
            visible: active
            sourceComponent: view.skeleton
            onLoaded: {
                opacity = 0
                appearing.restart()
            }

            // Most lists are there before anybody misses them.
            SequentialAnimation {
                id: appearing
                PauseAnimation { duration: 150 }
                NumberAnimation { target: placeholder; property: "opacity"; to: 1; duration: Motion.calm }
            }
        }
        Item {
            width: parent.width
            // No higher than there is room, or a sheet would scroll for nothing.
            height: Math.max(message.implicitHeight,
                             Math.min(0.55 * Window.height, scrolling.height - y - view.bottomPadding))
            visible: message.active

            Loader {
                id: message
                anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
                active: view.list.content === PagedList.Empty || view.list.content === PagedList.LoadFailed
                sourceComponent: view.list.content === PagedList.Empty ? view.emptyView : failedView
            }
        }
        LoadMoreFooter {
            id: more

            readonly property bool fitsWindow: cards.y + cards.height + view.bottomPadding <= scrolling.height

            width: parent.width
            status: view.list.content !== PagedList.Items || view.list.loadMoreStatus === PagedList.NoMore && fitsWindow
                    ? PagedList.Hidden : view.list.loadMoreStatus
            onRetry: view.list.loadMore()
        }
        Loader {
            width: parent.width
            active: view.list.content === PagedList.Items
                    || view.hasFooterWhenEmpty && view.list.content === PagedList.Empty
            visible: active // else it would keep its height
            sourceComponent: view.footer
        }
    }

    Surface {
        id: sign

        // How far the list has to be pulled before it refreshes.
        readonly property real trigger: 56
        readonly property bool working: view.list.refreshing && view.pullable
        property real lowering: working ? 1 : Math.min(1, view.pull / trigger)

        anchors.horizontalCenter: parent.horizontalCenter
        y: view.covered + 56 * lowering - height
        width: 40
        height: 40
        radius: 20
        visible: lowering > 0
        opacity: lowering
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: AppColors.border
        shadows: Shadow { color: AppColors.cardShadow; y: 2; blur: 8 }

        Behavior on lowering { enabled: !scrolling.dragging; NumberAnimation { duration: Motion.calm } }

        RefreshSpinIcon {
            anchors.centerIn: parent
            size: 24
            spinning: sign.working
            restingTurns: sign.lowering / 2
        }
    }
}
