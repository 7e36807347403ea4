import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Creation

// A photo that the server has no time for yet.
Card {
    id: card

    // A LocalConvertTask.
    required property var task
    required property int place

    implicitHeight: Math.max(88, texts.implicitHeight + 24)

    RowLayout {
        anchors { fill: parent; margins: 12 }
        spacing: 12

        Item {
            Layout.preferredWidth: 64
            Layout.preferredHeight: 64

            PictureView { anchors.fill: parent; radius: 10; image: card.task.picture }
            ProBadge { visible: card.task.isPro }
        }
        ColumnLayout {
            id: texts
            spacing: 4

            Label {
                Layout.fillWidth: true
                text: AiJobLooks.titleOf({kind: 2, width: card.task.width, height: card.task.height})
                font.weight: 700
                wrapMode: Text.Wrap
            }
            ToneLabel {
                text: card.task.failure ? Texts.translate("aiConvertRefused")
                                        : Texts.translate("aiConvertQueuePosition", {pos: card.place})
                tone: card.task.failure ? AppColors.danger : AppColors.warning
            }
            Label {
                Layout.fillWidth: true
                text: card.task.failure ? Texts.translate(card.task.failure)
                                        : AiJobLooks.timeOf({submittedAt: card.task.createdAt})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        TextButton {
            visible: card.task.failure !== ""
            text: Texts.translate("artworkRetry")
            onClicked: LocalConvertQueue.retry()
        }
        IconButton {
            icon.name: "close"
            text: Texts.translate("aiConvertDontSend")
            onClicked: {
                Layers.showToast(Texts.translate("commonActionSuccess"))
                LocalConvertQueue.remove(card.task.id)
            }
        }
    }
}
