import QtQuick
import Tessellane.Components
import Tessellane.Console

// A title of the catalogue, and what can be done with it.
EntryCard {
    id: card

    required property var modelData
    readonly property bool isEnabled: modelData.status === 1
    readonly property string end: modelData.limitExpireTime ?? ""

    signal toggled()
    signal edited()
    signal deleted()

    heading: modelData.name
    detail: modelData.description ?? ""
    tags: [
        [TitleLooks.titleRarityLabel(modelData.rarity), TitleLooks.rarityTone(modelData.rarity)],
        [TitleLooks.titleTypeLabel(modelData.titleType), TitleLooks.typeTone],
        [isEnabled ? "" : Texts.translate("statusDisabled"), AppColors.danger],
        [modelData.isLimit !== 1 ? "" : end === "" ? Texts.translate("adminLimited")
            : Texts.translate("adminTitleLimitedUntil", {value: ReviewLooks.formatAdminDateTime(end)}),
         TitleLooks.limitTone],
        ["ID " + modelData.id, AppColors.textSecondary],
        [modelData.sort ? Texts.translate("adminSortValue", {value: modelData.sort}) : "", AppColors.textSecondary]
    ]
    tools: [
        IconButton {
            icon.name: card.isEnabled ? "toggle_on" : "toggle_off"
            iconSize: 32
            color: card.isEnabled ? AppColors.success : AppColors.textSecondary
            text: Texts.translate(card.isEnabled ? "adminDisable" : "adminEnable")
            loading: card.changing
            enabled: !card.busy
            onClicked: card.toggled()
        },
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
            enabled: !card.busy
            onClicked: card.deleted()
        }
    ]
}
