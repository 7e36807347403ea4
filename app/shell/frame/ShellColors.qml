pragma Singleton
import QtQuick
import Tessellane.Components

// The colours of the frame around the pages and of the few pages that belong to it.
QtObject {
    // How much is seen of the pictures that decorate only the light theme. They are gone long before the ground
    // around them is dark, and come only when it is light again.
    readonly property real decoration: Math.pow(Theme.shade("#FF000000", "#00000000").a, 4)

    readonly property color wideTop: Theme.shade("#FFF8EE", "#09080E")
    readonly property color wideBottom: Theme.shade("#FFF2E2", "#09080E")
    readonly property color wideWithoutSidebar: Theme.shade("#FFF5E8", "#09080E")

    readonly property color sidebarDivider: Theme.shade("#EADCC8", "#1FFFFFFF")
    readonly property color entryText: Theme.shade("#3A2E26", "#FFFFFF")
    readonly property color entrySymbol: Theme.shade("#6E5D4F", "#C8BBB0")
    readonly property color entryAccent: Theme.shade("#7C4DFF", "#B9A4FF")
    readonly property color entryFill: Theme.shade("#EFE7FF", "#B83E2F68")
    readonly property color entryBadge: Theme.shade("#7C4DFF", "#8E6BF2")

    readonly property color tab: Theme.shade("#77736F", "#9E948C")
    readonly property color tabBar: Theme.shade("#FBFFFCF6", "#100F15")
    readonly property color tabBarShadow: Theme.shade("#386E4F2F", "#6B000000")
    readonly property color tabBarEdge: Theme.shade("#266E4F2F", "#47000000")

    readonly property color launchBackground: Theme.shade("#FDF9F0", "#09080E")
    readonly property color failureBackground: Theme.shade("#F5F5F5", "#14171F")
    readonly property color failureGrid: Theme.shade("#0D000000", "#0AFFFFFF")
    readonly property color failureFrame: Theme.shade("#000000", "#26FFFFFF")
    readonly property color failureShadow: Theme.shade("#212121", "#000000")
}
