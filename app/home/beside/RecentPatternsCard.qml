import QtQuick
import Tessellane.Components
import Tessellane.Home

// Keeps the two patterns that changed last at hand.
SideCard {
    title: Texts.translate("homeRecentCreations")
    symbol: "auto_awesome"
    failure: recent.patterns.content === PagedList.LoadFailed ? recent.patterns.failure : ""
    trailing: MoreLink {
        text: Texts.translate("more")
        onClicked: Router.go("projects")
    }

    MyPatternList { id: recent; limit: 2 }

    CardColumns {
        width: parent.width
        list: recent.patterns
        visibleHeight: 400
        delegate: RecentPatternRow {
            required property var modelData
            document: modelData
        }
    }
    SideCardMessage {
        width: parent.width
        visible: recent.patterns.content === PagedList.Empty
        symbol: "grid_view"
        title: Texts.translate("assetsEmptyTitle")
        subtitle: Texts.translate("assetsEmptySubtitle")
    }
}
