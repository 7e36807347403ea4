#include "JsonText.h"

#include <QJsonArray>
#include <QJsonDocument>

// QJsonDocument only takes lists and objects, so a list stands around the value.

QByteArray writeJson(const QJsonValue &value)
{
    const QByteArray list = QJsonDocument(QJsonArray{value}).toJson(QJsonDocument::Compact);
    return list.sliced(1, list.size() - 2);
}

QJsonValue parseJson(QByteArrayView json)
{
    QJsonParseError error;
    const QJsonArray list = QJsonDocument::fromJson('[' + json.toByteArray() + ']', &error).array();
    if (error.error != QJsonParseError::NoError)
        throw JsonError(error.errorString());
    if (list.size() != 1)
        throw JsonError("not one value");
    return list.first();
}
