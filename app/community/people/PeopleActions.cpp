/*
 * Runs what the user does to other people. Each public method starts a task through tryFor(),
 * which shows a Failure as a toast, so the actions themselves just let it pass. They work on a
 * copy of the person, as the caller's may be gone before the server answers. After each wait they
 * check that this object still lives before they use its members.
 */
#include "PeopleActions.h"

#include "api/people/People.h"
#include "api/session/AuthNotifier.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"

PeopleActions::PeopleActions(People &people, AuthNotifier &auth, Layers &layers, Router &router)
    : m_people(people)
    , m_auth(auth)
    , m_layers(layers)
    , m_router(router)
{
}

void PeopleActions::toggleFollow(const UserSummary &person, bool asksToUnfollow)
{
    if (!person.uuid.isEmpty())
        runAlone(tryFor(person,
                        asksToUnfollow && person.isFollowed ? &PeopleActions::unfollowIfSure : &PeopleActions::follow));
}

void PeopleActions::toggleBlock(const UserSummary &person)
{
    if (!person.uuid.isEmpty())
        runAlone(tryFor(person, &PeopleActions::block));
}

void PeopleActions::visit(const UserSummary &person) { runAlone(tryFor(person, &PeopleActions::openHomepage)); }

QCoro::Task<> PeopleActions::tryFor(UserSummary person, Action action)
{
    const QPointer self(this);
    try {
        co_await (this->*action)(person);
    } catch (const Failure &failure) {
        if (self)
            tellFailure(m_layers, failure);
    }
}

QCoro::Task<> PeopleActions::follow(UserSummary person)
{
    const QPointer self(this);
    co_await m_people.toggleFollow(person);
    if (self)
        co_await m_auth.refreshBootstrap(); // which tells how many he follows
}

QCoro::Task<> PeopleActions::unfollowIfSure(UserSummary person)
{
    const QPointer self(this);
    const QString message = m_layers.language().translate("unfollowConfirmMessage", {{"name", person.displayName()}});
    // The wait stands before the check of self, because the object may go away while the question
    // is open.
    if (co_await confirm(m_layers, "unfollowConfirmTitle", message, "unfollow") && self)
        co_await follow(person);
}

QCoro::Task<> PeopleActions::block(UserSummary person)
{
    const QPointer self(this);
    // Kept for two reasons: only blocking asks, not unblocking, and the result is compared with it
    // below.
    const bool wasBlocked(person.isBlocked);
    if (!wasBlocked) {
        const QString message = m_layers.language().translate("blockConfirmMessage");
        const bool isWanted = co_await confirm(m_layers, "blockConfirmTitle", message, "blockUser");
        if (!isWanted || !self)
            co_return;
    }
    const bool isBlocked = co_await m_people.toggleBlock(person);
    // The same state as before means that nothing was switched, so there is nothing to tell or to
    // refresh.
    if (!self || isBlocked == wasBlocked)
        co_return;
    m_layers.tell(isBlocked ? "userBlocked" : "userUnblocked");
    co_await m_auth.refreshBootstrap();
}

QCoro::Task<> PeopleActions::openHomepage(UserSummary person)
{
    // Made before the lookup and asked after it, so that a late answer does not open a page for
    // which nobody waits any more.
    const StillHere isAwaited(m_router, this);
    // The homepage goes by the public id, which is looked up only if the person came without it.
    // With neither id there is no request, just the message below.
    if (!person.publicId && !person.uuid.isEmpty())
        person.publicId = co_await m_people.findPublicId(person.uuid);
    if (!isAwaited())
        co_return;
    if (person.publicId)
        m_router.push("userHome", {{"publicId", *person.publicId}});
    else
        m_layers.tell("commentProfileNotAvailable");
}
