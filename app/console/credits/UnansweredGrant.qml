import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.People

// Lets an administrator decide whether credits have arrived of which the server has not told.
Column {
    id: view

    required property CreditGrantForm grant
    readonly property var sent: grant.unanswered

    spacing: 12

    CreditTexts { id: wording }
    Notice {
        width: parent.width
        tone: AppColors.warning
        text: view.sent ? Texts.translate("adminUserCreditUnanswered", {
            amount: Texts.formatThousands(view.sent.amount), before: Texts.formatThousands(view.sent.balance),
            now: Texts.formatThousands(view.grant.balance)
        }) : ""
    }
    Label {
        width: parent.width
        text: Texts.translate(view.grant.arrived.length > 0 ? "adminUserCreditCameSince" : "adminUserCreditNothingCame")
        size: 13
        wrapMode: Text.Wrap
    }
    Repeater {
        model: view.grant.arrived
        CreditTransactionRow { width: parent.width; texts: wording }
    }
    Flow {
        width: parent.width
        spacing: 8

        OutlinedButton { text: Texts.translate("adminUserCreditHasArrived"); onClicked: view.grant.settle(true) }
        OutlinedButton { text: Texts.translate("adminUserCreditNotArrived"); onClicked: view.grant.settle(false) }
        TextButton { text: Texts.translate("commonRefresh"); onClicked: view.grant.open() }
    }
}
