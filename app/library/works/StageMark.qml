import QtQuick
import Tessellane.Components

// Tells how far a work is: a dot in its colour with the word or, where there is no room for that, alone.
Surface {
    id: mark

    property string text
    property color inkColor: AppColors.textSecondary
    property bool isDot: false
    property real maximumWidth: Infinity

    width: isDot ? 9 : Math.min(maximumWidth, label.x + label.implicitWidth + 7)
    height: isDot ? 9 : 18
    radius: height / 2
    color: isDot ? inkColor : AppColors.tint(inkColor)

    Rectangle {
        x: 7
        anchors.verticalCenter: parent.verticalCenter
        visible: !mark.isDot
        width: 5
        height: 5
        radius: 2.5
        color: mark.inkColor
    }
    Label {
        id: label
        x: 15
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(implicitWidth, mark.width - x - 6)
        visible: !mark.isDot
        text: mark.text
        size: 10.5
        font.weight: 700
        color: mark.inkColor
        elide: Text.ElideRight
        shrinks: true
    }
    Loader {
        anchors { fill: parent; margins: -4 } // a dot is hard to hit
        active: mark.isDot
        sourceComponent: Item {
            HoverHandler { id: pointer }
            Hint { text: mark.text; shown: pointer.hovered }
        }
    }
}
