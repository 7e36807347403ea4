pragma Singleton
import QtQuick
import Tessellane.Api
import Tessellane.Components

// How a work is described, wherever it is shown.
QtObject {
    readonly property var statusKeys: ({normal: "profileFilterPublic", "private": "profileFilterPrivate",
                                        reviewing: "publishResultReviewing", takenDown: "workflowStatusTakenDown"})

    function statusText(status: string): string { return Texts.translate(statusKeys[status]) }
    function statusColor(status: string): color {
        return ({normal: AppColors.success, "private": AppColors.textSecondary,
                 reviewing: AppColors.warning})[status] ?? AppColors.danger
    }
    // Whether the server gives its picture to its author alone, who is signed in and has set the address himself.
    function isPrivate(artwork: var): bool {
        return Boolean(artwork.userUuid) && artwork.userUuid === Auth.uuid && artwork.status !== "normal"
    }
    function sizeText(artwork: var): string {
        return artwork.gridCols > 0 && artwork.gridRows > 0 ? artwork.gridCols + "×" + artwork.gridRows : ""
    }
    function colorText(artwork: var): string {
        const count = artwork.visibleColorCount || artwork.colorCount
        return count > 0 ? Texts.translate("collectionColorCount", {count}) : ""
    }
    // Of width to height, so that neither a tower nor a wall takes all the room.
    function ratio(artwork: var, least: real, most: real): real {
        return artwork.gridCols > 0 && artwork.gridRows > 0
            ? Math.max(least, Math.min(artwork.gridCols / artwork.gridRows, most)) : 1
    }
}
