import QtQuick
import Tessellane.Components
import Tessellane.Library

// A work on a piece of paper, with what it is called below. Those on this device and the published ones look alike.
PressableCard {
    id: card

    // Its place among the others, which only changes how its tape sticks.
    property int number: 0
    // A number from 0 to 3 that stays the same for the work.
    property int tint: 0
    property string sizeText
    // Its age, or whatever else is worth knowing, and the symbol for it.
    property string detail
    property string detailSymbol: "schedule"
    property string stageText
    property color stageColor: AppColors.textSecondary
    property bool isSelected: false

    // The picture, and remarks on it.
    property alias paper: paper.data
    // Where there is room for remarks beside the size.
    readonly property alias sizeX: size.x
    // What these take below the picture, which they would cut in half.
    readonly property real footRoom: size.height + (isCompact ? 9 : 11)
    readonly property bool isCompact: width < 150

    implicitHeight: Math.round(1.18 * width) + 8
    focusRadius: 20
    pressedScale: 0.97
    dims: false
    Accessible.description: sizeText + " " + stageText

    contentItem: Card {
        radius: 18
        borderWidth: card.isSelected ? 2 : 1
        borderColor: card.isSelected || card.hovered ? AppColors.accent : AppColors.border

        Surface {
            id: paper
            anchors { left: parent.left; right: parent.right; top: parent.top; bottom: texts.top; margins: 7 }
            anchors.bottomMargin: card.isCompact ? 5 : 7
            radius: 13
            // Light in both themes, because most patterns have dark outlines.
            color: Theme.shade(["#FFF3D8", "#F2E9FF", "#E7F3FF", "#ECF7E4"][card.tint],
                               ["#DDD0B4", "#CFC5DE", "#C3D0DC", "#C9D5C0"][card.tint])

            CardBadge {
                id: size
                anchors { right: parent.right; bottom: parent.bottom; margins: 6 }
                z: 1
                isCompact: card.isCompact
                icon: "aspect_ratio"
                text: card.sizeText
            }
        }
        TapeStrip {
            x: 12
            y: -5
            number: card.number
            width: card.isCompact ? 34 : 44
            height: card.isCompact ? 11 : 13
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            anchors.leftMargin: card.isCompact ? 9 : 12
            anchors.rightMargin: anchors.leftMargin
            anchors.bottomMargin: card.isCompact ? 8 : 11
            spacing: card.isCompact ? 2 : 4

            Label {
                width: parent.width
                text: card.text
                size: card.isCompact ? 12.5 : 14
                leading: 1.3
                font.weight: 800
                elide: Text.ElideRight
            }
            Item {
                width: parent.width
                height: card.isCompact ? 13 : 18

                Loader {
                    id: symbol
                    anchors.verticalCenter: parent.verticalCenter
                    active: card.detailSymbol !== "" && age.implicitWidth + 16 <= stage.x - 6 // the words go first
                    sourceComponent: Icon {
                        name: card.detailSymbol
                        size: card.isCompact ? 11 : 13
                        color: AppColors.textSecondary
                    }
                }
                Label {
                    id: age
                    anchors { left: parent.left; right: stage.left; rightMargin: 6 }
                    anchors.leftMargin: symbol.active ? symbol.width + 3 : 0
                    anchors.verticalCenter: parent.verticalCenter
                    text: card.detail
                    size: card.isCompact ? 10 : 11.5
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                    shrinks: true
                }
                StageMark {
                    id: stage
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    visible: text !== ""
                    maximumWidth: visible ? parent.width * 0.6 : 0
                    isDot: card.isCompact
                    inkColor: card.stageColor
                    text: card.stageText
                }
            }
        }
    }
}
