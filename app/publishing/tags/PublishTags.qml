import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The tags by which others find the artwork, and two ways to more of them.
Column {
    id: section

    required property PublishForm form
    readonly property var tags: form.values.userTags

    function choose(sheet: string) {
        Layers.open("Tessellane.Publishing/" + sheet, {tags}, tags => { if (tags) form.set("userTags", tags) })
    }

    spacing: 10

    SettingTitle { width: parent.width; text: Texts.translate("publishFieldTags") }
    Label {
        width: parent.width
        text: section.tags.length > 0 ? Texts.translate("publishTagsChosen", {count: section.tags.length})
                                      : Texts.translate("publishTagsEmptyHint")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Flow {
        width: parent.width
        visible: section.tags.length > 0
        spacing: 8

        Repeater {
            model: section.tags
            TagChip {
                required property string modelData
                tag: modelData
                onClicked: section.form.set("userTags", section.tags.filter(tag => tag !== modelData))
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
