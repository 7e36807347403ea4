import QtQuick
import Tessellane.Components

// The title of an entry, which leads to its page, and how it stands.
Item {
    id: line

    property alias text: title.text
    property alias status: pill.text
    property alias tone: pill.tone

    signal clicked()

    implicitHeight: Math.max(title.height, pill.height)

    BareButton {
        id: title
        width: end.x + end.width
        focusRadius: 4
        contentItem: Item {
            implicitHeight: name.height

            Label { // as a whole, unless it is endless: nobody decides on what he can't read
                id: name
                width: line.width - pill.width - 28
                text: title.text
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 12
                elide: Text.ElideRight
            }
            Icon { id: end; x: Math.ceil(name.contentWidth); name: "chevron_right"; size: 18 }
        }
        onClicked: line.clicked()
    }
    ToneLabel { id: pill; anchors.right: parent.right }
}
