#include "CreditLedger.h"

#include "api/client/FetchPage.h"

static constexpr Endpoint list{"/api/credit/manage/transactions"};

QCoro::Task<ListPage<CreditLedgerEntry>> CreditLedger::fetch(int page, int pageSize)
{
    const Query query{{"type", unlessAll(part().toInt())}, {"keyword", unlessEmpty(keyword())}};
    return fetchPage<CreditLedgerEntry>(shared<HttpClient>(), list, page, pageSize, query);
}
