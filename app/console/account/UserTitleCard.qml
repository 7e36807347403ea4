import QtQuick
import Tessellane.Components
import Tessellane.Console

// A title that an account has.
EntryCard {
    id: card

    required property var modelData

    signal revoked()

    heading: modelData.titleName
    detail: modelData.titleDesc ?? ""
    tags: [
        [TitleLooks.titleRarityLabel(modelData.rarity), TitleLooks.rarityTone(modelData.rarity)],
        [TitleLooks.titleTypeLabel(modelData.titleType), TitleLooks.typeTone],
        [Texts.translate("adminUserTitleObtainedAt", {value: ReviewLooks.formatAdminDateTime(modelData.unlockTime)}),
         AppColors.success],
        AccountLooks.expiryTag(modelData.expireTime),
        [modelData.isLimit === 1 ? Texts.translate("adminLimited") : "", TitleLooks.limitTone]
    ]
    tools: IconButton {
        icon.name: "remove_circle_outline"
        iconSize: 20
        color: AppColors.danger
        text: Texts.translate("adminUserRevoke")
        loading: card.changing
        enabled: !card.busy
        onClicked: card.revoked()
    }
}
