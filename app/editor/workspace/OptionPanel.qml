import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The strip that the options of a tool lie on. They flow onto further lines where one is too short. All of them have
// the same height, so that they stand on one line whatever they show.
Rectangle {
    id: panel

    default property alias options: flow.data
    // A symbol at the start.
    property string symbol
    // The colour of the tool: of its symbol, its slider and what is chosen.
    property color tone: WorkspaceColors.accent

    implicitHeight: Math.max(40, flow.implicitHeight + 6)
    color: WorkspaceColors.cardBackground

    OptionGroup {
        id: flow
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - 24

        Icon { visible: name !== ""; name: panel.symbol; size: 16; height: 26; color: panel.tone }
    }
}
