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
        width: Math.min(name.width + 18, parent.width - pill.width - 10)
        focusRadius: 4
        contentItem: Item {
            implicitHeight: name.height

            Label { // as a whole, unless it is endless: nobody decides on what he can't read
                id: name
                width: Math.min(implicitWidth, line.width - pill.width - 28)
                text: title.text
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 12
                elide: Text.ElideRight
            }
            Icon { anchors.left: name.right; name: "chevron_right"; size: 18 }
        }
        onClicked: line.clicked()
    }
    ToneLabel { id: pill; anchors.right: parent.right }
}
