/*
 * Fetches one page of the credit transactions, with the part as their type, where 0 becomes an
 * empty QVariant.
 */
#include "CreditLedger.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

QCoro::Task<ListPage<CreditLedgerEntry>> CreditLedger::fetch(int page, int pageSize)
{
    const Query query{{"type", unlessAll(part().toInt())}, {"keyword", unlessEmpty(keyword())}};
    return fetchPage<CreditLedgerEntry>(shared<HttpClient>(), ApiPath::creditManageTransactions, page, pageSize, query);
}
