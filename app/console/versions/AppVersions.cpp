/*
 * Lists the newest version of each channel and deletes the one that is chosen. The server gives
 * them all at once, so both the queue and other callers read them through fetchAll().
 */
#include "AppVersions.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<1> single{"/api/version/manage/*"};

QCoro::Task<QList<AppVersionRecord>> AppVersions::fetchAll(HttpClient &client)
{
    return fetchList<AppVersionRecord>(client, ApiPath::versionManage);
}

const QList<Decision> &AppVersions::decisions() const
{
    static const QList<Decision> all{
        deleting({.name = "delete",
                  .done = "adminVersionDeletedMsg",
                  .title = "adminVersionDelete",
                  .hint = "adminVersionDeleteConfirm",
                  .dialog = "Tessellane.Console/VersionDeletion"}),
    };
    return all;
}

QCoro::Task<ListPage<AppVersionRecord>> AppVersions::fetch(int, int)
{
    const QList<AppVersionRecord> all = co_await fetchAll(shared<HttpClient>());
    // Page and size are ignored. The total equals the number of records, 6 for 6, so no further
    // page is expected.
    co_return {all, int(all.size())};
}

QCoro::Task<std::optional<AppVersionRecord>> AppVersions::fetchNow(AppVersionRecord version)
{
    return findInQueue(version);
}

QCoro::Task<> AppVersions::send(AppVersionRecord version, Decision, QVariant)
{
    // The decision is not looked at, since deleting is the only one offered.
    co_await shared<HttpClient>().deleteApi(single.of({version.id}));
}
