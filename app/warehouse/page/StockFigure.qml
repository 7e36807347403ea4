import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// A figure and what it counts. With a symbol, it leads to more about it.
PressableCard {
    id: figure

    property string label
    property alias value: number.value
    property alias unit: number.unit
    property string symbol

    pressedScale: 0.97
    focusRadius: 15
    text: label
    Accessible.description: number.text

    contentItem: Surface {
        implicitWidth: 90
        implicitHeight: texts.height + 14
        radius: 12
        color: AppColors.panelBackground

        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
            anchors.leftMargin: 10
            anchors.rightMargin: 8
            spacing: 1

            Label {
                width: parent.width
                text: figure.label
                size: 11
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Item {
                width: parent.width
                height: number.height

                CountWithUnit { id: number; width: parent.width - 18; size: 16 }
                Icon {
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    name: figure.symbol
                    size: 16
                    color: AppColors.textSecondary
                }
            }
        }
    }
}
