import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Home

// Shows which works have a tag.
Page {
    id: page

    required property string tag

    title: "#" + tag
    breadth: Metrics.Broad

    head: ChoiceChips {
        width: parent.width
        spacing: 10
        options: [{value: "latest", label: Texts.translate("communityTabLatest")},
                  {value: "hot", label: Texts.translate("communityTabHot")}]
        current: tagged.sort
        tick: ChoiceChip.Beside
        onChosen: value => {
            tagged.sort = value
            grid.showStart()
        }
    }

    TaggedArtworks {
        id: tagged
        tag: page.tag
    }
    ArtworkGrid {
        id: grid
        anchors.fill: parent
        focus: true
        list: tagged.works
        columns: width < 560 ? 2 : 3
        margin: page.margin
        gap: 12
        emptyIcon: "search_off"
        emptyTitle: Texts.translate("tagArtworkEmpty")
        delegate: TagArtworkTile {
            required property var modelData

            artwork: modelData
        }
    }
}
