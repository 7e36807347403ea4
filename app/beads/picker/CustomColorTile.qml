import QtQuick
import Tessellane.Beads
import Tessellane.Components

// A colour of an own system: press it to change it, and write its code below.
Item {
    id: tile

    required property string hex
    property alias code: field.text
    // Whether the keyboard has come here.
    readonly property bool isSought: swatch.visualFocus || remover.visualFocus || field.activeFocus

    signal pressed()
    signal removed()

    function seekRemover() { remover.forceActiveFocus(Qt.TabFocusReason) }

    BareButton {
        id: swatch
        anchors { top: parent.top; bottom: field.top; bottomMargin: 6 }
        width: parent.width
        focusRadius: 13
        text: Texts.translate("beadCustomPickColor")
        Accessible.description: tile.hex
        onClicked: tile.pressed()

        contentItem: Surface {
            radius: 10
            color: tile.hex
            borderWidth: 1
            borderColor: AppColors.border
        }
    }
    IconButton {
        id: remover
        anchors { top: parent.top; right: parent.right; margins: 4 }
        implicitWidth: 28
        implicitHeight: 28
        icon.name: "close"
        iconSize: 16
        color: Ink.on(tile.hex)
        fillColor: Qt.alpha(color, 0.12)
        text: Texts.translate("beadCustomRemove")
        onClicked: tile.removed()
    }
    BeadCodeField {
        id: field
        anchors.bottom: parent.bottom
        width: parent.width
    }
}
