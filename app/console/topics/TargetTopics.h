#pragma once

#include "api/client/HttpClient.h"
#include "console/list/ConsoleList.h"
#include "console/topics/TopicReviews.h"

/// The published topics that a work can move to.
class TargetTopics : public ConsoleListOf<ReviewedTopic> {
    Q_OBJECT
    QML_ELEMENT

    /// The one that it lies in.
    Q_PROPERTY(qint64 from MEMBER m_from)

public:
    explicit TargetTopics(QObject *parent = nullptr)
        : ConsoleListOf(parent)
    {
        m_searchesWhileTyping = true;
    }

protected:
    QCoro::Task<ListPage<ReviewedTopic>> fetch(int page, int pageSize) override
    {
        const qint64 from = m_from;
        ListPage<ReviewedTopic> topics =
            co_await TopicReviews::fetchManaged(shared<HttpClient>(), TopicStatus::normal, keyword(), page, pageSize);
        topics.items.removeIf([=](const ReviewedTopic &topic) { return topic.id == from; });
        co_return std::as_const(topics);
    }

private:
    qint64 m_from = 0;
};
