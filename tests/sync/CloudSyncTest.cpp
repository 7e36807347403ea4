#include "sync/Computer.h"

#include "core/json/JsonText.h"
#include "store/sync/SyncMeta.h"
#include "support/FullDisk.h"

#include <gtest/gtest.h>

namespace {

class CloudSyncTest : public testing::Test {
protected:
    // Both computers run once while their libraries are still empty. Works drawn later therefore
    // go up unasked, whereas a user who signs in over existing works first gets them counted as
    // undecided.
    CloudSyncTest()
    {
        home.signIn(mei);
        office.signIn(mei);
        home.run();
        office.run();
    }

    /// Both computers have the work, with its first cell painted.
    void share(const QString &name)
    {
        // The order matters: home has to push before the office can hear of the work, and the
        // office's run brings only an entry without content. Opening it fetches the content, so
        // that both sides start from "0".
        home.draw(name, 0);
        home.run();
        office.run();
        office.open(name);
    }
    // The change counter of mei's cloud. Equal values before and after a step show that the step
    // has written nothing there.
    int changes() { return server.cloud.of(mei).changes; }

    // Members are built in this order and destroyed in reverse. The server and the folder must
    // come before the computers, which keep a reference to the one and have their files in the
    // other.
    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    QTemporaryDir folder;
    Computer home{server, folder.filePath("home")};
    Computer office{server, folder.filePath("office")};
};

} // namespace

TEST_F(CloudSyncTest, BringsWorksFromOneComputerToTheOther)
{
    home.draw("cat", 0);
    SyncRunResult result = home.run();
    EXPECT_EQ(result.error, std::nullopt);
    EXPECT_EQ(result.pushed, 1);
    EXPECT_EQ(home.differences(), 0);

    EXPECT_EQ(office.run().downloaded, 1);
    // A run downloads the entry only; the cells stay "cloud" until the work is opened.
    EXPECT_EQ(office.cells("cat"), "cloud");
    office.open("cat");
    office.draw("cat", 1);
    EXPECT_EQ(office.compare().localModified.size(), 1);
    EXPECT_EQ(office.run().pushed, 1);

    EXPECT_EQ(home.run().downloaded, 1);
    EXPECT_EQ(home.cells("cat"), "01");

    // With both sides level, a further run must push nothing and leave the counter alone. The
    // request list is emptied for each computer, so the limit of four holds for a single run.
    const int before = changes();
    for (Computer *computer : {&home, &office}) {
        server.requests.clear();
        computer->run();
        EXPECT_EQ(computer->differences(), 0);
        EXPECT_TRUE(server.requestsTo("/api/sync/push").isEmpty());
        EXPECT_LE(server.requests.size(), 4);
    }
    EXPECT_EQ(changes(), before);
}

TEST_F(CloudSyncTest, LetsTheUserSettleAConflict)
{
    // Both answers start from the same conflict: the work is shared as "0", home pushes "01", and
    // the office holds "02". Keeping the local version must end with "02" on both computers,
    // keeping the cloud's with "01".
    for (const bool keepsLocal : {true, false}) {
        const QString name = keepsLocal ? "local" : "cloud";
        share(name);
        home.draw(name, 1);
        office.draw(name, 2);
        // Home goes first, so that its version is already in the cloud when the office tries to
        // send its own.
        home.run();
        EXPECT_EQ(office.run().conflicts, 1);
        EXPECT_EQ(office.cells(name), "02") << "nothing happens unasked";

        const SyncConflict shown = office.compare().conflicts.at(0);
        if (keepsLocal) {
            await(office.sync.keepLocal(shown));
        } else {
            // This stroke makes the conflict in shown out of date. keepCloud has to throw and
            // leave "023" as it is, because replacing it would lose a cell that was not part of
            // the question. A fresh comparison includes the cell, and then the choice is accepted.
            office.draw(name, 3);
            EXPECT_THROW(await(office.sync.keepCloud(shown)), Failure) << "he has not seen the last cell";
            EXPECT_EQ(office.cells(name), "023");
            await(office.sync.keepCloud(office.compare().conflicts.at(0)));
        }
        home.run();
        EXPECT_EQ(home.cells(name), keepsLocal ? "02" : "01");
        EXPECT_EQ(office.cells(name), home.cells(name));
        EXPECT_EQ(office.differences(), 0);
    }
}

TEST_F(CloudSyncTest, KeepsBothVersionsOfAConflict)
{
    share("cat");
    home.draw("cat", 1);
    office.draw("cat", 2);
    home.run();
    office.run();
    const SyncConflict shown = office.compare().conflicts.at(0);
    // Here a stroke after the comparison is no obstacle, since nothing gets lost: the copy takes
    // the present content, "023", and the original takes the cloud's "01".
    office.draw("cat", 3);
    await(office.sync.keepBoth(shown, "cat copy"));
    EXPECT_EQ(office.cells("cat"), "01");
    EXPECT_EQ(office.cells("cat copy"), "023");
    office.run();
    EXPECT_EQ(office.differences(), 0);
}

TEST_F(CloudSyncTest, KnowsItsOwnWorkWhenTheAnswerWasLost)
{
    // After each of these faults home cannot rely on having heard how its push ended. When it
    // meets its own version in the cloud later, it must not take it for somebody else's, so the
    // count of conflicts has to stay 0.
    const Disturbance faults[] = {
        {.losesAnswer = true}, {.cutsAnswer = true}, {.repeats = true}, {.times = 9, .status = 500}};
    int number = 0;
    for (const Disturbance &fault : faults) {
        const QString name = QString::number(++number);
        SCOPED_TRACE(name.toStdString());
        // Cell 0 makes the work and cell 1 changes it, so the fault strikes a first push as well
        // as an update.
        for (const int cell : {0, 1}) { // new, then changed
            home.draw(name, cell);
            server.disturb("/api/sync/push", fault);
            home.run();
            // Ends the fault, so that repeats left over from it, as from the one with nine, do not
            // reach the next push.
            server.disturb("/api/sync/push", {.times = 0});
        }
        // An undisturbed stroke on top shows whether home still knows on which version it builds.
        // The office must then get all three cells.
        home.draw(name, 2);
        EXPECT_EQ(home.run().conflicts, 0);
        EXPECT_EQ(home.differences(), 0);
        office.run();
        office.open(name);
        EXPECT_EQ(office.cells(name), "012");
    }
}

TEST_F(CloudSyncTest, DeletesEverywhereWhatNobodyHasDrawnOn)
{
    // Three works, three fates: the first is deleted at home and untouched elsewhere, so it goes.
    // The other two are deleted at home but drawn on in the office, so they stay.
    share("deleted");
    share("drawn on");
    share("drawn on elsewhere");
    home.remove("deleted");
    home.remove("drawn on");
    office.draw("drawn on", 1);
    home.remove("drawn on elsewhere");
    office.draw("drawn on elsewhere", 1);
    // The office sends its strokes before home sends its deletions. Home's run then finds newer
    // versions in the cloud and takes those two works back instead of deleting them, which
    // result.returned counts.
    office.run();
    const SyncRunResult result = home.run();
    EXPECT_EQ(result.returned.size(), 2);
    office.run();
    EXPECT_EQ(office.names(), QStringList({"drawn on", "drawn on elsewhere"}));
    EXPECT_EQ(home.names(), office.names());
}

TEST_F(CloudSyncTest, SavesWhatWasDrawnAfterADeletionElsewhere)
{
    // Hides the fixture's folder of the same name, so the third computer has a directory of its
    // own.
    QTemporaryDir folder;
    Computer third(server, folder.path());
    third.signIn(mei);
    third.run();
    // In both rounds home ends with "01" and the third computer with "02", both drawn on a work
    // that the office deletes. In the second round the third computer has also tried to send its
    // version and was refused, before the deletion and again after home has saved the work.
    for (const bool isRefused : {false, true}) {
        const QString name = isRefused ? "refused cat" : "cat";
        share(name);
        third.run();
        third.open(name);
        home.draw(name, 1);
        third.draw(name, 2);
        if (isRefused) {
            server.cloud.refusal = [](const QString &) { return "NOT_TODAY"; };
            third.run();
            server.cloud.refusal = {};
        }
        // The deletion reaches the cloud while home and the third computer still hold strokes that
        // they have not sent, or not got accepted.
        office.remove(name);
        office.run();

        // Home's stroke is newer than what was deleted, so this run puts the work back into the
        // cloud as "01".
        home.run();
        EXPECT_EQ(home.cells(name), "01");
        if (isRefused) {
            server.cloud.refusal = [](const QString &) { return "NOT_TODAY"; };
            third.run();
            server.cloud.refusal = {};
        }
        // The third computer must recognise the work that home has put back as its own and report
        // a conflict. Sending "02" as a new work would leave two of the same name, which the count
        // at the end of the round would show.
        EXPECT_EQ(third.run().conflicts, 1) << "two computers saved it, but it is still one work";
        await(third.sync.keepLocal(third.compare().conflicts.at(0)));
        for (Computer *computer : {&home, &office, &third})
            computer->run();
        EXPECT_EQ(home.cells(name), "02");
        EXPECT_EQ(office.names().count(name), 1);
    }
}

TEST_F(CloudSyncTest, DoesNotBringBackANewWorkThatWasDeletedBeforeItsAnswerCame)
{
    for (const bool isRestored : {false, true}) {
        home.draw("cat", 0);
        // The push takes effect on the server, but home does not learn of it. When the work is
        // deleted next, home has no confirmation that a cloud copy exists, and still has to remove
        // that copy.
        server.disturb("/api/sync/push", {.losesAnswer = true});
        home.run();
        home.remove("cat");
        if (isRestored) // from a backup that lacks it, too
            await(home.database.run(noteRestored));
        home.run();
        EXPECT_EQ(home.names(), QStringList());
        office.run();
        EXPECT_EQ(office.names(), QStringList());
    }

    // The answer may also come after the deletion.
    home.draw("dog", 0);
    // The hook deletes the work while home's run is still under way, between the push reaching the
    // server and home finishing with its result. That result must not revive the work, and the
    // next run has to delete the cloud copy.
    server.answered = [&](const Request &request, int) {
        if (request.path == "/api/sync/push")
            home.remove("dog");
    };
    home.run();
    server.answered = {};
    home.run();
    office.run();
    // The joined list is empty only if both computers have no work left.
    EXPECT_EQ(home.names() + office.names(), QStringList());
}

TEST_F(CloudSyncTest, KeepsAWorkWhoseCloudCopyTheUserDeletes)
{
    // The office has "0" and the cloud "01" when the deletion is asked for. If it takes effect,
    // answered or not, the office's "0" survives and goes up again. If it is refused, the cloud
    // copy stays, and the office takes over "01" as an ordinary update.
    const struct {
        const char *what;
        Disturbance fault;
        bool isRefused;
    } cases[] = {{"done", {}, false}, {"unanswered", {.losesAnswer = true}, false}, {"refused", {.code = 500}, true}};
    for (const auto &[what, fault, isRefused] : cases) {
        SCOPED_TRACE(what);
        share(what);
        home.draw(what, 1);
        home.run();
        // Reads what the cloud has without bringing the new content, so the office knows of "01"
        // while it still holds "0". That is the state in which cloudUpdated has an entry to
        // delete.
        await(office.sync.pullMetadata());
        const CloudCatalogEntry shown = office.compare().cloudUpdated.at(0);
        server.disturb("/api/sync/delete", fault);
        try {
            await(office.sync.deleteCloudCopy(shown));
        } catch (const Failure &) {
            // A throw is expected for exactly one of two reasons, the lost answer or the refusal.
            // In the case "done" both are false, so a throw there fails the test.
            EXPECT_NE(fault.losesAnswer, isRefused);
        }
        office.run();
        home.run();
        office.run();
        EXPECT_EQ(office.cells(what), isRefused ? "01" : "0");
        EXPECT_EQ(office.differences(), 0);
    }
}

TEST_F(CloudSyncTest, MakesNoTwinOfAWorkWhoseCloudCopyStays)
{
    share("cat");
    home.draw("cat", 1);
    home.run();
    await(office.sync.pullMetadata());
    // This time the deletion does not get through, and the cloud copy goes on living. Home even
    // adds to it, so the cloud has "012" while the office, which wanted to keep its "0", has asked
    // for the deletion of "01".
    server.disturb("/api/sync/delete", {.disconnects = true});
    EXPECT_THROW(await(office.sync.deleteCloudCopy(office.compare().cloudUpdated.at(0))), Failure);
    home.draw("cat", 2);
    home.run();

    // The office must neither overwrite the newer "012" nor send its "0" as a second work; it has
    // to ask. After keepLocal both computers hold one "cat" with "0".
    EXPECT_EQ(office.run().conflicts, 1) << "he has not seen the last cell";
    await(office.sync.keepLocal(office.compare().conflicts.at(0)));
    for (Computer *computer : {&office, &home}) {
        computer->run();
        EXPECT_EQ(computer->names(), QStringList("cat"));
        EXPECT_EQ(computer->cells("cat"), "0");
    }
}

TEST_F(CloudSyncTest, GoesOnWhenTheServerRefusesOneWork)
{
    // Refuses by sync id and not by name, because the id is what the server's hook receives.
    server.cloud.refusal = [](const QString &syncId) { return QString(syncId.startsWith("bad") ? "TOO_LARGE" : ""); };
    for (const char *name : {"bad", "good", "better"})
        home.draw(name, 0);
    // The work gets a sync id that the refusal recognises by its beginning; its name alone would
    // not be enough. The state has to be stored before the first run, which sends it.
    SyncEntityState bad = home.state("bad");
    bad.syncId = "bad";
    await(home.database.run(storeSyncState, bad));
    SyncRunResult result = home.run();
    EXPECT_EQ(result.pushed, 2);
    EXPECT_EQ(result.failed, 1);
    EXPECT_EQ(home.state("bad").state, SyncState::error);

    // A batch that is refused whole goes one by one.
    server.cloud.refusal = {};
    home.draw("good", 1);
    home.draw("better", 1);
    server.disturb("/api/sync/push", {.code = 413});
    // Three and not two: "bad", which was refused before and is no longer, goes along with the two
    // that were changed.
    EXPECT_EQ(home.run().pushed, 3);
    EXPECT_EQ(home.differences(), 0);
}

TEST_F(CloudSyncTest, SendsALargeWorkAsAFile)
{
    home.draw("large", 0);
    PatternDocument large = *await(home.library.load(home.idOf("large")));
    large.width = large.height = 300;
    // Fills all 300 x 300 cells row by row: cell 299 is column 299 of row 0, cell 300 is column 0
    // of row 1, and cell 89,999 is the corner (299, 299) that is checked at the end.
    for (int cell = 0; cell < 90'000; ++cell)
        large.frames[0].layers[0].pixels.set(cell % 300, cell / 300, "#FF0000");
    await(home.library.save(large));
    home.draw("small", 0);
    // Only the large work goes through this path, so its failure must not hold up the small one.
    // The next run, undisturbed, sends the large one alone.
    server.disturb("/api/sync/blob", {.code = 500});
    const SyncRunResult result = home.run();
    EXPECT_EQ(result.pushed, 1) << "the other one";
    EXPECT_EQ(result.failed, 1);
    EXPECT_EQ(home.run().pushed, 1);
    office.run();
    office.open("large");
    EXPECT_EQ(await(office.library.load(office.idOf("large")))->frames[0].layers[0].pixels.at(299, 299), "#FF0000");
}

TEST_F(CloudSyncTest, MovesFoldersOnlyWhereTheyWereChanged)
{
    // Describes the folder tree as one line of text that two computers can be compared by. The
    // count takes in subfolders: with Tom in Cats, the result is "Pets / Cats 1, Pets / Dogs 0,
    // Pets 1". Sorting makes it independent of the order in which the folders are stored.
    const auto folders = [](Computer &computer) {
        QStringList paths;
        const FolderIndex tree = await(computer.library.folderIndex());
        for (const LibraryFolder &folder : tree.all())
            paths += tree.pathText(folder.id) + ' ' + QString::number(tree.documentCount(folder.id));
        paths.sort();
        return paths.join(", ");
    };
    const auto add = [](Computer &computer, const QString &parent, const QString &name) {
        return await(computer.database.run(addFolder, parent, name));
    };
    const QString pets = add(home, "", "Pets");
    const QString cats = add(home, pets, "Cats");
    // The office makes its own "pets" with a small letter before it has heard of home's. The two
    // have to become one folder, with the spelling that reached the cloud first, and with the
    // children of both.
    add(office, add(office, "", "pets"), "Dogs");
    home.draw("Tom", 0);
    await(home.database.run(moveDocuments, QStringList{home.idOf("Tom")}, cats));
    // It takes three runs: home sends its tree, the office merges its own into it and sends the
    // result, and home then receives Dogs.
    home.run();
    office.run();
    home.run();
    EXPECT_EQ(folders(home), "Pets / Cats 1, Pets / Dogs 0, Pets 1");
    EXPECT_EQ(folders(office), folders(home)) << "folders of the same name are one";

    await(home.database.run(renameFolder, pets, QString("Animals")));
    home.run();
    office.run();
    EXPECT_EQ(folders(office), "Animals / Cats 1, Animals / Dogs 0, Animals 1");

    // Deleted here, while a new work comes into it there.
    office.draw("Kitty", 0);
    await(office.database.run(moveDocuments, QStringList{office.idOf("Kitty")}, office.folder("Cats")));
    await(home.database.run(deleteFolderTree, cats));
    // Home sends the deletion of Cats, with Tom in it, before the office sends Kitty into the same
    // folder. Tom goes with the folder, but Kitty, which home has not seen, must survive outside
    // of it; hence Animals counts 0 while both libraries still have Kitty.
    home.run();
    office.run();
    home.run();
    EXPECT_EQ(folders(home), "Animals / Dogs 0, Animals 0");
    EXPECT_EQ(folders(office), folders(home));
    EXPECT_EQ(home.names(), QStringList("Kitty"));
    EXPECT_EQ(office.names(), QStringList("Kitty"));
}

TEST_F(CloudSyncTest, TakesNoAnswerWithoutItsListForAnEmptyCloud)
{
    share("cat");
    await(home.database.run(addFolder, QString(), QString("Pets")));
    home.run();
    const struct {
        const char *path;
        const char *list;
    } cases[] = {{"/api/sync/manifest", "documents"}, {"/api/sync/folders", "folders"}};
    for (const auto &[path, list] : cases) {
        SCOPED_TRACE(path);
        office.draw("cat", 1); // so that there is something to read
        office.run();
        // Takes the list out of an otherwise good answer. The run has to fail, because reading it
        // as an empty list would delete the local work or folder. The name is copied into key
        // since a structured binding could not be captured directly before C++20.
        server.disturb(path, {.change = [key = list](QJsonObject &data) { data.remove(key); }});
        EXPECT_TRUE(home.run().error);
        EXPECT_EQ(home.names(), QStringList("cat"));
        EXPECT_EQ(await(home.database.run(libraryFolders)).size(), 1);
    }
}

TEST_F(CloudSyncTest, DeletesNothingThatAChangingListHasHidden)
{
    for (const char *name : {"a", "b", "c"})
        share(name);
    // Read anew, page by page.
    await(home.database.run(removeSyncMeta, QStringList("cursor")));
    // The last document is missing from the page, and the raised counter tells that the list has
    // changed while it was read. Home must not conclude that the missing work was deleted.
    server.disturb("/api/sync/manifest", {.change = [&](QJsonObject &data) {
                       QJsonArray documents = data["documents"].toArray();
                       documents.removeLast();
                       data["documents"] = documents;
                       ++server.cloud.of(mei).changes;
                   }});
    home.run();
    EXPECT_EQ(home.names(), QStringList({"a", "b", "c"}));
}

TEST_F(CloudSyncTest, LeavesOnlyDeletionsForLaterWhileTheListKeepsChanging)
{
    for (const char *name : {"deleted there", "deleted here", "drawn"})
        share(name);
    office.remove("deleted there");
    office.draw("new", 0);
    office.run();
    home.remove("deleted here");
    home.draw("drawn", 1);
    await(home.database.run(removeSyncMeta, QStringList("cursor")));
    // Each answer raises the counter, so home never gets a list that stayed the same while it was
    // read.
    server.disturb("/api/sync/manifest",
                   {.times = 99, .change = [&](QJsonObject &) { ++server.cloud.of(mei).changes; }});
    const SyncRunResult result = home.run();
    EXPECT_EQ(result.error, std::nullopt);
    EXPECT_EQ(result.pushed, 1);
    // What is certain is done at once: "drawn" was pushed and "new" has come. "deleted there" is
    // only missing from an unsteady list, so it stays for now, and "deleted here" must not come
    // back.
    EXPECT_EQ(home.names(), QStringList({"deleted there", "drawn", "new"}));

    server.disturb("/api/sync/manifest", {.times = 0});
    // With a steady list home can carry out the deletion from the office and send its own, which
    // the office then follows.
    home.run();
    office.run();
    EXPECT_EQ(home.names(), QStringList({"drawn", "new"}));
    EXPECT_EQ(office.names(), home.names());
}

TEST_F(CloudSyncTest, LeavesADocumentAloneThatIsOpenedAndDrawnInMeanwhile)
{
    home.draw("cat", 0);
    home.run();
    office.run();
    home.draw("cat", 1);
    home.run();
    // Acts in the middle of the office's run, when the office has the work only as "cloud".
    // Opening it fetches "01" and the stroke makes it "012"; the rest of the run must not replace
    // that. After it the cells are no longer "cloud", so the hook acts once.
    server.answered = [&](const Request &request, int) {
        if (request.path != "/api/sync/folders" || office.cells("cat") != "cloud")
            return;
        office.open("cat");
        office.draw("cat", 2);
    };
    office.run();
    EXPECT_EQ(office.cells("cat"), "012");

    // An editor that still shows the old version saves it as another document.
    const PatternDocument shown = *await(home.library.load(home.idOf("cat")));
    server.answered = {};
    office.run();
    home.run();
    EXPECT_EQ(home.cells("cat"), "012");
    // shown was read as "01", but the stored work has become "012" by now. Its version no longer
    // matches, so saveChanged must answer false and leave the new strokes in place.
    EXPECT_FALSE(await(home.library.saveChanged(shown, DocumentVersion::of(shown), DocumentSettings::of(shown))));
}

TEST_F(CloudSyncTest, BringsBackADrawingThatAnOldProgramHasEmptied)
{
    share("cat");
    standin::UserCloud &cloud = server.cloud.of(mei);
    // A reference, so that the changes below land in the cloud itself. The revision and the change
    // number go up together with the content, as they would for a version sent by a computer;
    // otherwise home would have no sign that there is something new.
    standin::UserCloud::Document &document = cloud.documents[home.state("cat").syncId];
    QJsonObject content = parseJson(document.file).toObject();
    content["frames"] = QJsonArray();
    document.file = writeJson(content);
    ++document.rev;
    document.change = ++cloud.changes;

    // Home still has the cell and must not let the version without frames replace it. The office
    // then renames the work, which has to go through without a conflict and without losing the
    // cell.
    home.run();
    EXPECT_EQ(home.cells("cat"), "0");
    await(office.database.transaction(renameDocument, office.idOf("cat"), QString("tabby")));
    EXPECT_EQ(office.run().conflicts, 0) << "nobody else has drawn";
    EXPECT_EQ(office.cells("tabby"), "0");
    home.run();
    EXPECT_EQ(home.cells("tabby"), "0");
    EXPECT_EQ(home.differences() + office.differences(), 0);
}

TEST_F(CloudSyncTest, KeepsTheDrawingWhenTheNextVersionFindsNoRoom)
{
    share("cat");
    PatternDocument large = *await(home.library.load(home.idOf("cat")));
    large.width = large.height = 300;
    // Makes the next version so large that the office's database has to grow to take it.
    for (int cell = 0; cell < 90'000; ++cell)
        large.frames[0].layers[0].pixels.set(cell % 300, cell / 300, "#00FF00");
    await(home.library.save(large));
    home.run();

    const auto limit = [](Connection &connection, int pages) {
        connection.execute("PRAGMA max_page_count = " + QString::number(pages));
    };
    // SQLite does not set this limit below the present size of the database, so 1 stops the file
    // from growing any further.
    await(office.database.run(limit, 1)); // those that it has
    // A failed download must change nothing: the old "0" remains, and the update still counts as
    // outstanding. That is why the next run, with room again, fetches it without further help.
    EXPECT_EQ(office.run().error, "databaseDiskFull");
    EXPECT_EQ(office.cells("cat"), "0");
    EXPECT_EQ(office.compare().cloudUpdated.size(), 1);
    await(office.database.run(limit, 1'000'000));
    EXPECT_EQ(office.run().downloaded, 1);
    EXPECT_EQ(office.differences(), 0);
}

TEST_F(CloudSyncTest, TakesAMissingCursorForNoLoss)
{
    share("cat");
    office.draw("cat", 1);
    office.run();
    // The status answers lack the cursor. That must not count as a cloud that has lost its works;
    // home has to go on and fetch the office's stroke as usual.
    server.disturb("/api/sync/status", {.times = 9, .change = [](QJsonObject &data) { data.remove("cursor"); }});
    EXPECT_EQ(home.run().downloaded, 1);
    EXPECT_EQ(home.cells("cat"), "01");
}

TEST_F(CloudSyncTest, KeepsWhatTheServerHasLost)
{
    auto &cloud = server.cloud.of(mei);
    home.draw("cat", 0);
    home.run();
    // Empties mei's cloud in place, as cloud is a reference to it. Home has to send its work again
    // rather than take the emptiness for a deletion.
    cloud = {};
    home.run();
    EXPECT_EQ(home.cells("cat"), "0");
    EXPECT_EQ(cloud.documents.size(), 1);

    // While somebody else uses this computer.
    const auto early = cloud;
    home.draw("dog", 0);
    home.run();
    home.run();
    home.signIn(server.accounts.add("tom", "secret"));
    home.run();
    // Keeps mei's works out of tom's cloud. The loss happens while he is signed in, so home can
    // discover it only after mei has come back.
    await(home.sync.includeWorks(false));
    server.cloud.of(mei) = early;
    home.signIn(mei);
    home.run();
    EXPECT_EQ(home.names(), QStringList({"cat", "dog"}));
    EXPECT_EQ(server.cloud.of(mei).documents.size(), 2);
}

TEST_F(CloudSyncTest, KeepsFoldersThatTheServerHasLost)
{
    share("cat");
    await(home.database.run(addFolder, QString(), QString("Pets")));
    await(home.database.run(moveDocuments, QStringList{home.idOf("cat")}, home.folder("Pets")));
    home.run();
    office.run();
    server.cloud.of(mei) = {};
    // The office sees that its folder is missing in the cloud. That has to show as one folder
    // change and must not remove the folder here.
    await(office.sync.pullMetadata());
    EXPECT_EQ(office.compare().folderChanges.size(), 1);
    // Home renames the folder while the office still has it as "Pets". The runs after it must
    // bring the two names together as the one folder "Animals", with the cat still in it on both
    // computers.
    await(home.database.run(renameFolder, home.folder("Pets"), QString("Animals")));
    for (Computer *computer : {&home, &office, &home})
        computer->run();
    for (Computer *computer : {&home, &office}) {
        EXPECT_EQ(await(computer->database.run(libraryFolders)).size(), 1);
        EXPECT_EQ(await(computer->library.load(computer->idOf("cat")))->category, computer->folder("Animals"));
    }
}

TEST_F(CloudSyncTest, NeverCallsARefusedWorkSynced)
{
    home.draw("cat", 0);
    home.run();
    const QString id = home.idOf("cat");
    const standin::UserCloud early = server.cloud.of(mei);
    // Renames the work away and back again. The content is then the same as in early, but the
    // cloud has counted two more revisions, so after the reset home knows a higher one than the
    // server.
    for (const char *name : {"dog", "cat"}) {
        await(home.database.transaction(renameDocument, id, QString(name)));
        home.run();
    }
    server.cloud.of(mei) = early; // which has the same content in an earlier revision
    home.draw("cat", 1);
    EXPECT_EQ(home.run().pushed, 1);

    // A contradictory answer: it refuses for a conflict, yet names as the server's content the
    // very one on which home's change is based. As it comes again and again, the run has to end
    // with the work failed, never as if the stroke had arrived.
    const QJsonObject refusal{{"syncId", home.state("cat").syncId},
                              {"reason", "REV_CONFLICT"},
                              {"server", QJsonObject{{"rev", 1}, {"contentHash", *home.state("cat").baseHash}}}};
    server.disturb("/api/sync/push",
                   {.times = 9, .change = [=](QJsonObject &data) { data["results"] = QJsonArray{refusal}; }});
    home.draw("cat", 2);
    EXPECT_EQ(home.run().failed, 1);
}

TEST_F(CloudSyncTest, GivesUpAListWithoutAnEnd)
{
    share("cat");
    await(home.database.run(removeSyncMeta, QStringList("cursor")));
    const QJsonArray first{QJsonObject{{"syncId", "other"}, {"rev", 1}, {"contentHash", "a"}}};
    // Every page holds the same entry and announces another one. The run must give up by itself
    // with an error, and since "cat" does not appear in this list, it must not be deleted either.
    server.disturb("/api/sync/manifest", {.times = 5000, .change = [first](QJsonObject &data) {
                                              data["documents"] = first;
                                              data["hasMore"] = true;
                                          }});
    EXPECT_EQ(home.run().error, "apiInvalidResponse");
    EXPECT_EQ(home.names(), QStringList("cat"));
}

TEST_F(CloudSyncTest, GivesEachUserACloudOfHisOwn)
{
    share("cat");
    const Account &tom = server.accounts.add("tom", "secret");
    home.signIn(tom);
    EXPECT_EQ(home.compare().localDocumentCount, 0) << "nobody has looked into his cloud yet";
    EXPECT_EQ(home.run().undecided, 1);
    EXPECT_TRUE(server.cloud.of(tom).documents.isEmpty());
    // Decides against sending the works that were here before tom came. What he draws from now on
    // goes up without a question, so only "dog" is pushed.
    await(home.sync.includeWorks(false));
    home.draw("dog", 0);
    EXPECT_EQ(home.run().pushed, 1);
    // Done while tom is signed in, so it must not count as mei's deletion. When she comes back,
    // her cloud returns the cat, while tom's dog stays in this library without going into hers.
    home.remove("cat");
    home.run();
    EXPECT_EQ(server.cloud.of(tom).documents.size(), 1);

    home.signIn(mei);
    EXPECT_EQ(home.run().undecided, 0);
    EXPECT_EQ(home.names(), QStringList({"cat", "dog"}));
    EXPECT_EQ(server.cloud.of(mei).documents.size(), 1);
    EXPECT_EQ(home.differences(), 0);

    // Somebody signs in while a run goes on.
    home.draw("cat in the cloud", 0);
    server.answered = [&](const Request &request, int) {
        // The sign-in is posted to the event loop, so it starts after the hook has returned and
        // while the run is still waiting.
        if (request.path == "/api/sync/folders" && server.requests.size() > 0)
            QTimer::singleShot(0, [&] { home.signIn(tom); });
    };
    // The run began for mei and must stop with an error. Tom's cloud still has just his dog, which
    // shows that her new work was not sent there.
    EXPECT_TRUE(home.run().error);
    EXPECT_EQ(server.cloud.of(tom).documents.size(), 1);
}

TEST_F(CloudSyncTest, CountsNothingForTheFormerUserOnceTheNextOneHasSignedIn)
{
    share("cat");
    // A second program on the same directory, and so on the same database as home, but with a
    // session and tokens of its own.
    Computer window{server, folder.filePath("home")};
    window.signIn(mei);
    const int before = changes();
    const Account &tom = server.accounts.add("tom", "secret");
    // The delay keeps mei's request open while tom signs in, draws and deletes.
    server.disturb("/api/sync/status", {.delay = std::chrono::milliseconds(300)});
    // A QCoro task starts when it is called, so the request is already on its way before it is
    // awaited below.
    QCoro::Task<SyncRunResult> look = home.sync.pullMetadata();
    home.signIn(tom);
    home.draw("bird", 0);
    home.remove("cat");
    EXPECT_TRUE(await(std::move(look)).error);

    // This window still has mei's tokens, but the library belongs to tom by now. Its run has to
    // fail and leave nothing behind that would change what home sends next.
    EXPECT_EQ(window.run().error, "apiUnauthorized");
    EXPECT_EQ(home.run().pushed, 1) << "the other window has changed nothing";
    home.signIn(mei);
    home.run();
    // Neither the bird nor the deletion of the cat may reach mei's cloud, as both happened after
    // she had left. The cat therefore comes back to her.
    EXPECT_EQ(changes(), before);
    EXPECT_EQ(home.names(), QStringList({"bird", "cat"}));
}

TEST_F(CloudSyncTest, CountsNothingForAUserWhoseSignOutWasCutOff)
{
    share("cat");
    // Leaves the uuid in the preferences while the new computer starts with an empty secret store:
    // the program still reads who was here but cannot act for her.
    Preferences(folder.filePath("home/preferences.ini")).store("auth_user_uuid", mei.uuid()); // but no token
    Computer restarted{server, folder.filePath("home")};
    restarted.start();
    // Nobody is signed in at this moment, and the leftover uuid must not turn this into mei's
    // deletion. After tom's visit her cloud has to bring the cat back.
    restarted.remove("cat");
    restarted.signIn(server.accounts.add("tom", "secret"));
    restarted.run();
    restarted.signIn(mei);
    restarted.run();
    EXPECT_EQ(restarted.names(), QStringList("cat"));
}

TEST_F(CloudSyncTest, AsksEachUserAboutANameThatAnotherOneHasGiven)
{
    share("cat");
    const Account &tom = server.accounts.add("tom", "secret");
    home.signIn(tom);
    home.run();
    await(home.sync.includeWorks(true));
    home.run();
    await(home.database.transaction(markPending, SyncEntity::document, home.idOf("cat"))); // as after drawing in vain
    home.run();
    // Mei's cloud now says "tiger", while home and tom's cloud say "cat". Home has also marked the
    // work as changed during tom's time, so on mei's return it has to ask instead of sending his
    // name into her cloud.
    await(office.database.transaction(renameDocument, office.idOf("cat"), QString("tiger")));
    office.run();
    home.signIn(mei);
    EXPECT_EQ(home.run().conflicts, 1);
    // Takes "tiger" for the work on this computer. Tom's cloud still has "cat", so the same
    // question arises for him when he signs in again.
    await(home.sync.keepCloud(home.compare().conflicts.at(0)));
    home.signIn(tom);
    EXPECT_EQ(home.run().conflicts, 1) << "his cloud would keep the old one";
}

TEST_F(CloudSyncTest, SendsAWorkOnceIntoTheCloudOfAnotherUser)
{
    share("cat");
    // Goes on counting across both users: the office draws cell 1 for tom and cell 2 for lin on
    // the same work, which ends as "012".
    int cell = 0;
    for (const char *name : {"tom", "lin"}) {
        const Account &user = server.accounts.add(name, "secret");
        home.signIn(user);
        office.signIn(user);
        if (user.username == "lin") { // who does not want it there first
            EXPECT_EQ(office.run().undecided, 1);
            await(office.sync.includeWorks(false));
        }
        EXPECT_EQ(home.run().undecided, 1);
        await(home.sync.includeWorks(true));
        home.run();
        // Home has sent the work into this user's cloud, and the office must recognise it as the
        // one it has. This holds for tom, where the office was not asked, and for lin, where it
        // had declined. A second copy would show in the names and in the server's count.
        EXPECT_EQ(office.run().undecided, 0) << "it is there already";

        office.draw("cat", ++cell);
        office.run();
        home.run();
        EXPECT_EQ(server.cloud.of(user).documents.size(), 1);
        EXPECT_EQ(home.names() + office.names(), QStringList({"cat", "cat"}));
        EXPECT_EQ(home.cells("cat"), office.cells("cat"));
    }
    EXPECT_EQ(home.cells("cat"), "012");
}

TEST_F(CloudSyncTest, AsksBeforeTheDrawingOfOneUserReplacesTheWorkOfAnother)
{
    share("cat");
    const Account &tom = server.accounts.add("tom", "secret");
    home.signIn(tom);
    home.run();
    await(home.sync.includeWorks(false));
    home.draw("cat", 1);
    const int before = changes();
    home.signIn(mei);
    // The library has "01" with tom's stroke, and mei's cloud has "0". A plain push would put his
    // drawing into her cloud, so the run has to ask and write nothing.
    EXPECT_EQ(home.run().conflicts, 1);
    EXPECT_EQ(changes(), before);
    await(home.sync.keepCloud(home.compare().conflicts.at(0)));
    EXPECT_EQ(home.cells("cat"), "0");

    home.signOut();
    // Drawn while nobody is signed in and with no other user in between, so it counts as mei's own
    // change and goes up without a question.
    home.draw("cat", 2);
    home.signIn(mei);
    EXPECT_EQ(home.run().conflicts, 0) << "nobody else was there";
    EXPECT_EQ(home.differences(), 0);
}

TEST_F(CloudSyncTest, AsksBeforeTheChoiceOfOneUserReplacesTheWorkOfAnother)
{
    share("cat");
    home.draw("cat", 1);
    home.run();
    office.draw("cat", 2);
    const Account &tom = server.accounts.add("tom", "secret");
    // The office goes first, so tom's cloud gets "02" from it. Home arrives with "01" and
    // therefore has a conflict to settle.
    for (Computer *computer : {&office, &home}) {
        computer->signIn(tom);
        computer->run();
        await(computer->sync.includeWorks(true));
        computer->run();
    }
    const QList<SyncConflict> conflicts = home.compare().conflicts;
    ASSERT_EQ(conflicts.size(), 1);
    // Replaces home's "01" by "02" on tom's decision. Mei's cloud still holds "01", so on her
    // return home must ask before the result of his choice goes up there.
    await(home.sync.keepCloud(conflicts.first()));
    EXPECT_EQ(home.cells("cat"), "02");

    const int before = changes();
    home.signIn(mei);
    EXPECT_EQ(home.run().conflicts, 1);
    EXPECT_EQ(changes(), before) << "her cloud has the only copy of her last stroke";
}

TEST_F(CloudSyncTest, AsksAboutEverythingThatDiffersAfterARestore)
{
    for (const char *name : {"same", "newer", "deleted"})
        share(name);
    office.draw("newer", 1);
    office.remove("deleted");
    office.run();
    // These three steps leave the library as a backup would: marked as restored, with neither user
    // nor cursor, and without the list of what the cloud had. The works themselves are all there
    // as "0".
    await(home.database.run(noteRestored));
    await(home.database.run(removeSyncMeta, QStringList{"user_uuid", "cursor"}));
    await(home.database.run([](Connection &connection) { connection.execute("DELETE FROM sync_cloud_catalog"); }));

    // Only "newer" differs, "0" here against "01" in the cloud, and it is left alone until the
    // user decides. "same" needs no question, and "deleted" is kept and sent again, so the office
    // gets it back as well.
    EXPECT_EQ(home.run().conflicts, 1);
    EXPECT_EQ(home.cells("newer"), "0");
    EXPECT_EQ(home.names(), QStringList({"deleted", "newer", "same"}));
    office.run();
    EXPECT_EQ(office.names(), home.names());
}

TEST_F(CloudSyncTest, BringsWorksBackFromTheRecycleBin)
{
    await(home.database.run(addFolder, QString(), QString("Pets")));
    home.draw("cat", 0);
    await(home.database.run(moveDocuments, QStringList{home.idOf("cat")}, home.folder("Pets")));
    home.run();
    // Deletes the folder together with the cat in it, so the restored work has to bring its folder
    // along.
    await(home.database.run(deleteFolderTree, home.folder("Pets")));
    home.run();
    const TrashPage page = await(home.sync.trash(0));
    ASSERT_EQ(page.items.size(), 1);
    EXPECT_EQ(page.items[0].title, "cat");
    EXPECT_TRUE(await(home.sync.restoreFromTrash(page.items[0])));
    // The first call has already taken the work out of the bin, so the second finds nothing to
    // restore and answers false.
    EXPECT_FALSE(await(home.sync.restoreFromTrash(page.items[0])));
    home.run();
    home.open("cat");
    EXPECT_EQ(home.cells("cat"), "0");
    EXPECT_EQ(await(home.library.load(home.idOf("cat")))->category, home.folder("Pets"));

    // Deleted, but not sent yet; and deleted there, without an answer.
    home.draw("dog", 0);
    home.run();
    // In the first round the deletion is known only here when it is taken back. In the second the
    // server has carried it out but home did not hear so, and the work has to be sent anew. Either
    // way it keeps its local id.
    for (const bool isSent : {false, true}) {
        const QString id = home.idOf("dog");
        home.remove("dog");
        if (isSent) {
            server.disturb("/api/sync/delete", {.losesAnswer = true});
            home.run();
        }
        await(home.sync.restoreDeletion(home.compare().localDeletions.at(0).tombstone.syncId));
        home.run();
        EXPECT_EQ(home.cells("dog"), "0");
        EXPECT_EQ(home.idOf("dog"), id) << "its bead tasks still know it";
    }
}

TEST_F(CloudSyncTest, BringsAWorkBackWithTheFolderInWhichItLayLast)
{
    home.draw("cat", 0);
    // Runs after each move, so the cloud has known the cat in Pets as well as in Toys. Only the
    // later folder may come back with it.
    for (const char *name : {"Pets", "Toys"}) {
        await(home.database.run(addFolder, QString(), QString(name)));
        await(home.database.run(moveDocuments, QStringList{home.idOf("cat")}, home.folder(name)));
        home.run();
    }
    await(home.database.run(deleteFolderTree, home.folder("Toys")));
    // The deletion is taken back before a run has sent it. Home goes first in the loop below, so
    // the office receives the work with its folder.
    await(home.sync.restoreDeletion(home.compare().localDeletions.at(0).tombstone.syncId));
    for (Computer *computer : {&home, &office}) {
        computer->run();
        computer->open("cat");
        EXPECT_EQ(await(computer->library.load(computer->idOf("cat")))->category, computer->folder("Toys"));
    }
}

#ifdef Q_OS_LINUX
TEST_F(CloudSyncTest, TellsThatTheDiskIsFull)
{
    const FullDisk full(0);
    // A run reports the full disk in its result, whereas includeWorks reports it by throwing.
    EXPECT_EQ(home.run().error, "databaseDiskFull");
    EXPECT_THROW(await(home.sync.includeWorks(true)), Failure);
}
#endif

TEST_F(CloudSyncTest, TakesTurns)
{
    QFile mark(home.database.file() + "-sync");
    // Sets the time of the mark file back by a day. Opening it for reading and writing creates it
    // if it is missing, so the first call stands for a program that crashed in the middle of a
    // run.
    const auto growOld = [&] {
        const bool isOld = mark.open(QFile::ReadWrite)
            && mark.setFileTime(QDateTime::currentDateTime().addDays(-1), QFile::FileModificationTime);
        mark.close();
        return isOld;
    };
    EXPECT_TRUE(growOld()) << "a crash has left it, and nothing in it";
    // Starts at once and holds the turn without being awaited. That it can start shows that an old
    // mark without an owner blocks nobody.
    const QCoro::Task<SyncRunResult> first = home.sync.pullMetadata();
    growOld(); // which Windows does not even allow
    // The mark looks old again, but its owner is still at work, so its age alone must not give the
    // turn away. A full run answers with an error at once, while the revert below waits for its
    // turn and then succeeds.
    EXPECT_EQ(home.run().error, "syncAlreadyRunning");
    home.draw("cat", 0);
    await(home.sync.revert(home.compare().localNew.at(0), QString())); // waits
    EXPECT_EQ(home.names(), QStringList());
    EXPECT_EQ(home.run().error, std::nullopt);
}
