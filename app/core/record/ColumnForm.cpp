#include "ColumnForm.h"

QString ColumnForm<QString>::read(const QVariant &value, int)
{
    if (value.typeId() != QMetaType::QString && value.typeId() != QMetaType::QByteArray)
        throw RecordError("not a text");
    return value.toString();
}

QJsonValue numberIn(const QVariant &value)
{
    const int type = value.typeId();
    return type == QMetaType::Double || type == QMetaType::Float ? QJsonValue(value.toDouble())
        : type == QMetaType::LongLong || type == QMetaType::Int  ? QJsonValue(value.toLongLong())
                                                                 : QJsonValue();
}

QDateTime ColumnForm<QDateTime>::read(const QVariant &value, int unit)
{
    if (value.typeId() == QMetaType::QString) { // as older versions wrote some
        if (const auto time = parseDateTime(value.toString()))
            return time->toUTC();
    }
    constexpr qint64 latest = 8'640'000'000'000'000;
    // In UTC: to ask for the local time zone takes longer than all the rest of a row.
    return QDateTime::fromMSecsSinceEpoch(readWholeNumber(numberIn(value), -latest / unit, latest / unit) * unit,
                                          Qt::UTC);
}
