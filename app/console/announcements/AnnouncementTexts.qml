pragma Singleton
import QtQuick
import Tessellane.Components

// The words and colours for what an announcement is.
QtObject {
    readonly property var types: [{value: 1, label: Texts.translate("adminAnnouncementNotice")},
                                  {value: 2, label: Texts.translate("adminAnnouncementActivity")},
                                  {value: 3, label: Texts.translate("adminAnnouncementUpdate")}]
    readonly property var priorities: [
        {value: 0, label: Texts.translate("adminPriorityNormal"), tone: AppColors.textSecondary},
        {value: 1, label: Texts.translate("adminPriorityHigh"), tone: AppColors.warning},
        {value: 2, label: Texts.translate("adminPriorityUrgent"), tone: AppColors.danger}
    ]
    readonly property var statuses: [
        {value: 0, label: Texts.translate("workflowStatusDraft"), tone: AppColors.warning},
        {value: 1, label: Texts.translate("workflowStatusPublished"), tone: AppColors.success},
        {value: 2, label: Texts.translate("adminTakenDown"), tone: AppColors.textSecondary}
    ]
    readonly property var fieldKeys: ({
        title: "adminFieldTitle", content: "adminFieldContent", image_url: "adminFieldImage", type: "adminFieldType",
        priority: "adminFieldPriority", status: "adminFieldStatus"
    })

    // A code that this program doesn't know counts as the usual one.
    function entryOf(entries: var, code: var): var {
        return entries.find(entry => entry.value === code) ?? entries[0]
    }
    function fieldLabel(name: string): string { return name in fieldKeys ? Texts.translate(fieldKeys[name]) : "" }
    function textOf(name: string, value: var): string {
        const codes = ({type: types, priority: priorities, status: statuses})[name]
        if (codes)
            return codes.find(code => code.value === value)?.label ?? String(value)
        return name === "image_url" ? (value ?? "").split("/").pop() : value ?? ""
    }
}
