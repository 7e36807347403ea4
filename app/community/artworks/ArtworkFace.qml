import QtQuick
import Tessellane.Components
import Tessellane.Community

// What a card of a published work looks like: its picture, its name, and below them the lines of the card.
Card {
    id: face

    required property var artwork
    required property string title
    property int titleLines: 1
    // Of width to height.
    property real pictureRatio: 1
    readonly property alias pictureHeight: cover.height
    // What lies on the picture.
    property alias marks: cover.data
    default property alias lines: texts.data

    implicitHeight: cover.height + texts.height + 24
    radius: 12

    ArtworkCover {
        id: cover
        x: 6
        y: 6
        width: parent.width - 12
        height: width / face.pictureRatio
        radius: 8
        artwork: face.artwork
    }
    Column {
        id: texts
        anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 10; topMargin: 8 }
        spacing: 3

        Label {
            width: parent.width
            text: face.title
            size: 13
            leading: 1.35
            font.weight: 600
            wrapMode: face.titleLines > 1 ? Text.Wrap : Text.NoWrap
            maximumLineCount: face.titleLines
            elide: Text.ElideRight
        }
    }
}
