#include "SuggestionVoting.h"

#include "components/texts/LanguageController.h"

void SuggestionVoting::vote(const Suggestion &suggestion)
{
    m_voting->runFor(suggestion.id, [=, this] { return shared<Suggestions>().toggleVote(suggestion); });
}

QString SuggestionVoting::age(const QString &time) const
{
    const auto then = parseDateTime(time);
    return then ? shared<LanguageController>().ageText(*then) : time;
}
