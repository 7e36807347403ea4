import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Tells how long deleted works can be brought back.
Card {
    id: card

    property int days
    // Undefined while nobody knows.
    property var total

    width: parent?.width ?? 0
    implicitHeight: content.implicitHeight + 32
    radius: 22

    ColumnLayout {
        id: content
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 16 }
        spacing: 12

        RowLayout {
            spacing: 12

            IconBadge {
                Layout.alignment: Qt.AlignTop
                implicitWidth: 40
                implicitHeight: 40
                radius: 20
                symbol: "restore_from_trash"
            }
            ColumnLayout {
                spacing: 3

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("syncTrashProtectTitle", {days: card.days})
                    size: 15
                    font.weight: 800
                    wrapMode: Text.Wrap
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("syncTrashIntro", {days: card.days})
                    size: 13
                    leading: 1.45
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
        }
        Flow {
            Layout.fillWidth: true
            spacing: 8

            Repeater {
                model: [
                    {icon: "inventory_2", hidden: card.total === undefined,
                     text: Texts.translate("syncTrashTotal", {count: card.total ?? 0})},
                    {icon: "schedule", text: Texts.translate("syncTrashRetentionChip", {days: card.days})}
                ].filter(chip => !chip.hidden)

                Surface {
                    id: chip

                    required property var modelData

                    implicitWidth: words.implicitWidth + 42
                    implicitHeight: 28
                    radius: 14
                    color: Qt.alpha(AppColors.textSecondary, 0.08)

                    Icon {
                        x: 10
                        anchors.verticalCenter: parent.verticalCenter
                        name: chip.modelData.icon
                        size: 16
                        color: AppColors.textSecondary
                    }
                    Label {
                        id: words
                        x: 31
                        anchors.verticalCenter: parent.verticalCenter
                        text: chip.modelData.text
                        size: 12
                        font.weight: 600
                        color: AppColors.textSecondary
                    }
                }
            }
        }
    }
}
