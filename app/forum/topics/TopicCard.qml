import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Forum

// A topic in a list, with some of the pictures that belong to it. It opens the page of the topic.
BlockPressable {
    id: card

    required property var topic

    implicitHeight: column.height + 32
    depth: 4
    inkColor: AppColors.accent
    text: topic.title
    Accessible.description: intro.text
    onClicked: Router.push("topicDetail", {topicId: topic.id}, topic)

    Column {
        id: column
        x: 16
        y: 16
        width: parent.width - 32
        spacing: 14

        RowLayout {
            width: parent.width
            spacing: 12

            TriColorMarker { Layout.alignment: Qt.AlignTop; Layout.topMargin: 6; size: 10 }
            ColumnLayout {
                spacing: 4

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    size: 16
                    font.weight: 900
                    color: BlockColors.ink
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Label {
                    id: intro
                    Layout.fillWidth: true
                    text: card.topic.intro.trim() || Texts.translate("topicListCardNoIntro")
                    size: 13
                    color: BlockColors.softInk
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
            }
            Icon { name: "chevron_right"; size: 22; color: BlockColors.ink }
        }
        TopicPictures { width: parent.width; pictures: card.topic.pictures }
    }
}
