import QtQuick
import QtQuick.Layouts
import Tessellane.Coloring
import Tessellane.Components

// A work that the user colours, and how far he is.
ColoringCard {
    id: card

    // A ColoringRecord.
    required property var modelData
    required property ColoringHome home
    readonly property real progress: work.progress()

    work: modelData
    isCompleted: work.isCompleted()
    onClicked: Router.push(isCompleted ? "coloringCompletion" : "coloringWorkspace", {artworkId: work.artworkId})
    onMenuWanted: Layers.confirm({title: Texts.translate("coloringHomeDeleteRecord"),
                                  message: Texts.translate("coloringHomeDeleteConfirm", {title: text}),
                                  confirmLabel: Texts.translate("commonDelete"), destructive: true},
                                 () => home.remove(work))

    Rectangle {
        width: parent.width
        height: 5
        radius: 2.5
        color: AppColors.panelBackground

        Rectangle {
            width: card.progress > 0 ? Math.max(height, card.progress * parent.width) : 0
            height: parent.height
            radius: 2.5
            color: card.isCompleted ? "#10B981" : ColoringLooks.play
        }
    }
    RowLayout {
        width: parent.width
        spacing: 6

        Label {
            text: `${card.isCompleted ? 100 : Math.floor(card.progress * 100)}%`
            size: 12
            font.weight: 700
            color: card.isCompleted ? ColoringLooks.done : AppColors.textPrimary
        }
        Label {
            Layout.fillWidth: true
            text: Texts.age(card.work.lastPlayedAt, Infinity)
            size: 11
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignRight
            elide: Text.ElideRight
        }
    }
}
