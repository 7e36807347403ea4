import QtQuick
import Tessellane.Components
import Tessellane.Console

// What holds for an account alone and one kind of publishing.
EntryCard {
    id: card

    required property var modelData

    signal edited()
    signal deleted()

    heading: AccountLooks.policyActionTypeLabel(modelData.actionType)
    detail: modelData.remark !== undefined ? Texts.translate("adminUserRemarkLine", {remark: modelData.remark}) : ""
    tags: [
        modelData.isAllowed === 1 ? [Texts.translate("adminUserAllow"), AppColors.success]
                                  : [Texts.translate("adminUserDeny"), AppColors.danger],
        [modelData.reviewExempt === 1 ? Texts.translate("adminUserExempt") : "", AccountLooks.adminTone],
        [modelData.dailyLimit !== undefined
            ? Texts.translate("adminUserDailyLimitValue", {value: modelData.dailyLimit}) : "", AppColors.accentStrong],
        AccountLooks.expiryTag(modelData.expireAt)
    ]
    tools: [
        IconButton {
            icon.name: "edit"
            iconSize: 20
            text: Texts.translate("adminEdit")
            enabled: !card.busy
            onClicked: card.edited()
        },
        IconButton {
            icon.name: "delete"
            iconSize: 20
            color: AppColors.danger
            text: Texts.translate("commonDelete")
            loading: card.changing
            enabled: !card.busy
            onClicked: card.deleted()
        }
    ]
}
