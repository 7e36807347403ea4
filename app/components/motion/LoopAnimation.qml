import QtQuick
import Tessellane.Components

// Runs a value from 0 to 1 again and again while its view can be seen: `LoopAnimation on phase { view: …; duration: … }`.
// Every endless movement goes through it, because one that nobody sees would keep the program drawing.
NumberAnimation {
    required property Item view
    property bool active: true
    // Only pretty: it rests while another program is in front, which may cover it.
    property bool isOrnament: false
    readonly property Sight sight: view.Sight

    from: 0
    to: 1
    loops: Animation.Infinite
    running: active && sight.isSeen && (!isOrnament || Qt.application.state === Qt.ApplicationActive)
}
