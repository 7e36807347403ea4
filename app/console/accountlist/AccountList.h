#pragma once

#include "console/accountlist/AdminUserRecord.h"
#include "console/list/NumberedList.h"

/// All accounts. Their parts are the codes of a status, or 0 for all.
class AccountList : public NumberedListOf<AdminUserRecord, &AdminUserRecord::key> {
    Q_OBJECT
    QML_ELEMENT

    /// The code of the only role that is wanted, or 0 for all.
    Q_PROPERTY(int role MEMBER m_role NOTIFY narrowed)

public:
    using NumberedListOf::NumberedListOf;

    void classBegin() override
    {
        NumberedListOf::classBegin();
        m_entries.alsoRefresh({}); // who comes back from an account goes on where he was
    }

protected:
    QCoro::Task<ListPage<AdminUserRecord>> fetch(int page, int pageSize) override;

private:
    int m_role = 0;
};
