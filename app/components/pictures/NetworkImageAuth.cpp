/*
 * Builds the request headers from the session's current token at every call, and completes a path
 * from the server with the base address.
 */
#include "NetworkImageAuth.h"

#include "api/session/Session.h"

QMap<QString, QString> NetworkImageAuth::mediaHeaders() const
{
    const QString token = m_session.accessToken();
    return token.isEmpty() ? QMap<QString, QString>() : QMap<QString, QString>{{"Authorization", "Bearer " + token}};
}

QString NetworkImageAuth::resolveMediaUrl(const QString &path) const
{
    // An empty path stays empty and doesn't become the bare base address.
    const bool isWhole =
        path.isEmpty() || path.startsWith("http://") || path.startsWith("https://") || path.startsWith("data:image/");
    return isWhole ? path : m_apiBaseUrl + path;
}
