import QtQuick
import Tessellane.Components

// Tells whether a card is chosen.
Surface {
    id: check

    property bool isSelected: false

    implicitWidth: 28
    implicitHeight: 28
    radius: 14
    color: isSelected ? AppColors.accent : Qt.alpha(AppColors.cardBackground, 0.92)
    borderWidth: 1.4
    borderColor: isSelected ? AppColors.accent : AppColors.textSecondary

    Icon {
        anchors.centerIn: parent
        visible: check.isSelected
        name: "check"
        size: 18
        color: AppColors.textOnAccent
    }
}
