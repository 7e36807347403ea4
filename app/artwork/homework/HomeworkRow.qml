import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// One homework in a list.
PressableCard {
    id: row

    // A HomeworkSubmission.
    required property var modelData
    // The one that the reader has come for.
    property bool highlighted: false
    readonly property string name: modelData.user?.displayName || Texts.translate("commonBeadFriend")
    readonly property string facts: [
        modelData.spentSeconds > 0
            && Texts.translate("homeworkElapsed", {duration: PlainTimes.workTime(modelData.spentSeconds)}),
        modelData.totalBeads > 0
            && Texts.translate("homeworkBeadCount", {count: modelData.totalBeads})
    ].filter(fact => fact).join(" · ")
    readonly property string words: modelData.content.trim()
        || (facts ? Texts.translate("homeworkSubmittedSummaryWith", {detail: facts})
                  : Texts.translate("homeworkSubmittedSummary"))

    text: name
    horizontalPadding: 8
    verticalPadding: 10
    focusRadius: 14
    focusGap: 8 // around the room at its sides, too
    Accessible.description: words

    ShownHomework { id: shown; record: row.modelData }
    Surface {
        z: -1
        anchors.fill: parent
        visible: row.highlighted
        radius: 14
        color: AppColors.warningSoft
    }

    contentItem: RowLayout {
        spacing: 10

        UserAvatar {
            Layout.alignment: Qt.AlignTop
            implicitWidth: 40
            user: row.modelData.user ?? {username: row.name}

            AuthorStar { visible: row.modelData.isAuthorWork }
        }
        ColumnLayout {
            Layout.fillWidth: true
            Layout.alignment: Qt.AlignTop
            spacing: 3

            Label {
                Layout.fillWidth: true
                text: row.name
                size: 12
                font.weight: 700
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                text: row.words
                size: 14
                leading: 1.4
                wrapMode: Text.Wrap
                maximumLineCount: 4
                elide: Text.ElideRight
            }
            Flow {
                Layout.fillWidth: true
                spacing: 8

                Label {
                    height: 28
                    visible: text !== ""
                    text: shown.age
                    size: 12
                    color: AppColors.textSecondary
                }
                Icon {
                    height: 28
                    visible: row.modelData.isFeatured
                    name: "star"
                    size: 16
                    color: Theme.shade("#D69A1E", "#E0B050")
                    Accessible.role: Accessible.StaticText
                    Accessible.name: Texts.translate("homeworkAuthorFeatured")
                }
                HomeworkLike { focusPolicy: Qt.ClickFocus; shown: shown }
                TextLink {
                    height: 28
                    focusPolicy: Qt.ClickFocus
                    topPadding: (height - implicitContentHeight) / 2
                    text: Texts.translate("commentSectionTitle")
                    onClicked: row.clicked()
                }
            }
        }
        NetworkImageView {
            Layout.preferredWidth: 64
            Layout.preferredHeight: 64
            visible: address !== ""
            address: row.modelData.cover
            radius: 12

            Surface {
                anchors { right: parent.right; bottom: parent.bottom; margins: 4 }
                width: more.implicitWidth + 10
                height: more.implicitHeight + 4
                visible: row.modelData.photoCount > 1
                radius: height / 2
                color: "#B52A2928"

                Label {
                    id: more
                    anchors.centerIn: parent
                    text: "+" + (row.modelData.photoCount - 1)
                    size: 11
                    font.weight: 700
                    color: "white"
                }
            }
        }
        Icon { name: "chevron_right"; size: 18; color: AppColors.textSecondary }
    }
}
