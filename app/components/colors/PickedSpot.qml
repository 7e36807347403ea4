import QtQuick

// Marks a place among colours, and can be seen on all of them.
Rectangle {
    width: 22
    height: 22
    border { width: 5; color: "white" }

    Rectangle {
        anchors.fill: parent
        color: "transparent"
        border { width: 2; color: "black" }
    }
}
