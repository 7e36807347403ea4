import QtQuick
import Tessellane.Community
import Tessellane.Components

// A code on a poster, which leads to what it shows.
Rectangle {
    id: box

    required property real unit
    required property string link
    property real side: 55
    property real margin: 5
    property string hint

    width: (side + 2 * margin) * unit
    height: column.height + 2 * margin * unit
    radius: 8 * unit
    color: "white"

    Column {
        id: column
        x: box.margin * box.unit
        y: x
        width: code.width
        spacing: 3 * box.unit

        QrCode {
            id: code
            width: box.side * box.unit
            height: width
            text: box.link
            color: "#252323"
            quietZone: 1
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: box.hint
            size: 6.5 * box.unit
            font.weight: 800
            color: "#76695D"
            horizontalAlignment: Text.AlignHCenter
            shrinks: true
        }
    }
}
