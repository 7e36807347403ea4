import QtQuick
import Tessellane.Components

// A colour of a shared palette, with its code.
SwatchButton {
    id: tile

    // A SharedPaletteColor.
    required property var entry
    // How many beads of it the user has.
    property int quantity: 0
    property bool selected: false
    readonly property color inkColor: Ink.on(entry.color)

    padding: 0
    focusRadius: 13
    text: hint.text
    Accessible.checkable: true
    Accessible.checked: selected

    Hint {
        id: hint
        text: tile.entry.code + "  " + tile.entry.color
              + (tile.quantity > 0 ? " · " + Texts.translate("paletteInStock", {count: tile.quantity}) : "")
        shown: tile.hovered || tile.visualFocus
    }

    contentItem: Surface {
        radius: 10
        color: tile.entry.color
        borderWidth: tile.selected ? 3 : 1
        borderColor: tile.selected ? AppColors.accent : AppColors.border

        Label {
            x: 7
            y: 5
            width: parent.width - 2 * x - marks.width
            text: tile.entry.code
            size: 12
            font.weight: 800
            color: tile.inkColor
            elide: Text.ElideRight
        }
        Row {
            id: marks
            anchors { top: parent.top; right: parent.right; margins: 5 }
            spacing: 2

            Icon {
                visible: tile.quantity > 0
                name: "inventory_2"
                size: 15
                color: tile.inkColor
            }
            Rectangle {
                visible: tile.selected
                width: 16
                height: 16
                radius: 8
                color: AppColors.accent

                Icon { anchors.centerIn: parent; name: "check"; size: 12; color: AppColors.textOnAccent }
            }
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
}
