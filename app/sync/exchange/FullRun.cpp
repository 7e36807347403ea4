#include "FullRun.h"

#include "api/address/ApiPath.h"
#include "api/client/ApiException.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/SyncAccounts.h"
#include "sync/comparison/SyncComparison.h"
#include "sync/exchange/CloudConflicts.h"
#include "sync/exchange/CloudFolders.h"
#include "sync/exchange/CloudList.h"
#include "sync/exchange/JoinDocuments.h"
#include "sync/exchange/PlaceDocuments.h"
#include "sync/exchange/PushDeletions.h"
#include "sync/exchange/PushDocuments.h"

#include <QCoreApplication>

/// The server only counts them.
static QCoro::Task<> registerDevice(ExchangePtr exchange)
{
    const QJsonObject device{{"deviceId", exchange->deviceId},
                             {"name", ""},
                             {"platform", "windows"},
                             {"appVersion", QCoreApplication::applicationVersion()}};
    try {
        co_await exchange->post(ApiPath::syncDevices, device);
    } catch (const ApiException &failure) {
        if (failure.code() == 401)
            throw; // or the next request would ask him to sign in once more
        qInfo("The server does not know this computer: %s", failure.what());
    }
}

static int countConflicts(Connection &connection) { return int(compareWithCloud(connection).conflicts.size()); }

static void finish(Connection &connection)
{
    followCloudFolders(connection);
    setSyncMeta(connection, "last_sync_at", QString::number(QDateTime::currentMSecsSinceEpoch()));
}

QCoro::Task<> lookIntoCloud(ExchangePtr exchange, std::function<void(int)> report)
{
    co_await registerDevice(exchange);
    co_await readCloudList(exchange, report);
    co_await exchange->change(enrollUnsynced, SyncEntity::document);
    co_await exchange->change(includeListedDocuments);
    co_await lookAtConflicts(exchange);
    exchange->result.conflicts = co_await exchange->read(countConflicts);
}

QCoro::Task<> runExchange(ExchangePtr exchange, std::function<void(int)> report)
{
    // All that follows is decided with the whole list at hand: a deletion, for example, must not meet a work in which
    // somebody has drawn on.
    co_await lookIntoCloud(exchange, report);
    exchange->result.undecided = co_await exchange->read(undecidedDocuments);
    if (exchange->result.undecided > 0)
        co_return;
    // While others kept changing the list, something may be missing in it that nobody has deleted.
    const bool isListWhole = (co_await exchange->read(syncMeta, QString("cursor"))).has_value();
    if (isListWhole) {
        co_await lookAtDeletions(exchange);
        co_await exchange->change(removeDeletedDocuments);
        co_await lookAtConflicts(exchange); // another computer may have saved the same work from its deletion
    }
    // The folders go first, as works name theirs.
    co_await exchangeFolders(exchange);
    co_await joinDocuments(exchange);
    co_await pushDocuments(exchange);
    const bool hasDeleted = isListWhole && co_await pushDeletions(exchange);
    co_await placeDocuments(exchange);
    if (hasDeleted || exchange->result.pushed > 0)
        co_await noteCloudAfterwards(exchange);
    co_await exchange->change(finish);
    exchange->result.conflicts = co_await exchange->read(countConflicts);
}
