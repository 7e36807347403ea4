pragma Singleton
import QtQuick
import Tessellane.Components

// The texts and colours of suggestions.
QtObject {
    // On the way from an idea to something that one can use.
    readonly property var steps: ["pending", "open", "reviewing", "adopted", "shipped"]

    readonly property var statusTextKeys: ({
        pending: "suggestionStatusPending",
        open: "suggestionStatusOpen",
        reviewing: "suggestionStatusReviewing",
        adopted: "suggestionStatusAdopted",
        shipped: "suggestionStatusShipped",
        rejected: "suggestionStatusRejected",
        duplicate: "suggestionStatusDuplicate"
    })
    readonly property var categoryTextKeys: ({
        1: "suggestionCategoryFeature",
        2: "suggestionCategoryExperience",
        3: "suggestionCategoryContent",
        4: "suggestionCategoryBug"
    })

    function statusText(status: string): string { return Texts.translate(statusTextKeys[status]) }
    function statusTone(status: string): color {
        switch (status) {
        case "pending": return Theme.shade("#8A5000", "#FFC107")
        case "open": return Theme.shade("#2467C4", "#7FB2FF")
        case "reviewing": return Theme.shade("#6A4AE6", "#B39DFF")
        case "adopted": return Theme.shade("#23784E", "#4ADE80")
        case "shipped": return Theme.shade("#1B6B4A", "#34D399")
        default: return AppColors.textSecondary
        }
    }
    function categoryText(category: int): string {
        return Texts.translate(categoryTextKeys[category] ?? "suggestionCategoryOther")
    }
    function categoryOptions(meta: var): var {
        // The usual ones keep the room until the server has named its own, so that nothing moves.
        return (meta?.categories ?? [1, 2, 3, 4, 5]).map(value => ({value, label: categoryText(value)}))
    }
    // Such as "3 h ago". A time that can't be read stays as the server has sent it.
    function age(time: string): string {
        const moment = new Date(time.replace(" ", "T"))
        return isNaN(moment) ? time : Texts.age(moment)
    }
    function authorName(author: var): string { return author.nickname.trim() || Texts.translate("suggestionUnnamedAuthor") }
}
