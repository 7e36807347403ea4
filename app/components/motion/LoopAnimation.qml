import QtQuick

// Runs a value from 0 to 1 again and again while its view can be seen: `LoopAnimation on phase { view: …; duration: … }`.
// Every endless movement goes through it, because one that nobody sees would keep the program drawing.
NumberAnimation {
    required property Item view
    property bool active: true

    from: 0
    to: 1
    loops: Animation.Infinite
    running: active && view.visible && view.Window.visibility !== Window.Hidden
        && view.Window.visibility !== Window.Minimized
}
