import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Publishing

// Lets the owner of an album fill and sort it.
DecoratedPage {
    id: page

    property alias albumId: sorted.recordId
    property bool adding: false // what the user has come for
    readonly property var album: sorted.record

    title: album?.title.trim() || Texts.translate("albumManageTitle")
    subtitle: album ? Texts.translate("albumWorksCount", {count: list.count}) + " · "
                      + Texts.translate(album.isPublic ? "albumPublic" : "albumPrivateOnlyMe") : ""
    actions: IconButton {
        visible: Boolean(page.album)
        icon.name: "edit"
        text: Texts.translate("albumEditInfo")
        onClicked: Router.push("albumForm", {}, page.album, () => { if (sorted.isGone) Router.back() })
    }
    head: RowLayout {
        width: parent.width
        visible: sorted.works.content === PagedList.Items
        spacing: 12

        TonalButton {
            icon.name: "add"
            text: Texts.translate("albumAddWorks")
            loading: sorted.adding.running
            enabled: !sorted.sorting.running // or the list would come back in its old order
            onClicked: sorted.addWorks()
        }
        Label {
            Layout.fillWidth: true
            visible: list.count > 1
            text: Texts.translate("albumManageDragOrder")
            size: 12
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignRight
            wrapMode: Text.Wrap
        }
    }
    Component.onCompleted: if (adding) sorted.addWorks()

    SortedAlbum { id: sorted }

    SortableList {
        id: list
        reuseItems: true // thousands, which keep nothing of their own
        anchors { top: parent.top; topMargin: 8; bottom: parent.bottom }
        x: margin
        width: parent.width - 2 * margin
        margin: page.margin
        bottomMargin: 16
        focus: true
        enabled: !sorted.adding.running
        rowHeight: 84
        model: sorted.works
        onMoved: (from, to) => sorted.moveWork(from, to)

        delegate: AlbumWorkRow {
            view: list
            isLeaving: sorted.removing.subjects.includes(artwork.id)
            onRemovalWanted: sorted.removeWork(artwork.id)
        }
    }
    SortingStage {
        anchors { fill: parent; margins: 16 }
        works: sorted.works
        emptyView: PictureMessage {
            topPadding: 24
            picture: "projects_header_cat"
            pictureSize: 168
            title: Texts.translate("albumManageEmptyTitle")
            message: Texts.translate("albumManageEmptyMessage")
            actionText: Texts.translate("albumAddWorks")
            onAction: sorted.addWorks()
        }
    }
}
