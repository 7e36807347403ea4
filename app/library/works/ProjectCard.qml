import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Library

// A work of the library: `ProjectCard { work: summary; onClicked: LibraryActions.open(work.id) }`.
WorkCard {
    id: card

    required property var work
    // Stands in the place of its age.
    property string folderName
    // The user is choosing several works; without `canSelect` the menu does not offer it.
    property bool canSelect: false
    property bool isSelecting: false

    readonly property bool isCloudOnly: work.docType === "cloud"
    readonly property string colors: isCompact || shown.colorCount === 0 ? ""
        : " · " + Texts.translate("libraryColorCount", {count: shown.colorCount})

    signal selectionWanted()

    function showMenu(place = {parent: moreButton}) {
        const menu = {work: work, stageText: stageText, canSelect: canSelect, isAnimated: shown.frameCount > 1,
                      publishingTextKey: shown.publishingTextKey}
        Layers.open("Tessellane.Library/WorkMenu", Object.assign(menu, place), action => {
            if (action === "select")
                selectionWanted()
            else if (action === "finalize" || action === "reopen")
                LibraryActions.setDone([work.id], action === "finalize")
            else if (action === "createTask")
                Router.push("beadTaskCreate", {docId: work.id})
            else if (action === "viewBeads")
                Router.push("toolBeads", {docId: work.id})
            else if (action === "publish")
                Router.push("publish", {docId: work.id})
            else if (action === "move")
                LibraryActions.move([work.id])
            else if (action === "remove")
                LibraryActions.remove([work.id])
            else if (action)
                LibraryActions[action](work.id)
        })
    }

    text: Texts.patternName(work.name)
    tint: shown.tint
    sizeText: work.width + "×" + work.height + colors
    detail: folderName || shown.age
    detailSymbol: folderName ? "folder_open" : "schedule"
    stageText: isCloudOnly ? "" : Texts.translate(shown.stageTextKey) // only its content tells that
    stageColor: ({draft: AppColors.textSecondary, finalized: AppColors.accent,
                  published: AppColors.success})[shown.stage] ?? AppColors.danger
    Accessible.checkable: isSelecting
    Accessible.checked: isSelected
    Keys.onMenuPressed: if (!isSelecting) showMenu()

    ShownWork {
        id: shown
        work: card.work
    }

    TapHandler {
        acceptedButtons: Qt.RightButton
        enabled: !card.isSelecting
        onTapped: point => card.showMenu({parent: card, x: point.position.x, y: point.position.y})
    }

    paper: [
        WorkPicture {
            id: picture
            anchors { fill: parent; margins: card.isCompact ? 6 : 12; bottomMargin: card.footRoom }
            shown: shown
        },
        Loader {
            anchors.centerIn: picture
            active: !picture.isThere
            sourceComponent: Icon {
                name: card.isCloudOnly ? "cloud_queue" : "grid_view"
                size: 30
                color: "#40332B25"
            }
        },
        Loader { // where it lies, or comes from
            x: 6
            y: 6
            width: parent.width - 52 // beside the button
            active: !card.isCompact && (card.isCloudOnly || card.work.sourceType === "library" && !card.isSelecting)
            sourceComponent: Item {
                CardBadge {
                    width: Math.min(implicitWidth, parent.width)
                    icon: card.isCloudOnly ? "cloud_download" : "groups"
                    text: Texts.translate(card.isCloudOnly ? "syncNotDownloaded" : "assetsFromCommunity")
                }
            }
        },
        Loader { // whatever else is worth a remark
            anchors { left: parent.left; bottom: parent.bottom; margins: 6 }
            width: card.sizeX - 12
            active: !card.isCompact && (shown.hasOtherBeads || shown.frameCount > 1)
            sourceComponent: Item {
                implicitHeight: badge.implicitHeight

                CardBadge {
                    id: badge
                    width: Math.min(implicitWidth, parent.width)
                    icon: shown.hasOtherBeads ? "sync_problem" : "play_arrow"
                    text: shown.hasOtherBeads ? "" : shown.frameCount
                }
                HoverHandler { id: pointer; enabled: badge.text === "" }
                Hint { text: Texts.translate("assetsPaletteMismatch"); shown: pointer.hovered }
            }
        }
    ]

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
