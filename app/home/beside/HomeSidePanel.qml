import QtQuick
import Tessellane.Components
import Tessellane.Home

// What stays in sight beside the own patterns, or beside those of others.
ScrollingColumn {
    id: panel

    property bool besideCommunity: false

    // Keeps the shadows of the cards, and the scroll bar of the patterns off them.
    margin: 8
    spacing: 18
    bottomPadding: 28

    SideCard {
        width: 316
        visible: !panel.besideCommunity
        title: Texts.translate("homeStartTitle")
        symbol: "add_circle"

        StartTiles { width: parent.width; columns: 2 }
    }
    RecentPatternsCard { width: 316; visible: panel.besideCommunity }
    CurrentTaskCard { width: 316 }
    LaterView {
        visible: panel.besideCommunity
        sourceComponent: HotTagsCard { width: 316 }
    }
}
