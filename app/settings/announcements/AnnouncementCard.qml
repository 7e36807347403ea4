import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Settings

// The beginning of an announcement.
PressableCard {
    id: card

    required property var announcement

    focusRadius: 17
    text: announcement.title
    Accessible.description: [content.text, day.text].filter(Boolean).join(", ")

    contentItem: Card {
        implicitHeight: row.implicitHeight + 32
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        RowLayout {
            id: row
            anchors { fill: parent; margins: 16 }
            spacing: 10

            AnnouncementDot {
                Layout.alignment: Qt.AlignTop
                Layout.topMargin: 6
                type: card.announcement.type
            }
            ColumnLayout {
                spacing: 6

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    font.weight: 700
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Label {
                    id: content
                    Layout.fillWidth: true
                    visible: text !== ""
                    text: card.announcement.content
                    size: 13
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                    maximumLineCount: 4
                    elide: Text.ElideRight
                }
                Label {
                    id: day
                    text: card.announcement.day
                    size: 12
                    color: AppColors.textSecondary
                }
            }
            NetworkImageView {
                Layout.preferredWidth: 72
                Layout.preferredHeight: 72
                visible: address !== ""
                radius: 8
                address: card.announcement.imageUrl ?? ""
            }
        }
    }
}
