import QtQuick

// Tells by its colour what an announcement is about.
Rectangle {
    required property string type
    readonly property var colors: ({notice: "#FF9800", activity: "#E91E63", update: "#2196F3"})

    implicitWidth: 8
    implicitHeight: 8
    radius: 4
    color: colors[type]
}
