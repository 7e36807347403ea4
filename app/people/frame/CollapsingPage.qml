import QtQuick
import Tessellane.Components
import Tessellane.People

// A page whose high head shrinks to a bar while one scrolls. Its lists lie under the head and know of it:
//
//     CollapsingPage { id: page; list: works; head: …; section: …
//         PagedListView { id: works; anchors.fill: parent
//                         topPadding: page.headHeight; covered: page.covered } }
//
// On a change of list the head stays as it is, and the other list moves only if there would be a gap below it.
FocusScope {
    id: page

    // Stands in the bar once the head has shrunk.
    property alias title: caption.text
    property alias titleSize: caption.size
    // The buttons at both ends of the bar. They have the inkColor.
    property alias leading: start.data
    property alias actions: end.data
    // A picture behind the head, if there is one.
    property string cover
    // What the head shows, below the bar.
    property alias head: upper.data
    // Stays when the head has shrunk, such as tabs.
    property alias section: lower.data
    property real sectionHeight: 52
    default property alias content: body.data
    // The one that is shown now.
    property PagedListView list

    readonly property real barHeight: 52
    readonly property real headHeight: expandedHeight + sectionHeight
    // With the bar, and the room around the head.
    readonly property real expandedHeight: barHeight + 24 + Math.ceil(upper.children[0]?.implicitHeight ?? 0)
    readonly property real range: expandedHeight - barHeight
    // By how much the head is lower now, and which part of it that is.
    readonly property real collapsed: Math.min(hidden, range)
    readonly property real progress: collapsed / range
    readonly property real covered: headHeight - collapsed
    readonly property color inkColor: Qt.tint("white", Qt.alpha(AppColors.textPrimary, progress))

    property real hidden: 0
    property real lastPosition: 0
    readonly property Item focusItem: Window.activeFocusItem

    focus: true
    Keys.forwardTo: list ? [list] : [] // it scrolls, also while the keyboard is in the head
    onRangeChanged: hidden = Math.min(list?.position ?? 0, range)
    onListChanged: {
        if (!list)
            return
        list.reach = collapsed
        lastPosition = Math.max(collapsed, list.position)
        list.goTo(lastPosition)
    }
    onFocusItemChanged: {
        let item = focusItem
        while (item && item !== upper)
            item = item.parent
        if (item)
            hidden = 0
    }

    Connections {
        target: page.list
        function onPositionChanged() {
            const position = page.list.position
            page.hidden = position > page.lastPosition
                ? Math.min(page.collapsed + position - page.lastPosition, page.range)
                : Math.min(page.collapsed, position)
            page.lastPosition = position
        }
    }

    Item {
        width: parent.width
        height: page.covered
        clip: true

        Surface {
            width: parent.width
            height: page.expandedHeight
            gradientColors: ["#5532A9", "#27174D"]
            gradientEnd: Qt.point(1, 1)

            DotGrid { anchors.fill: parent; color: "#1FFFFFFF"; visible: !page.cover }
            Loader {
                anchors.fill: parent
                active: page.cover !== ""
                sourceComponent: NetworkImageView { address: page.cover; hasGround: false; showLoadingIndicator: false
                                                    errorView: null }
            }
            Surface {
                anchors.fill: parent
                gradientColors: page.cover ? ["#99000000", "#D9000000"] : ["#33000000", "#73000000"]
            }
        }
        WheelRelay { anchors.fill: parent; target: page.list?.flickable ?? null }
        DragHandler {
            id: drag

            property real origin: 0

            target: null
            acceptedDevices: PointerDevice.TouchScreen
            xAxis.enabled: false
            onActiveChanged: origin = page.lastPosition
            onActiveTranslationChanged: if (active) page.list?.goTo(origin - activeTranslation.y)
        }
        Item {
            y: page.barHeight
            width: parent.width
            height: page.range - page.collapsed
            clip: true

            FocusScope {
                id: upper
                x: Metrics.margin(page.width, Metrics.Whole)
                y: 8
                width: parent.width - 2 * x
                height: page.range - 24
            }
        }
        Rectangle {
            width: parent.width
            height: page.barHeight
            color: Qt.alpha(AppColors.pageBackground, page.progress)

            Row {
                id: start
                anchors { left: parent.left; leftMargin: 8; verticalCenter: parent.verticalCenter }
            }
            Label {
                id: caption
                anchors.centerIn: parent
                width: parent.width - 2 * Math.max(start.width, end.width) - 32
                visible: opacity > 0
                opacity: page.progress
                size: 17
                font.weight: 700
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
                Accessible.role: Accessible.Heading
            }
            Row {
                id: end
                anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
                spacing: 4
            }
        }
        Rectangle {
            y: page.expandedHeight - page.collapsed
            width: parent.width
            height: page.sectionHeight
            color: AppColors.pageBackground

            FocusScope { id: lower; anchors.fill: parent }
            Divider { anchors.bottom: parent.bottom; width: parent.width }
        }
    }
    FocusScope {
        id: below
        anchors { fill: parent; topMargin: page.covered }
        clip: true
        focus: true

        // Not behind the whole page: drawn without a graphics card, the head would leave traces when it shrinks.
        Rectangle {
            anchors.fill: parent
            color: AppColors.pageBackground
        }
        FocusScope { // lies below the head, too, so that nothing moves when that does
            id: body
            y: -below.y
            width: below.width
            height: page.height
            focus: true
        }
    }
}
