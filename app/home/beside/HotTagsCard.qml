import QtQuick
import Tessellane.Components
import Tessellane.Home

// Narrows the artworks of others to a tag. A second press on it shows all of them again.
SideCard {
    id: card

    readonly property var tags: (Feed.tags.value ?? []).slice(0, 10)

    title: Texts.translate("publishTagHot")
    symbol: "sell"
    failure: tags.length > 0 ? "" : Feed.tags.failure

    Flow {
        width: parent.width
        spacing: 8
        visible: card.tags.length > 0

        Repeater {
            model: card.tags

            ChoiceChip {
                required property var modelData

                text: modelData.displayName
                selected: modelData.tagName === Feed.search.tag
                onClicked: Feed.lookFor({tag: selected ? "" : modelData.tagName})
            }
        }
    }
    SideCardMessage {
        width: parent.width
        visible: card.tags.length === 0 && card.failure === ""
        symbol: "sell"
        title: Texts.translate("homeTagsEmptyTitle")
        subtitle: Texts.translate("homeTagsEmptyMessage")
    }
}
