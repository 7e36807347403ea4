pragma Singleton
import QtQuick
import Tessellane.Components

// What the frame around the pages has beside the colours of all pages.
QtObject {
    // How much is seen of the pictures that decorate only the light theme. They are gone long before the ground
    // around them is dark, and come only when it is light again.
    readonly property real decoration: Math.pow(Theme.shade("#FF000000", "#00000000").a, 4)

    // Beside the sidebar the ground grows a little warmer towards the meadow.
    readonly property color groundBottom: Theme.shade("#FFF2E2", "#141016")
    readonly property color entryFill: Theme.shade("#EFE7FF", "#3A2D58")
}
