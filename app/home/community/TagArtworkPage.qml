import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Home

// Shows which works have a tag.
Page {
    id: page

    required property string tag

    title: "#" + tag

    TaggedWorks {
        id: tagged
        tag: page.tag
    }
    ChipChoice {
        id: order
        x: 12
        y: 4
        spacing: 10
        options: [{value: "latest", label: Texts.translate("communityTabLatest")},
                  {value: "hot", label: Texts.translate("communityTabHot")}]
        current: tagged.sort
        onChosen: value => {
            tagged.sort = value
            grid.showStart()
        }
    }
    ArtworkGrid {
        id: grid
        anchors { fill: parent; topMargin: order.y + order.height }
        focus: true
        list: tagged.works
        gap: 12
        emptyTitle: Texts.translate("tagArtworkEmpty")
    }
}
