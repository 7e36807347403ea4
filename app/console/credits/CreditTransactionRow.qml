import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.People

// Credits that somebody got or spent, with what an administrator needs to look into it.
FigureCard {
    id: row

    required property var modelData // a CreditTransaction
    required property CreditTexts texts
    readonly property bool isSpent: modelData.type === "consume"
    readonly property string titleKey: modelData.scene === "task" ? "creditSceneTask" : texts.titleKey(modelData)

    symbol: IconBadge {
        implicitWidth: 34
        implicitHeight: 34
        symbol: row.isSpent ? "remove" : "add"
        tone: row.figureTone
    }
    // Some servers send what was spent as a negative number.
    figure: (isSpent ? "−" : "+") + Texts.formatThousands(Math.abs(modelData.amount))
    figureTone: isSpent ? AppColors.danger : AppColors.success
    remark: Texts.translate("creditBalanceAfter", {balance: Texts.formatThousands(modelData.balanceAfter)})

    Label { width: parent.width; text: Texts.translate(row.titleKey); font.weight: 700; wrapMode: Text.Wrap }
    Label {
        width: parent.width
        visible: text !== ""
        text: ReviewLooks.formatAdminDateTime(row.modelData.createdAt ?? "", true)
        size: 12
        color: AppColors.textSecondary
    }
    SelectableLabel {
        width: parent.width
        visible: Boolean(row.modelData.refId)
        text: "ref: " + row.modelData.refId
        size: 11
        color: AppColors.textSecondary
    }
}
