#pragma once

#include <QHash>
#include <QJsonDocument>
#include <QJsonObject>
#include <QStringList>
#include <QUrlQuery>

namespace standin {

/// A request as the server got it.
struct Request {
    QByteArray method;
    QString path;
    QUrlQuery query;
    /// By their names in lower case.
    QHash<QByteArray, QByteArray> headers;
    QByteArray body;
    /// What stood in the place of each star of the route.
    QStringList ids;

    QJsonObject json() const { return QJsonDocument::fromJson(body).object(); }
    QString text(const QString &key) const { return json()[key].toString(); }
    /// A number of the query.
    int number(const QString &key, int fallback) const
    {
        return query.hasQueryItem(key) ? query.queryItemValue(key).toInt() : fallback;
    }
};

} // namespace standin
