#include "TopicSearch.h"

#include "api/session/AuthNotifier.h"
#include "api/topics/Topics.h"

void TopicSearch::classBegin()
{
    PageObject::classBegin();
    const Topics &topics = shared<Topics>();
    m_topics.keepUpWith(topics);
    connect(&topics, &Topics::settled, this, [this](const QVariant &id, const QJsonObject &values) {
        if (m_onlyFollowed && values.contains("followed"))
            followFollowing(id.toLongLong(), valueIn<bool>(values, "followed"));
    });
    const AuthNotifier &auth = shared<AuthNotifier>();
    connect(&auth, &AuthNotifier::userChanged, &m_topics, &PagedList::startOver);
    connect(&auth, &AuthNotifier::accountReplaced, this, [this] { setKeyword({}); });
}

void TopicSearch::followFollowing(qint64 id, bool isFollowed)
{
    bool isHere = false;
    for (int row = 0; row < m_topics.rowCount(); ++row)
        isHere |= m_topics.item(row).id == id;
    if (isHere && !isFollowed)
        m_topics.removeItems([id](const Topic &topic) { return topic.id == id; });
    else if (!isHere && isFollowed)
        m_topics.outdate();
}

void TopicSearch::setKeyword(const QString &keyword)
{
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
    if (!shared<AuthNotifier>().state().user)
        co_return {};
    co_return co_await topics.fetchFollowed(m_keyword, page, pageSize);
}
