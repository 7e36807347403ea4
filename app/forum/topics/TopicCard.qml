import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Forum

// A topic in a list, with some of the pictures that belong to it. It opens the page of the topic.
PressableCard {
    id: card

    required property var topic

    text: topic.title
    focusRadius: 16
    Accessible.description: intro.text
    onClicked: Router.push("topicDetail", {topicId: topic.id}, topic)

    contentItem: Card {
        implicitHeight: column.height + 32
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        Column {
            id: column
            x: 16
            y: 16
            width: parent.width - 32
            spacing: 14

            RowLayout {
                width: parent.width
                spacing: 12

                IconBadge { Layout.alignment: Qt.AlignTop; implicitWidth: 40; implicitHeight: 40; symbol: "forum" }
                ColumnLayout {
                    spacing: 3

                    Label {
                        Layout.fillWidth: true
                        text: card.text
                        size: 16
                        font.weight: 800
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                    Label {
                        id: intro
                        Layout.fillWidth: true
                        text: card.topic.intro.trim() || Texts.translate("topicListCardNoIntro")
                        size: 13
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                }
                Icon { name: "chevron_right"; size: 22; color: AppColors.textSecondary }
            }
            TopicPictures { width: parent.width; pictures: card.topic.pictures }
        }
    }
}
