import QtQuick
import Tessellane.Components
import Tessellane.Console

// Credits that came together, and until when they can be spent.
FigureCard {
    id: card

    required property var modelData // a CreditBatch
    readonly property bool isExpired: ReviewLooks.isPast(modelData.expireAt ?? "")
    readonly property var sourceKeys: ({
        registerBonus: "adminUserCreditSourceRegister", monthlyGrant: "adminUserCreditSourceMonthly",
        adminGrant: "adminUserCreditSourceAdminGrant", campaignBonus: "adminUserCreditSourceCampaign",
        inviteBonus: "adminUserCreditSourceInvite", checkin: "creditSourceCheckin", task: "creditSourceTask",
        achievement: "creditSourceAchievement", creatorReward: "creditSourceCreatorReward",
        downloadRevenue: "creditSourceDownloadRevenue",
        memberDownloadSubsidy: "creditSourceMemberDownloadSubsidy", tipRevenue: "creditSceneTipRevenue",
        paidRecharge: "creditKindPaid", temporaryGrant: "creditKindTemporary"
    })

    function timeOf(time: string): string { return ReviewLooks.formatAdminDateTime(time, true) }

    symbol: Icon { name: "monetization_on"; color: card.isExpired ? AppColors.textSecondary : AppColors.warning }
    figure: Texts.formatThousands(modelData.remaining)
    figureTone: isExpired ? AppColors.textSecondary : AppColors.accent
    remark: "/ " + Texts.formatThousands(modelData.total)

    Label {
        width: parent.width
        text: Texts.translate(card.sourceKeys[card.modelData.source])
        font.weight: 700
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        text: !card.modelData.expireAt ? Texts.translate("adminUserCreditNeverExpires")
            : Texts.translate(card.isExpired ? "adminUserCreditBatchExpired" : "adminUserCreditBatchExpire",
                              {value: card.timeOf(card.modelData.expireAt)})
        size: 12
        color: card.isExpired ? AppColors.danger : AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: card.modelData.createdAt
            ? Texts.translate("adminUserCreditCreatedAt", {value: card.timeOf(card.modelData.createdAt)}) : ""
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
