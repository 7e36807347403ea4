import QtQuick
import Tessellane.Components

// What somebody has written. Nobody decides on what he can't read, but an endless text must not push all else away.
Label {
    id: label

    property bool isUnfolded: false

    visible: text !== ""
    wrapMode: Text.Wrap
    elide: Text.ElideRight
    maximumLineCount: isUnfolded ? 2147483647 : 12
    bottomPadding: toggle.visible ? toggle.height : 0

    TextButton {
        id: toggle
        anchors.bottom: parent.bottom
        x: -leftPadding // its symbol stands below the text
        visible: label.truncated || label.isUnfolded
        text: Texts.translate(label.isUnfolded ? "artworkCollapse" : "artworkExpandFull")
        icon.name: label.isUnfolded ? "expand_less" : "expand_more"
        onClicked: label.isUnfolded = !label.isUnfolded
    }
}
