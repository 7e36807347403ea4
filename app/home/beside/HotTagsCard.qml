import QtQuick
import Tessellane.Components
import Tessellane.Home

// Narrows the artworks of others to a tag. A second press on it shows all of them again.
SideCard {
    id: card

    // Their names, the most used one first.
    property var tags: []
    property string selectedTag

    title: Texts.translate("publishTagHot")
    symbol: "sell"

    Flow {
        width: parent.width
        spacing: 8
        visible: card.tags.length > 0

        Repeater {
            model: card.tags.filter(tag => tag.trim() !== "").slice(0, 10)

            ChoiceChip {
                required property string modelData

                text: modelData
                selected: modelData === card.selectedTag
                onClicked: card.selectedTag = selected ? "" : modelData
            }
        }
    }
    SideCardMessage {
        width: parent.width
        visible: card.tags.length === 0
        symbol: "sell"
        title: Texts.translate("homeTagsEmptyTitle")
        subtitle: Texts.translate("homeTagsEmptyMessage")
    }
}
