import QtQuick
import Tessellane.Components

// A symbol with a count, filled while the user is one of those counted.
ShadowPressButton {
    id: pill

    property int count: 0
    property bool active: false
    property color activeColor: Theme.primary

    text: count
    frameWidth: 2
    letterSpacing: 0.4
    implicitHeight: 46
    color: active ? activeColor : Theme.shade("white", "#1E2230")
    inkColor: active ? "black" : Theme.shade("black", "white")
    Accessible.checkable: true
    Accessible.checked: active
}
