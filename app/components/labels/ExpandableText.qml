import QtQuick
import Tessellane.Components

// What somebody has written. Of a long text only the start is shown at first.
Column {
    id: view

    property alias text: whole.text
    // How long the start is.
    property alias lines: start.maximumLineCount
    property bool expanded: false
    // Else it would also move whenever it gets its text or another width.
    property bool unfolds: false
    readonly property bool isLong: start.truncated
    readonly property bool isWhole: expanded || !isLong

    spacing: 4

    Item {
        readonly property real shownHeight: view.isWhole ? whole.height : start.height

        width: parent.width
        height: shownHeight
        clip: height !== shownHeight // while it unfolds
        Behavior on height {
            enabled: view.unfolds
            NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic }
        }

        SelectableLabel { // unseen below the start, which can't be selected by itself
            id: whole
            width: parent.width
            activeFocusOnTab: view.isWhole
            color: view.isWhole ? AppColors.textPrimary : "transparent"
        }
        Label {
            id: start
            width: parent.width
            visible: !view.isWhole
            text: view.text
            wrapMode: Text.Wrap
            maximumLineCount: 3
            elide: Text.ElideRight
            Accessible.ignored: true
        }
    }
    TextButton {
        x: -leftPadding // its symbol stands below the text
        visible: view.isLong
        text: Texts.translate(view.expanded ? "artworkCollapse" : "artworkExpandFull")
        icon.name: view.expanded ? "expand_less" : "expand_more"
        onClicked: {
            view.unfolds = true
            view.expanded = !view.expanded
            view.unfolds = false
        }
    }
}
