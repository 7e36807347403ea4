import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The bar that the options of a tool lie on. They flow onto further lines where one is too short. All of them have
// the same height, so that they stand on one line whatever they show.
Rectangle {
    id: panel

    default property alias options: flow.data
    // A symbol at the start.
    property string symbol

    implicitHeight: flow.implicitHeight + 8
    color: AppColors.cardBackground

    Flow {
        id: flow
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 12 }
        spacing: 8
        onPositioningComplete: {
            const shown = Array.from(children).filter(option => option.visible && option.width > 0)
            shown.forEach((option, place) => {
                if (option instanceof OptionGroupDivider)
                    option.isBetween = shown[place - 1]?.y === option.y && shown[place + 1]?.y === option.y
            })
        }

        Icon { visible: name !== ""; name: panel.symbol; size: 16; height: 32; color: AppColors.accent }
    }
}
