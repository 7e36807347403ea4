import QtQuick
import Tessellane.Components

// A few quiet words to press, within a text or below it.
BareButton {
    id: link

    property color color: AppColors.textSecondary
    property real size: 12

    focusRadius: 4

    contentItem: Item {
        implicitWidth: words.implicitWidth + (link.icon.name ? 18 : 0)
        implicitHeight: words.implicitHeight

        Label {
            id: words
            width: Math.min(implicitWidth, parent.width)
            text: link.text
            size: link.size
            font.weight: 600
            color: link.color
            elide: Text.ElideRight
        }
        Icon {
            anchors { left: words.right; leftMargin: 2; verticalCenter: parent.verticalCenter }
            visible: name !== ""
            name: link.icon.name
            size: 16
            color: link.color
        }
    }
}
