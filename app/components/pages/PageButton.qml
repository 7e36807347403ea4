import QtQuick
import Tessellane.Components

// The main action of a page with a long list, above the end of that. With `bottomPadding: button.room` the last item of
// the list can leave it behind.
FilledButton {
    readonly property real room: height + 40

    anchors { right: parent.right; bottom: parent.bottom; margins: 16 }
    implicitHeight: 48
    textWeight: 700
}
