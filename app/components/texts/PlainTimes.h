#pragma once

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// Times in the few forms that are the same in every language. All others follow it: Texts.time, day and duration.
class PlainTimes : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    /// Such as "2026-03-05".
    Q_INVOKABLE static QString day(QDate date) { return date.toString("yyyy-MM-dd"); }
    /// Such as "2026-03-05 14:30".
    Q_INVOKABLE static QString moment(const QDateTime &time) { return time.toLocalTime().toString("yyyy-MM-dd HH:mm"); }

    /// Such as "1h 2m 5s"; in a narrow place without the gaps.
    Q_INVOKABLE static QString duration(qint64 seconds, const QString &gap = " ");
    /// Such as "1h 2m".
    Q_INVOKABLE static QString workTime(qint64 seconds);
};
