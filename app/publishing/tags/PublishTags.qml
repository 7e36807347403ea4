import QtQuick
import QtQuick.Layouts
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

    spacing: 12

    SectionHeading { width: parent.width; symbol: "sell"; text: Texts.translate("publishFieldTags") }
    RowLayout {
        width: parent.width
        spacing: 12

        TonalButton {
            icon.name: "style"
            text: Texts.translate("publishSelectTagsBtn")
            onClicked: section.choose("PresetTagSheet")
        }
        Label {
            Layout.fillWidth: true
            text: section.tags.length > 0 ? Texts.translate("publishTagsChosen", {count: section.tags.length})
                                          : Texts.translate("publishTagsEmptyHint")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    TagInputField {
        width: parent.width
        tags: section.tags
        onClicked: section.choose("TagEntrySheet")
        onRemoved: tag => section.form.set("userTags", section.tags.filter(other => other !== tag))
    }
}
