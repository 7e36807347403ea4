#include "PlainTimes.h"

QString PlainTimes::duration(qint64 seconds, const QString &gap)
{
    if (seconds < 1)
        return "--";
    const qint64 hours = seconds / 3600;
    QStringList parts;
    if (hours > 0)
        parts += QString::number(hours) + 'h';
    if (seconds >= 60)
        parts += QString::number(seconds / 60 % 60) + 'm';
    parts += QString::number(seconds % 60) + 's';
    return parts.join(gap);
}

QString PlainTimes::workTime(qint64 seconds)
{
    const qint64 minutes = std::max<qint64>(1, (seconds + 30) / 60);
    const QString rest = QString::number(minutes % 60) + 'm';
    return minutes < 60 ? rest : QString::number(minutes / 60) + "h " + rest;
}
