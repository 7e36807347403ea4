import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// A folder of the library, with the newest works in it.
PressableCard {
    id: tile

    required property var folder

    readonly property bool isCompact: width < 150
    readonly property string workText: folder.matchCount === undefined
        ? Texts.translate("libraryFolderCountWorks", {count: folder.workCount})
        : Texts.translate("libraryFilterMatchCount", {count: folder.matchCount})
    readonly property string countText: folder.folderCount === 0 ? workText
        : workText + " · " + Texts.translate("libraryFolderCountSubfolders", {count: folder.folderCount})
    readonly property string infoText: folder.isFound ? folder.path : countText

    function showMenu(place = {parent: moreButton}) {
        Layers.open("Tessellane.Library/FolderMenu", Object.assign({folder: folder, countText: countText}, place),
                    action => {
                        if (action === "open")
                            clicked()
                        else if (action)
                            LibraryActions[action](folder.id)
                    })
    }

    implicitHeight: Math.round(1.18 * width) + 8
    text: folder.name
    focusRadius: 20
    pressedScale: 0.97
    dims: false
    opacity: folder.matchCount === 0 ? 0.5 : 1
    Accessible.description: infoText
    Keys.onMenuPressed: showMenu()

    TapHandler {
        acceptedButtons: Qt.RightButton
        onTapped: point => tile.showMenu({parent: tile, x: point.position.x, y: point.position.y})
    }

    contentItem: Card {
        radius: 18
        borderColor: tile.hovered ? AppColors.accent : AppColors.border

        Item {
            id: cover
            anchors { left: parent.left; right: parent.right; top: parent.top; bottom: texts.top; margins: 7 }

            Surface { // glows below the folder, which hides it
                anchors { centerIn: symbol; verticalCenterOffset: 0.08 * symbol.size }
                width: 0.78 * symbol.size
                height: 0.46 * symbol.size
                radius: 0.06 * symbol.size
                color: symbol.color
                shadows: Shadow { color: Qt.alpha(symbol.color, 0.28); y: 3; blur: 9 }
            }
            Icon {
                id: symbol
                anchors.centerIn: parent
                name: "folder"
                size: Math.max(48, Math.min(0.78 * cover.width, cover.height, 190))
                color: Theme.shade("#F2C14E", "#B98A2E")
            }
            Row {
                anchors { horizontalCenter: symbol.horizontalCenter; top: symbol.verticalCenter }
                anchors.topMargin: -0.12 * symbol.size
                spacing: -0.05 * symbol.size

                Repeater {
                    model: tile.folder.previews.length // with the works themselves, it would make all anew for others

                    Surface {
                        required property int index

                        visible: picture.isThere
                        width: Math.round(0.28 * symbol.size)
                        height: width
                        radius: width / 2
                        color: "#FFFDF8"
                        borderWidth: 1
                        borderColor: "#33332B25"

                        ShownWork { id: preview; work: tile.folder.previews[index] ?? {} }
                        WorkPicture {
                            id: picture
                            anchors { fill: parent; margins: 0.14 * parent.width }
                            shown: preview
                        }
                    }
                }
            }
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            anchors.leftMargin: tile.isCompact ? 9 : 12
            anchors.rightMargin: anchors.leftMargin
            anchors.bottomMargin: tile.isCompact ? 8 : 11
            spacing: tile.isCompact ? 2 : 4

            Label {
                width: parent.width
                text: tile.text
                size: tile.isCompact ? 12.5 : 14
                leading: 1.3
                font.weight: 800
                elide: Text.ElideRight
            }
            RowLayout {
                width: parent.width
                height: tile.isCompact ? 13 : 18
                spacing: 3

                Icon {
                    name: tile.folder.isFound ? "account_tree" : "folder_open"
                    size: tile.isCompact ? 11 : 13
                    color: AppColors.textSecondary
                }
                Label {
                    Layout.fillWidth: true
                    text: tile.isCompact && !tile.folder.isFound ? tile.workText : tile.infoText
                    size: tile.isCompact ? 10 : 11.5
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                Icon {
                    visible: !tile.isCompact || folders.visible
                    name: tile.isCompact ? "folder" : "chevron_right"
                    size: tile.isCompact ? 11 : 15
                    color: AppColors.textSecondary
                }
                Label { // in place of the words for them
                    id: folders
                    visible: tile.isCompact && !tile.folder.isFound && tile.folder.folderCount > 0
                    text: tile.folder.folderCount ?? 0
                    size: 10
                    color: AppColors.textSecondary
                }
            }
        }
    }

    MoreButton {
        id: moreButton
        x: tile.width - width - y
        y: isCompact ? 9 : 12
        isCompact: tile.isCompact
        onClicked: tile.showMenu()
    }
}
