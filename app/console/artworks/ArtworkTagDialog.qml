import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Publishing

// Gives a work tags and takes them away, each at once.
LayerDialog {
    id: dialog

    required property var artwork

    title: Texts.translate("adminArtworkManageTags")
    preferredWidth: 460
    contentSpacing: 12
    loss: field.text.trim() ? "formLeaveHint" : ""
    actions: TextButton {
        text: Texts.translate("commonClose")
        onClicked: dialog.leave()
    }

    ArtworkTags {
        id: work
        artworkId: dialog.artwork.id
        tags: dialog.artwork.editorialTags
        onAdded: field.clear()
    }
    Label {
        width: parent.width
        text: dialog.artwork.title.trim()
              ? Texts.translate("adminArtworkItemLabel", {title: dialog.artwork.title})
              : Texts.translate("adminTargetArtwork", {id: String(dialog.artwork.id)})
        font.weight: 700
        wrapMode: Text.Wrap
    }
    Label {
        visible: work.tags.length === 0
        text: Texts.translate("adminArtworkNoTags")
        size: 13
        color: AppColors.textSecondary
    }
    Flow {
        width: parent.width
        visible: work.tags.length > 0
        spacing: 8

        Repeater {
            model: work.tags

            TagChip {
                required property string modelData

                tag: modelData
                enabled: !work.changing.running
                onClicked: work.remove(modelData)
            }
        }
    }
    Item {
        width: parent.width
        height: field.height

        TextInputField {
            id: field
            anchors { left: parent.left; right: button.left; rightMargin: 8 }
            focus: true
            placeholderText: Texts.translate("adminArtworkTagNameHint")
            onAccepted: work.add(text)
        }
        FilledButton {
            id: button
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: Texts.translate("adminAdd")
            loading: work.changing.running
            onClicked: work.add(field.text)
        }
    }
}
