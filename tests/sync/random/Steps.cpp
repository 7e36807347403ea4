/*
 * Carries out the steps of a story on one desk: changing works and folders, saving from an editor,
 * publishing, syncing, and replacing the library by a backup. act chooses the method by the step's
 * action, and the pick of the step selects a work, folder or backup by its position. Beside the
 * real change, the methods tell m_ledger which marks were made, deleted or brought back, and
 * update the flags of the desk that later steps and checkSender read. A step can run inside a
 * request of another step, so a desk may change during an await.
 */
#include "backup/file/BackupWriter.h"
#include "backup/restore/ReplacedLibrary.h"
#include "backup/restore/RestoreBackup.h"
#include "patterns/document/DocumentIds.h"
#include "sync/random/World.h"

namespace random_sync {

// Without its content a work has no pixels to read, so the ledger is asked for the marks that
// belong to the base hash of its sync state.
Marks World::marksOf(const Work &work) const
{
    return work.hasContent ? work.marks : m_ledger.version(work.state.baseHash.value_or(QString()));
}

Marks World::allMarks(const QList<Work> &works) const
{
    Marks marks;
    for (const Work &work : works)
        marks += work.marks;
    return marks;
}

// The desk is recognised by its address: pass the element of m_desks itself, as a copy would count
// as another desk and its own marks would be included.
Marks World::marksElsewhere(const Desk &desk) const
{
    Marks marks;
    for (const Desk &other : m_desks) {
        if (&other != &desk)
            marks += allMarks(works(other));
    }
    return marks;
}

// Without bins, documents that have a deletion date add nothing. The condition of the conditional
// operator is the whole "withBins || !document.deletedAt".
Marks World::marksInClouds(bool withBins)
{
    Marks marks;
    for (const Account *account : m_accounts) {
        for (const standin::UserCloud::Document &document : m_server.cloud.of(*account).documents)
            marks += withBins || !document.deletedAt ? m_ledger.version(document.contentHash()) : Marks();
    }
    return marks;
}

// A deletion is noted only after a full run or a pull has succeeded since the user or the library
// last changed; until then isAtHome is false.
void World::noteDeath(const Desk &desk, const QString &name, const Marks &marks)
{
    if (desk.isAtHome)
        m_ledger.died(desk.uuid(), name, marks);
}

Marks World::marksHere(const Desk &desk, const QString &documentId) const
{
    for (const Work &work : works(desk)) {
        if (work.id == documentId)
            return marksOf(work);
    }
    return {};
}

QString World::nameHere(const Desk &desk, const QString &documentId) const
{
    for (const Work &work : works(desk)) {
        if (work.id == documentId)
            return work.name;
    }
    return {};
}

void World::act(Desk &desk, const Step &step)
{
    using enum Action;
    // What needs the turn would wait for the request in which it came.
    const auto isHere = [&](const Running *running) { return &running->desk == &desk; };
    // perform has already put this step into m_running, so a count of 1 is the step itself. With
    // 2, an outer step of the same desk waits for the request in which this one came; if that step
    // has the turn, waiting for it here would never end.
    const bool isBusy = std::ranges::count_if(m_running, isHere) > 1;
    switch (step.action) {
    case create:
    case draw:
    case rename:
    case move:
    case remove:
        changeWorks(desk, step);
        break;
    case publish:
    case approve:
        publishWork(desk, step);
        break;
    case edit:
    case saveEdited:
        useEditor(desk, step);
        break;
    case addFolder:
    case renameFolder:
    case moveFolder:
    case removeFolder:
        changeFolders(desk, step);
        break;
    case open:
        if (const auto work = pickFrom(works(desk), step.pick); work && !work->hasContent)
            await(desk.computer->contents.fetch(work->id));
        break;
    case run:
        sync(desk, step.pick);
        break;
    case pull:
        // The |= keeps an earlier success: a pull that fails later does not take isAtHome back.
        desk.isAtHome |= !await(desk.computer->sync.pullMetadata()).error;
        break;
    case look:
        openDialog(desk);
        break;
    case keepLocal:
    case keepCloud:
    case keepBoth:
    case revert:
    case restoreDeletion:
    case deleteCloudCopy:
    case restoreFromBin:
        if (!isBusy)
            settle(desk, step);
        break;
    case signIn:
        // With 2 accounts, a pick of 5 gives account 1. That may be the user who is signed in
        // already.
        changeUser(desk, *m_accounts[qsizetype(step.pick % quint32(m_accounts.size()))]);
        break;
    case backUp:
    case restore:
    case undoRestore:
        if (!isBusy)
            replaceLibrary(desk, step);
        break;
    }
}

void World::publishWork(Desk &desk, const Step &step)
{
    const auto work = pickFrom(works(desk), step.pick);
    if (!work || !work->hasContent)
        return;
    if (step.action == Action::approve) {
        // Approval concerns an artwork that exists, so a work that was not published before stays
        // as it is.
        if (work->publication.artworkId)
            await(desk.database().transaction(followArtwork, *work->publication.artworkId, PublishState::published));
        return;
    }
    const PatternDocument document = *await(desk.computer->library.load(work->id));
    // A known artwork keeps its id and is published at once. Otherwise the work is under review
    // with a new id: the first one is 5001, because m_lastArtwork starts at 5000 and is raised
    // before use.
    const auto known = artworkToUpdate(document);
    // From now on the work may go into the cloud. Its id has to leave keptHere before the change
    // is stored, or checkSender would report an upload that follows as unwanted.
    desk.keptHere[desk.uuid()] -= work->id;
    await(desk.computer->library.changeWorkflow(
        work->id,
        workflowAfterPublishing(document, known ? PublishState::published : PublishState::reviewing,
                                known ? *known : ++m_lastArtwork)));
    m_ledger.notePublished(desk.uuid(), work->name);
    m_ledger.noteTouched(work->name);
}

// The version and the settings must describe the document as it was before this call, since its
// date and revision change below. The document comes by value, so the caller's own one is not
// touched.
void World::save(Desk &desk, PatternDocument document, const DocumentVersion &version, const DocumentSettings &settings)
{
    const int mark = m_ledger.newMark();
    leaveMark(document, mark);
    document.updatedAt = now();
    ++document.revision;
    desk.keptHere[desk.uuid()] -= document.id;
    // False means that the library did not take the changes over what it has now. They are then
    // saved as a copy with a new id and name, and the new mark lives on in that copy.
    if (!await(desk.computer->library.saveChanged(document, version, settings))) {
        // As the editor does, and tells.
        const QString name = m_ledger.newName();
        m_ledger.noteCopy(document.name, name);
        document = copyOfDocument(document, newId(), name);
        await(desk.computer->library.save(document));
    }
    // Reached only when one of the two saves went through. If a Failure leaves the method earlier,
    // the ledger is not told that the mark was saved.
    m_ledger.noteSaved(mark);
    // The editor goes on with what was stored, perhaps the copy, so the next saveEdited compares
    // with this version and not with an outdated one.
    desk.edited = document;
}

void World::useEditor(Desk &desk, const Step &step)
{
    if (step.action == Action::saveEdited) {
        // The version is that of the document when the editor loaded or last saved it. Steps in
        // between may have changed the work in the library, which is how save comes to make a
        // copy.
        if (desk.edited)
            save(desk, *desk.edited, DocumentVersion::of(*desk.edited), DocumentSettings::of(*desk.edited));
        return;
    }
    const auto work = pickFrom(works(desk), step.pick);
    if (work && work->hasContent)
        desk.edited = await(desk.computer->library.load(work->id));
}

void World::changeWorks(Desk &desk, const Step &step)
{
    using enum Action;
    DocumentLibrary &library = desk.computer->library;
    if (step.action == create) {
        const auto folder = pickFrom(await(library.folders()), step.pick / 4);
        PatternDocument document;
        document.id = newId();
        document.name = m_ledger.newName();
        document.createdAt = document.updatedAt = now();
        // The pick is used twice: divided by 4 it selects the folder, and its remainder decides
        // whether the folder is used. With 3 folders, 8 puts the work into folder 2, while 9
        // selects the same folder but leaves the category empty.
        document.category = folder && step.pick % 4 == 0 ? folder->id : QString();
        const int mark = m_ledger.newMark();
        leaveMark(document, mark);
        await(library.save(document));
        m_ledger.noteSaved(mark);
        return;
    }
    auto work = pickFrom(works(desk), step.pick);
    if (!work)
        return;
    desk.keptHere[desk.uuid()] -= work->id;
    if (step.action == remove) {
        m_ledger.noteDeleted(work->name);
        // The marks come from the Work read above, so they are still at hand for noteDeath when
        // the document is gone. A transaction that fails with a Failure skips noteDeath.
        deletes(desk, marksOf(*work));
        await(desk.database().transaction(deleteDocument, work->id));
        noteDeath(desk, work->name, marksOf(*work));
        return;
    }
    // Renaming, moving and drawing need the whole document. The fetch may fail, and the load after
    // it may find nothing, in which case the step ends without a change.
    if (!work->hasContent)
        await(desk.computer->contents.fetch(work->id));
    const auto document = await(library.load(work->id));
    if (!document)
        return;
    if (step.action == rename) {
        const QString name = m_ledger.newName();
        m_ledger.noteRenamed(document->name, name);
        await(desk.database().transaction(renameDocument, document->id, name));
    } else if (step.action == move) {
        const auto folder = pickFrom(await(library.folders()), step.pick / 4);
        m_ledger.noteTouched(document->name);
        const QStringList one{document->id};
        await(desk.database().transaction(moveDocuments, one, folder ? folder->id : QString()));
    } else {
        // This drawing does not come from the open editor. save puts its result into desk.edited,
        // so the former content is put back, and a later saveEdited still works with the older
        // version.
        const auto edited = desk.edited;
        save(desk, *document, DocumentVersion::of(*document), DocumentSettings::of(*document));
        desk.edited = edited;
    }
}

void World::changeFolders(Desk &desk, const Step &step)
{
    using enum Action;
    const QList<LibraryFolder> folders = await(desk.computer->library.folders());
    // Different parts of the pick serve different choices: divided by 8 it selects the folder,
    // divided by 64 the new parent. A pick of 130 gives 16 and 2, each then taken modulo the
    // number of folders.
    const auto folder = pickFrom(folders, step.pick / 8);
    const QString id = folder ? folder->id : QString();
    // The functions of the store need the leading :: because "using enum" brings actions of the
    // same names into this scope. An odd pick adds the new folder inside the selected one: 21
    // gives "F1" there, 20 gives "F0" at the top.
    if (step.action == addFolder) {
        // Few names, so that several computers have the same.
        await(desk.database().transaction(::addFolder, step.pick % 2 ? id : QString(),
                                          "F" + QString::number(step.pick % 5)));
    } else if (!folder) {
        return;
    } else if (step.action == renameFolder) {
        await(desk.database().transaction(::renameFolder, id, "G" + QString::number(step.pick % 100)));
    } else if (step.action == moveFolder) {
        // The list is not empty, as a folder was found in it, so there is a parent. A pick
        // divisible by 4 moves the folder to the top instead.
        const auto parent = pickFrom(folders, step.pick / 64);
        await(desk.database().transaction(::moveFolder, id, step.pick % 4 ? parent->id : QString()));
    } else {
        const QStringList gone = await(desk.computer->library.folderIndex()).subtree(id);
        // The works are collected before the tree is deleted, because afterwards the library could
        // no longer tell which of them lay in it.
        QList<Work> within = works(desk);
        within.removeIf([&](const Work &work) { return !gone.contains(work.folderId); });
        for (const Work &work : within) {
            deletes(desk, marksOf(work));
            m_ledger.noteDeleted(work.name);
            desk.keptHere[desk.uuid()] -= work.id;
        }
        await(desk.database().transaction(deleteFolderTree, id));
        for (const Work &work : within)
            noteDeath(desk, work.name, marksOf(work));
    }
}

void World::sync(Desk &desk, quint32 pick)
{
    CloudSync &sync = desk.computer->sync;
    const SyncRunResult result = await(sync.runFull());
    desk.isAtHome |= !result.error;
    // undecided counts only in a run without an error; a run that failed says nothing about open
    // decisions.
    desk.hasDecided |= !result.error && result.undecided == 0;
    if (result.undecided == 0 || desk.isKilled)
        return;
    // changeUser and this check belong together: it remembers a user who has decided about his
    // works, and being asked again in the same library breaks a rule. replaceLibrary clears that
    // memory.
    if (desk.knownUsers.contains(desk.uuid()))
        m_broken = "he is asked again whether his works shall go into his cloud";
    // Three picks of four want the works in the cloud; 0, 4, 8 and so on refuse.
    const bool isWanted = pick % 4 > 0;
    m_isKeptAway |= !isWanted;
    for (const Work &work : works(desk)) {
        if (isWanted)
            m_ledger.wantsOnceMore(work.name);
    }
    desk.keptHere[desk.uuid()].clear();
    await(sync.includeWorks(isWanted));
    for (const Work &work : works(desk)) {
        // Read again after the refusal: what has no revision in the cloud and no local changes
        // waiting is what has to stay here. checkSender compares later uploads with this set.
        if (!isWanted && work.state.cloudRev == 0 && !work.state.hasLocalChanges())
            desk.keptHere[desk.uuid()] += work.id;
    }
    await(sync.runFull());
}

void World::replaceLibrary(Desk &desk, const Step &step)
{
    using enum Action;
    if (step.action == backUp) {
        const QString path = m_folder.filePath("backup " + m_ledger.newName());
        // The backup and the list of works are made in the same job of the database, so that the
        // list describes what the file contains.
        const auto write = [](Connection &connection, const QString &library, const QString &path) {
            writeBackup(library, path);
            return worksOf(connection);
        };
        const QList<Work> works = await(desk.database().run(write, desk.database().file(), path));
        m_backups += Backup{path, works, desk.user};
        return;
    }
    const auto backup = pickFrom(m_backups, step.pick);
    const bool isUndone = step.action == undoRestore;
    // Undoing needs a library that was put aside, restoring needs a backup. Without it the step
    // ends before the ledger hears of anything.
    if (isUndone ? !await(desk.database().run(replacedLibrary, desk.database().file())) : !backup)
        return;
    const QList<Work> present = works(desk);
    const QList<Work> coming = isUndone ? desk.replaced : backup->works;
    // Works that are replaced are lost only as far as their marks are found nowhere else: not in
    // the coming library, on another desk or in a cloud, bins included.
    m_ledger.rejects(allMarks(present), allMarks(coming) + marksElsewhere(desk) + marksInClouds());
    for (const Work &work : coming) {
        m_ledger.noteTouched(work.name);
        m_ledger.noteRestored(work.name);
        if (!isUndone && backup->user != desk.user) // nobody can tell that he has the same work in his own cloud
            m_ledger.wantsOnceMore(work.name);
    }
    // Held until the method ends, so that no sync of this desk works on the library while it is
    // exchanged. This wait is why act skips the step when the desk is busy.
    const SyncTurn::Held turn = await(desk.computer->sync.turn.wait());
    if (isUndone)
        await(desk.database().run(bringBackReplacedLibrary, desk.database().file()));
    else
        await(desk.database().run(restoreBackup, desk.database().file(), backup->file, Progress()));
    // An undo fills this too, so a second undo brings back what the first one took away.
    desk.replaced = present;
    // The other library has not yet met the cloud. Its user may be asked again, and deletions are
    // not noted until a run or a pull succeeds.
    desk.isAtHome = desk.hasDecided = false;
    desk.knownUsers.clear();
    desk.shown.reset();
    if (isUndone) {
        desk.keptHere.clear();
        m_ledger.forgetDeaths();
    }
    m_ledger.forgetAllPublished();
    // Kept to find out below what this restore has undeleted. If the ledger's deleted marks go
    // from {1, 2, 3} to {1, 3}, desk.undeleted becomes {2}.
    const Marks deleted = m_ledger.deleted();
    m_ledger.undeletes(desk.number, allMarks(coming));
    if (m_accounts.size() == 1)
        m_ledger.undeletesAll(allMarks(coming) - marksInClouds(false));
    // What the previous restore had undeleted and this library lacks counts as deleted again. This
    // must use desk.undeleted before the next line overwrites it.
    m_ledger.deletesAgain(desk.number, desk.undeleted - allMarks(coming));
    desk.undeleted = deleted - m_ledger.deleted();
    m_ledger.broughtBack(allMarks(coming));
}

} // namespace random_sync
