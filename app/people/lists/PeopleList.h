#pragma once

#include "api/people/UserSummary.h"
#include "community/lists/FollowingList.h"

struct ListedPerson : UserSummary {
    Q_GADGET
public:
    /// Tells him from the others, also when his account is gone and he has no uuid.
    QString key;

    bool operator==(const ListedPerson &) const = default;
};

/// People for a PersonRow each. It shows every change of them, whoever made it.
class PeopleList : public FollowingList<ListedPerson, &ListedPerson::key> {
public:
    using Loader = std::function<QCoro::Task<ListPage<UserSummary>>(int page, int pageSize)>;

    PeopleList(Loader loader, PageObject *page);

protected:
    void follow(const PageObject &page) override;
};
