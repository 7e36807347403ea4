#pragma once

#include <QDateTime>
#include <QHash>
#include <QJsonDocument>
#include <QJsonObject>
#include <QStringList>
#include <QUrlQuery>

namespace standin {

/// A request as the server got it.
struct Request {
    /// No two have the same.
    qsizetype serial = 0;
    QDateTime time = QDateTime::currentDateTimeUtc();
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
    /// A part of a form, which stands between its own head and the next boundary.
    QByteArray formPart(const QByteArray &name) const
    {
        const QByteArray boundary = headers["content-type"].split('=').value(1);
        const qsizetype head = body.indexOf("name=\"" + name + '"');
        const qsizetype start = body.indexOf("\r\n\r\n", head) + 4;
        const qsizetype end = body.indexOf("\r\n--" + boundary, start);
        return head < 0 || end < 0 ? QByteArray() : body.mid(start, end - start);
    }
    /// Whether a title or name has the keyword in it, if there is one.
    bool looksFor(const QJsonValue &title) const
    {
        return title.toString().contains(query.queryItemValue("keyword", QUrl::FullyDecoded), Qt::CaseInsensitive);
    }
    /// A number of the query.
    int number(const QString &key, int fallback) const
    {
        return query.hasQueryItem(key) ? query.queryItemValue(key).toInt() : fallback;
    }
};

} // namespace standin
