/*
 * Describes an announcement of the server, with the numeric codes that stand for its type and
 * priority.
 */
#pragma once

#include "core/record/Record.h"
#include "core/record/SentDay.h"

ENUMERATION(AnnouncementType, notice, activity, update)
ENUM_CODES(AnnouncementType, {notice, 1}, {activity, 2}, {update, 3})

ENUMERATION(AnnouncementPriority, normal, important, urgent)
ENUM_CODES(AnnouncementPriority, {normal, 0}, {important, 1}, {urgent, 2})

struct Announcement {
    Q_GADGET
    Q_PROPERTY(QString day READ day)
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD(QString, content)
    FIELD(std::optional<QString>, imageUrl)
    FIELD(AnnouncementType, type)
    FIELD(AnnouncementPriority, priority)
    FIELD(QDateTime, publishedAt, QDateTime::currentDateTime())

    QString day() const { return sentDay(publishedAt); }

    /* Compares the stored fields. The day needs no comparison of its own, as it is worked out from
       publishedAt whenever it is read. */
    bool operator==(const Announcement &) const = default;
};
