import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

// Lets the owner of a collection sort its works and take some out. The new order counts once it is saved.
Page {
    id: page

    property alias collectionId: sorted.collectionId
    readonly property bool isBusy: sorted.saving.running || sorted.removing.running

    title: Texts.translate("collectionSortTitle")
    subtitle: sorted.works.content === PagedList.Items
              ? Texts.translate("albumWorksCount", {count: list.count}) + " · "
                + Texts.translate("albumManageDragOrder") : ""
    actions: TextButton {
        enabled: !sorted.removing.running && [PagedList.Items, PagedList.Empty].includes(sorted.works.content)
        loading: sorted.saving.running
        text: Texts.translate("profileSave")
        onClicked: sorted.save()
    }
    foot: Item {
        width: parent.width
        height: sorted.chosen.length > 0 ? 64 : 0
        visible: height > 0

        Divider { width: parent.width }
        RowLayout {
            anchors { fill: parent; leftMargin: page.margin; rightMargin: page.margin }

            Label {
                Layout.fillWidth: true
                text: Texts.translate("selectAlbumArtworkSubtitleSelected", {count: sorted.chosen.length})
                font.weight: 600
            }
            TextButton {
                color: AppColors.danger
                enabled: !sorted.saving.running
                loading: sorted.removing.running
                text: Texts.translate("collectionRemoveFrom")
                onClicked: sorted.removeChosen()
            }
        }
    }

    SortedCollection {
        id: sorted
        onSaved: page.leave()
    }

    SortableList {
        id: list
        reuseItems: true // thousands, which keep nothing of their own
        anchors { top: parent.top; bottom: parent.bottom }
        x: margin
        width: parent.width - 2 * margin
        margin: page.margin
        bottomMargin: 16
        focus: true
        enabled: !page.isBusy
        rowHeight: 84
        model: sorted.works
        onMoved: (from, to) => sorted.moveWork(from, to)

        delegate: SortableArtwork {
            id: row
            view: list
            leading: BareButton {
                focusPolicy: activeFocus ? Qt.StrongFocus : row.idleFocusPolicy
                focusRadius: 14
                text: row.text
                Accessible.role: Accessible.CheckBox
                Accessible.checkable: true
                Accessible.checked: check.isSelected
                onClicked: sorted.toggle(row.artwork.id)

                contentItem: SelectionCheck {
                    id: check
                    isSelected: sorted.chosen.includes(row.artwork.id)
                }
            }
        }
    }
    SortingStage {
        anchors { fill: parent; margins: 16 }
        works: sorted.works
        emptyView: EmptyStateView {
            topPadding: 60
            icon: "bookmark_border"
            title: Texts.translate("collectionEmpty")
        }
    }
}
