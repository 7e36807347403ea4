// Kills a process that makes backups and restores them, again and again, and looks at what it left.

#include "FullLibrary.h"
#include "backup/file/CheckedBackup.h"
#include "support/KilledRun.h"

namespace {

constexpr int kills = 12;

/// Large enough that a kill hits the middle of the work.
void fillMuch(LibraryProfile &profile, const QString &mark)
{
    profile.fill(mark);
    // Each document gets 800,000 characters, as hex writes two for each byte. The five documents
    // of one mark come to about 4 MB.
    const auto enlarge = [](Connection &connection) {
        connection.execute("UPDATE documents SET thumbnail = hex(randomblob(400000))");
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer.
    await(profile.database.transaction(+enlarge));
}

void restoreWithoutEnd(const QString &folder)
{
    Database database(folder);
    await(database.initialize());
    // Never returns, so only the kill ends it. The two backups take turns, so that each restore
    // has something to change.
    for (;;) {
        for (const char *name : {"/cats", "/dogs"}) {
            await(database.run(restoreBackup, database.file(), folder + name, Progress()));
            tellDone();
        }
    }
}

void backUpWithoutEnd(const QString &folder)
{
    const Database database(folder);
    for (int number = 0;; ++number) {
        // There are only three names, so from the fourth backup on a finished file is replaced,
        // and a kill can hit that, too.
        writeBackup(database.file(), folder + QString("/%1.qormubackup").arg(number % 3));
        tellDone();
    }
}

} // namespace

TEST(KilledAtWork, RestoringLeavesTheOldOrTheNewLibrary)
{
    // The process to be killed runs this same test with a folder to work in and stays in the
    // endless loop. Without a folder the test goes on as the one that kills and looks.
    if (!profileToWorkIn().isEmpty())
        restoreWithoutEnd(profileToWorkIn());

    LibraryProfile cats;
    fillMuch(cats, "cat");
    LibraryProfile dogs;
    fillMuch(dogs, "dog");
    const QTemporaryDir folder;
    writeBackup(cats.database.file(), folder.filePath("cats"));
    writeBackup(dogs.database.file(), folder.filePath("dogs"));
    const QByteArray whole[]{cats.content(), dogs.content()};
    for (int kill = 0; kill < kills; ++kill) {
        // The folder is the same in every round, so each process starts with what the kill before
        // it has left.
        killAtWork("KilledAtWork.Restoring*", folder.path());
        Database database(folder.path());
        await(database.initialize());
        writeBackup(database.file(), folder.filePath("left"));
        EXPECT_THAT(whole, testing::Contains(contentOf(folder.filePath("left"))));
    }
}

TEST(KilledAtWork, BackingUpLeavesOnlyWholeBackups)
{
    if (!profileToWorkIn().isEmpty())
        backUpWithoutEnd(profileToWorkIn());

    LibraryProfile profile;
    fillMuch(profile, "cat");
    for (int kill = 0; kill < kills; ++kill) {
        killAtWork("KilledAtWork.BackingUp*", profile.path());
        const QDir folder(profile.path());
        const QStringList backups = folder.entryList({"*.qormubackup"});
        // Without this check the loop below would pass when there is no file at all.
        EXPECT_FALSE(backups.isEmpty());
        for (const QString &backup : backups)
            EXPECT_NO_THROW(checkBackup(profile.database.file(), folder.filePath(backup))) << backup.toStdString();
    }
}
