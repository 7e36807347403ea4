/*
 * Fetches the balance and the ledger of one user for administrators and keeps the two in step. The
 * free functions take the user as an argument, so that CreditGrantForm can look at an account
 * without this list.
 */
#include "UserCredits.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

QCoro::Task<CreditBalance> fetchCreditBalance(HttpClient &client, QString userUuid)
{
    const Query query{{"user_uuid", userUuid}};
    co_return readRecord<CreditBalance>(foundIn(co_await client.getApi(ApiPath::creditManageBalance, query)));
}

QCoro::Task<ListPage<CreditTransaction>> fetchCreditLedger(HttpClient &client, QString userUuid, int page, int pageSize,
                                                           QString scene)
{
    return fetchPage<CreditTransaction>(client, ApiPath::creditManageTransactions, page, pageSize,
                                        {{"user_uuid", userUuid}, {"scene", unlessEmpty(scene)}});
}

void UserCredits::classBegin()
{
    ConsoleListOf::classBegin();
    m_entries.setPageSize(PagedList::usualPageSize);
    // Each refresh of the entries thereby loads the balance as well, which is why renew() does not
    // ask for it itself.
    m_entries.alsoRefresh([this] { return m_balance.load(); });
}

void UserCredits::renew()
{
    // Forgetting comes first, because the refresh loads the new balance.
    m_balance.forget();
    m_entries.refresh();
}

QCoro::Task<CreditBalance> UserCredits::fetchBalance() { return fetchCreditBalance(shared<HttpClient>(), m_userUuid); }

QCoro::Task<ListPage<CreditTransaction>> UserCredits::fetch(int page, int pageSize)
{
    return fetchCreditLedger(shared<HttpClient>(), m_userUuid, page, pageSize, part().toString());
}
