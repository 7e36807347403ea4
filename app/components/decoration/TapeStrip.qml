import QtQuick

// A piece of paper tape that holds a card.
Rectangle {
    property int number: 0

    width: 44
    height: 13
    radius: 3
    color: ["#94FFD77E", "#A6BCE5F1", "#A6D5C2FA", "#A6FFC9D4"][number % 4]
    border { width: 1; color: "#73FFFFFF" }
    rotation: number % 2 ? 5 : -7
    antialiasing: true
}
