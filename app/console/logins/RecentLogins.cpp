/*
 * Fetches one page of recent logins; neither the part nor the keyword goes along.
 */
#include "RecentLogins.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

QCoro::Task<ListPage<RecentLoginUser>> RecentLogins::fetch(int page, int pageSize)
{
    return fetchPage<RecentLoginUser>(shared<HttpClient>(), ApiPath::userManageRecentLogins, page, pageSize);
}
