import QtQuick
import Tessellane.Components

// Tells how far a work is: in words or, where there is no room for them, by a dot that explains itself.
Surface {
    id: mark

    property string text
    property color inkColor: AppColors.textSecondary
    property bool isDot: false
    property real maximumWidth: Infinity

    width: isDot ? 8 : Math.min(maximumWidth, label.implicitWidth + 14)
    height: isDot ? 8 : 18
    radius: height / 2
    color: isDot ? inkColor : AppColors.tint(inkColor)

    Label {
        id: label
        anchors.centerIn: parent
        width: Math.min(implicitWidth, mark.width - 12)
        visible: !mark.isDot
        text: mark.text
        size: 10.5
        font.weight: 700
        color: mark.inkColor
        elide: Text.ElideRight
        shrinks: true
    }
    Loader {
        anchors.fill: parent
        active: mark.isDot
        sourceComponent: Item {
            HoverHandler { id: pointer }
            Hint { text: mark.text; shown: pointer.hovered }
        }
    }
}
