#include "SuggestionVoting.h"

#include "account/signin/LoginPrompt.h"
#include "components/texts/LanguageController.h"
#include "components/texts/ProjectAge.h"

void SuggestionVoting::vote(const Suggestion &suggestion)
{
    m_voting->runFor(suggestion.id, [=, this] { return send(suggestion); });
}

QCoro::Task<> SuggestionVoting::send(Suggestion suggestion)
{
    const QPointer self(this);
    const auto isVotedFor = [&all = shared<Suggestions>(), id = suggestion.id]() -> QCoro::Task<bool> {
        const Suggestions::Answered present = co_await all.fetch(id);
        co_return present.suggestion.voted;
    };
    const bool isWanted = co_await shared<LoginPrompt>().isWishOpen(isVotedFor, LoginPrompt::AccountsOnly);
    if (self && isWanted)
        co_await shared<Suggestions>().toggleVote(suggestion);
}

QString SuggestionVoting::age(const QString &time) const
{
    const auto then = parseDateTime(time);
    return then ? projectAge(*then, QDateTime::currentDateTime(), shared<LanguageController>()) : time;
}
