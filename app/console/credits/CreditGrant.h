#pragma once

#include "core/record/Record.h"

#include <QCoro/QCoroTask>

class HttpClient;
class Preferences;

/// Credits that an administrator gives to somebody.
struct CreditGrant {
    Q_GADGET
    FIELD(qint64, amount)
    /// Such as "2030-05-01 23:59:59", or empty.
    FIELD(QString, expireAt)
    FIELD(QString, remark)
    /// What the user had before, and how the ledger of that ended.
    FIELD(qint64, balance)
    FIELD(qint64, latestId)

    bool operator==(const CreditGrant &) const = default;
};

/// The grants that have been sent without a clear answer. The server takes the same one twice, and nobody can take
/// credits back: so each is kept until an administrator has looked whether it has arrived, also when the program ends.
class UnansweredGrants {
public:
    /// Those to one user, whichever administrator has sent them here.
    UnansweredGrants(Preferences &preferences, const QString &userUuid);

    std::optional<CreditGrant> kept() const;
    void forget();
    /// Gives the answer. After a failure, the grant is kept unless it is clear that nothing has come about.
    [[nodiscard]] static QCoro::Task<QJsonObject> send(UnansweredGrants grants, HttpClient &client, CreditGrant grant);

private:
    QPointer<Preferences> m_preferences;
    QString m_userUuid;
};
