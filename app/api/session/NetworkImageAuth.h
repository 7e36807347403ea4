#pragma once

#include "core/sharing/SharedObjects.h"

#include <QVariantMap>

class Session;

/// What a view needs to show pictures that the application server gives only to its user:
///
///     NetworkImageView {
///         address: NetworkImageAuth.resolveMediaUrl(entry.thumbnailUrl)
///         requestHeaders: NetworkImageAuth.mediaHeaders()
///     }
///
/// The view sends the headers to no other server, wherever the address leads.
class NetworkImageAuth : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(NetworkImageAuth)

public:
    NetworkImageAuth(const Session &session, const QString &apiBaseUrl)
        : m_session(session)
        , m_apiBaseUrl(apiBaseUrl)
    {
    }

    /// None without a session.
    Q_INVOKABLE QVariantMap mediaHeaders() const;
    /// The address of a picture whose path the server told.
    Q_INVOKABLE QString resolveMediaUrl(const QString &path) const;

private:
    const Session &m_session;
    const QString m_apiBaseUrl;
};
