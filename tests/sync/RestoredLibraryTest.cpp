/*
 * Checks what a sync does after the library of a computer was replaced by a backup, brought back
 * or damaged. The tests draw and sync, exchange the library under the running computer, and see
 * what the next run makes of it. Works that run reports as undecided wait until includeWorks says
 * whether they may go into the cloud. A conflict means that neither side has replaced the other.
 */
#include "backup/file/BackupWriter.h"
#include "backup/restore/ReplacedLibrary.h"
#include "backup/restore/RestoreBackup.h"
#include "core/files/SafeFile.h"
#include "support/Warnings.h"
#include "sync/Computer.h"

#include <gtest/gtest.h>

namespace {

class RestoredLibraryTest : public testing::Test {
protected:
    // Keeps the library as it is at this moment; what is drawn later is not in the file.
    QString backUp(const Computer &computer, const QString &name) const
    {
        writeBackup(computer.database.file(), folder.filePath(name));
        return folder.filePath(name);
    }
    // Exchanges the contents while the computer goes on running, so nobody has to sign in again.
    static void restore(Computer &computer, const QString &file)
    {
        await(computer.database.run(restoreBackup, computer.database.file(), file, Progress()));
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &tom = server.accounts.add("tom", "secret");
    QTemporaryDir folder;
    Computer meis{server, folder.filePath("mei")};
    Computer toms{server, folder.filePath("tom")};
};

} // namespace

TEST_F(RestoredLibraryTest, AsksBeforeTheWorksOfSomebodyElseGoIntoTheCloud)
{
    meis.signIn(mei);
    toms.signIn(tom);
    meis.run();
    toms.run();
    meis.draw("cat", 0);
    toms.draw("dog", 0);
    meis.run();
    toms.run();
    const QString own = backUp(meis, "mei's backup");

    restore(meis, backUp(toms, "tom's backup"));
    // The dog belongs to Tom's cloud, so it has to wait. The cat comes back from Mei's own.
    EXPECT_EQ(meis.run().undecided, 1);
    EXPECT_EQ(server.cloud.of(mei).documents.size(), 1);
    await(meis.sync.includeWorks(false));
    meis.run();
    EXPECT_EQ(meis.names(), QStringList({"cat", "dog"}));
    EXPECT_EQ(server.cloud.of(mei).documents.size(), 1);

    // Her own backup leaves nothing to ask, and Tom's dog goes with the library it came in.
    restore(meis, own);
    EXPECT_EQ(meis.run().undecided, 0);
    EXPECT_EQ(meis.names(), QStringList("cat"));
}

TEST_F(RestoredLibraryTest, KeepsOutOfTheCloudWhatTheUserWantsHereOnly)
{
    meis.draw("cat", 0);
    meis.draw("dog", 0);
    const QString early = backUp(meis, "from before the account");
    meis.signIn(mei);
    // Both were drawn before there was an account, so neither may be sent unasked.
    EXPECT_EQ(meis.run().undecided, 2);
    await(meis.sync.includeWorks(false));
    // Of the two works kept here, only the one changed after the decision goes into the cloud,
    // hence the one document below.
    meis.draw("cat", 1);
    meis.run();
    // The first file knows nothing of the decision, the second does. Both are written before the
    // first is restored, and after either one nobody must be asked again.
    for (const QString &file : {early, backUp(meis, "from now")}) {
        restore(meis, file);
        EXPECT_EQ(meis.run().undecided, 0);
        EXPECT_EQ(meis.names(), QStringList({"cat", "dog"}));
        EXPECT_EQ(server.cloud.of(mei).documents.size(), 1);
    }
}

TEST_F(RestoredLibraryTest, BringsFoldersBackWithWhatWasReplaced)
{
    meis.signIn(mei);
    meis.run();
    const QString empty = backUp(meis, "empty");
    meis.draw("cat", 0);
    await(meis.database.run(addFolder, QString(), QString("Pets")));
    await(meis.database.run(moveDocuments, QStringList{meis.idOf("cat")}, meis.folder("Pets")));
    meis.run();
    // The cloud still has the cat and its folder, so the next run brings them into the empty
    // library. Only then can they be deleted everywhere.
    restore(meis, empty);
    meis.run();
    await(meis.database.run(deleteFolderTree, meis.folder("Pets")));
    meis.run();

    await(meis.database.run(bringBackReplacedLibrary, meis.database.file()));
    meis.run();
    // folder answers "none" for a name it doesn't find.
    EXPECT_NE(meis.folder("Pets"), "none");
    EXPECT_EQ(await(meis.library.load(meis.idOf("cat")))->category, meis.folder("Pets"));
}

TEST_F(RestoredLibraryTest, AsksBeforeItReplacesTheWorkOfAnotherUser)
{
    meis.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.run();
    const QString early = backUp(meis, "early");
    meis.draw("cat", 1);
    meis.run();
    // Any change that reaches her cloud would raise this number.
    const int before = server.cloud.of(mei).changes;

    meis.signIn(tom);
    meis.run();
    await(meis.sync.includeWorks(true));
    meis.run();
    // The old cat with one cell is now synced for Tom. Nothing of this may make it look like a
    // newer version of Mei's cat, which has two.
    restore(meis, early);
    meis.run();
    meis.signIn(mei);
    EXPECT_EQ(meis.run().conflicts, 1);
    EXPECT_EQ(server.cloud.of(mei).changes, before);
}

TEST_F(RestoredLibraryTest, StaysWithWhoeverBringsBackTheLibraryOfTheUserBefore)
{
    meis.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.run();
    // Nobody has drawn or signed in at toms, so this library is empty. The one with the cat is set
    // aside and can be brought back.
    restore(meis, backUp(toms, "empty"));
    meis.signIn(tom);
    await(meis.database.run(bringBackReplacedLibrary, meis.database.file()));
    // Tom deletes it while he is signed in, so the next run for Mei must not pass this on.
    meis.remove("cat");
    meis.signIn(mei);
    meis.run();
    EXPECT_EQ(meis.names(), QStringList("cat")) << "Tom can't delete it in her cloud";
}

TEST_F(RestoredLibraryTest, BelongsToNobodyAfterAGuestHasBroughtItBack)
{
    meis.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.run();
    restore(meis, backUp(toms, "empty"));
    meis.signOut();
    await(meis.database.run(bringBackReplacedLibrary, meis.database.file()));
    meis.remove("cat");
    // Tom signs in without a run, which must not make the library his or hers.
    meis.signIn(tom);
    meis.signIn(mei);
    meis.run();
    EXPECT_EQ(meis.names(), QStringList("cat")) << "a guest can't delete it in her cloud";
}

TEST_F(RestoredLibraryTest, GivesAWorkOneNameOnTwoComputers)
{
    toms.signIn(tom);
    toms.run();
    toms.draw("in tom's cloud", 0);
    toms.run();
    toms.draw("in no cloud", 0);
    const QString backup = backUp(toms, "tom's backup");
    // Without these rows no work is tied to a document in a cloud any more, as in a library that
    // has never been synced.
    await(toms.database.run([](Connection &connection) { connection.execute("DELETE FROM sync_entity_state"); }));
    const QString oldBackup = backUp(toms, "from before there was a cloud");

    for (const QString &file : {backup, oldBackup}) {
        // Each file gets its own user, so the documents of one round don't count in the other.
        const Account &user = server.accounts.add("owner of " + file, "secret");
        Computer home{server, file + " at home"};
        Computer office{server, file + " in the office"};
        for (Computer *computer : {&home, &office}) {
            computer->signIn(user);
            restore(*computer, file);
            if (computer->run().undecided > 0)
                await(computer->sync.includeWorks(true));
            computer->run();
        }
        // Both computers send the same two works independently. Two documents instead of four show
        // that they were recognized as the same.
        EXPECT_EQ(server.cloud.of(user).documents.size(), 2) << file.toStdString();
    }
}

TEST(RescuedLibrary, GetsBackFromTheCloudWhatItHasLost)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const QTemporaryDir folder;
    const auto start = [&] {
        auto computer = std::make_unique<Computer>(server, QDir(folder.path()));
        computer->signIn(mei);
        return computer;
    };
    auto computer = start();
    computer->run();
    computer->draw("cat", 0);
    computer->draw("dog", 0);
    computer->run();
    const QString file = computer->database.file();
    // The database has to be closed before its file is changed by hand.
    computer.reset();

    const qsizetype place = readFile(file).value_or("").indexOf(R"({"0_0":"#FF0000"})");
    constexpr qsizetype pageSize = 32768;
    QFile library(file);
    // Rounds down to the start of the page that holds the pixels: 100000 becomes 98304, which is 3
    // times 32768. Then the whole page is overwritten with zeros.
    ASSERT_TRUE(place > 0 && library.open(QFile::ReadWrite) && library.seek(place / pageSize * pageSize));
    library.write(QByteArray(pageSize, '\0'));
    library.close();
    EXPECT_GT(await(Database(QDir(folder.path())).rescue()).lostParts, 0);

    computer = start();
    auto dog = *await(computer->library.load(computer->idOf("dog")));
    // The dog itself is still there, but its pixels were on the lost page.
    EXPECT_TRUE(dog.frames[0].layers.isEmpty());
    await(computer->library.save(dog)); // as whoever draws in what is left of it
    EXPECT_EQ(computer->run().conflicts, 1) << "the whole dog in the cloud would be gone";
    EXPECT_EQ(computer->cells("cat"), "0");
}

TEST_F(RestoredLibraryTest, AsksBeforeADamagedWorkReplacesTheWholeOne)
{
    meis.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.draw("cat", 1);
    meis.run();
    const auto damage = [](Connection &connection) {
        // The text breaks off in the second pixel, so only the first can still be read.
        connection.execute(R"(UPDATE layers SET pixels = '{"0_0":"#FF0000","1_')");
    };
    await(meis.database.run(+damage));
    const ExpectedWarning warning("A document is damaged");
    // Loading drops the broken part and saving makes the rest the current state. Sent as it is, it
    // would take cell 1 from the cloud.
    await(meis.library.save(*await(meis.library.load(meis.idOf("cat")))));
    EXPECT_EQ(meis.cells("cat"), "0");
    EXPECT_EQ(meis.run().conflicts, 1);
}

TEST_F(RestoredLibraryTest, SendsOnceWhatTwoComputersBringBack)
{
    Computer office{server, folder.filePath("office")};
    meis.signIn(mei);
    office.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.draw("dog", 0);
    meis.run();
    const QString backup = backUp(meis, "backup");
    // The dog is gone from the cloud, while the backup still has both works.
    meis.remove("dog");
    meis.run();

    restore(meis, backup);
    restore(office, backup);
    office.remove("cat"); // nothing there tells any more that these are the works of her cloud
    EXPECT_EQ(office.run().undecided, 1);
    // meis syncs the restored dog first. office then sends the same one, which must not become a
    // second dog.
    meis.run();
    await(office.sync.includeWorks(true));
    office.run();
    EXPECT_EQ(office.names(), QStringList("dog"));
}

TEST_F(RestoredLibraryTest, TellsOtherComputersWhatWasPublishedBeforeIt)
{
    meis.signIn(mei);
    meis.run();
    meis.draw("cat", 0);
    meis.run();
    const QString backup = backUp(meis, "backup");
    // No run follows before the restore, so neither the backup nor the cloud knows the number 7.
    // It has to outlast the exchange and go out with the next run.
    await(meis.library.changeWorkflow(meis.idOf("cat"), {.publishState = PublishState::reviewing, .artworkId = 7}));
    restore(meis, backup);
    meis.run();

    // A new computer knows only what the cloud tells it.
    Computer office{server, folder.filePath("office")};
    office.signIn(mei);
    office.run();
    office.open("cat");
    EXPECT_EQ(await(office.library.load(office.idOf("cat")))->artworkId, 7) << "it would be published twice";
}
