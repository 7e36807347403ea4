#pragma once

#include "artwork/tips/TipInfo.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class Credits;
class HttpClient;
class Preferences;

/// What somebody wants to give.
struct TipWish {
    Q_GADGET
    FIELD(int, amount)
    FIELD(QString, message)
    FIELD(bool, isAnonymous)

    bool operator==(const TipWish &) const = default;
};

/// A tip that the server has not confirmed. By its id the server knows it when it comes again.
struct PendingTip {
    Q_GADGET
    FIELD(TipWish, wish)
    /// When it was first sent, in microseconds since 1970.
    FIELD(QString, requestId)
};

/// The credits that people give to works.
class Tips : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    Tips(HttpClient &client, AuthNotifier &auth, Credits &credits, Preferences &preferences, QObject *parent = nullptr);

    [[nodiscard]] QCoro::Task<TipInfo> fetchInfo(qint64 artworkId);
    /// The latest first.
    [[nodiscard]] QCoro::Task<QList<Tip>> fetchLatest(qint64 artworkId);
    /// Those who gave most.
    [[nodiscard]] QCoro::Task<QList<TipLeader>> fetchLeaders(qint64 artworkId, int most);

    /// What the user has sent to a work without hearing whether it was paid, also before the program ended.
    std::optional<TipWish> unanswered(qint64 artworkId) const;
    /// Answers what was given: an unanswered tip goes first, whatever is wished now, and then nothing else. It is paid
    /// once, however often it is sent.
    [[nodiscard]] QCoro::Task<TipWish> send(qint64 artworkId, TipWish wish);

signals:
    /// A work has got a tip, or somebody else is signed in.
    void changed();

private:
    QString keyOf(qint64 artworkId) const;
    /// Without an id when its note is damaged.
    std::optional<PendingTip> pending(const QString &key) const;
    [[nodiscard]] QCoro::Task<> pay(qint64 artworkId, PendingTip tip);

    HttpClient &m_client;
    const AuthNotifier &m_auth;
    Credits &m_credits;
    Preferences &m_preferences;
};
