import QtQuick
import Tessellane.Components

// A page with a title and a way back. A ColumnPane, a ListPane or a RecordPane fills the rest, or anything else:
//
//     Page {
//         title: Texts.translate("blockedListTitle")
//
//         BlockedPeople { id: blocked }
//         ListPane { list: blocked.people; delegate: PersonCard {} }
//     }
FocusScope {
    id: page

    property alias title: bar.title
    property alias subtitle: bar.subtitle
    property alias actions: bar.actions
    property alias hasLargeTitle: bar.hasLargeTitle
    // What stays in sight above the content, such as tabs, one below the other and as wide as the content.
    property alias head: upper.data
    // What stays in sight below the content, such as a PageFoot. With `focus: true` it gets the keyboard in its place.
    property alias foot: lower.data
    default property alias content: body.data
    // What lies on the ground of the whole page, behind all else.
    property alias ground: ground.data
    property alias groundColor: ground.color
    // What stands in place of the usual bar, such as a BlockTopBar with the actions in it.
    property alias topBar: top.data
    // How much of a wide window its content takes: Metrics.Narrow, Broad or Whole. What isn't narrow gets this margin.
    property int breadth: Metrics.Narrow
    readonly property real margin: Metrics.margin(width, breadth)

    // What its arrow does.
    function goBack() { Router.back() }
    // Closes the page with a result for whoever opened it, unless the user has left it already.
    function leave(result: var) {
        if (enabled)
            Router.back(result)
    }

    focus: true
    // Its content scrolls, also while the keyboard is in the bar or the head.
    Keys.forwardTo: Array.from(body.children)
                         .filter(view => view instanceof ScrollingColumn || view instanceof PagedListView)
    Component.onCompleted: if (lower.children[0]?.focus) lower.focus = true

    Rectangle {
        id: ground
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    PageBar {
        id: bar
        visible: top.children.length === 0
        width: parent.width
        color: "transparent"
        contentMargin: page.margin
        onBack: page.goBack()
    }
    Item {
        id: top
        width: parent.width
        height: (children.length > 0 ? children[0] : bar).height
    }
    Column {
        id: upper
        x: page.margin
        y: top.height
        width: parent.width - 2 * x
        spacing: 8
    }
    FocusScope {
        id: body
        anchors { left: parent.left; right: parent.right; top: upper.bottom; bottom: lower.top }
        focus: true
    }
    FocusScope {
        id: lower
        anchors.bottom: parent.bottom
        width: parent.width
        height: children.length > 0 ? children[0].height : 0
    }
}
