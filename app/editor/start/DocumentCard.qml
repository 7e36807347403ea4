import QtQuick
import Tessellane.Components
import Tessellane.Editor

// A document of the library: its picture, its name and its size.
PressableCard {
    id: card

    required property var document

    text: document.name || Texts.translate("canvasDefaultName")
    focusRadius: 17
    Accessible.description: sizeLabel.text

    DocumentThumbnail {
        id: thumbnail
        document: card.document
    }

    contentItem: Card {
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        CheckerBackground {
            anchors { left: parent.left; right: parent.right; top: parent.top; bottom: texts.top; margins: 8 }
            radius: 10

            PictureView {
                anchors { fill: parent; margins: 8 }
                image: thumbnail.image
                fit: PictureView.Contain
                smooth: false
            }
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 12; topMargin: 0 }
            spacing: 2

            Label {
                width: parent.width
                text: card.text
                size: 14
                leading: 1.3
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                id: sizeLabel
                width: parent.width
                text: card.document.width + " × " + card.document.height
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
    }
}
