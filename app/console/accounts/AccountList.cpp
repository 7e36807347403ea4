/*
 * Asks the server for one page of the accounts that fit; a part that is no number counts as status
 * 0.
 */
#include "AccountList.h"

#include "api/client/FetchPage.h"

static constexpr Endpoint list{"/api/user/manage/list"};

QCoro::Task<ListPage<AdminUserRecord>> AccountList::fetch(int page, int pageSize)
{
    const Query query{
        {"keyword", unlessEmpty(keyword())}, {"status", unlessAll(part().toInt())}, {"role", unlessAll(m_role)}};
    return fetchPage<AdminUserRecord>(shared<HttpClient>(), list, page, pageSize, query);
}
