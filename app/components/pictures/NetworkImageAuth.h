#pragma once

#include <QMap>
#include <QString>

class Session;

/// What the PictureLoader needs to get pictures that the application server gives only to its user.
class NetworkImageAuth {
public:
    NetworkImageAuth(const Session &session, const QString &apiBaseUrl)
        : m_session(session)
        , m_apiBaseUrl(apiBaseUrl)
    {
    }

    /// None without a session. They are for the application server alone.
    QMap<QString, QString> mediaHeaders() const;
    /// The address of a picture whose path the server told.
    QString resolveMediaUrl(const QString &path) const;

private:
    const Session &m_session;
    const QString m_apiBaseUrl;
};
