import QtQuick
import Tessellane.Components
import Tessellane.Console

// What a user has done in the program. Earlier entries come when they are asked for.
AccountSection {
    id: section

    required property Footprints footprints
    readonly property PagedList list: footprints.entries

    symbol: "timeline"
    title: Texts.translate("adminFootprints")
    hint: Texts.translate("adminFootprintCount", {count: footprints.total})
    emptyText: list.content === PagedList.Empty ? Texts.translate("adminFootprintEmpty") : ""
    tools: IconButton {
        icon.name: "refresh"
        text: Texts.translate("commonRefresh")
        loading: section.list.refreshing
        onClicked: section.list.refresh()
    }

    Card {
        width: parent.width
        implicitHeight: column.height + 16

        Column {
            id: column
            x: 14
            y: 8
            width: parent.width - 28

            Repeater {
                model: section.list
                BehaviorFootprintRow { width: column.width }
            }
            Item {
                width: parent.width
                height: 48
                visible: section.list.content === PagedList.FirstLoading

                LoadingAnimation { anchors.centerIn: parent }
            }
            LoadFailedView {
                width: parent.width
                visible: section.list.content === PagedList.LoadFailed
                failure: section.list.failure
                onRetry: section.list.refresh()
            }
            LoadMoreFooter {
                width: parent.width
                status: section.list.content !== PagedList.Items || section.list.loadMoreStatus === PagedList.NoMore
                    ? PagedList.Hidden : section.list.loadMoreStatus
                onRetry: section.list.loadMore()
            }
            TextButton {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: section.list.content === PagedList.Items && section.list.loadMoreStatus === PagedList.Hidden
                icon.name: "expand_more"
                text: Texts.translate("adminFootprintEarlier")
                onClicked: section.list.loadMore()
            }
        }
    }
}
