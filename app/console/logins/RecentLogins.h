#pragma once

#include "console/list/NumberedList.h"
#include "console/logins/RecentLoginUser.h"

/// All who have signed in, the latest first.
class RecentLogins : public NumberedListOf<RecentLoginUser, &RecentLoginUser::key> {
    Q_OBJECT
    QML_ELEMENT

public:
    using NumberedListOf::NumberedListOf;

protected:
    QCoro::Task<ListPage<RecentLoginUser>> fetch(int page, int pageSize) override;
};
