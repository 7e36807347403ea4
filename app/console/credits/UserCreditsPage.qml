import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.People

// What credits somebody has, and how they came and went. Administrators can give him some.
ConsolePage {
    id: page

    required property string userUuid
    property string nickname
    readonly property var balance: credits.balance.value

    title: nickname ? Texts.translate("adminUserCreditTitleNamed", {nickname}) : Texts.translate("creditTitle")
    list: credits
    header: Column {
        width: parent.width
        spacing: 12
        bottomPadding: 12

        Loader {
            width: parent.width
            // One failure is enough, and trying again loads both.
            active: Boolean(page.balance) || credits.entries.content !== PagedList.LoadFailed
            visible: active
            sourceComponent: page.balance ? card : credits.balance.failure ? failed : waiting

            Component { id: card; UserBalanceCard { balance: page.balance } }
            Component { id: waiting; SkeletonBlock { implicitHeight: 110; radius: 16 } }
            Component {
                id: failed
                LoadFailedView {
                    isPart: true
                    failure: credits.balance.failure
                    onRetry: credits.balance.refresh()
                }
            }
        }
        AdminSectionHeader {
            visible: batches.count > 0
            symbol: "monetization_on"
            title: Texts.translate("adminUserCreditBatches")
        }
        Repeater {
            id: batches
            model: page.balance?.batches
            CreditBatchCard { width: parent.width }
        }
        AdminSectionHeader { symbol: "receipt_long"; title: Texts.translate("adminUserCreditTransactions") }
        CreditSceneFilter {
            width: parent.width
            scene: credits.part
            texts: wording
            onChosen: scene => credits.part = scene
        }
    }
    delegate: CreditTransactionRow { texts: wording }
    emptyIcon: "receipt_long"
    emptyText: Texts.translate("adminUserCreditNoTransactions")
    bottomPadding: giving.room
    foot: PageButton {
        id: giving
        symbol: "add"
        text: Texts.translate("adminUserCreditRecharge")
        onClicked: Layers.open("Tessellane.Console/CreditGrantDialog", {credits, nickname: page.nickname})
    }

    UserCredits { id: credits; userUuid: page.userUuid; part: "" }
    CreditTexts { id: wording }
}
