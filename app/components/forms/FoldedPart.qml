import QtQuick
import Tessellane.Components

// A part of a form that few need. It unfolds when a field in it has to be corrected.
Column {
    id: part

    default property alias content: body.data
    property string text
    property bool isOpen: false

    width: parent?.width ?? 0
    spacing: 8

    OutlinedButton {
        width: parent.width
        icon.name: part.isOpen ? "expand_less" : "tune"
        text: part.text
        Accessible.checkable: true
        Accessible.checked: part.isOpen
        onClicked: part.isOpen = !part.isOpen
    }
    Column {
        id: body
        width: parent.width
        visible: part.isOpen
        spacing: part.spacing
    }
}
