#pragma once

#include "core/record/Record.h"

ENUMERATION(RecommendationStatus, disabled, enabled)
ENUM_CODES(RecommendationStatus, {disabled, 0}, {enabled, 1})

/// A topic that is, or will be, shown to everybody first.
struct TopicRecommendation {
    Q_GADGET
    /// As the server has written them, such as "2025-03-07 09:05:00", for whoever wants to change them.
    Q_PROPERTY(QString start READ start)
    Q_PROPERTY(QString end READ end)
    FIELD(qint64, id)
    FIELD(qint64, topicId)
    /// Empty when the topic is gone.
    FIELD(QString, title)
    FIELD(QString, intro)
    FIELD(RecommendationStatus, status)
    /// Lower ones come first.
    FIELD(qint64, sort)
    /// Texts, so that one that has gone is told as empty.
    FIELD(QString, startAt)
    FIELD(QString, endAt)
    FIELD(QString, remark)

    QString start() const { return written(startAt); }
    QString end() const { return written(endAt); }

    bool operator==(const TopicRecommendation &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(status, sort, startAt, endAt, remark); }

    void finishReading(const QJsonObject &json)
    {
        const QJsonObject topic = json["topic"].toObject();
        if (topic.isEmpty())
            return;
        title = topic["title"].toString();
        intro = topic["intro"].toString();
    }

private:
    static QString written(const QString &time)
    {
        return QDateTime::fromString(time, Qt::ISODateWithMs).toString("yyyy-MM-dd HH:mm:ss");
    }
};
