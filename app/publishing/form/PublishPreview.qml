import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The pattern as others will see it.
Card {
    id: card

    required property PublishForm form

    height: Math.max(picture.height, facts.height) + 24

    Checkerboard {
        id: picture
        x: 12
        y: 12
        width: 122
        height: 122
        radius: 12
        cellSize: 12
        // Light in both themes, as most patterns have dark outlines.
        firstColor: Theme.shade("#F7F2FA", "#D3CCDD")
        secondColor: Theme.shade("#EDE5F5", "#C6BDD3")

        PictureView {
            anchors { fill: parent; margins: 8 }
            image: card.form.picture
            fit: PictureView.Contain
            smooth: false
        }
    }
    Column {
        id: facts
        anchors { left: picture.right; right: parent.right; verticalCenter: parent.verticalCenter; margins: 14 }
        spacing: 8

        Label {
            width: parent.width
            text: Texts.patternName(card.form.document.name)
            size: 16
            font.weight: 800
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Label {
            width: parent.width
            text: [card.form.document.width + "×" + card.form.document.height,
                   Texts.translate("libraryColorCount", {count: card.form.colors.length}),
                   Texts.translate("publishLayersCount", {count: card.form.layerCount})].join(" · ")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Flow {
            width: parent.width
            spacing: 5

            Repeater {
                model: card.form.colors.slice(0, 7)
                Swatch {
                    required property var modelData
                    color: modelData.color
                }
            }
            ToneLabel { visible: card.form.isAnimated; text: "GIF"; textSize: 11 }
            ToneLabel {
                readonly property var tags: card.form.values.userTags
                visible: tags.length > 0
                maximumWidth: 100
                text: "#" + (tags[0] ?? "")
                textSize: 11
            }
        }
    }
}
