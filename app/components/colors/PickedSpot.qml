import QtQuick

// Marks a place among colours, and can be seen on all of them.
Rectangle {
    width: 20
    height: 20
    radius: 10
    border { width: 3; color: "white" }

    Rectangle {
        anchors { fill: parent; margins: -1 }
        radius: 11
        color: "transparent"
        border { width: 1; color: "#80000000" }
    }
}
