import QtQuick
import Tessellane.Components

// A figure and what it counts. With a symbol, it leads to more about it.
PressableCard {
    id: figure

    property string label
    property real value: 0
    property string symbol

    pressedScale: 0.97
    focusRadius: 15
    text: label
    Accessible.description: Texts.formatThousands(value)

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

                Label {
                    id: number
                    width: parent.width - 18
                    text: Texts.formatThousands(figure.value)
                    size: 16
                    font.weight: 800
                    fontSizeMode: Text.HorizontalFit
                    minimumPointSize: 6
                    color: AppColors.accentStrong
                }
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
