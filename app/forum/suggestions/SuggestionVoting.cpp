#include "SuggestionVoting.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "components/texts/LanguageController.h"
#include "components/texts/ProjectAge.h"

void SuggestionVoting::vote(const Suggestion &suggestion)
{
    m_voting->runFor(suggestion.id, [=, this] { return send(suggestion); });
}

QCoro::Task<> SuggestionVoting::send(Suggestion suggestion)
{
    // Who signs in only now may have voted already, and would take that back.
    if (shared<AuthNotifier>().isRegisteredUser())
        co_await shared<Suggestions>().toggleVote(suggestion);
    else
        co_await shared<LoginPrompt>().loginPrompt(shared<LanguageController>().translate("loginPromptMessage"));
}

QString SuggestionVoting::age(const QString &time) const
{
    const auto then = parseDateTime(time);
    return then ? projectAge(*then, QDateTime::currentDateTime(), shared<LanguageController>()) : time;
}
