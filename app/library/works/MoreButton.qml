import QtQuick
import Tessellane.Components

// Opens the menu of a card.
Pressable {
    id: button

    property bool isCompact: false

    text: Texts.translate("moreActions")
    pressedScale: 0.86
    focusRadius: 16
    Accessible.role: Accessible.ButtonMenu

    contentItem: Surface {
        implicitWidth: button.isCompact ? 22 : 28
        implicitHeight: implicitWidth
        radius: width / 2
        color: Qt.alpha(AppColors.cardBackground, 0.92)
        borderWidth: 1
        borderColor: button.hovered ? AppColors.accent : AppColors.border

        Icon {
            anchors.centerIn: parent
            name: "more_horiz"
            size: 16
            color: AppColors.textPrimary
        }
    }
}
