#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QDateTime>
#include <QHash>
#include <QObject>
#include <QPromise>

/// Where the pictures of works in the cloud lie. The addresses expire, so they are asked for when a picture is seen,
/// those of many in one request.
class PreviewLinks : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    /// Asks the server for the addresses of these works, at most mostAtOnce.
    using Fetch = std::function<QCoro::Task<QHash<QString, QString>>(QStringList syncIds)>;
    static constexpr int mostAtOnce = 100;

    explicit PreviewLinks(Fetch fetch, QObject *parent = nullptr)
        : QObject(parent)
        , m_fetch(std::move(fetch))
    {
    }

    /// The address of the picture of this version, or nothing when the work has none. "known" is one that the caller
    /// got with the work; it may have expired.
    [[nodiscard]] QCoro::Task<QString> find(QString syncId, QString contentHash, QString known);

    /// When an address stops to work.
    static QDateTime expiryOf(const QString &address, const QDateTime &now);

private:
    struct Wanted {
        QString key;
        QString syncId;
        std::shared_ptr<QPromise<void>> answered;
    };
    struct Link {
        QString address;
        QDateTime expiry;
    };
    [[nodiscard]] QCoro::Task<> fetchWanted();

    Fetch m_fetch;
    /// By sync id and version.
    QHash<QString, Link> m_links;
    /// In the order in which they were asked for.
    QList<Wanted> m_wanted;
    bool m_isFetching = false;
};
