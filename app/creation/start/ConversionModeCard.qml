import QtQuick
import Tessellane.Components

// A way to go on, with a word about what it costs.
PressableCard {
    id: card

    required property string badge
    required property string description
    // From the upper left corner to the lower right one.
    required property var iconColors

    focusRadius: 19
    Accessible.description: `${badge}. ${description}`

    contentItem: Surface {
        implicitHeight: Math.max(44, texts.height) + 32
        radius: 16
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: card.hovered ? card.iconColors[0] : AppColors.border

        Surface {
            id: tile
            anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter }
            width: 44
            height: 44
            radius: 14
            gradientColors: card.iconColors
            gradientEnd: Qt.point(1, 1)

            Icon {
                anchors.centerIn: parent
                name: card.icon.name
                color: AppColors.textOnAccent
            }
        }
        Column {
            id: texts
            anchors { left: tile.right; right: arrow.left; margins: 14; verticalCenter: parent.verticalCenter }
            spacing: 4

            Flow {
                width: parent.width
                spacing: 8

                Label {
                    text: card.text
                    size: 16
                    font.weight: 800
                }
                Surface {
                    width: word.width + 16
                    height: 22
                    radius: 11
                    color: AppColors.tint(card.iconColors[0])
                    borderWidth: 1
                    borderColor: Qt.alpha(card.iconColors[0], 0.4)

                    Label {
                        id: word
                        anchors.centerIn: parent
                        text: card.badge
                        size: 12
                        font.weight: 700
                        color: card.iconColors[0]
                    }
                }
            }
            Label {
                width: parent.width
                text: card.description
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            name: "arrow_forward"
            size: 20
            color: AppColors.textSecondary
        }
    }
}
