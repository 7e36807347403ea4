import QtQuick
import Tessellane.Components
import Tessellane.Community

// The user's own collections, below the albums of a grid. Without any, there is nothing to see.
Column {
    id: view

    required property PagedList list
    required property PagedListView above

    Label {
        width: parent.width
        visible: cards.implicitHeight > 0
        topPadding: 24
        bottomPadding: 12
        text: Texts.translate("myCollectionsTitle")
        size: 16
        font.weight: 800
        Accessible.role: Accessible.Heading
    }
    CardColumns {
        id: cards
        width: parent.width
        list: view.list
        columns: view.above.columns
        gap: view.above.gap
        visibleTop: view.above.flickable.contentY - view.parent.y - y
        visibleHeight: view.above.height
        moving: view.above.flickable.moving
        onShifted: distance => view.above.flickable.contentY += distance

        delegate: AlbumCard {
            required property var modelData

            album: modelData
            onClicked: Router.push("collectionDetail", {collectionId: album.id})
        }
    }
    LoadMoreFooter {
        width: parent.width
        status: view.list.content === PagedList.LoadFailed ? PagedList.Error
                : view.list.loadMoreStatus === PagedList.NoMore ? PagedList.Hidden : view.list.loadMoreStatus
        onRetry: {
            if (view.list.content === PagedList.LoadFailed)
                view.list.refresh()
            else
                view.list.loadMore()
        }
    }
}
