#include "AccountList.h"

#include "api/client/FetchPage.h"

static constexpr Endpoint list{"/api/user/manage/list"};

static QVariant unlessAll(int code) { return code ? QVariant(code) : QVariant(); }

QCoro::Task<ListPage<AdminUserRecord>> AccountList::fetch(int page, int pageSize)
{
    const Query query{
        {"keyword", unlessEmpty(keyword())}, {"status", unlessAll(part().toInt())}, {"role", unlessAll(m_role)}};
    return fetchPage<AdminUserRecord>(shared<HttpClient>(), list, page, pageSize, query);
}
