/*
 * Plays what a user decides about the differences between a computer and the cloud, and books in
 * the ledger which marks and names he thereby gives up or wants. settle takes a comparison from
 * openDialog, lets step.pick choose an entry of it, and hands conflicts to settleConflict and
 * local changes to revertWork. Wishes and deletions are booked before the program is awaited, but
 * choose books a rejection only once the call has ended. Deaths come last, and only if nothing was
 * thrown.
 */
#include "store/sync/SentVersions.h"
#include "sync/random/World.h"

namespace random_sync {

void World::deletes(const Desk &desk, const Marks &marks) { m_ledger.deletes(desk.number, marks, marksInClouds()); }

void World::openDialog(Desk &desk)
{
    desk.shown = await(desk.computer->sync.compare());
    // The marks are kept beside the comparison, as they are what the user saw when he decided.
    // settleConflict and revertWork read them later, when the works may have changed.
    desk.shownMarks.clear();
    for (const Work &work : works(desk))
        desk.shownMarks[work.id] = marksOf(work);
    for (const SyncConflict &conflict : desk.shown->conflicts) {
        const QString hash = conflict.cloud ? conflict.cloud->contentHash : QString();
        // Nobody could look at it yet, or knows whether it was made of what was sent from here.
        if (!await(desk.database().run(knownVersion, conflict.state.syncId, hash))
            || await(desk.database().run(mayBeOnServer, conflict.state.syncId)))
            continue;
        const Marks cloud = m_ledger.version(hash);
        const QString name = nameHere(desk, conflict.state.entityId);
        if (!m_ledger.needChoice(conflict.cloud->title, cloud, name, desk.shownMarks[conflict.state.entityId]))
            m_broken = "a conflict in which both can be kept: " + name;
    }
}

/// If the program says that something else is there by now, nothing is given up.
void World::choose(Marks rejected, Marks kept, QCoro::Task<> choice)
{
    // The guard also books the rejection when the call fails in another way, since the server may
    // have done its part by then. With {1, 5} rejected and {1, 3} kept, only 5 is given up.
    auto chosen = qScopeGuard([&] { m_ledger.rejects(rejected, kept); });
    try {
        await(std::move(choice));
    } catch (const Failure &failure) {
        if (failure.textKey() == "syncChangedMeanwhile")
            chosen.dismiss();
        throw;
    }
}

void World::settleConflict(Desk &desk, const SyncConflict &shown, bool keepsLocal)
{
    // Names and marks are read before the program acts, as afterwards the work may have other
    // cells or be gone.
    const Marks local = marksHere(desk, shown.state.entityId);
    const Marks cloud = shown.cloud ? m_ledger.version(shown.cloud->contentHash) : Marks();
    const QString name = nameHere(desk, shown.state.entityId);
    if (keepsLocal || shown.cloud) {
        m_ledger.wants(name);
        m_ledger.noteTouched(name);
    }
    if (keepsLocal) {
        m_ledger.noteRestored(name); // it may be an older one
        choose(cloud, local, desk.computer->sync.keepLocal(shown));
        return;
    }
    if (shown.cloud) {
        // What he saw is rejected, not what is there now. If he saw {1, 3}, has drawn 7 since and
        // takes a cloud version with {1, 5}, then 3 is given up, but 7 must still turn up
        // somewhere.
        choose(desk.shownMarks[shown.state.entityId], cloud, desk.computer->sync.keepCloud(shown));
        return;
    }
    // The cloud has no version to offer, so taking its side deletes the work here.
    deletes(desk, local);
    m_ledger.noteDeleted(name);
    await(desk.computer->sync.keepCloud(shown));
    noteDeath(desk, name, local);
}

void World::undelete(const Desk &desk, const QString &hash, QCoro::Task<bool> task)
{
    // Before the end, as somebody may delete it again meanwhile.
    const Marks marks = m_ledger.version(hash);
    m_ledger.undeletes(desk.number, marks);
    // If the task throws or answers false, the deletion is booked anew. This goes through deletes,
    // so marks that no cloud has by then are given up as well.
    auto undone = qScopeGuard([&] { deletes(desk, marks); });
    if (await(std::move(task)))
        undone.dismiss();
}

void World::settle(Desk &desk, const Step &step)
{
    using enum Action;
    CloudSync &sync = desk.computer->sync;
    if (!desk.shown || step.pick % 3) // else he answers what he was asked a while ago
        openDialog(desk);
    // Taking the comparison out of the desk means that it is answered once at most. A later step
    // has to open the dialog again.
    const SyncComparison shown = *std::exchange(desk.shown, {});
    if (step.action == keepBoth) {
        const auto conflict = pickFrom(shown.conflicts, step.pick);
        if (!conflict || !conflict->cloud)
            return;
        const QString name = m_ledger.newName();
        // Booked before the copy exists, as the ledger would otherwise take two works with common
        // marks for twins.
        m_ledger.noteCopy(nameHere(desk, conflict->state.entityId), name);
        await(sync.keepBoth(*conflict, name));
    } else if (step.action == keepLocal || step.action == keepCloud) {
        if (const auto conflict = pickFrom(shown.conflicts, step.pick))
            settleConflict(desk, *conflict, step.action == keepLocal);
    } else if (step.action == revert) {
        const auto state = pickFrom(shown.localModified + shown.localNew, step.pick);
        if (!state)
            return;
        // If the cloud has a newer version, the work goes back to that one, else to the version it
        // was based on.
        const auto newer = std::ranges::find(shown.cloudUpdated, state->syncId, &CloudCatalogEntry::syncId);
        revertWork(desk, *state,
                   newer == shown.cloudUpdated.cend() ? state->baseHash.value_or(QString()) : newer->contentHash);
    } else if (step.action == restoreDeletion) {
        const auto deletion = pickFrom(shown.localDeletions, step.pick);
        if (!deletion || !deletion->cloud)
            return;
        m_ledger.wantsOnceMore(deletion->cloud->title);
        // The coroutine uses the captures of this lambda, so the lambda needs a name and must
        // outlive the task. It answers true because restoreDeletion reports nothing that undelete
        // could test.
        const auto bringBack = [&]() -> QCoro::Task<bool> {
            co_await sync.restoreDeletion(deletion->tombstone.syncId);
            co_return true;
        };
        undelete(desk, deletion->cloud->contentHash, bringBack());
    } else if (step.action == deleteCloudCopy) {
        const auto entry = pickFrom(shown.cloudNew + shown.cloudUpdated, step.pick);
        if (!entry)
            return;
        const Marks marks = m_ledger.version(entry->contentHash);
        // One common mark is enough to count as being here. It has to be looked up before the
        // call, which may change the works.
        const bool isHere = allMarks(works(desk)).intersects(marks);
        if (isHere) { // it stays, as a new one
            m_ledger.wants(entry->title);
            m_ledger.noteTouched(entry->title);
        }
        deletes(desk, marks);
        m_ledger.noteDeleted(entry->title);
        await(sync.deleteCloudCopy(*entry));
        if (!isHere)
            noteDeath(desk, entry->title, marks);
    } else {
        const TrashPage page = await(sync.trash(0));
        const auto item = pickFrom(page.items, step.pick);
        if (!item)
            return;
        m_ledger.wantsOnceMore(item->title);
        undelete(desk, item->contentHash, sync.restoreFromTrash(*item));
    }
}

void World::revertWork(Desk &desk, const SyncEntityState &shown, const QString &cloudHash)
{
    const QString name = nameHere(desk, shown.entityId);
    const Marks local = desk.shownMarks[shown.entityId];
    // A work that the cloud knows goes back to a cloud version. One with revision 0 has nothing to
    // go back to, so reverting it is a deletion.
    if (shown.cloudRev > 0) {
        m_ledger.wants(name);
        m_ledger.noteTouched(name);
        choose(local, m_ledger.version(cloudHash), desk.computer->sync.revert(shown, cloudHash));
        return;
    }
    deletes(desk, local);
    m_ledger.noteDeleted(name);
    await(desk.computer->sync.revert(shown, cloudHash));
    noteDeath(desk, name, local);
}

} // namespace random_sync
