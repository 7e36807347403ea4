/*
 * Toggles a vote under the suggestion's id, working on a copy of the suggestion.
 */
#include "SuggestionVoting.h"

void SuggestionVoting::vote(const Suggestion &suggestion)
{
    m_voting->runFor(suggestion.id, [=, this] { return shared<Suggestions>().toggleVote(suggestion); });
}
