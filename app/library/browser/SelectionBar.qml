import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// What can be done with several works at once. It covers the head of the page, so that the works stay where they are.
ColumnLayout {
    id: bar

    required property LibraryBrowser library
    readonly property var ids: library.selectedIds

    spacing: 10

    component Action: ToolTile {
        Layout.fillWidth: true
        Layout.maximumWidth: 180
        Layout.preferredWidth: 80
        horizontalPadding: 4
        fillColor: AppColors.tint(color)
        frameColor: Qt.alpha(color, 0.25)
        enabled: bar.ids.length > 0
    }

    Item { Layout.fillHeight: true }
    RowLayout {
        spacing: 10

        IconButton {
            icon.name: "close"
            text: Texts.translate("cancel")
            onClicked: bar.library.endSelection()
        }
        Icon { name: "checklist"; size: 20 }
        Label {
            Layout.fillWidth: true
            text: Texts.translate("assetsSelectedCount", {count: bar.ids.length})
            size: 16
            font.weight: 800
            elide: Text.ElideRight
        }
        TextButton {
            text: Texts.translate("assetsSelectAll")
            textWeight: 700
            fillColor: bar.library.isAllSelected ? AppColors.accentSoft : "transparent"
            Accessible.checkable: true
            Accessible.checked: bar.library.isAllSelected
            onClicked: bar.library.toggleAll()
        }
    }
    RowLayout {
        spacing: 8

        Action {
            icon.name: "drive_file_move"
            color: AppColors.accent
            text: Texts.translate("libraryMoveFolderTitle")
            onClicked: LibraryActions.move(bar.ids)
        }
        Action {
            icon.name: "task_alt"
            color: AppColors.success
            text: Texts.translate("workflowMarkFinalized")
            onClicked: LibraryActions.setDone(bar.ids, true)
        }
        Action {
            icon.name: "delete_outline"
            color: AppColors.danger
            text: Texts.translate("editorDelete")
            onClicked: LibraryActions.remove(bar.ids)
        }
    }
    Item { Layout.fillHeight: true }
}
