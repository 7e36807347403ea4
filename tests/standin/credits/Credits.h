#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// The credits of an account and how they came about. Everybody has the same history of 45 entries.
class Credits {
public:
    Credits(PathServer &server, Accounts &accounts);

    /// Refuses when there are too few.
    static void spend(Account &account, qint64 amount);
};

} // namespace standin
