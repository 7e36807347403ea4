/*
 * Likes a homepage or takes the like back, after the login prompt has agreed, and fetches the
 * homework of its user.
 */
#include "Homepage.h"

#include "account/signin/LoginPrompt.h"
#include "api/homework/Homeworks.h"

void Homepage::toggleLike()
{
    m_liking->run([this] { return like(); });
}

QCoro::Task<> Homepage::like()
{
    // The page may be closed while the prompt is open, so it is looked at again before its members
    // are used.
    const QPointer self(this);
    // Copied before the wait, so the toggle starts from what was shown at the press.
    const UserHomepage homepage = *m_record;
    const auto isLiked = [&people = shared<People>(), id = id()]() -> QCoro::Task<bool> {
        const UserHomepage present = co_await people.fetchHomepage(id);
        co_return present.isLiked;
    };
    const bool isWanted = co_await shared<LoginPrompt>().isWishOpen(isLiked);
    if (self && isWanted)
        co_await shared<People>().toggleLike(id(), homepage);
}

QCoro::Task<ListPage<HomeworkSubmission>> Homepage::fetchHomework(int page, int pageSize)
{
    return shared<Homeworks>().fetchOfUser(m_record ? m_record->user.uuid : QString(), page, pageSize);
}
