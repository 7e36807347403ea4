import QtQuick
import Tessellane.Components
import Tessellane.Library

// A work of the library: `ProjectCard { work: summary; onClicked: LibraryActions.open(work.id) }`.
PressableCard {
    id: card

    required property var work
    // Its place among the others, which only changes how its tape sticks.
    property int number: 0
    // Stands in the place of its age.
    property string folderName
    // The user is choosing several works; without `canSelect` the menu does not offer it.
    property bool canSelect: false
    property bool isSelecting: false
    property bool isSelected: false

    readonly property bool isCompact: width < 150
    readonly property bool isCloudOnly: work.docType === "cloud"
    readonly property color stageColor: ({draft: AppColors.textSecondary, finalized: AppColors.accent,
                                          published: AppColors.success})[shown.stage] ?? AppColors.danger

    signal selectionWanted()

    function showMenu() {
        Layers.open("Tessellane.Library/WorkMenu", {parent: moreButton, work: work, stageText: stage.text,
                                                    canSelect: canSelect}, action => {
            if (action === "select")
                selectionWanted()
            else if (action === "finalize" || action === "reopen")
                LibraryActions.setDone([work.id], action === "finalize")
            else if (action === "move")
                LibraryActions.move([work.id])
            else if (action === "remove")
                LibraryActions.remove([work.id])
            else if (action)
                LibraryActions[action](work.id)
        })
    }

    implicitHeight: Math.round(1.18 * width) + 8
    text: work.name || Texts.translate("canvasDefaultName")
    focusRadius: 20
    pressedScale: 0.97
    dims: false
    Accessible.description: size.text + " " + stage.text
    Accessible.checkable: isSelecting
    Accessible.checked: isSelected

    ShownWork {
        id: shown
        work: card.work
    }

    TapHandler {
        acceptedButtons: Qt.RightButton
        enabled: !card.isSelecting
        onTapped: card.showMenu()
    }

    contentItem: Card {
        radius: 18
        borderWidth: card.isSelected ? 2 : 1
        borderColor: card.isSelected || card.hovered ? AppColors.accent : AppColors.border

        Surface {
            id: paper
            anchors { left: parent.left; right: parent.right; top: parent.top; bottom: texts.top; margins: 7 }
            anchors.bottomMargin: card.isCompact ? 5 : 7
            radius: 13
            // Light in both themes, because most patterns have dark outlines.
            color: Theme.shade(["#FFF3D8", "#F2E9FF", "#E7F3FF", "#ECF7E4"][shown.tint],
                               ["#DDD0B4", "#CFC5DE", "#C3D0DC", "#C9D5C0"][shown.tint])

            PictureView {
                anchors { fill: parent; margins: card.isCompact ? 6 : 12 }
                image: shown.picture
                fit: PictureView.Contain
                smooth: false
            }
            Loader {
                anchors.centerIn: parent
                active: shown.lacksPicture
                sourceComponent: Icon {
                    name: card.isCloudOnly ? "cloud_queue" : "grid_view"
                    size: 30
                    color: "#40332B25"
                }
            }
            CardBadge {
                id: size

                readonly property string colors: card.isCompact || card.isCloudOnly || shown.colorCount === 0 ? ""
                    : " · " + Texts.translate("libraryColorCount", {count: shown.colorCount})

                anchors { right: parent.right; bottom: parent.bottom; margins: 6 }
                isCompact: card.isCompact
                text: card.work.width + "×" + card.work.height + colors
            }
            Loader {
                x: 6
                y: 6
                width: parent.width - 52 // beside the button
                active: card.work.sourceType === "library" && !card.isCompact && !card.isSelecting
                sourceComponent: Item {
                    CardBadge {
                        width: Math.min(implicitWidth, parent.width)
                        icon: "groups"
                        text: Texts.translate("assetsFromCommunity")
                    }
                }
            }
            Loader { // whatever else is worth a remark
                anchors { left: parent.left; bottom: parent.bottom; margins: 6 }
                width: size.x - 12
                active: !card.isCompact && (card.isCloudOnly || shown.hasOtherBeads || shown.frameCount > 1)
                sourceComponent: Item {
                    implicitHeight: badge.implicitHeight

                    CardBadge {
                        id: badge
                        width: Math.min(implicitWidth, parent.width)
                        icon: card.isCloudOnly ? "cloud_download" : shown.hasOtherBeads ? "sync_problem" : "play_arrow"
                        text: card.isCloudOnly ? Texts.translate("syncNotDownloaded")
                            : shown.hasOtherBeads ? "" : shown.frameCount
                    }
                    HoverHandler { id: pointer; enabled: badge.text === "" }
                    Hint { text: Texts.translate("assetsPaletteMismatch"); shown: pointer.hovered }
                }
            }
        }
        TapeStrip {
            x: 12
            y: -5
            number: card.number
            width: card.isCompact ? 34 : 44
            height: card.isCompact ? 11 : 13
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            anchors.leftMargin: card.isCompact ? 9 : 12
            anchors.rightMargin: anchors.leftMargin
            anchors.bottomMargin: card.isCompact ? 8 : 11
            spacing: card.isCompact ? 2 : 4

            Label {
                width: parent.width
                text: card.text
                size: card.isCompact ? 12.5 : 14
                leading: 1.3
                font.weight: 800
                elide: Text.ElideRight
            }
            Item {
                width: parent.width
                height: card.isCompact ? 13 : 18

                Label {
                    anchors { left: parent.left; right: stage.left; rightMargin: 6 }
                    anchors.verticalCenter: parent.verticalCenter
                    text: card.folderName || shown.age
                    size: card.isCompact ? 10 : 11.5
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                StageMark {
                    id: stage
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    maximumWidth: parent.width * 0.6
                    isDot: card.isCompact
                    inkColor: card.stageColor
                    text: Texts.translate(shown.stageTextKey)
                }
            }
        }
    }

    MoreButton {
        id: moreButton
        x: card.width - width - y
        y: isCompact ? 9 : 12
        isCompact: card.isCompact
        visible: !card.isSelecting
        onClicked: card.showMenu()
    }
    Loader {
        x: 12
        y: 12
        active: card.isSelecting && !card.isCloudOnly
        sourceComponent: SelectionCheck { isSelected: card.isSelected }
    }
}
