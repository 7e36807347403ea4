#include "FieldForm.h"

QString FieldForm<QString>::read(const QJsonValue &json)
{
    if (!json.isString())
        throw RecordError("not a text");
    return json.toString();
}

double FieldForm<double>::read(const QJsonValue &json)
{
    if (!json.isDouble())
        throw RecordError("not a number");
    return json.toDouble();
}

bool FieldForm<bool>::read(const QJsonValue &json)
{
    if (!json.isBool() && !json.isDouble())
        throw RecordError("not a truth value");
    return json.toBool() || json.toDouble() == 1;
}

QJsonObject FieldForm<QJsonObject>::read(const QJsonValue &json)
{
    if (!json.isObject())
        throw RecordError("not an object");
    return json.toObject();
}

qint64 readWholeNumber(const QJsonValue &json, qint64 lowest, qint64 highest)
{
    const double number = FieldForm<double>::read(json);
    // As a double, the highest 64-bit number is one too high.
    if (!(number >= double(lowest) && number <= double(highest) && number < 0x1p63))
        throw RecordError("not a number of this size");
    return json.toInteger(qint64(number));
}

std::optional<QDateTime> parseDateTime(const QJsonValue &json)
{
    const QDateTime time = QDateTime::fromString(json.toString(), Qt::ISODateWithMs);
    return time.isValid() ? std::optional(time) : std::nullopt;
}

QDateTime FieldForm<QDateTime>::read(const QJsonValue &json)
{
    const auto time = parseDateTime(json);
    if (!time)
        throw RecordError("not a time");
    return *time;
}
