pragma Singleton
import QtQuick

// The dark strips and sheets that one draws with, the same in both themes: beads show their colours best beside them.
QtObject {
    readonly property color ground: "#2F2B29"
    // Fields and buttons that lie on it.
    readonly property color raised: "#1AFFFFFF"
    readonly property color border: "#52FFFFFF"
    readonly property color textPrimary: "#F8F3EE"
    readonly property color textSecondary: "#C4BBB3"
    readonly property color accent: "#4FC3F7"
}
