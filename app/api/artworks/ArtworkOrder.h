#pragma once

#include <QJsonArray>
#include <QJsonObject>

/// The order of works as requests tell it: the first one has the highest number, the last one that of a step.
inline QJsonArray orderOf(const QList<qint64> &artworkIds, int step)
{
    QJsonArray entries;
    qsizetype place = artworkIds.size();
    for (const qint64 id : artworkIds)
        entries += QJsonObject{{"artwork_id", id}, {"sort", step * place--}};
    return entries;
}
