import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components

// What somebody has made after a work, which it leads to.
PressableCard {
    id: card

    // A HomeworkSubmission.
    required property var modelData

    text: modelData.content.trim() || Texts.translate("homepageHomeworkWordless")
    focusRadius: 16
    Accessible.description: age.text
    onClicked: Router.push("artworkDetail", {artworkId: modelData.artworkId})

    ShownHomework { id: shown; record: card.modelData }

    contentItem: Card {
        implicitHeight: 128
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        Surface {
            id: photo
            x: 12
            y: 12
            width: 104
            height: 104
            radius: 12
            color: AppColors.panelBackground

            Icon {
                anchors.centerIn: parent
                visible: !card.modelData.cover
                name: "photo"
                size: 32
                color: AppColors.textSecondary
            }
            Loader {
                anchors.fill: parent
                active: card.modelData.cover !== ""
                sourceComponent: NetworkImageView { address: card.modelData.cover; radius: 12 }
            }
        }
        ColumnLayout {
            anchors { fill: parent; margins: 12; leftMargin: 128 }
            spacing: 6

            RowLayout {
                spacing: 8

                Badge {
                    visible: card.modelData.isFeatured
                    text: Texts.translate("homeworkAuthorFeatured") + " ★"
                    tone: AppColors.warning
                }
                Label { id: age; text: shown.age; size: 12; color: AppColors.textSecondary }
            }
            Label {
                Layout.fillWidth: true
                text: card.text
                leading: 1.35
                wrapMode: Text.Wrap
                maximumLineCount: 3
                elide: Text.ElideRight
            }
            Item { Layout.fillHeight: true }
            RowLayout {
                spacing: 4

                component Fact: Label { size: 12; color: AppColors.textSecondary }

                Icon {
                    visible: beads.visible
                    name: "grid_view"
                    size: 14
                    color: AppColors.textSecondary
                }
                Fact {
                    id: beads
                    Layout.rightMargin: 10
                    visible: card.modelData.totalBeads > 0
                    text: Texts.translate("homeworkBeadCount", {count: card.modelData.totalBeads})
                }
                Icon {
                    name: card.modelData.isLiked ? "favorite" : "favorite_border"
                    size: 14
                    color: AppColors.textSecondary
                }
                Fact { text: card.modelData.likesCount }
            }
        }
    }
}
