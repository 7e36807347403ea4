import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The tags by which others find the artwork, and two ways to more of them.
Column {
    id: section

    required property PublishForm form

    function choose(sheet: string) {
        Layers.open("Tessellane.Publishing/" + sheet, {tags: form.tags}, tags => { if (tags) form.tags = tags })
    }

    spacing: 10

    SettingTitle { width: parent.width; text: Texts.translate("publishFieldTags") }
    Label {
        width: parent.width
        visible: section.form.tags.length === 0
        text: Texts.translate("publishTagsEmptyHint")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Flow {
        width: parent.width
        visible: section.form.tags.length > 0
        spacing: 8

        Repeater {
            model: section.form.tags
            TagChip {
                required property string modelData
                tag: modelData
                onClicked: section.form.tags = section.form.tags.filter(tag => tag !== modelData)
            }
        }
    }
    Flow {
        width: parent.width
        spacing: 8

        TonalButton {
            icon.name: "style"
            text: Texts.translate("publishSelectTagsBtn")
            onClicked: section.choose("PresetTagSheet")
        }
        OutlinedButton {
            icon.name: "edit"
            text: Texts.translate("publishWriteTags")
            onClicked: section.choose("TagEntrySheet")
        }
    }
}
