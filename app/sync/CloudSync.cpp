/*
 * Runs exchanges between the library and the user's cloud, one at a time. run() gives up at once
 * when the turn is taken and puts a Failure into its result, while act() waits for the turn and
 * throws. Both let begin() wait for the session, hand the library to the present account and build
 * the Exchange that the steps share. trash() and previewAddresses() only ask the server and take
 * no turn.
 */
#include "CloudSync.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/session/Session.h"
#include "api/telemetry/TrackService.h"
#include "core/tasks/Attempt.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/SyncAccounts.h"
#include "sync/exchange/Choices.h"
#include "sync/exchange/FullRun.h"
#include "sync/exchange/PlaceDocuments.h"

#include <QScopeGuard>

CloudSync::CloudSync(HttpClient &client, Session &session, const Deployment &deployment, const TrackService &tracking,
                     Database &database)
    : StoredSubject(
        database, {"documents", "categories", "sync_entity_state", "sync_tombstone", "sync_cloud_catalog", "sync_meta"})
    , turn(database)
    , m_client(client)
    , m_session(session)
    , m_tracking(tracking)
    , m_contents(client, session, deployment)
{
    // If it fails, as before the library is open, the start or the next exchange does it.
    connect(&session, &Session::userChanged, this, [this] { runAlone(attempt(takeLibrary())); });
}

QCoro::Task<> CloudSync::takeLibrary()
{
    const QPointer self(this);
    const QString user = m_session.accountUuid();
    // Set before the wait, so that a change of account during it finds here the user whose library
    // it has to leave.
    const QString before = std::exchange(m_user, user);
    // Empty until the change is stored. If that throws, m_owner stays empty, differs from any
    // account, and begin() tries again before the next exchange.
    const bool isKnown = std::exchange(m_owner, {}).has_value();
    // Without an account, leaveLibrary does nothing unless the user before still has the library.
    // When the session was cut off and no owner is known, the database tells who has to leave: its
    // catalog_user.
    if (!user.isEmpty())
        co_await change(::takeLibrary, user);
    else if (m_session.wasCutOff() && !isKnown)
        co_await change(leaveAnyLibrary);
    else
        co_await change(leaveLibrary, before);
    if (self)
        m_owner = user;
}

QCoro::Task<ExchangePtr> CloudSync::begin(SyncTurn::Held held)
{
    const QPointer self(this);
    co_await m_session.waitForSessionRestore();
    if (self && m_owner != m_session.accountUuid())
        co_await takeLibrary();
    if (!self)
        throw Failure("the program ends");
    const auto exchange = std::make_shared<Exchange>(held, m_client, m_session, database(), m_contents);
    const QString trackedId = m_tracking.deviceId(); // the program may end with the next wait
    exchange->deviceId = co_await exchange->read(syncDeviceId, trackedId);
    co_return exchange;
}

/// Whoever waits goes on while the last step still has the exchange, and may want the next turn.
static auto endTurn(const SyncTurn::Held &held)
{
    return qScopeGuard([held] { held->unlock(); });
}

QCoro::Task<SyncRunResult> CloudSync::run(Steps steps)
{
    SyncRunResult result;
    ExchangePtr exchange;
    std::optional<QString> error;
    try {
        SyncTurn::Held held = turn.take();
        if (!held) {
            result.error = "syncAlreadyRunning";
            co_return result;
        }
        // Made before held is moved away, as the guard needs a copy of its own. It unlocks on
        // success and also when begin() or the steps throw.
        const auto ended = endTurn(held);
        exchange = co_await begin(std::move(held));
        co_await steps(exchange);
    } catch (const Failure &failure) {
        qInfo("The exchange with the cloud ended early: %s", failure.what());
        error = failure.textKey();
    }
    // What was done before a failure still counts: the result gathered so far is kept and only its
    // error is set. There is no exchange when begin() itself failed.
    if (exchange)
        result = exchange->result;
    result.error = error;
    co_return result;
}

QCoro::Task<> CloudSync::act(Steps steps)
{
    const QPointer self(this);
    SyncTurn::Held held = co_await turn.wait();
    if (!self)
        co_return;
    const auto ended = endTurn(held);
    const ExchangePtr exchange = co_await begin(std::move(held));
    // The steps build on a whole reading of this user's cloud; without one they are refused before
    // they begin.
    if (!co_await exchange->read(isCloudKnown, exchange->user))
        throw changedMeanwhile();
    std::exception_ptr refusal;
    try {
        co_await steps(exchange);
        co_return;
    } catch (const Failure &failure) {
        if (failure.textKey() != changedMeanwhile().textKey())
            throw;
        // A co_await is not allowed inside a catch block, so the exception is kept and thrown
        // again after the look into the cloud.
        refusal = std::current_exception();
    }
    co_await lookIntoCloud(exchange, [](int) {}); // so that he sees what he can choose from now
    std::rethrow_exception(refusal);
}

QCoro::Task<SyncRunResult> CloudSync::runFull(std::function<void(int)> report)
{
    return run([report](const ExchangePtr &exchange) { return runExchange(exchange, report); });
}

QCoro::Task<SyncRunResult> CloudSync::pullMetadata()
{
    return run([](const ExchangePtr &exchange) { return lookIntoCloud(exchange, [](int) {}); });
}

QCoro::Task<> CloudSync::placeNewWorks()
{
    const QPointer self(this);
    co_await pullMetadata(); // or whoever has the turn is looking
    // The result of the look is not checked: act() waits for whoever has the turn and refuses if
    // the cloud is still unknown.
    if (self)
        co_await act(placeNewDocuments);
}

static SyncComparison compareForUser(Connection &connection, const QString &user)
{
    if (!isCloudKnown(connection, user))
        return {};
    enrollUnsynced(connection, SyncEntity::document);
    enrollUnsynced(connection, SyncEntity::folder);
    return compareWithCloud(connection);
}

QCoro::Task<SyncComparison> CloudSync::compare() { return change(compareForUser, m_session.accountUuid()); }

QCoro::Task<> CloudSync::includeWorks(bool areWanted)
{
    return act([=](const ExchangePtr &exchange) { return exchange->change(decideDocuments, areWanted); });
}

QCoro::Task<> CloudSync::keepLocal(SyncConflict shown)
{
    // The leading colons pick the free function; without them the name would mean this method. The
    // same holds for the methods below that share a name with their step.
    return act([=](const ExchangePtr &exchange) { return ::keepLocal(exchange, shown); });
}

QCoro::Task<> CloudSync::keepCloud(SyncConflict shown)
{
    return act([=](const ExchangePtr &exchange) { return ::keepCloud(exchange, shown); });
}

QCoro::Task<> CloudSync::keepBoth(SyncConflict shown, QString copyName)
{
    return act([=](const ExchangePtr &exchange) { return ::keepBoth(exchange, shown, copyName); });
}

QCoro::Task<> CloudSync::revert(SyncEntityState shown, QString cloudHash)
{
    return act([=](const ExchangePtr &exchange) { return ::revert(exchange, shown, cloudHash); });
}

QCoro::Task<> CloudSync::restoreDeletion(QString syncId)
{
    return act([=](const ExchangePtr &exchange) { return ::restoreDeletion(exchange, syncId); });
}

QCoro::Task<> CloudSync::deleteCloudCopy(CloudCatalogEntry shown)
{
    return act([=](const ExchangePtr &exchange) { return ::deleteCloudCopy(exchange, shown); });
}

QCoro::Task<TrashPage> CloudSync::trash(int offset)
{
    // CloudTrash counts its pages in steps of 100 as well; the two numbers must stay equal, or its
    // pages would overlap or leave gaps.
    const Query query{{"offset", offset}, {"limit", 100}};
    co_return readRecord<TrashPage>(co_await m_client.getApi(ApiPath::syncTrash, query));
}

// Steps return nothing, so the answer travels in a bool that caller and step own together. The
// arguments come by value and thus live in the coroutine's frame through its waits.
static QCoro::Task<> restoreItem(ExchangePtr exchange, TrashItem item, std::shared_ptr<bool> isRestored)
{
    *isRestored = co_await restoreFromTrash(exchange, item.syncId, item.folderSyncId);
}

QCoro::Task<bool> CloudSync::restoreFromTrash(TrashItem item)
{
    const auto isRestored = std::make_shared<bool>(false);
    co_await act([=](const ExchangePtr &exchange) { return restoreItem(exchange, item, isRestored); });
    co_return *isRestored;
}

QCoro::Task<QHash<QString, QString>> CloudSync::previewAddresses(QStringList syncIds)
{
    const Query query{{"ids", syncIds.join(',')}};
    const QJsonObject addresses = (co_await m_client.getApi(ApiPath::syncPreviews, query))["urls"].toObject();
    QHash<QString, QString> known;
    for (const QString &syncId : addresses.keys()) {
        if (const QString address = addresses[syncId].toString(); !address.isEmpty())
            known.insert(syncId, address);
    }
    co_return known;
}
