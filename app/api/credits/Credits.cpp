#include "Credits.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"

static constexpr int pageSize = 20;

Credits::Credits(HttpClient &client, AuthNotifier &auth, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_balance([this] { return fetchBalance(); })
{
    // Nobody may see the credits of another user.
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        m_balance.forget();
        for (LoadedValue *page : std::as_const(m_transactions))
            page->forget();
    });
}

LoadedValue *Credits::transactions(int page)
{
    LoadedValue *&value = m_transactions[page];
    if (!value)
        value = new LoadedValue([this, page] { return fetchTransactions(page); }, this);
    return value;
}

QCoro::Task<CreditBalance> Credits::fetchBalance()
{
    co_return readRecord<CreditBalance>(co_await m_client.getApi(ApiPath::creditBalance));
}

QCoro::Task<CreditTransactionPage> Credits::fetchTransactions(int page)
{
    const Query query{{"page", page}, {"pageSize", pageSize}};
    co_return readRecord<CreditTransactionPage>(co_await m_client.getApi(ApiPath::creditTransactions, query));
}
