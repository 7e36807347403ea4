#pragma once

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// The days of the calendar, each as the moment in which it begins. Where summer time begins at midnight, that is 1:00.
class Days : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE QDateTime after(const QDateTime &day, int days) const
    {
        return day.toLocalTime().date().addDays(days).startOfDay();
    }
};
