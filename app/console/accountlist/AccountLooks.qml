pragma Singleton
import QtQuick
import Tessellane.Components
import Tessellane.Console

// How the console speaks of accounts, and in which colours.
QtObject {
    readonly property color adminTone: Theme.shade("#7443F5", "#B79CFF")
    readonly property var policyActions: ["publish_work", "publish_comment", "publish_inspiration", "publish_topic"]
    readonly property var actionKeys: ({
        publish_work: "adminPolicyPublishWork", publish_comment: "adminPolicyPublishComment",
        publish_inspiration: "adminPolicyPublishInspiration", publish_topic: "adminPolicyPublishTopic"
    })

    function policyActionTypeLabel(action: string): string {
        return actionKeys[action] ? Texts.translate(actionKeys[action]) : action
    }
    function roleText(role: int): string {
        const key = ({1: "adminRoleUser", 2: "adminRoleAdmin"})[role]
        return key ? Texts.translate(key) : String(role)
    }
    // Of the system that somebody uses the program on.
    function platformColor(platform: string): color {
        const name = platform.toLowerCase()
        const known = [["ios", "#007AFF"], ["android", "#3DDC84"], ["web", "#FF9800"], ["windows", "#00A4EF"],
                       ["mac", "#7C4DFF"], ["linux", "#E95420"]].find(([part]) => name.includes(part))
        return known ? known[1] : "#78909C"
    }
    // For the tags of something that may end at a time like "2030-05-01 23:59:59".
    function expiryTag(end: var): var {
        if (!end)
            return ["", AppColors.textSecondary]
        if (ReviewLooks.isPast(end))
            return [Texts.translate("adminExpired"), AppColors.danger]
        const value = ReviewLooks.formatAdminDateTime(end)
        return [Texts.translate("adminUserExpireValue", {value}), AppColors.textSecondary]
    }
}
