/*
 * Fetches one page of accounts, narrowed by keyword, status and role, where a status or role of 0
 * means all.
 */
#include "AccountList.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

QCoro::Task<ListPage<AdminUserRecord>> AccountList::fetch(int page, int pageSize)
{
    const Query query{
        {"keyword", unlessEmpty(keyword())}, {"status", unlessAll(part().toInt())}, {"role", unlessAll(m_role)}};
    return fetchPage<AdminUserRecord>(shared<HttpClient>(), ApiPath::userManageList, page, pageSize, query);
}
