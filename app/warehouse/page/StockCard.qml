import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Leads to something that can be done with the stock.
PressableCard {
    id: card

    property string description
    property int count: 0
    property bool isMain: false
    readonly property color inkColor: isMain ? "white" : AppColors.textPrimary

    pressedScale: 0.97
    focusRadius: 19
    Accessible.description: description

    contentItem: Surface {
        implicitHeight: Math.max(68, content.implicitHeight + 20)
        radius: 16
        color: AppColors.panelBackground
        gradientColors: card.isMain ? AppColors.mainGradient : []
        gradientEnd: Qt.point(1, 1)
        borderWidth: card.isMain ? 0 : 1
        borderColor: AppColors.border

        RowLayout {
            id: content
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 12 }
            spacing: 10

            Rectangle {
                implicitWidth: 36
                implicitHeight: 36
                radius: 12
                color: card.isMain ? Qt.alpha("white", 0.18) : AppColors.accentSoft

                Icon {
                    anchors.centerIn: parent
                    name: card.icon.name
                    size: 22
                    color: card.isMain ? "white" : AppColors.accentStrong
                }
            }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    size: 14.5
                    font.weight: 700
                    color: card.inkColor
                    wrapMode: Text.Wrap
                }
                Label {
                    Layout.fillWidth: true
                    text: card.description
                    size: 12
                    color: card.isMain ? "white" : AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
            CountBadge { count: card.count; implicitHeight: 20; textSize: 11 }
        }
    }
}
