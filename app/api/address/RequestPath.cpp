#include "RequestPath.h"

#include <QStringList>
#include <QUrl>

QString buildRequestPath(const Endpoint &endpoint, const Query &query)
{
    if (query.isEmpty())
        return endpoint.path;
    QStringList parts;
    for (const auto &[key, value] : query) {
        if (value.isValid())
            parts += key + "=" + QUrl::toPercentEncoding(value.toString(), "!*'()");
    }
    return endpoint.path + ("?" + parts.join('&'));
}
