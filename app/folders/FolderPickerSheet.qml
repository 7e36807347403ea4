import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Folders

// Lets the user go to a folder of the library and choose it. Answers with its id, which is empty for the library.
BottomSheet {
    id: sheet

    property string confirmLabel: Texts.translate("confirm")
    // Where it starts.
    property alias current: place.folderId
    property alias excludedIds: place.excludedIds

    FolderPlace { id: place }

    defaultAction: confirmButton
    header: FolderPath {
        Layout.fillWidth: true
        path: place.path
        onOpened: id => place.folderId = id
    }

    PickerRow {
        width: parent.width
        visible: place.canAddFolder
        icon.name: "create_new_folder"
        text: Texts.translate("libraryCreateFolder")
        inkColor: AppColors.accent
        fill: AppColors.accentSoft
        onClicked: place.addFolder()
    }
    Repeater {
        model: place.folders

        PickerRow {
            required property var modelData

            width: parent?.width ?? 0 // none any more when the user goes on
            icon.name: modelData.isExcluded ? "lock" : "folder"
            text: modelData.name
            inkColor: modelData.isExcluded ? AppColors.textSecondary : AppColors.textPrimary
            detail: [Texts.translate("libraryFolderCountWorks", {count: modelData.documentCount})]
                .concat(modelData.folderCount > 0
                        ? Texts.translate("libraryFolderCountSubfolders", {count: modelData.folderCount}) : [])
                .join(" · ")
            endIcon: modelData.isExcluded ? "block" : "chevron_right"
            onClicked: {
                if (modelData.isExcluded)
                    Layers.showToast(Texts.translate("libraryCannotMoveIntoSelf"))
                else
                    place.folderId = modelData.id
            }
        }
    }
    EmptyStateView {
        width: parent.width
        topPadding: 28
        visible: place.isLoaded && !place.canAddFolder && place.folders.length === 0
        icon: "folder_open"
        title: Texts.translate("libraryNoFolders")
    }

    footer: ColumnLayout {
        spacing: 12

        Label {
            Layout.fillWidth: true
            text: place.isLoaded ? Texts.translate("libraryCurrentLocation", {place: place.pathText}) : ""
            size: 12.5
            color: AppColors.textSecondary
            elide: Text.ElideMiddle
        }
        RowLayout {
            spacing: 10

            OutlinedButton {
                text: Texts.translate("cancel")
                onClicked: sheet.close()
            }
            FilledButton {
                id: confirmButton
                Layout.fillWidth: true
                text: sheet.confirmLabel
                textWeight: 700
                enabled: place.isLoaded && !place.isExcluded
                onClicked: sheet.closeWith(place.folderId)
            }
        }
    }
}
