/*
 * Fills a paged list with the suggestions of the chosen tab and category, and leads the user to
 * the form for a new one. A change of tab, category or user starts the list over, while an added
 * suggestion marks it as outdated. Fetching and writing both depend on whether a registered user
 * is signed in.
 */
#include "SuggestionBoard.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "components/navigation/Router.h"

void SuggestionBoard::classBegin()
{
    SuggestionVoting::classBegin();
    Suggestions &all = shared<Suggestions>();
    m_suggestions.keepUpWith(all);
    m_suggestions.alsoRefresh([&all] { return all.meta()->load(); });
    connect(&all, &Suggestions::added, &m_suggestions, &PagedList::outdate);
    connect(&all, &Suggestions::userChanged, &m_suggestions, &PagedList::startOver);
}

void SuggestionBoard::componentComplete()
{
    SuggestionVoting::componentComplete();
    // Connected only now, because QML sets the initial tab and category before this call, and
    // those must not start the list over.
    connect(this, &SuggestionBoard::narrowed, &m_suggestions, &PagedList::startOver);
}

QCoro::Task<ListPage<Suggestion>> SuggestionBoard::fetch(int page, int pageSize)
{
    Suggestions &all = shared<Suggestions>();
    // Hot and New share one request and differ in its first argument. Category 0 is sent as no
    // category.
    if (m_tab != Mine)
        return all.fetchAll(m_tab == Hot, m_category ? std::optional(m_category) : std::nullopt, page, pageSize);
    if (shared<AuthNotifier>().isRegisteredUser())
        return all.fetchMine(page, pageSize);
    // Guests have no suggestions of their own, so they get an empty page with a total of 0 and no
    // request is made. The lambda captures nothing, so the task may outlive it.
    return []() -> QCoro::Task<ListPage<Suggestion>> { co_return {{}, 0}; }();
}

void SuggestionBoard::write()
{
    if (shared<AuthNotifier>().isRegisteredUser())
        shared<Router>().push("suggestionSubmit");
    else
        m_signingIn->run([this] { return shared<LoginPrompt>().openSignIn(); },
                         [this](bool isSignedIn) {
                             if (isSignedIn)
                                 shared<Router>().push("suggestionSubmit");
                         });
}
