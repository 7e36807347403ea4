#pragma once

#include "standin/credits/Booking.h"
#include "standin/server/PathServer.h"

#include <QJsonArray>
#include <deque>

namespace standin {

struct Account {
    QString username;
    QString password;
    /// As the server sends it. Its "user_uuid" names the account.
    QJsonObject profile;
    QJsonArray titles;
    /// The newest last.
    QList<Booking> ledger{{.amount = 120, .time = QDateTime(QDate(2024, 3, 1), QTime(8, 0), Qt::UTC)}};

    /// Shut out by an administrator, whatever the "status" of the profile says.
    bool isBanned = false;
    /// What an administrator allows or denies, by the kinds of deeds such as "publish_work".
    QMap<QString, QJsonObject> policies{};
    struct Login {
        QDateTime time;
        QString platform;
        QString version;
    };
    /// The newest first.
    QList<Login> logins{};

    static constexpr int administrator = 2;

    QString uuid() const { return profile["user_uuid"].toString(); }
    bool isAdministrator() const { return profile["role"] == administrator; }
    QString inviteCode() const { return "BEAD" + profile["id"].toVariant().toString(); }
    /// Refuses with this code when a policy denies it.
    void checkPolicy(const QString &deed, int code) const
    {
        if (policies.value(deed)["is_allowed"].toInt(1) != 1)
            throw Refusal{code};
    }
    qint64 credits() const
    {
        qint64 sum = 0;
        for (const Booking &booking : ledger)
            sum += booking.amount;
        return sum;
    }
};

/// Who may sign in, and who is signed in: with a password, as a guest, or through another service.
class Accounts {
public:
    explicit Accounts(PathServer &server);

    Account &add(const QString &username, const QString &password);
    /// The one whose token came with the request. Refuses when it is none or no longer valid.
    Account &of(const Request &request);
    /// The one whose token came, or nobody when there is none.
    Account *ofOptional(const Request &request);

    /// Signs in, and gives the tokens as the server sends them.
    QJsonObject signIn(const Account &account);
    /// Until they are renewed.
    void expireAccessTokens() { m_accessTokens.clear(); }
    /// Nor can they be renewed any more.
    void expireSessions();
    /// Ends all sessions of an account.
    void signOut(const Account &account);

    /// All, in the order in which they were made.
    std::deque<Account> &all() { return m_accounts; }

    /// The profile as the server sends it, with all that others count for it.
    QJsonObject profileOf(const Account &account) const;
    QList<std::function<void(const QString &uuid, QJsonObject &profile)>> countings;

    /// Called for each new account that came with somebody's invite code.
    std::function<void(Account &account, const QString &inviteCode)> invited;

    Account *named(const QString &username);
    Account *withUuid(const QString &uuid);
    /// The same, but refuses when there is none.
    Account &require(const QString &uuid);
    Account *withPublicId(qint64 id);
    Account *withInviteCode(const QString &code);
    Account *withEmail(const QString &email);

    /// The code that comes by e-mail.
    inline static const QString verifyCode = QStringLiteral("123456");

private:
    void answerSignIns(PathServer &server);
    void answerRegistration(PathServer &server);
    void answerGuests(PathServer &server);
    QJsonObject signInWithProfile(Account &account, const Request &request);

    /// Accounts never move, as others hold on to them.
    std::deque<Account> m_accounts;
    /// From token to uuid.
    QHash<QString, QString> m_accessTokens;
    QHash<QString, QString> m_refreshTokens;
    QHash<QString, QString> m_guestKeys;
    QStringList m_mergedGuestKeys;
    int m_tokensMade = 0;
};

/// Refuses a wrong code.
void checkVerifyCode(const Request &request);

} // namespace standin
