import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The strip that the options of a tool lie on. They flow onto a second line where one is too short, and run sideways
// where two are: a higher strip would move the canvas with the tool. All of them have the same height, so that they
// stand on one line whatever they show.
Rectangle {
    id: panel

    default property alias options: flow.data
    // A symbol at the start.
    property string symbol
    // The colour of the tool: of its symbol, its slider and what is chosen.
    property color tone: WorkspaceColors.accent

    implicitHeight: Math.max(40, flow.implicitHeight + 6)
    color: WorkspaceColors.cardBackground

    Flickable {
        id: strip

        readonly property Item focusItem: Window.activeFocusItem

        anchors.fill: parent
        contentWidth: flow.width + 24
        boundsBehavior: Flickable.StopAtBounds
        interactive: contentWidth > width
        clip: interactive
        onFocusItemChanged: {
            for (let item = focusItem?.visualFocus ? focusItem : null; item; item = item.parent)
                if (item === flow)
                    wheel.reveal(focusItem, 12)
        }

        SidewaysWheel { id: wheel; flickable: strip }
        OptionGroup {
            id: flow
            x: 12
            y: (strip.height - height) / 2
            width: Math.max(strip.width - 24, widthOnTwoLines)

            Icon { visible: name !== ""; name: panel.symbol; size: 16; height: 26; color: panel.tone }
        }
    }
}
