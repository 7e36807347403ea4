/*
 * Lists the topics with the status normal, except the one in m_from. A search that was asked for
 * goes to the server and is noted in m_asked; a keyword that differs from it only filters those
 * answers here.
 */
#include "TargetTopics.h"

#include "console/list/FetchMatching.h"
#include "console/list/SearchedNumber.h"
#include "console/topics/TopicReviews.h"

TargetTopics::TargetTopics(QObject *parent)
    : ConsoleListOf(parent)
{
    m_filtersWhileTyping = true;
    m_entries.setPageSize(100);
}

void TargetTopics::classBegin()
{
    connect(this, &ConsoleList::narrowed, this, [this] { m_isAsking = true; }); // before the list starts over
    ConsoleListOf::classBegin();
}

QCoro::Task<ListPage<ReviewedTopic>> TargetTopics::fetch(int page, int pageSize)
{
    // After a search for "cat", the kept pages hold only its matches, so an emptied keyword needs
    // a new request.
    const bool isCleared = keyword().isEmpty() && !m_asked.isEmpty();
    // The exchange stands first so that the flag is reset in either case, and the next page does
    // not forget the kept ones again.
    if (std::exchange(m_isAsking, false) || isCleared) {
        m_kept.forget();
        m_asked = keyword();
    }
    const bool isFiltered = m_asked != keyword();
    const auto isWanted = [from = m_from, filter = isFiltered ? keyword() : QString()](const ReviewedTopic &topic) {
        // Without a filter the text is empty, which every title contains, so only the topic in
        // m_from is dropped.
        return topic.id != from
            && (numberIn(filter) == topic.id
                || QString(topic.title + '\n' + topic.intro).contains(filter, Qt::CaseInsensitive));
    };
    const auto fetchPart = [=, &client = shared<HttpClient>(), kept = m_kept, asked = m_asked](int number) {
        return kept.fetchOnce(number, pageSize, [=, &client] {
            return TopicReviews::fetchManaged(client, TopicStatus::normal, asked, number, pageSize);
        });
    };
    if (isFiltered) // a page without any would end the list
        co_return co_await fetchMatching<ReviewedTopic>(fetchPart, isWanted);
    ListPage<ReviewedTopic> topics = co_await fetchPart(page);
    const qsizetype unwanted = topics.items.removeIf([&](const ReviewedTopic &topic) { return !isWanted(topic); });
    if (topics.total)
        *topics.total -= int(unwanted); // or the next page would be asked for in vain
    co_return std::as_const(topics);
}
