/*
 * Searches topics by keyword, either among the recommended ones or among those the user follows.
 * The rows follow changes of the topics and start over when the user changes. A new keyword
 * refreshes them through refreshAfterTyping().
 */
#include "TopicSearch.h"

#include "api/session/AuthNotifier.h"
#include "api/topics/Topics.h"

void TopicRows::follow(const PageObject &page)
{
    const Topics &topics = page.shared<Topics>();
    followMark(topics, &Topic::id);
    keepUpWith(topics);
    connect(&page.shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &TopicRows::startOver);
}

void TopicSearch::setKeyword(const QString &keyword)
{
    // Stores the new keyword and compares the old one in one step. An equal keyword causes neither
    // a signal nor a request.
    if (std::exchange(m_keyword, keyword) == keyword)
        return;
    emit changed();
    m_topics.refreshAfterTyping(m_keyword);
}

QCoro::Task<ListPage<Topic>> TopicSearch::fetch(int page, int pageSize)
{
    Topics &topics = shared<Topics>();
    if (!m_onlyFollowed)
        co_return co_await topics.fetchRecommended(m_keyword, page, pageSize);
    m_topics.showMarked("followed");
    // Without a user there is nobody whose followed topics could be asked for, so the page stays
    // empty.
    if (!shared<AuthNotifier>().state().user)
        co_return {};
    co_return co_await topics.fetchFollowed(m_keyword, page, pageSize);
}
