#pragma once

#include "standin/server/Request.h"

#include <QJsonArray>

namespace standin {

/// Sorts works by the numbers that a request gives them, the highest first.
inline void sortWorks(QList<qint64> &works, const Request &request)
{
    QHash<qint64, qint64> sorts;
    for (const QJsonValue entry : request.json()["artworks"].toArray())
        sorts[entry["artwork_id"].toInteger()] = entry["sort"].toInteger();
    std::ranges::stable_sort(works, std::greater(), [&](qint64 id) { return sorts.value(id); });
}

} // namespace standin
