import QtQuick
import Tessellane.Components
import Tessellane.Shell

// What lies behind a section. Each has its own, or two of them would show through each other while one takes the
// other's place.
ShellGround {
    id: ground

    // As the router counts them: the community and the user's own things lie on paper, all else on a plain ground.
    required property int section
    readonly property bool isPaper: section < 4
    readonly property bool hasMeadow: section === 0 && Metrics.isWideLayout

    PaperBackdrop {
        anchors.fill: parent
        grid: ground.section > 0
        opacity: Theme.decoration
        visible: ground.isPaper && !ground.hasMeadow && opacity > 0
    }
    LaterView {
        anchors.fill: parent
        opacity: Theme.decoration
        visible: ground.hasMeadow && opacity > 0
        sourceComponent: DesktopContentBackdrop {}
    }
}
