import QtQuick
import Tessellane.Components

// A colour of a shared palette, with its code.
Surface {
    id: tile

    // A SharedPaletteColor.
    required property var entry
    // How many beads of it the user has.
    property int quantity: 0
    readonly property color inkColor: Ink.on(entry.color)

    radius: 10
    color: entry.color
    borderWidth: 1
    borderColor: AppColors.border
    Accessible.role: Accessible.StaticText
    Accessible.name: hint.text

    HoverHandler { id: pointer }
    Hint {
        id: hint
        text: tile.entry.code + "  " + tile.entry.color
              + (tile.quantity > 0 ? " · " + Texts.translate("paletteInStock", {count: tile.quantity}) : "")
        shown: pointer.hovered
    }

    Label {
        x: 7
        y: 5
        width: parent.width - 2 * x - (owned.visible ? owned.width : 0)
        text: tile.entry.code
        size: 12
        font.weight: 800
        color: tile.inkColor
        elide: Text.ElideRight
    }
    Icon {
        id: owned
        anchors { top: parent.top; right: parent.right; margins: 5 }
        visible: tile.quantity > 0
        name: "check_circle"
        size: 15
        color: tile.inkColor
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 4 }
        height: value.height + 4
        radius: 6
        color: Qt.alpha(Ink.on(tile.inkColor), 0.3)

        Label {
            id: value
            anchors.centerIn: parent
            width: parent.width - 4
            text: tile.entry.color.toUpperCase()
            size: 10
            color: tile.inkColor
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
            shrinks: true
        }
    }
}
