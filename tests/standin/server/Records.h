#pragma once

#include "standin/server/Answer.h"

#include <QJsonObject>
#include <QStringList>

namespace standin {

/// Of a record only the fields "id title status", as far as it has them.
inline QJsonObject partOf(const QJsonObject &record, const QString &keys)
{
    QJsonObject part;
    for (const QString &key : keys.split(' ')) {
        if (record.contains(key))
            part[key] = record[key];
    }
    return part;
}

/// Changes only the fields that are given; a null takes one away.
inline void change(QJsonObject &record, const QJsonObject &given)
{
    for (auto field = given.begin(); field != given.end(); ++field) {
        if (field.value().isNull())
            record.remove(field.key());
        else
            record[field.key()] = field.value();
    }
}

/// The one with this id. Refuses when there is none.
inline QJsonObject &findRecord(QList<QJsonObject> &records, qint64 id, const Refusal &refusal = {404})
{
    const auto found =
        std::ranges::find(records, id, [](const QJsonObject &record) { return record["id"].toInteger(); });
    if (found == records.end())
        throw refusal;
    return *found;
}

} // namespace standin
