import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Library

// The folders and works on this device, the folders first.
WorkGrid {
    id: works

    required property LibraryBrowser library

    signal creationWanted(button: Item)

    list: library.entries

    delegate: Loader {
        id: place

        required property var modelData
        required property int index

        sourceComponent: modelData.folder ? folderTile : workCard

        Component {
            id: folderTile
            FolderTile {
                folder: place.modelData.folder ?? {previews: []}
                onClicked: works.library.openFolder(folder.id)
            }
        }
        Component {
            id: workCard
            ProjectCard {
                work: place.modelData.work ?? {}
                number: place.index
                folderName: place.modelData.path
                canSelect: true
                isSelecting: works.library.isSelecting
                isSelected: place.modelData.isSelected
                onSelectionWanted: works.library.startSelection(work.id)
                onClicked: {
                    if (!isSelecting)
                        LibraryActions.open(work.id)
                    else if (!isCloudOnly)
                        works.library.toggleSelection(work.id)
                }
            }
        }
    }

    footer: Column {
        topPadding: 24
        spacing: 6

        Label {
            width: parent.width
            visible: works.library.search.trim() === ""
            text: Texts.translate("libraryFolderCountWorks", {count: works.library.workCountHere}) + " · "
                  + Texts.translate("libraryStatsFolders", {count: works.library.folderCount})
            size: 12
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
        }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: !Auth.isRegisteredUser
            icon.name: "cloud_sync"
            textSize: 12
            text: Texts.translate("syncGuideLogin")
            onClicked: Router.push("login", {redirect: Router.location})
        }
    }

    emptyView: Loader {
        sourceComponent: works.library.isNarrowed ? nothingFound : nothingYet

        Component {
            id: nothingFound
            NothingFound {
                readonly property bool isSearched: works.library.search.trim() !== "" || works.library.limitCount > 0

                room: works.room
                message: isSearched ? Texts.translate("libraryNothingFoundHint")
                    : Texts.translate("libraryStageEmptyHint", {tab: Texts.translate("communityTabAll")})
            }
        }
        Component {
            id: nothingYet
            PictureMessage {
                readonly property bool isTop: works.library.folder === ""

                picture: isTop ? "projects_header_cat" : "cat_peek"
                pictureSize: isTop ? 200 : 148
                room: works.room
                title: Texts.translate(isTop ? "assetsEmptyTitle" : "libraryFolderEmptyTitle")
                message: Texts.translate(isTop ? "assetsEmptySubtitle" : "libraryFolderEmptyHint")

                Item { width: 1; height: 4 }
                TonalButton {
                    anchors.horizontalCenter: parent.horizontalCenter
                    icon.name: "add_circle_outline"
                    text: Texts.translate("libraryCreateFromPlusHint")
                    textWeight: 700
                    Accessible.role: Accessible.ButtonMenu
                    onClicked: works.creationWanted(this)
                }
            }
        }
    }
}
