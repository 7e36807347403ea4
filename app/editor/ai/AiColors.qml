pragma Singleton
import QtQuick

// The colours of all that belongs to the AI: it is dark in either theme.
QtObject {
    readonly property color background: "#0D1120"
    readonly property color card: "#161C30"
    readonly property color control: "#1E2740"
    readonly property color border: "#2B3554"
    readonly property color accent: "#7C5CFF"
    // Where a gradient that begins with the accent ends.
    readonly property color accentEnd: "#2A72D6"
    // As a text, where the accent itself could not be read.
    readonly property color accentText: "#AD99FF"
    readonly property color positive: "#37E0C8"
    readonly property color text: "#ECEFF9"
    readonly property color textSecondary: "#98A2C0"
    readonly property color danger: "#FF5D6C"
}
