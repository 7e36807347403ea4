#pragma once

#include "store/database/StoredSubject.h"
#include "sync/bin/TrashPage.h"
#include "sync/comparison/SyncComparison.h"
#include "sync/documents/CloudContents.h"
#include "sync/exchange/Exchange.h"

class TrackService;

/// Exchanges the user's works with the cloud. changed() tells when a comparison may give something else.
class CloudSync : public StoredSubject {
    Q_OBJECT

public:
    CloudSync(HttpClient &client, Session &session, const Deployment &deployment, const TrackService &tracking,
              Database &database);

    /// Hands the library over to whoever is signed in now. This happens by itself whenever somebody signs in or out;
    /// the start calls it, too, as the program may have ended in between.
    [[nodiscard]] QCoro::Task<> takeLibrary();

    /// Sends what changed here, then brings here what changed in the cloud. It never fails, see SyncRunResult::error.
    /// "report" hears how many entries of the cloud's list are read so far.
    [[nodiscard]] QCoro::Task<SyncRunResult> runFull(std::function<void(int)> report = [](int) {});
    /// Only learns what the cloud has. It never fails either.
    [[nodiscard]] QCoro::Task<SyncRunResult> pullMetadata();
    /// Looks, too, and lets something in the library stand for each work that only the cloud has. Sends nothing.
    [[nodiscard]] QCoro::Task<> placeNewWorks();
    /// Asks nobody. It is empty as long as nobody has looked into this user's cloud.
    [[nodiscard]] QCoro::Task<SyncComparison> compare();

    /// The answer to SyncRunResult::undecided. Whoever says no can still send one work after the other, by changing
    /// it.
    [[nodiscard]] QCoro::Task<> includeWorks(bool areWanted);

    // What the user does with a difference. These take what was shown to him: if it has changed since, nothing happens
    // and a Failure says so; what there is now is known then. They throw a Failure, too, when the server does not do
    // its part.

    [[nodiscard]] QCoro::Task<> keepLocal(SyncConflict shown);
    /// Deletes the work here when the cloud has none any more.
    [[nodiscard]] QCoro::Task<> keepCloud(SyncConflict shown);
    /// Takes the cloud's version, and what is here stays as another work with this name.
    [[nodiscard]] QCoro::Task<> keepBoth(SyncConflict shown, QString copyName);
    /// Brings this version of the cloud back; a new work is deleted.
    [[nodiscard]] QCoro::Task<> revert(SyncEntityState shown, QString cloudHash);
    /// Brings back a work that was deleted here and that the cloud still has.
    [[nodiscard]] QCoro::Task<> restoreDeletion(QString syncId);
    /// The work stays here, and counts as new.
    [[nodiscard]] QCoro::Task<> deleteCloudCopy(CloudCatalogEntry shown);

    /// The cloud's recycle bin, up to 100 works from there on.
    [[nodiscard]] QCoro::Task<TrashPage> trash(int offset);
    /// Tells whether the server had it. The next run brings it here.
    [[nodiscard]] QCoro::Task<bool> restoreFromTrash(TrashItem item);

    /// Where the pictures of these works lie, by their sync ids; up to 100 at once. Those without one are missing.
    [[nodiscard]] QCoro::Task<QHash<QString, QString>> previewAddresses(QStringList syncIds);

    /// For whoever replaces the whole library: no exchange goes on while he holds it.
    SyncTurn turn;

private:
    using Steps = std::function<QCoro::Task<>(ExchangePtr)>;
    /// Ends with the first failure, which the result tells.
    [[nodiscard]] QCoro::Task<SyncRunResult> run(Steps steps);
    /// Waits for its turn, and throws what fails.
    [[nodiscard]] QCoro::Task<> act(Steps steps);
    [[nodiscard]] QCoro::Task<ExchangePtr> begin(SyncTurn::Held turn);

    HttpClient &m_client;
    Session &m_session;
    const TrackService &m_tracking;
    CloudContents m_contents;
    /// Who shall have the library, empty without an account, and who has it once that is stored.
    QString m_user;
    std::optional<QString> m_owner;
};
