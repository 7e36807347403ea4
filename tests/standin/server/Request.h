#pragma once

#include <QDateTime>
#include <QHash>
#include <QJsonDocument>
#include <QJsonObject>
#include <QStringList>
#include <QUrl>
#include <QUrlQuery>

namespace standin {

/// A request as the server got it.
struct Request {
    Request() = default;
    Request(const QByteArray &method, const QUrl &address, const QByteArray &body)
        : method(method.toUpper())
        , path(address.path())
        , query(address)
        , body(body)
    {
        for (const QString &segment : address.path(QUrl::FullyEncoded).split('/'))
            segments += QUrl::fromPercentEncoding(segment.toUtf8());
    }

    /// No two have the same.
    qsizetype serial = 0;
    QDateTime time = QDateTime::currentDateTimeUtc();
    QByteArray method;
    QString path;
    /// What stands between its slashes, each with whatever signs it has.
    QStringList segments;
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
    /// The same where a number may be the id of what somebody looks for, and is sent as both.
    bool looksFor(const QJsonValue &title, const QString &idKey, qint64 id) const
    {
        const bool isNumber = query.hasQueryItem(idKey);
        return (isNumber && id == query.queryItemValue(idKey).toLongLong())
            || ((!isNumber || query.hasQueryItem("keyword")) && looksFor(title));
    }
    /// Whether the query wants this value, or any.
    bool wants(const QString &key, const QJsonValue &value) const
    {
        return !query.hasQueryItem(key) || value.toInteger() == query.queryItemValue(key).toLongLong();
    }
    /// A number of the query.
    int number(const QString &key, int fallback) const
    {
        return query.hasQueryItem(key) ? query.queryItemValue(key).toInt() : fallback;
    }
};

} // namespace standin
