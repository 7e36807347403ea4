import QtQuick
import Tessellane.Components
import Tessellane.Home

// Keeps the two patterns that changed last at hand.
SideCard {
    title: Texts.translate("homeRecentCreations")
    symbol: "auto_awesome"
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
    Label {
        width: parent.width
        visible: recent.patterns.content === PagedList.LoadFailed
        text: Texts.translate(recent.patterns.failure || "artworkLoadFailed")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
