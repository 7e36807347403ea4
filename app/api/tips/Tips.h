#pragma once

#include "api/tips/TipInfo.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QHash>
#include <QObject>

class AuthNotifier;
class Credits;
class HttpClient;

/// What somebody wants to give.
struct TipWish {
    int amount = 0;
    QString message;
    bool isAnonymous = false;

    bool operator==(const TipWish &) const = default;
};

/// The credits that people give to works.
class Tips : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    Tips(HttpClient &client, AuthNotifier &auth, Credits &credits, QObject *parent = nullptr);

    [[nodiscard]] QCoro::Task<TipInfo> fetchInfo(qint64 artworkId);
    /// The latest first.
    [[nodiscard]] QCoro::Task<QList<Tip>> fetchLatest(qint64 artworkId);
    /// Those who gave most.
    [[nodiscard]] QCoro::Task<QList<TipLeader>> fetchLeaders(qint64 artworkId, int most);

    /// The same tip is paid once, however often it is sent until the server has confirmed it.
    [[nodiscard]] QCoro::Task<> send(qint64 artworkId, TipWish wish);

signals:
    /// A work has got a tip, or somebody else is signed in.
    void changed();

private:
    /// By this the server knows a tip that comes again.
    struct PendingTip {
        TipWish wish;
        QString requestId;
    };

    HttpClient &m_client;
    Credits &m_credits;
    /// By the ids of their works.
    QHash<qint64, PendingTip> m_pending;
};
