import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components
import Tessellane.Publishing

// Lets the user choose one of his albums for a work. Answers with {album}, which is undefined for none of them.
BottomSheet {
    id: sheet

    // The id of the present one.
    property var current
    // Other answers then are {more: "create"} and {more: "manage"}.
    property bool offersMore: false

    title: Texts.translate("albumPickerTitle")
    hasCloseButton: true
    maximumWidth: 520
    maximumShare: 0.76

    MyAlbums { id: mine; pageSize: 60 }

    footer: RowLayout {
        visible: sheet.offersMore
        spacing: 12

        OutlinedButton {
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            text: Texts.translate("albumPickerManage")
            onClicked: sheet.closeWith({more: "manage"})
        }
        TonalButton {
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            text: Texts.translate("albumCreate")
            onClicked: sheet.closeWith({more: "create"})
        }
    }
    list: PagedListView {
        anchors.fill: parent
        list: mine.albums
        focus: true
        margin: 12
        topPadding: 0
        gap: 4
        header: AlbumPickerRow {
            icon.name: "block"
            text: Texts.translate("albumPickerNone")
            detail: Texts.translate("albumPickerNoneSubtitle")
            selected: !sheet.current
            onClicked: sheet.closeWith({})
        }
        delegate: AlbumPickerRow {
            required property var modelData

            icon.name: "folder"
            text: modelData.title
            detail: Texts.translate("albumWorksCount", {count: modelData.artworkCount})
                + (modelData.isPublic ? "" : " · " + Texts.translate("albumPrivateOnlyMe"))
            selected: modelData.id === sheet.current
            onClicked: sheet.closeWith({album: modelData})
        }
        emptyView: Label {
            text: Texts.translate("albumPickerEmpty")
            size: 13
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
