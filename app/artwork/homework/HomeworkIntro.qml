import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Tells what a homework is for, and which work this one belongs to.
Card {
    id: intro

    required property HomeworkForm form
    required property string artworkTitle
    required property string authorName

    implicitHeight: column.height + 32

    Column {
        id: column
        x: 16
        y: 16
        width: parent.width - 2 * x
        spacing: 14

        Row {
            width: parent.width
            spacing: 12

            IconBadge {
                id: camera
                implicitWidth: 44
                implicitHeight: 44
                radius: 14
                symbol: "photo_camera"
                tone: HomeworkColors.ink
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - camera.width - parent.spacing
                spacing: 2

                Label {
                    width: parent.width
                    text: Texts.translate(intro.form.isUpdate ? "homeworkIntroEditTitle" : "homeworkIntroPublishTitle")
                    size: 16
                    font.weight: 800
                    wrapMode: Text.Wrap
                }
                Label {
                    width: parent.width
                    text: Texts.translate(intro.form.isUpdate ? "homeworkIntroEditDescription"
                                                              : "homeworkIntroPublishDescription")
                    size: 13
                    leading: 1.4
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
        }
        Surface {
            width: parent.width
            height: work.height + 24
            radius: 12
            color: AppColors.panelBackground

            Column {
                id: work
                x: 14
                y: 12
                width: parent.width - 2 * x
                spacing: 4

                Label {
                    width: parent.width
                    text: intro.artworkTitle.trim() || Texts.translate("artworkUntitled")
                    font.weight: 700
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Label {
                    width: parent.width
                    visible: intro.authorName.trim() !== ""
                    text: Texts.translate("homeworkAuthorPrefix", {name: intro.authorName})
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
        }
        HomeworkFacts { width: parent.width; piece: intro.form.piece }
    }
}
