import QtQuick
import Tessellane.Components

// A colour to filter by.
Pressable {
    id: swatch

    required property string color
    property int count: 0
    property bool isSelected: false

    text: color + " · " + count
    focusRadius: 20
    hoverEnabled: true
    Accessible.checkable: true
    Accessible.checked: isSelected

    contentItem: Surface {
        implicitWidth: 36
        implicitHeight: 36
        radius: 18
        color: swatch.color
        borderWidth: swatch.isSelected ? 3 : 1
        borderColor: swatch.isSelected ? AppColors.accent : Qt.alpha(AppColors.textPrimary, 0.25)

        Icon {
            anchors.centerIn: parent
            visible: swatch.isSelected
            name: "check"
            size: 18
            color: Ink.on(parent.color)
        }
    }
    Hint { text: swatch.text; shown: swatch.hovered || swatch.visualFocus }
}
