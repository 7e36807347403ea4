pragma Singleton
import QtQuick
import Tessellane.Components

// What the frame around the pages has beside the colours of all pages.
QtObject {
    // Beside the sidebar the ground grows a little warmer towards the meadow.
    readonly property color groundBottom: Theme.shade("#FFF2E2", "#141016")
    readonly property color tabBar: Theme.shade("#FFFCF6", "#241E27")
    readonly property color entryFill: Theme.shade("#EFE7FF", "#3A2D58")
}
