/*
 * Drives the backup page of a running TestProgram the way a user would: controls are pressed by
 * their text, and toasts, stored patterns and the files in the profile's backups folder show what
 * came of it. The fixture opens the page before each test, and its helpers wait for the program,
 * because saving, backing up and restoring take time. Tests that need trouble set it on
 * program.server before the press that meets it, as a delay, a lost connection or a false answer.
 * Toasts queue up in a spy and are taken off in order, so each one has to be expected before the
 * next.
 */
#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "backup/file/BackupWriter.h"
#include "backup/server/CloudBackups.h"
#include "components/files/FileDialogs.h"
#include "components/layers/Layers.h"
#include "core/files/SafeFile.h"
#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/documents/DocumentLibrary.h"
#include "store/folders/LibraryFolders.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/Warnings.h"

#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

#ifdef Q_OS_LINUX
#include <sys/stat.h>
#endif

namespace {

class BackupPage : public testing::Test {
protected:
    void SetUp() override { program.open("/projects/backup"); }

    // The id also serves as the name, so stored() can be compared with the ids given here. Waiting
    // for the save makes sure that the pattern is in the library before the next press.
    void store(const QString &id)
    {
        PatternDocument document{.id = id, .name = id, .width = 8, .height = 8};
        document.frames = {{.id = id, .layers = {{.id = id}}}};
        document.createdAt = document.updatedAt = QDateTime::currentDateTime();
        await(program.shared<DocumentLibrary>().save(document));
    }
    // Sorted, so that the expectations don't depend on the order in which the library lists its
    // patterns.
    QStringList stored()
    {
        QStringList names;
        for (const DocumentSummary &document : await(program.shared<DocumentLibrary>().summaries()))
            names += document.name;
        names.sort();
        return names;
    }

    // The page is opened once more after the login, so that the test goes on with a page that was
    // opened with the account signed in.
    void signIn()
    {
        program.server.accounts.add("mei", "secret");
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
        program.open("/projects/backup");
    }

    /// What the system's dialog answers.
    void pick(const QString &name, const QByteArray &content)
    {
        const QString path = program.profile().filePath(name);
        replaceFile(path, content);
        // The path is captured by value because the answer is asked for after this method has
        // returned. It stays in force until the next pick() replaces it.
        program.shared<FileDialogs>().answerer = [=](const FileQuestion &) { return QStringList(path); };
    }
    // Waits until the last control of this name is there and enabled, then looks it up anew for
    // the press. A failed ASSERT leaves only this helper, not the test that called it.
    void press(const QString &name)
    {
        ASSERT_TRUE(QTest::qWaitFor([&] {
            const auto controls = program.controlsNamed(name);
            return !controls.isEmpty() && controls.last()->isEnabled();
        })) << name.toStdString();
        program.press(*program.controlsNamed(name).last());
    }
    // Takes the oldest toast off the spy. Two equal expectations in a row therefore need two
    // toasts, and one that nobody expected makes the next call fail.
    void expectToast(const QString &text)
    {
        ASSERT_TRUE(QTest::qWaitFor([&] { return !m_toasts.isEmpty(); })) << text.toStdString();
        EXPECT_EQ(m_toasts.takeFirst().first().toString().toStdString(), text.toStdString());
    }
    bool waitFor(const QString &text) { return program.shows(text); }
    // Sorted by name, and empty as long as the folder doesn't exist.
    QStringList files() const { return QDir(program.profile().filePath("backups")).entryList(QDir::Files, QDir::Name); }

    TestProgram program{{900, 900}};
    // Has to stand after program, since members are initialised in the order of their declaration
    // and this one needs the program's Layers.
    QSignalSpy m_toasts{&program.shared<Layers>(), &Layers::toastWanted};
};

} // namespace

TEST_F(BackupPage, MakesABackupAndBringsItBackAndUndoesThat)
{
    store("cat");
    EXPECT_TRUE(waitFor("Patterns: 1, bead tasks: 0, bead colours: 0"));
    press("Back up to this computer");
    expectToast("The backup is ready");
    ASSERT_EQ(files().size(), 1);

    // Comes after the backup, which therefore holds only "cat": the restore has to remove "dog",
    // and undoing it has to bring "dog" back.
    store("dog");
    const QString time = QDateTime::currentDateTime().toString("yyyy-MM-dd");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.words().filter(time).isEmpty(); }));
    // The entry of the backup is found by today's date, which is part of its text.
    press(program.words().filter(time).first());
    ASSERT_TRUE(waitFor("Restore this backup?"));
    press("Cancel");
    // Up to the confirmation nothing may have been touched, so both patterns are still there.
    EXPECT_EQ(stored(), QStringList({"cat", "dog"}));

    press(program.words().filter(time).first());
    press("Restore");
    expectToast("Restored. Patterns: 1, bead tasks: 0, bead colours: 0");
    EXPECT_EQ(stored(), QStringList("cat"));

    press("Undo the last restore");
    press("Bring it back");
    expectToast("Everything is as it was before the restore.");
    EXPECT_EQ(stored(), QStringList({"cat", "dog"}));
}

TEST_F(BackupPage, RestoresWhileTheProgramEnds)
{
    store("cat");
    press("Back up to this computer");
    expectToast("The backup is ready");
    store("dog");
    const QString time = QDateTime::currentDateTime().toString("yyyy-MM-dd");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.words().filter(time).isEmpty(); }));
    press(program.words().filter(time).first());
    ASSERT_TRUE(waitFor("Restore this backup?"));
    // Gives the database 300 ms of work and doesn't wait for it, so that the restore pressed next
    // has hardly a chance to be done before the restart.
    runAlone(program.shared<Database>().run([](Connection &) { QThread::msleep(300); }));
    press("Restore");
    // No toast is awaited before this. Only "cat" may be left afterwards, which shows that the
    // restore was carried out and not dropped with the program.
    program.restart();
    EXPECT_EQ(stored(), QStringList("cat"));
}

TEST_F(BackupPage, KeepsTheLastThree)
{
    // One from before the clock was put right.
    replaceFile(program.profile().filePath("backups/future.qormubackup"),
                R"({"type":"qormu_full_backup","version":"3.0","createdAt":"2999-01-01T00:00:00"})");
    // The note lists the file as made here, so it counts as one of the three that are kept.
    program.shared<Preferences>().storeOrThrow(
        "qormu_full_backup_history_v1",
        R"([{"fileName":"future.qormubackup","createdAt":"2999-01-01T00:00:00","isMadeHere":true}])");
    QStringList names;
    for (int i = 0; i < 3; ++i) {
        press("Back up to this computer");
        expectToast("The backup is ready");
        // Collects each name ever seen, also of files that go later. The second and third rounds
        // add one name each, so the last name is that of the newest backup.
        for (const QString &file : files()) {
            if (!names.contains(file))
                names += file;
        }
    }
    EXPECT_EQ(names.size(), 4);
    // Four names were seen, the one from 2999 and three new ones, but three files are left. As the
    // future one and the newest stay, the one that went is among the first two made here.
    EXPECT_EQ(files().size(), 3);
    EXPECT_TRUE(files().contains("future.qormubackup"));
    EXPECT_TRUE(files().contains(names.last()));

    // Neither a damaged note nor none hides a backup.
    for (const char *note : {"{}", "[{\"fileName\":\"../preferences.ini\"}]"}) {
        // The first note is an object instead of a list, the second names a file outside the
        // backups folder. Both times the three files have to be listed all the same.
        program.shared<Preferences>().store("qormu_full_backup_history_v1", note);
        // Leaves the page and comes back, so that it is opened with the changed note.
        program.open("/home");
        program.open("/projects/backup");
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().filter("This computer").size() == 3; })) << note;
    }
}

TEST_F(BackupPage, LeavesAloneWhatTheUserPutsBesideItsOwn)
{
    // The names go from a plain one to some with a date, a time and a further ending, so that
    // telling files apart by a loose look at the name would fail.
    const QStringList brought{"family.qormubackup", "family.qormubackup.zip",
                              "qormu_backup_20200102_030405_a1b2c3.qormubackup",
                              "qormu_backup_20200102_030405_a1b2c3.qormubackup.backup"};
    for (const QString &name : brought) {
        QFile file(program.profile().filePath("backups/" + name));
        replaceFile(file.fileName(),
                    R"({"type":"qormu_full_backup","version":"3.0","createdAt":"2020-01-02T03:04:05"})");
        ASSERT_TRUE(file.open(QFile::ReadWrite));
        // A year back makes these the oldest files in the folder, the first to go if age alone
        // decided. QFile sets the time only while the file is open.
        file.setFileTime(QDateTime::currentDateTime().addYears(-1), QFile::FileModificationTime);
    }
    for (int i = 0; i < 4; ++i) {
        press("Back up to this computer");
        expectToast("The backup is ready");
    }
    // Four were brought and four made, of which three are kept: 4 + 3 = 7 files.
    EXPECT_EQ(files().size(), brought.size() + 3);
    for (const QString &name : brought)
        EXPECT_TRUE(files().contains(name)) << name.toStdString();
    // Five entries for seven files: the three made here and two of those brought. The others stay
    // in the folder without being listed.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().filter("This computer").size() == 5; }));
}

TEST_F(BackupPage, ImportsSinglePatterns)
{
    store("cat");
    const auto project = await(program.shared<DocumentLibrary>().load("cat")).value_or(PatternDocument());
    pick("cat.pxa", encodeProjectFile(project));
    press("Restore from a file");
    press("Keep both");
    expectToast("Imported patterns: 1, of these replaced: 0");
    EXPECT_EQ(stored(), QStringList({"cat", "cat (Imported)"}));

    auto &library = program.shared<DocumentLibrary>();
    // Gives "cat" a folder and a published artwork, neither of which the file below knows about.
    // Replacing the pattern must not lose them.
    const QString shown = await(library.change(addFolder, QString(), QString("Shown")));
    await(library.change(moveDocuments, QStringList("cat"), shown));
    await(library.changeWorkflow("cat", {.publishState = PublishState::published, .artworkId = 7}));
    // Patterns are matched by id, not by name: "tom" has the id "cat" and so replaces it, while
    // "dog" is new and brings its folder "f" along.
    pick("old.json",
         R"({"type":"qormu_backup","categories":[{"id":"f","name":"Pets","icon":"tag","order":3}],)"
         R"("documents":[{"id":"cat","name":"tom","width":2,"height":2,"frames":[]},)"
         R"({"id":"dog","name":"dog","width":2,"height":2,"frames":[],"category":"f"}]})");
    press("Restore from a file");
    press("Replace mine");
    expectToast("Imported patterns: 2, of these replaced: 1");
    // The copy from the first import has an id of its own, so it stays although "cat" was
    // replaced.
    EXPECT_EQ(stored(), QStringList({"cat (Imported)", "dog", "tom"}));
    EXPECT_EQ(await(library.folderIndex()).folder("f").name, "Pets");
    EXPECT_EQ(await(library.load("cat"))->category, shown);
    EXPECT_EQ(artworkToUpdate(*await(library.load("cat"))), 7) << "it would be published twice";
}

TEST_F(BackupPage, TellsWhatIsWrongWithAFile)
{
    store("cat");
    const struct {
        QByteArray content;
        const char *text;
    } files[]{
        {"a letter", "Nothing has been changed. This file is neither a backup nor a pattern."},
        {R"({"frames":5})", "Nothing has been changed. This file is neither a backup nor a pattern."},
        {R"({"type":"qormu_full_backup","version":"3.0","documents":[)",
         "Nothing has been changed. The file ends too early: a part of it is missing."},
        {R"({"type":"qormu_full_backup","version":"3.0","documents":[{"document":{"name":"Rose"}}]})",
         "Nothing has been changed. The file is damaged at “Rose”."},
    };
    // None of these files gets as far as a question: the toast follows directly on choosing the
    // file.
    for (const auto &[content, text] : files) {
        pick("file.json", content);
        press("Restore from a file");
        expectToast(text);
    }
    EXPECT_EQ(stored(), QStringList("cat"));
}

TEST_F(BackupPage, KeepsBackupsOnTheServerForAccounts)
{
    store("cat");
    press("Back up to the cloud");
    ASSERT_TRUE(waitFor("A backup in the cloud belongs to your account. Sign in to make one."));
    // Closes the request to sign in. Until then nothing may have been sent to the server.
    program.closeLayers();
    EXPECT_TRUE(program.server.requestsTo("/api/backup").isEmpty());

    signIn();
    {
        // The code has no text of its own, so a warning is logged and the user gets the general
        // message. The braces end the expectation before the next attempt, which has to succeed
        // without a warning.
        const ExpectedWarning warning("No text for");
        program.server.disturb("/api/backup", {.body = R"({"code":98765,"message":"容量不足"})"});
        press("Back up to the cloud");
        expectToast("No backup was made. Something went wrong. Please try again later.");
    }
    press("Back up to the cloud");
    expectToast("The backup is ready");
    ASSERT_TRUE(waitFor("Cloud"));
    CloudBackups &backups = program.shared<CloudBackups>();
    double done = 0;
    await(backups.download(await(backups.list()).first(), program.profile().filePath("copy"),
                           {[&](double fraction) { done = fraction; }, {}}));
    // The progress has to arrive at exactly 1, not just near it.
    EXPECT_EQ(done, 1);
    store("dog");
    press(program.words().filter(QDateTime::currentDateTime().toString("yyyy-MM-dd")).first());
    press("Restore");
    expectToast("Restored. Patterns: 1, bead tasks: 0, bead colours: 0");
    EXPECT_EQ(stored(), QStringList("cat"));
}

TEST_F(BackupPage, FindsTheBackupWhoseAnswerDoesNotCome)
{
    signIn();
    ASSERT_TRUE(waitFor("No backups yet"));
    program.server.disturb("/api/backup", {.disconnects = true});
    press("Back up to the cloud");
    expectToast("No backup was made. The upload didn't work. Check your connection and try again.");

    // The client gives up after 2 seconds while the server holds its answer back for 10. The
    // backup arrives, but the program has to find that out from the list.
    program.shared<HttpClient>().uploadLimit = std::chrono::seconds(2); // a busy machine sends it only late
    CloudBackups &backups = program.shared<CloudBackups>();
    backups.pauseBetweenLooks = std::chrono::milliseconds(10);
    program.server.disturb("/api/backup", {.delay = std::chrono::seconds(10)});
    // At the first look, the server is still at it, and at the second out of reach.
    QList<standin::Disturbance> looks{{}, {.body = R"({"code":0,"data":[]})"}, {.code = 500}};
    // Each request for the list takes the next entry. Once they are used up, the empty disturbance
    // lets the true list through, and the backup is found in it.
    program.server.chance = [&](const Request &request) {
        const bool isLook = request.path == "/api/backup/list" && !looks.isEmpty();
        return isLook ? looks.takeFirst() : standin::Disturbance();
    };
    press("Back up to the cloud");
    expectToast("The backup is ready");
    // Exactly one: the broken first attempt left nothing, and the second was not uploaded twice.
    EXPECT_EQ(await(backups.list()).size(), 1);
}

TEST_F(BackupPage, ClearsAwayWhatTheEndOfTheProgramLeavesOfAnUpload)
{
    signIn();
    program.server.disturb("/api/backup", {.delay = std::chrono::seconds(10)});
    press("Back up to the cloud");
    // The request has to have reached the server before the restart, or there would be no upload
    // to interrupt.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.server.requestsTo("/api/backup").isEmpty(); }));
    program.restart();
    ASSERT_EQ(files().size(), 1) << "it lies where nobody looks";
    QFile left(program.profile().filePath("backups/" + files().first()));
    ASSERT_TRUE(left.open(QFile::ReadWrite));
    // Two hours back, so that the file passes for a leftover and not for an upload still under
    // way.
    left.setFileTime(QDateTime::currentDateTime().addSecs(-7200), QFile::FileModificationTime);
    left.close();
    program.open("/projects/backup");
    EXPECT_TRUE(QTest::qWaitFor([&] { return files().isEmpty(); }));
}

TEST_F(BackupPage, CanEndAnUpload)
{
    signIn();
    program.server.disturb("/api/backup", {.delay = std::chrono::seconds(4)});
    press("Back up to the cloud");
    ASSERT_TRUE(waitFor("This may take a moment…"));
    press("Cancel");
    // Waits 2 seconds at most, less than the 4 that the server takes, so the page can only be back
    // because of the press on Cancel.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.controlsNamed("Back up to this computer").isEmpty(); }, 2000));
    EXPECT_TRUE(m_toasts.isEmpty());
}

TEST_F(BackupPage, ShowsTimesOfOtherZonesAsItsOwn)
{
    const QString time = "2024-05-06T20:08:09+05:45";
    pick("zone.json", R"({"type":"qormu_full_backup","version":"3.0","createdAt":")" + time.toUtf8() + R"("})");
    press("Restore from a file");
    EXPECT_TRUE(waitFor("Restore this backup?"));
    // The offset has to be taken into account: 20:08 at +05:45 is 14:23 in UTC, which a computer
    // set to UTC has to show.
    const QString shown = QDateTime::fromString(time, Qt::ISODate).toLocalTime().toString("yyyy-MM-dd HH:mm");
    EXPECT_FALSE(program.words().filter(shown).isEmpty()) << program.words().join('|').toStdString();
}

TEST_F(BackupPage, FetchesWhatLiesOnlyOnTheServer)
{
    // Has no frames and is marked as "cloud": the library knows its name and size but not its
    // content.
    PatternDocument document{.id = "cat", .name = "cat", .width = 8, .height = 8, .docType = "cloud"};
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    await(program.shared<DocumentLibrary>().save(document));

    press("Back up to this computer");
    press("Cancel");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsInLayers().isEmpty(); }));
    EXPECT_EQ(files(), QStringList());
    // Both answers end in the same toast, since downloading first doesn't get the pattern either.
    for (const char *answer : {"Go on without them", "Download them first"}) {
        press("Back up to this computer");
        press(answer);
        // The server has no such pattern either.
        expectToast("The backup is ready. Patterns it has only the names of: 1");
    }
}

#ifdef Q_OS_LINUX
TEST_F(BackupPage, CanEndWhatTakesLong)
{
    // A pipe stands for a file that comes slowly.
    pick("slow", {});
    // pick() made an ordinary file and set the dialog's answer to its path. The pipe now takes its
    // place under the same name.
    const QString path = program.profile().filePath("slow");
    QFile::remove(path);
    ASSERT_EQ(mkfifo(qPrintable(path), 0600), 0);
    press("Restore from a file");
    QFile slow(path);
    // Opening a pipe for writing waits until someone reads from it, so from here on the program is
    // reading. Unbuffered, the brace below reaches it at once.
    ASSERT_TRUE(slow.open(QFile::WriteOnly | QFile::Unbuffered));
    slow.write("{");
    // The notice comes only after a while, so that quick files don't make it flash up.
    EXPECT_FALSE(program.words().contains("This may take a moment…"));
    ASSERT_TRUE(waitFor("This may take a moment…"));
    EXPECT_TRUE(program.controlsNamed("Back up to this computer").isEmpty());
    press("Cancel");
    slow.close();
    EXPECT_TRUE(program.offers("Back up to this computer"));
    EXPECT_TRUE(program.hides("This may take a moment…"));
    // The one brace is no backup, but after Cancel nobody is to be told so.
    EXPECT_TRUE(m_toasts.isEmpty());
}
#endif

TEST_F(BackupPage, WarnsOfAnOlderBackup)
{
    store("cat");
    pick("old.qormubackup", R"({"type":"qormu_full_backup","version":"2.0"})");
    press("Restore from a file");
    ASSERT_TRUE(waitFor("An older backup"));
    // Escape must not give up the restore: the button has to be there for the press that follows.
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    press("Restore");
    // The file holds no patterns, and a restore replaces what is there instead of adding to it, so
    // "cat" goes too.
    expectToast("Restored. Patterns: 0, bead tasks: 0, bead colours: 0");
    EXPECT_EQ(stored(), QStringList());
}
