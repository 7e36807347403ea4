#include "RecentLogins.h"

#include "api/client/FetchPage.h"

static constexpr Endpoint list{"/api/user/manage/recent-logins"};

QCoro::Task<ListPage<RecentLoginUser>> RecentLogins::fetch(int page, int pageSize)
{
    return fetchPage<RecentLoginUser>(shared<HttpClient>(), list, page, pageSize);
}
