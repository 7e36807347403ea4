import QtQuick
import Tessellane.Components

// A shared palette in a list.
PressableCard {
    id: card

    required property var palette
    property string status
    property color statusTone: AppColors.accent
    // A button at the end.
    property Component endButton

    text: palette.name
    focusRadius: 19
    Accessible.description: count.text + (status && ", " + status)

    contentItem: Card {
        implicitHeight: Math.max(preview.height, texts.height) + 24

        Surface {
            id: preview
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 84
            height: 44
            radius: 12
            color: AppColors.panelBackground
            borderWidth: 1
            borderColor: AppColors.border

            NetworkImageView {
                id: picture
                anchors { fill: parent; margins: 6 }
                address: card.palette.preview
                fit: PictureView.Cover
                radius: 8
                opacity: ready ? 1 : 0
                showLoadingIndicator: false
            }
        }
        Column {
            id: texts
            anchors {
                left: preview.right; leftMargin: 14
                right: parent.right; rightMargin: end.active ? end.width + 16 : 14
                verticalCenter: parent.verticalCenter
            }
            spacing: 3

            Label {
                width: parent.width
                text: card.palette.name
                size: 15
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                id: count
                width: parent.width
                text: Texts.translate("editorColorCount", {count: card.palette.colorCount})
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
            ToneLabel {
                visible: text !== ""
                maximumWidth: parent.width
                symbol: "sell"
                text: card.status
                textSize: 10.5
                tone: card.statusTone
            }
        }
    }

    Loader {
        id: end
        anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        active: Boolean(card.endButton)
        sourceComponent: card.endButton
    }
}
