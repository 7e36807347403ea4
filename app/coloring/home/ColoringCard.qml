import QtQuick
import Tessellane.Coloring
import Tessellane.Community
import Tessellane.Components

// A work that can be coloured, or is. Its own lines follow its name.
PressableCard {
    id: card

    // A ColoringRecord, or an ArtworkSummary.
    required property var work
    property int difficulty: 0
    property bool isCompleted: false
    default property alias lines: texts.data

    signal menuWanted()

    text: work.title.trim() || "—"
    focusRadius: 12
    Accessible.description: isCompleted ? Texts.translate("coloringHomeCompleted") : ""
    Keys.onMenuPressed: menuWanted()
    onPressAndHold: menuWanted()

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: card.menuWanted() }

    contentItem: Card {
        implicitHeight: cover.height + texts.height + 24
        radius: 12
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        ArtworkCover {
            id: cover
            x: 6
            y: 6
            width: parent.width - 12
            height: width
            radius: 8
            artwork: ({previewUrl: card.work.coloringPreviewUrl || card.work.previewUrl})
        }
        Rectangle {
            x: 14
            y: 14
            visible: card.isCompleted
            width: badge.width + 14
            height: 20
            radius: 10
            color: "#0B7F59"

            Row {
                id: badge
                anchors.centerIn: parent
                spacing: 3

                Icon { anchors.verticalCenter: parent.verticalCenter; name: "check"; size: 12; color: "white" }
                Label {
                    text: Texts.translate("coloringHomeCompleted")
                    size: 11
                    font.weight: 700
                    color: "white"
                }
            }
        }
        DifficultyStars {
            anchors { right: cover.right; bottom: cover.bottom; margins: 8 }
            level: card.difficulty
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 10; topMargin: 8 }
            spacing: 4

            Label {
                width: parent.width
                text: card.text
                size: 13
                leading: 1.35
                font.weight: 600
                elide: Text.ElideRight
            }
            Label {
                width: parent.width
                text: [ArtworkLooks.sizeText(card.work), ArtworkLooks.colorText(card.work)].filter(Boolean).join(" · ")
                size: 11
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
    }
}
