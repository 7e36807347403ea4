import QtQuick
import Tessellane.Components

// Tells which beads patterns are adapted to. Only the brand that the user works with can be meant.
Card {
    id: card

    property string target

    height: texts.height + 28

    Icon {
        id: symbol
        x: 16
        anchors.verticalCenter: parent.verticalCenter
        name: "palette"
        size: 22
        color: AppColors.accent
    }
    Column {
        id: texts
        anchors { left: symbol.right; right: lock.left; margins: 12; verticalCenter: parent.verticalCenter }
        spacing: 2

        Label { width: parent.width; text: Texts.translate("beadAdaptTargetSystem"); size: 12; color: AppColors.textSecondary }
        Label {
            width: parent.width
            text: card.target || Texts.translate("beadLoading")
            size: 15
            font.weight: 700
            wrapMode: Text.Wrap
        }
    }
    Icon {
        id: lock
        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        name: "lock"
        size: 18
        color: AppColors.textSecondary
    }
}
