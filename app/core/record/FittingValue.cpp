#include "FittingValue.h"

QJsonValue withoutQuotes(const QJsonValue &json)
{
    const QString text = json.toString();
    bool isWhole = false;
    const qint64 whole = text.toLongLong(&isWhole); // a double would round long ids
    if (isWhole)
        return whole;
    bool isNumber = false;
    const double number = text.toDouble(&isNumber);
    return isNumber && std::isfinite(number) ? QJsonValue(number) : json;
}

QJsonValue withQuotes(const QJsonValue &json)
{
    return json.isDouble() || json.isBool() ? QJsonValue(json.toVariant().toString()) : json;
}
