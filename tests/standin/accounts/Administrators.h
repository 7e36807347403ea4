#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// Those who look after the community, and the paths that are theirs alone.
class Administrators {
public:
    Administrators(PathServer &server, Accounts &accounts)
        : m_server(server)
        , m_accounts(accounts)
    {
    }

    Account &add(const QString &username, const QString &password)
    {
        Account &account = m_accounts.add(username, password);
        account.profile["role"] = Account::administrator;
        return account;
    }

    /// Like PathServer::answer(), but refuses everybody else.
    void answer(const QString &route, const PathServer::Handler &handler)
    {
        m_server.answer(route, [=, this](const Request &request) {
            if (!m_accounts.of(request).isAdministrator())
                throw Refusal{403, "administrators only", 403};
            return handler(request);
        });
    }

private:
    PathServer &m_server;
    Accounts &m_accounts;
};

} // namespace standin
