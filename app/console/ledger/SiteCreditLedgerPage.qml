import QtQuick
import Tessellane.Components
import Tessellane.Console

// How the credits of all users come and go.
ConsolePage {
    title: Texts.translate("adminLedgerTitle")
    list: ledger
    parts: [{value: 0, label: Texts.translate("adminLedgerAll")},
            {value: 99, label: Texts.translate("adminLedgerGains")},
            {value: 1, label: Texts.translate("adminLedgerSpending")}]
    searchHint: Texts.translate("adminLedgerSearchHint")
    hasSearchButton: true
    explanation: Texts.translate("adminLedgerTotal", {count: ledger.total})
    emptyIcon: "receipt_long"
    emptyText: Texts.translate("adminLedgerEmpty")
    delegate: CreditLedgerRow {
        onClicked: Router.push("administrationUser", {userUuid: modelData.userUuid})
    }
    foot: Pager { list: ledger }

    CreditLedger { id: ledger; part: 0 }
}
