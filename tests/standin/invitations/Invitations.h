#pragma once

#include "standin/credits/Credits.h"

namespace standin {

/// Who came because of whom. It brings credits to both.
class Invitations {
public:
    Invitations(PathServer &server, Accounts &accounts);

    static constexpr int reward = 30;

    struct Invitation {
        /// The uuids of the accounts.
        QString inviter;
        QString invitee;
        QDateTime time;
    };
    /// The latest first.
    QList<Invitation> invitations;

    QList<Invitation> of(const Account &inviter) const;

private:
    Accounts &m_accounts;
};

} // namespace standin
