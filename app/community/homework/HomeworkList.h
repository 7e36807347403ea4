#pragma once

#include "api/homework/HomeworkSubmission.h"
#include "community/lists/FollowingList.h"

/// Homework for a HomeworkRow each. It shows every change, whoever made it.
class HomeworkList : public FollowingList<HomeworkSubmission> {
public:
    using FollowingList::FollowingList;

protected:
    void follow(const PageObject &page) override;
};
