import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Sync

// A deleted work that can be brought back.
Card {
    id: card

    // A TrashItem.
    required property var modelData
    property CloudTrash trash

    width: parent?.width ?? 0
    implicitHeight: content.implicitHeight + 28
    radius: 22

    RowLayout {
        id: content
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 14 }
        spacing: 12

        CloudThumbnail {
            syncId: card.modelData.syncId
            contentHash: card.modelData.contentHash
        }
        ColumnLayout {
            spacing: 3

            Label {
                Layout.fillWidth: true
                text: card.modelData.title ? Texts.patternName(card.modelData.title) : "—"
                size: 14
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                text: `${card.modelData.width}×${card.modelData.height} · `
                      + Texts.formatBytes(card.modelData.sizeBytes)
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
            Flow {
                Layout.fillWidth: true
                spacing: 8

                Label {
                    width: Math.min(implicitWidth, parent.width)
                    visible: !!card.modelData.deletedAt
                    text: Texts.translate("syncTrashDeletedAt", {time: PlainTimes.moment(card.modelData.sentDeletion)})
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
                Surface {
                    implicitWidth: daysLeft.implicitWidth + 14
                    implicitHeight: daysLeft.implicitHeight + 4
                    radius: height / 2
                    color: Qt.alpha(AppColors.warning, 0.14)

                    Label {
                        id: daysLeft
                        anchors.centerIn: parent
                        text: Texts.translate("syncTrashRemainDays", {count: card.trash.daysLeft(card.modelData)})
                        size: 11
                        font.weight: 700
                        color: AppColors.warning
                    }
                }
            }
        }
        FilledButton {
            icon.name: "restore"
            text: Texts.translate("syncTrashRestore")
            textSize: 12.5
            loading: card.trash.restoring.subjects.includes(card.modelData.syncId)
            onClicked: card.trash.restore(card.modelData)
        }
    }
}
