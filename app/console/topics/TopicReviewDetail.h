/*
 * Holds a topic together with the log of its reviews, as read from one answer of the server.
 */
#pragma once

#include "console/topics/ReviewedTopic.h"

/// What somebody has decided about a topic, or the automatic review.
struct TopicReviewLog {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, action)
    FIELD(TopicStatus, fromStatus)
    FIELD(TopicStatus, toStatus)
    FIELD_FROM("fromReviewStage", TopicReviewStage, fromStage)
    FIELD_FROM("toReviewStage", TopicReviewStage, toStage)
    FIELD(QString, remark)
    FIELD(std::optional<QDateTime>, createdAt)

    bool operator==(const TopicReviewLog &) const = default;
};

struct TopicReviewDetail {
    Q_GADGET
    FIELD(ReviewedTopic, topic)
    FIELD(QList<TopicReviewLog>, reviewLogs)

    bool operator==(const TopicReviewDetail &) const = default;

    void finishReading(const QJsonObject &json)
    {
        // Some answers may carry the topic's values directly instead of under "topic". Then the
        // whole object is read as the topic, so {"id": 7} gives a topic with the id 7.
        if (!json["topic"].isObject())
            topic = readRecord<ReviewedTopic>(json);
    }
};
