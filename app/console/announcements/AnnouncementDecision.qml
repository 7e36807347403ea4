import Tessellane.Components
import Tessellane.Console

// Asks before an announcement is published, taken down or deleted.
DecisionChange {
    readonly property var status: ({publish: 1, unpublish: 2})[decision.name] ?? Texts.translate("adminDeleted")
    readonly property bool concernsEverybody: entry.status === 1 || decision.name !== "delete"

    changes: concernsEverybody ? [{name: "status", now: entry.status, wanted: status}] : []
    labelOf: AnnouncementTexts.fieldLabel
    textOf: AnnouncementTexts.textOf
}
