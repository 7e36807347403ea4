/*
 * Brings all computers to rest with one account and then looks for anything that is still wrong.
 * rest signs them in, lets them sync and settle their conflicts for three rounds, and calls
 * checkSilence. That runs each computer once more, which must send no changes, and has compare
 * hold its library against the cloud. Only then does the ledger judge the works. The first problem
 * found is the answer, and an empty string means that there is none.
 */
#include "core/json/JsonText.h"
#include "sync/random/World.h"

namespace random_sync {

/// What both sides have, and what tells them apart if they don't.
static QString difference(const QString &what, const auto &here, const auto &cloud)
{
    return here == cloud ? QString() : QString("%1: \"%2\" here, \"%3\" in the cloud").arg(what, here, cloud);
}

QString World::compare(const Desk &desk, const Account &account)
{
    const standin::UserCloud &cloud = m_server.cloud.of(account);
    const auto cloudFolders = foldersOf(cloud);
    QMap<QString, Work> known;
    for (const Work &work : works(desk)) {
        // It was neither sent nor is it waiting to be sent. That is accepted only if something was
        // kept away on purpose or there is another account it may belong to.
        const bool isHeldBack = work.state.cloudRev == 0 && !work.state.hasLocalChanges();
        if (!isHeldBack)
            known.insert(work.state.syncId, work);
        else if (!m_isKeptAway && m_accounts.size() == 1)
            return "nobody has kept this from the cloud: " + work.name;
    }
    for (const auto &[syncId, document] : cloud.documents.asKeyValueRange()) {
        // A deleted document is skipped, so a work that still lives here stays in known and is
        // reported below as not in the cloud.
        if (document.deletedAt > 0)
            continue;
        if (!known.contains(syncId))
            return "not here: " + document.title;
        // Taking it out leaves in known what the cloud does not have.
        const Work work = known.take(syncId);
        // A folder that the cloud no longer has counts as none.
        const QString folder = cloudFolders.contains(document.folderSyncId) ? document.folderSyncId : QString();
        QString found = difference("name", work.name, document.title);
        if (found.isEmpty())
            found = difference("folder of " + work.name, work.folder, folder);
        // The ledger must have seen this version in the cloud before, as it answers with no marks
        // for a hash it does not know.
        if (found.isEmpty() && marksOf(work) != m_ledger.version(document.contentHash()))
            found = "other cells than in the cloud: " + work.name;
        // A missing artwork is 0 on both sides, so two works without one are equal.
        const QJsonValue artwork = parseJson(document.file)["document"]["artwork_id"];
        if (found.isEmpty() && work.hasContent && work.publication.artworkId.value_or(0) != artwork.toInteger())
            found = "the cloud knows another artwork: " + work.name;
        if (!found.isEmpty())
            return found;
    }
    if (!known.isEmpty())
        return "not in the cloud: " + known.first().name;
    // The map is ordered by its keys, so the same folders give the same text on both sides.
    const auto text = [](const QMap<QString, QString> &folders) { return QStringList(folders.values()).join(", "); };
    return difference("folders", text(await(desk.database().run(qOverload<Connection &>(foldersOf)))),
                      text(cloudFolders));
}

QString World::checkSilence(const Account &account)
{
    for (Desk &desk : m_desks) {
        // Only the requests of this computer's run shall count.
        m_server.requests.clear();
        const SyncRunResult result = await(desk.computer->sync.runFull());
        if (result.error)
            return "a run fails: " + *result.error;
        for (const Request &request : m_server.requests) {
            const QJsonObject body = request.json();
            // Asking is allowed, sending is not. The request for folders does both, so it is quiet
            // only when it brings neither folders nor deletions.
            const bool isQuiet = request.path == "/api/sync/status" || request.path == "/api/sync/devices"
                || request.path == "/api/sync/manifest"
                || (request.path == "/api/sync/folders" && body["folders"].toArray().isEmpty()
                    && body["deleted"].toArray().isEmpty());
            if (!isQuiet)
                return QString("no rest at %1: %2 %3")
                    .arg(desk.number)
                    .arg(request.path, QString(request.body.left(300)));
        }
        if (desk.computer->differences() > 0)
            return QString("a banner stays at %1").arg(desk.number);
        if (const QString found = compare(desk, account); !found.isEmpty())
            return QString("%1: %2").arg(desk.number).arg(found);
    }
    return {};
}

QString World::rest(const Account &account)
{
    // All of them change first, as a round with mixed accounts would not bring the computers
    // together.
    for (Desk &desk : m_desks) {
        if (desk.user != &account)
            changeUser(desk, account);
    }
    // What one computer settles reaches those before it only in the next round. Whatever is still
    // open after the last one is found by checkSilence.
    for (int round = 0; round < 3; ++round) {
        for (Desk &desk : m_desks) {
            log += QString("rest of %1, %2 runs").arg(account.username).arg(desk.number);
            sync(desk, m_chance.next());
            openDialog(desk);
            for (const SyncConflict &conflict : desk.shown->conflicts) {
                try {
                    settleConflict(desk, conflict, m_chance.oneIn(2));
                } catch (const Failure &failure) {
                    // A failure that a step may meet on the way is a broken rule here.
                    return QString("a conflict cannot be settled: %1").arg(failure.what());
                }
            }
        }
    }
    // openDialog only notes a needless conflict, so it has to be asked for here.
    if (!m_broken.isEmpty())
        return m_broken;
    if (const QString broken = checkSilence(account); !broken.isEmpty())
        return broken;
    // Each computer has just matched the cloud, so the works of the first stand for all. Those
    // with revision 0 are not in this cloud and are left out.
    QList<Work> present = works(m_desks.front());
    present.removeIf([](const Work &work) { return work.state.cloudRev == 0; });
    // misplaced reads the marks from the works themselves, so they are filled in first.
    for (Work &work : present)
        work.marks = marksOf(work);
    return m_ledger.misplaced(account.uuid(), present);
}

} // namespace random_sync
