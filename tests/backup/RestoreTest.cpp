/*
 * Restores backups into a library that already has content and checks what becomes of both. A
 * restore puts the present library aside as a file of its own, and bringing that back swaps the
 * two. The tests compare whole libraries as text, or ask single values by SQL where the backup
 * doesn't show them. They cover failing, canceling, a full disk and another writer, and what has
 * to be kept or dropped so that the next sync and the next publishing work on the right state.
 */
#include "FullLibrary.h"
#include "backup/restore/ReplacedLibrary.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "support/FullDisk.h"

#include <QThread>
#include <thread>

namespace {

class Restore : public testing::Test {
protected:
    void bringBack() { await(profile.database.run(bringBackReplacedLibrary, profile.database.file())); }
    void execute(const QString &statement)
    {
        // The statement travels as an argument, so the lambda needs no capture.
        const auto work = [](Connection &connection, const QString &statement) { connection.execute(statement); };
        await(profile.database.run(work, statement));
    }
    // Answers numbers as text, too, so a count is compared with "0" and not with 0.
    std::string value(const QString &statement)
    {
        const auto work = [](Connection &connection, const QString &statement) {
            return connection.value(statement).toString().toStdString();
        };
        return await(profile.database.run(work, statement));
    }
    QString write(const QByteArray &content)
    {
        // There is one name for all written files, so a second call replaces the first file.
        replaceFile(profile.file("written"), content);
        return profile.file("written");
    }
    // Counts the libraries that were put aside, whose names begin this way.
    qsizetype keptCount() const { return QDir(profile.path()).entryList({"before restore*"}).size(); }

    LibraryProfile profile;
};

} // namespace

TEST_F(Restore, CanBeUndoneAndDoneAgain)
{
    profile.fill("a");
    const QString file = profile.backUp();
    const QByteArray old = profile.content();
    profile.fill("b");
    const QByteArray present = profile.content();

    // The library now has the rows of a, and the one with b is put aside.
    profile.restore(file);
    EXPECT_EQ(profile.content(), old);
    bringBack();
    EXPECT_EQ(profile.content(), present);
    // Bringing back puts the present library aside in its turn, so doing it twice leads to the
    // restored one again.
    bringBack();
    EXPECT_EQ(profile.content(), old);
    // Three times a library was replaced, yet only the last one is kept.
    EXPECT_EQ(keptCount(), 1);
    // A missing file has the size 0 as well, so it doesn't matter whether the log was emptied or
    // removed.
    EXPECT_EQ(QFileInfo(profile.file("pixel_art_store.db-wal")).size(), 0) << "a second copy of it all";
}

TEST_F(Restore, ChangesNothingWhenItFailsOrIsCanceled)
{
    profile.fill("b");
    const QString whole = profile.backUp();
    // Puts a library aside first, so that the failures below have one that they could lose.
    profile.restore(whole);
    profile.fill("c");
    const QByteArray before = profile.content();
    const auto kept = [&] { return value("SELECT value FROM sync_meta WHERE key = 'replaced_library'"); };
    const std::string keptBefore = kept();

    const QByteArray text = readFile(whole).value_or("");
    // Without its last 100 bytes the JSON has no end and can't be read.
    EXPECT_THROW(profile.restore(write(text.chopped(100))), Failure);
    // Says yes as soon as it is asked whether to cancel.
    const Progress canceled{{}, [] { return true; }};
    EXPECT_THROW(await(profile.database.run(restoreBackup, profile.database.file(), whole, canceled)), Canceled);
    EXPECT_EQ(profile.content(), before);
    // Not only the library has to be as before, but also the note of which one can be brought
    // back.
    EXPECT_EQ(kept(), keptBefore);
    EXPECT_EQ(keptCount(), 1);
}

TEST_F(Restore, LosesNothingThatAnotherProgramSavesMeanwhile)
{
    profile.fill("a");
    const QString file = profile.backUp();
    int saved = 0;
    // Writes through a connection of its own, as another program would. It counts in saved, which
    // the test reads only after the thread has ended.
    std::jthread other([&, library = profile.database.file()](const std::stop_token &end) {
        Connection connection(library);
        while (!end.stop_requested()) {
            connection.store("categories", {{"id", "new" + QString::number(saved++)}, {"name", "Pets"}});
            QThread::msleep(1); // or nobody else gets his turn
        }
    });
    QSet<QString> found;
    const auto look = [&](Connection &connection) {
        // A set, because a row may be found in more than one library and must count only once.
        for (const QString &id : connection.list("SELECT id FROM categories WHERE id LIKE 'new%'", {}, readId))
            found += id;
    };
    for (int time = 0; time < 5; ++time) {
        profile.restore(file);
        // What was saved before the swap is in the library put aside, and the next restore
        // replaces that one. So it has to be searched in every round.
        const auto replaced = await(profile.database.run(replacedLibrary, profile.database.file()));
        Connection kept(replaced->file);
        look(kept);
    }
    other.request_stop();
    // After this no row is added, and what was saved since the last swap is in the present
    // library.
    other.join();
    Connection present(profile.database.file());
    look(present);
    // The ids run from new0 upwards without a gap, so equal numbers mean that none was lost.
    EXPECT_EQ(found.size(), saved);
}

#ifdef Q_OS_LINUX
TEST_F(Restore, TellsTruthfullyWhetherTheDiskHadRoom)
{
    profile.fill("b");
    const QString file = profile.backUp();
    const QByteArray restored = profile.content();
    profile.fill("c");
    const QByteArray before = profile.content();
    bool hadRoom = false;
    // Tries 100 kB, 200 kB and so on until a restore succeeds, so that the room runs out at
    // different steps of the work.
    for (int kilobytes = 100; !hadRoom; kilobytes += 100) {
        std::optional<FullDisk> full(std::in_place, kilobytes * 1024);
        try {
            profile.restore(file);
            hadRoom = true;
        } catch (const Failure &) {
        }
        // Has to come before the comparison, which writes a backup into the same profile and needs
        // room itself.
        full.reset();
        // A failed restore must have changed nothing, and one without an error everything. The
        // assertion ends the test at the first mismatch, as later rounds rely on the content being
        // unchanged.
        ASSERT_TRUE(profile.content() == (hadRoom ? restored : before)) << kilobytes;
    }
    EXPECT_EQ(keptCount(), 1);
}
#endif

TEST_F(Restore, LeavesTheServersCopiesToTheNextSync)
{
    profile.fill("a");
    const QString file = profile.backUp();
    // Of these four only device_id may survive. The others tell how far this library had come with
    // the server, which no longer holds for the restored one.
    for (const char *key : {"user_uuid", "cursor", "tree_rev", "device_id"})
        await(profile.database.run(setSyncMeta, QString(key), QString("7")));
    execute("DELETE FROM documents WHERE id IN ('a0', 'a1')");
    execute("DELETE FROM sync_entity_state WHERE entity_id = 'a0'");
    // The backup brings back the document a0 and the folder a1, so their tombstones have to go, or
    // the next sync would take them for deleted. Nothing brings back "gone", so its tombstone
    // stays.
    execute("INSERT INTO sync_tombstone (entity_type, sync_id, local_id, deleted_at) VALUES"
            " ('document', 'other', 'a0', 1), ('folder', 'f', 'a1', 1), ('document', 'd', 'gone', 1)");
    execute("INSERT INTO sync_entity_state (entity_type, entity_id, sync_id, updated_at) VALUES"
            " ('folder', 'a2', 'folder', 1), ('folder', 'a3', 'other', 1), ('document', 'gone', 'gone', 1)");
    // Now a2 differs from the backup and a3 doesn't. The restore changes only a2, which therefore
    // ends as pending with revision 1, while a3 ends as local with 0.
    execute("UPDATE categories SET name = 'Pets' WHERE id = 'a2'");
    execute("INSERT INTO sync_cloud_catalog (sync_id, cached_at) VALUES ('a', 1)");

    profile.restore(file);
    EXPECT_EQ(value("SELECT group_concat(key) FROM (SELECT key FROM sync_meta ORDER BY key)"),
              "device_id,replaced_library,restored");
    EXPECT_EQ(value("SELECT group_concat(local_id) FROM sync_tombstone"), "gone");
    EXPECT_EQ(value("SELECT count(*) FROM sync_cloud_catalog"), "0");
    // Only the state of a folder that has changed speaks of what it was until now.
    EXPECT_EQ(value("SELECT group_concat(state || local_rev) FROM"
                    " (SELECT * FROM sync_entity_state WHERE entity_type = 'folder' ORDER BY entity_id)"),
              "pending1,local0");
    // Neither the backup nor the library has this document, so nothing has changed that would have
    // to be sent.
    EXPECT_EQ(value("SELECT state || local_rev FROM sync_entity_state WHERE entity_id = 'gone'"), "local0");
}

TEST_F(Restore, PublishesNothingTwice)
{
    PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8};
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    await(profile.database.run(saveDocument, document));
    // Is made before the publishing, so the file knows nothing of artwork 7.
    const QString file = profile.backUp();
    document.revision = 3;
    await(profile.database.run(saveDocument, document));
    // Only the library that is about to be replaced knows the artwork. The restore has to take its
    // id over, or publishing the document again would make a second one.
    const DocumentWorkflow published{
        .publishState = PublishState::published, .artworkId = 7, .publishedRevision = 3, .publishedPicture = "cat"};
    await(profile.database.run(updateDocumentWorkflow, document.id, published));

    profile.restore(file);
    const PatternDocument restored = *await(profile.database.run(loadDocument, document.id));
    EXPECT_EQ(restored.revision, 1);
    EXPECT_EQ(artworkToUpdate(restored), 7);
    // The old number 3 would be above the restored revision 1 and make the artwork look up to
    // date. It has to be below 1.
    EXPECT_LT(restored.publishedRevision, restored.revision) << "it shows something else than the artwork";
}

TEST_F(Restore, ReadsWhatOlderVersionsWrote)
{
    profile.fill("a");
    // The file below has no colour systems, so their number has to stay as it is.
    const std::string colorSystems = value("SELECT count(*) FROM color_systems");
    // Documents come in two shapes: with their own fields beside the frames under "document", or
    // with all in one object. Pixels are either an object or a text that holds one. Between them
    // are entries of the wrong kind, such as 7 and "no frame", which have to be skipped without
    // losing their neighbours.
    const BackupCounts counts = profile.restore(write(R"({
        "documents": [
            {"document": {"id": "rows", "name": "rows", "width": 2, "height": 1, "created_at": 5, "updated_at": 6,
                          "category": "gone", "artwork_id": 3},
             "frames": ["no frame", {"frame": "none"}, {"id": "f", "created_at": 1, "name": "", "layers": [
                 {"id": "l", "name": "", "pixels": "{\"0_0\":\"A1\"}", "frame_id": "other"}]}]},
            {"id": "project", "name": "project", "width": 2, "height": 1, "category": "folder",
             "frames": [{"layers": [{"pixels": {"1_0": "B\"1", "0_0": null}}]}]}, 7],
        "sync": {"rows": 5, "project": {"syncId": null}},
        "categories": [{"id": "folder", "name": "Folder", "icon": "tag", "order": 1, "parentId": null}],
        "beadTasks": {"groups": [{"id": "new"}, {"id": "old", "created_at": "1970-01-01T00:00:05Z"}]},
        "type": "qormu_full_backup", "version": "2.1", "counts": {"projects": 5}})"));
    // The time of "old" is five seconds after 1970, thus 5000 ms. "new" has no time and gets one
    // that is later, which min cuts to 6000. The name must be an empty text, as a NULL would make
    // the whole entry vanish from the list.
    EXPECT_EQ(value("SELECT group_concat(id || name || min(created_at, 6000)) FROM bead_task_groups"),
              "new6000,old5000");
    // Counts the documents that were read, not the 5 that the file claims nor the three entries of
    // its list.
    EXPECT_EQ(counts.projects, 2);
    EXPECT_EQ(counts.beads, 0);
    EXPECT_EQ(value("SELECT count(*) FROM color_systems"), colorSystems);

    // A document that is missing becomes an empty one, so the checks fail instead of reading
    // nothing.
    const auto load = [&](const char *id) {
        return await(profile.database.run(loadDocument, QString(id))).value_or(PatternDocument());
    };
    const PatternDocument rows = load("rows");
    // No category "gone" is in the file, so the document ends up without one. The other document
    // keeps "folder", which is listed.
    EXPECT_EQ(rows.category, "");
    // The file gives no stage at all, only an artwork_id. That is enough to make the document a
    // finished and published one.
    EXPECT_EQ(rows.designStage, DesignStage::done);
    EXPECT_EQ(rows.publishState, PublishState::published);
    // Two of the three entries are no frames. The assertion also guards the access to the first
    // one below.
    ASSERT_EQ(rows.frames.size(), 1);
    // The layer names another frame, but it belongs to the one that it was written in.
    EXPECT_EQ(rows.frames[0].layers.value(0).pixels.at(0, 0), "A1");
    const PatternDocument project = load("project");
    EXPECT_EQ(project.category, "folder");
    // The key 1_0 means x = 1 and y = 0, and the quote within the code has to survive.
    EXPECT_EQ(project.frames.value(0).layers.value(0).pixels.at(1, 0), "B\"1");
}
