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
    default property alias lines: face.lines

    signal menuWanted()

    text: work.title.trim() || "—"
    focusRadius: 12
    Accessible.description: isCompleted ? Texts.translate("coloringHomeCompleted") : ""
    Keys.onMenuPressed: menuWanted()
    onPressAndHold: menuWanted()

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: card.menuWanted() }

    contentItem: ArtworkFace {
        id: face
        borderColor: card.hovered ? AppColors.accent : AppColors.border
        artwork: ({previewUrl: card.work.coloringPreviewUrl || card.work.previewUrl})
        title: card.text
        marks: [
            Rectangle {
                x: 8
                y: 8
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
            },
            DifficultyStars {
                anchors { right: parent?.right; bottom: parent?.bottom; margins: 8 }
                level: card.difficulty
            }
        ]

        Label {
            width: parent.width
            text: [ArtworkLooks.sizeText(card.work), ArtworkLooks.colorText(card.work)].filter(Boolean).join(" · ")
            size: 11
            color: AppColors.textSecondary
            elide: Text.ElideRight
        }
    }
}
