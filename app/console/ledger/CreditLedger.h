#pragma once

#include "console/ledger/CreditLedgerEntry.h"
#include "console/list/NumberedList.h"

/// The credits that all users got or spent. Its parts are 0 for all, 99 for what came and 1 for what was spent.
class CreditLedger : public NumberedListOf<CreditLedgerEntry> {
    Q_OBJECT
    QML_ELEMENT

public:
    using NumberedListOf::NumberedListOf;

protected:
    QCoro::Task<ListPage<CreditLedgerEntry>> fetch(int page, int pageSize) override;
};
