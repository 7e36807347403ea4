import QtQuick
import Tessellane.Components

// One of a few answers that need an explanation.
PressableCard {
    id: card

    property string description
    property bool isCurrent: false
    property color color: isCurrent ? scheme.accent : scheme.textSecondary

    focusRadius: 15
    Accessible.description: description

    contentItem: Surface {
        implicitHeight: texts.height + 24
        radius: 12
        color: Qt.tint(card.scheme.cardBackground, Qt.alpha(card.color, 0.05))
        borderWidth: 1
        borderColor: card.hovered ? card.color : Qt.alpha(card.color, 0.4)

        Icon {
            id: symbol
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            name: card.icon.name
            size: 24
            color: card.color
        }
        Column {
            id: texts
            anchors { left: symbol.right; right: mark.left; margins: 14; verticalCenter: parent.verticalCenter }
            spacing: 2

            Label {
                width: parent.width
                text: card.text
                size: 14
                font.weight: 700
                color: card.scheme.textPrimary
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: card.description
                size: 12.5
                color: card.scheme.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: mark
            anchors { right: parent.right; rightMargin: width > 0 ? 14 : 0; verticalCenter: parent.verticalCenter }
            name: "check"
            visible: card.isCurrent
            size: 24
            width: visible ? size : 0
            color: card.color
        }
    }
}
