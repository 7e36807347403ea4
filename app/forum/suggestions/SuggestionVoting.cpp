#include "SuggestionVoting.h"

#include "components/texts/LanguageController.h"
#include "components/texts/ProjectAge.h"

void SuggestionVoting::vote(const Suggestion &suggestion)
{
    m_voting->runFor(suggestion.id, [=, this] { return shared<Suggestions>().toggleVote(suggestion); });
}

QString SuggestionVoting::age(const QString &time) const
{
    const auto then = parseDateTime(time);
    return then ? projectAge(*then, QDateTime::currentDateTime(), shared<LanguageController>()) : time;
}
