#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// The ledger of each account, from which its balance, what it earned today and its history are counted.
class Credits {
public:
    Credits(PathServer &server, Accounts &accounts);

    /// Takes them away when the amount is negative, and refuses when there are too few.
    static void book(Account &account, qint64 amount, CreditKind kind, const QString &scene,
                     const QString &reference = {});
    /// Gives back, once, what was booked for this.
    static void refund(Account &account, const QString &reference);
    static qint64 earnedToday(const Account &account);
    /// As the server sends them. The newest comes first.
    static QJsonObject balanceOf(const Account &account);
    static QJsonArray historyOf(const Account &account);
};

} // namespace standin
