import QtQuick
import Tessellane.Components

// Tells how far a work is: in words or, where there is no room for them, by a symbol that explains itself.
Surface {
    id: mark

    property string text
    property color inkColor: AppColors.textSecondary
    // Stands in place of the words.
    property string symbol
    property real maximumWidth: Infinity

    width: symbol ? 13 : Math.min(maximumWidth, label.implicitWidth + 14)
    height: symbol ? 13 : 18
    radius: height / 2
    color: symbol ? "transparent" : AppColors.tint(inkColor)

    Label {
        id: label
        anchors.centerIn: parent
        width: Math.min(implicitWidth, mark.width - 12)
        visible: !mark.symbol
        text: mark.text
        size: 10.5
        font.weight: 700
        color: mark.inkColor
        elide: Text.ElideRight
        shrinks: true
    }
    Loader {
        anchors.fill: parent
        active: mark.symbol !== ""
        sourceComponent: Icon {
            name: mark.symbol
            size: 13
            color: mark.inkColor

            HoverHandler { id: pointer }
            Hint { text: mark.text; shown: pointer.hovered }
        }
    }
}
