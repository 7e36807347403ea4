import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Stands once in a window, above all pages.
Item {
    id: host

    // A menu, for example, whose entry opens a dialog: the keyboard returns from there to the button of the menu.
    property Layer lastLeft

    anchors.fill: parent
    Component.onCompleted: Layers.host = host
    Component.onDestruction: if (Layers.host === host) Layers.host = null

    // Toasts lie above the dialogs, too.
    Item {
        parent: host.T.Overlay.overlay
        anchors.fill: parent
        z: 1

        ToastStack {
            position: "bottom" // above the bars and main buttons at the foot of a page
            width: parent.width - 40
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 88 }
        }
        ToastStack {
            position: "center"
            width: parent.width - 40
            anchors.centerIn: parent
        }
    }
}
