/*
 * Fills ids into path templates and appends query values, percent-encoding both.
 */
#include "RequestPath.h"

#include "api/client/ApiException.h"
#include "core/text/PlainText.h"

#include <QStringList>
#include <QUrl>

QString pathWithIds(const QString &path, const QVariantList &ids)
{
    // Two stars give three parts, so parts[i + 1] exists as long as there are no more ids than
    // stars, which Endpoint checks.
    const QStringList parts = path.split('*');
    QString filled = parts.first();
    for (qsizetype i = 0; i < ids.size(); ++i) {
        const QString id = plainText(ids[i]);
        if (id.isEmpty() || id == "." || id == "..") // these would be steps to another path
            throw ApiException(404, "apiNotFound");
        // A slash within an id becomes %2F and so cannot begin a new segment.
        filled += QUrl::toPercentEncoding(id) + parts[i + 1];
    }
    return filled;
}

QString buildRequestPath(const RequestPath &path, const Query &query)
{
    if (query.isEmpty())
        return path.path;
    QStringList parts;
    for (const auto &[key, value] : query) {
        if (value.isValid())
            parts += key + "=" + QUrl::toPercentEncoding(plainText(value), "!*'()");
    }
    return path.path + "?" + parts.join('&');
}
