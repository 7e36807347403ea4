/*
 * Holds the balance and the transaction pages of the signed-in user. A fetched balance is also
 * written to the AuthState, and a different one that turns up there makes everything here catch up
 * with the server.
 */
#include "Credits.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

static constexpr int pageSize = 20;

Credits::Credits(HttpClient &client, AuthNotifier &auth, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_auth(auth)
    , m_balance([this] { return fetchBalance(); })
{
    // Nobody may see the credits of another user.
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        // An answer still on its way for the former user then no longer matches, and fetchBalance
        // keeps it out of the AuthState.
        ++m_request;
        m_balance.forget();
        for (LoadedValue *page : std::as_const(m_transactions))
            page->forget();
    });
    connect(&auth, &AuthNotifier::changed, this, &Credits::followStartUpData);
}

void Credits::followStartUpData()
{
    // Its balance may be older than the one here, so the server has to tell.
    if (m_shownBalance == m_auth.state().creditBalance)
        return;
    m_shownBalance = m_auth.state().creditBalance;
    runAlone(m_balance.catchUp());
    for (LoadedValue *page : std::as_const(m_transactions))
        runAlone(page->catchUp());
}

void Credits::renew()
{
    m_balance.refresh();
    for (LoadedValue *page : std::as_const(m_transactions))
        runAlone(page->catchUp());
}

LoadedValue *Credits::transactions(int page)
{
    // A reference into the hash, so the new page is stored there and later calls get the same
    // object.
    LoadedValue *&value = m_transactions[page];
    if (!value)
        value = new LoadedValue([this, page] { return fetchTransactions(page); }, this);
    return value;
}

QCoro::Task<CreditBalance> Credits::fetchBalance()
{
    const QPointer self(this);
    // Of requests 4 and 5 only 5 may write, even if 4 is answered last.
    const int request = ++m_request;
    const auto balance = readRecord<CreditBalance>(co_await m_client.getApi(ApiPath::creditBalance));
    if (self && request == m_request) {
        // Set first, so that followStartUpData finds the same number when the AuthState changes,
        // and doesn't fetch again.
        m_shownBalance = balance.balance;
        m_balance.update<CreditBalance>([&](CreditBalance &known) { known = balance; });
        m_auth.change([&](AuthState &state) { state.creditBalance = balance.balance; });
    }
    co_return balance;
}

QCoro::Task<CreditTransactionPage> Credits::fetchTransactions(int page)
{
    const Query query{{"page", page}, {"pageSize", pageSize}};
    co_return readRecord<CreditTransactionPage>(co_await m_client.getApi(ApiPath::creditTransactions, query));
}
