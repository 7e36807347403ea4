/*
 * Both lists need a uuid, while the page is given only a public id: findUuid takes it from the
 * signed-in user or from the homepage, which it keeps in m_person for later pages.
 */
#include "FollowLists.h"

#include "api/people/People.h"
#include "api/session/AuthNotifier.h"

bool FollowLists::isOwn() const
{
    // Signed out, nothing is one's own, not even with 0. For user 42, both 0 and 42 are.
    const auto &user = shared<AuthNotifier>().state().user;
    return user && (m_publicId == 0 || user->publicId == m_publicId);
}

QCoro::Task<QString> FollowLists::findUuid()
{
    if (isOwn())
        co_return shared<AuthNotifier>().state().user->userUuid;
    const QPointer self(this);
    if (!m_person) {
        const UserHomepage homepage = co_await shared<People>().fetchHomepage(m_publicId);
        // The page may have been closed during the wait, and its members are gone with it.
        if (!self)
            co_return {};
        m_person = homepage.user;
        emit changed();
    }
    co_return std::as_const(m_person->uuid);
}

QCoro::Task<ListPage<UserSummary>> FollowLists::fetchFollowers(int page, int pageSize)
{
    People &people = shared<People>();
    const QString uuid = co_await findUuid();
    co_return co_await people.fetchFollowers(uuid, page, pageSize);
}

QCoro::Task<ListPage<UserSummary>> FollowLists::fetchFollowings(int page, int pageSize)
{
    const QPointer self(this);
    // Taken before the waits, after which this object may be gone.
    People &people = shared<People>();
    const QString uuid = co_await findUuid();
    auto found = co_await people.fetchFollowings(uuid, page, pageSize);
    if (!self)
        co_return found;
    const bool areOwn = isOwn();
    m_followings.showMarked(areOwn ? "is_followed" : "");
    for (UserSummary &person : found.items) {
        if (areOwn)
            person.isFollowed = true; // the server need not repeat it
    }
    co_return found;
}
