#include "PeopleActions.h"

#include "account/signin/LoginPrompt.h"
#include "api/people/People.h"
#include "api/session/AuthNotifier.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

PeopleActions::PeopleActions(People &people, AuthNotifier &auth, LoginPrompt &loginPrompt, Layers &layers,
                             const LanguageController &language)
    : m_people(people)
    , m_auth(auth)
    , m_loginPrompt(loginPrompt)
    , m_layers(layers)
    , m_language(language)
{
}

void PeopleActions::toggleFollow(const UserSummary &person) { runAlone(tryFor(person, &PeopleActions::follow)); }

void PeopleActions::toggleBlock(const UserSummary &person) { runAlone(tryFor(person, &PeopleActions::block)); }

QCoro::Task<> PeopleActions::tryFor(UserSummary person, QCoro::Task<> (PeopleActions::*action)(UserSummary))
{
    const QPointer self(this);
    if (person.uuid.isEmpty())
        co_return;
    if (!m_auth.state().user) {
        // Who signs in only now may follow the person already, and would take that back.
        co_await m_loginPrompt.loginPrompt(m_language.translate("loginPromptMessage"));
        co_return;
    }
    try {
        co_await (this->*action)(person);
    } catch (const Failure &failure) {
        if (self)
            tellFailure(m_layers, m_language, failure);
    }
}

QCoro::Task<> PeopleActions::follow(UserSummary person)
{
    const QPointer self(this);
    if (person.isFollowed) {
        const QString message = m_language.translate("unfollowConfirmMessage", {{"name", person.displayName()}});
        const bool isWanted = co_await confirm(m_layers, m_language, "unfollowConfirmTitle", message, "unfollow");
        if (!isWanted || !self)
            co_return;
    }
    co_await m_people.toggleFollow(person.uuid, person.isFollowed);
    if (self)
        co_await m_auth.refreshBootstrap(); // which tells how many he follows
}

QCoro::Task<> PeopleActions::block(UserSummary person)
{
    const QPointer self(this);
    if (!person.isBlocked) {
        const QString message = m_language.translate("blockConfirmMessage");
        const bool isWanted = co_await confirm(m_layers, m_language, "blockConfirmTitle", message, "blockUser");
        if (!isWanted || !self)
            co_return;
    }
    const bool isBlocked = co_await m_people.toggleBlock(person.uuid, person.isBlocked);
    if (self)
        m_layers.showToast(m_language.translate(isBlocked ? "userBlocked" : "userUnblocked"));
}
