/*
 * Tests the database on real files, each test in a temporary profile of its own. They cover the
 * threads in which work and answers run, opening, transactions, closing with work still pending,
 * and the failures that users get to see. Most tests open the database, hand it work as functions
 * that get the connection, and await the result. Some then close and open it again to look at what
 * the file kept.
 */
#include "store/database/Database.h"
#include "store/database/DatabaseError.h"
#include "support/Await.h"
#include "support/FullDisk.h"

#include <QFileInfo>
#include <QTemporaryDir>
#include <QThread>
#include <gtest/gtest.h>

namespace {

// The name becomes the id as well, so a test can pick a folder by the name it gave.
void addFolder(Connection &connection, const QString &name)
{
    connection.execute("INSERT INTO categories (id, name) VALUES (?, ?)", {name, name});
}

QString readName(const Row &row) { return row["name"].toString(); }

// Holds a database that is not yet open, so each test decides when to call initialize. The order
// of the members matters: the database is destroyed before the directory in which its file lies.
class DatabaseTest : public testing::Test {
protected:
    QStringList folders()
    {
        // Sorted by rowid, so the names come in the order in which they were added.
        return await(m_database->run([](Connection &connection) {
            return connection.list("SELECT name FROM categories ORDER BY rowid", {}, readName);
        }));
    }

    /// The text for the user that a task fails with.
    template <class Result> static QString failureOf(QCoro::Task<Result> task)
    {
        // Only a DatabaseError is turned into text. Other exceptions pass through and fail the
        // test.
        try {
            await(std::move(task));
        } catch (const DatabaseError &error) {
            return error.textKey();
        }
        return "none";
    }

    QTemporaryDir m_profile;
    const QString m_file = m_profile.filePath("pixel_art_store.db");
    // Optional so that tests can close the database with reset, or replace it with emplace, which
    // destroys the old one first.
    std::optional<Database> m_database{std::in_place, m_profile.path()};
};

} // namespace

TEST_F(DatabaseTest, WorksBesideTheCallerAndAnswersInItsThread)
{
    // The coroutine uses what the lambda captured, so the lambda has a name and lives until await
    // has returned.
    const auto task = [&]() -> QCoro::Task<> {
        QThread *const caller = QThread::currentThread();
        co_await m_database->initialize();
        EXPECT_EQ(QThread::currentThread(), caller);
        QThread *const worker = co_await m_database->run([](Connection &) { return QThread::currentThread(); });
        EXPECT_NE(worker, caller);
        EXPECT_EQ(QThread::currentThread(), caller);
        try {
            // An exception that is not a DatabaseError has to arrive with its own type, and in the
            // thread of the caller.
            co_await m_database->run([](Connection &) { throw std::out_of_range("a fault of the work"); });
            ADD_FAILURE() << "no exception came";
        } catch (const std::out_of_range &) {
            EXPECT_EQ(QThread::currentThread(), caller);
        }
    };
    await(task());
}

TEST_F(DatabaseTest, RefusesWorkUntilItIsOpen)
{
    try {
        folders();
        FAIL() << "no exception came";
    } catch (const DatabaseError &error) {
        EXPECT_STREQ(error.what(), "Database not initialized. Call initialize() first.");
    }
    // Work that comes while the file is being opened waits for it.
    const auto opening = m_database->initialize();
    EXPECT_EQ(folders(), QStringList());
}

TEST_F(DatabaseTest, OpensOnce)
{
    await(m_database->initialize());
    await(m_database->run([](Connection &connection) { connection.execute("CREATE TEMP TABLE mark (id)"); }));
    await(m_database->initialize());
    // Only the same connection still knows its temporary table.
    await(m_database->run([](Connection &connection) { connection.execute("INSERT INTO mark VALUES (1)"); }));
}

TEST_F(DatabaseTest, OpensForTwoProgramsThatStartTogether)
{
    // Whether the two get in each other's way depends on timing, so thirty fresh profiles give it
    // more chances to show.
    for (int start = 0; start < 30; ++start) {
        const QTemporaryDir profile;
        Database first(profile.path());
        Database second(profile.path());
        // A QCoro task starts when it is called, so this opening is already under way when the
        // second one begins.
        auto opening = first.initialize();
        EXPECT_EQ(failureOf(second.initialize()), "none");
        EXPECT_EQ(failureOf(std::move(opening)), "none");
    }
}

TEST_F(DatabaseTest, KeepsAllChangesOfATransactionOrNone)
{
    await(m_database->initialize());
    await(m_database->transaction(addFolder, QString("cats")));
    // The first statement succeeds and the second fails, so "dogs" must be gone again afterwards.
    EXPECT_EQ(failureOf(m_database->transaction([](Connection &connection) {
                  addFolder(connection, "dogs");
                  connection.execute("DELETE FROM categories WHERE no_such_column = 1");
              })),
              "databaseFailed");
    // An exception from the work itself has to undo the changes too, and still reach the caller as
    // it is.
    EXPECT_THROW(await(m_database->transaction([](Connection &connection) {
                     addFolder(connection, "birds");
                     throw std::out_of_range("a fault of the work");
                 })),
                 std::out_of_range);
    EXPECT_EQ(folders(), QStringList("cats"));
}

TEST_F(DatabaseTest, FinishesItsWorkBeforeItGoes)
{
    await(m_database->initialize());
    // The pause makes it likely that this work is still running when the database is destroyed,
    // with the next work waiting behind it.
    QCoro::Task<int> suspended = m_database->run([](Connection &connection) {
        QThread::msleep(50);
        addFolder(connection, "cats");
        return 42;
    });
    const auto queued = m_database->run(addFolder, QString("dogs"));
    // Has to wait for both. The first result can still be fetched afterwards, though the database
    // is gone.
    m_database.reset();
    EXPECT_EQ(await(std::move(suspended)), 42);

    m_database.emplace(m_profile.path());
    await(m_database->initialize());
    EXPECT_EQ(folders(), QStringList({"cats", "dogs"}));
}

TEST_F(DatabaseTest, StoresAnyTextAsItIs)
{
    await(m_database->initialize());
    // The first name would end the statement if it were pasted into the SQL, the second holds a
    // placeholder and characters beyond ASCII, and the third is a null string, which equals an
    // empty one.
    const QStringList names{"'); DROP TABLE categories; --", "\"?\" 拼豆 🐱", QString()};
    for (const QString &name : names)
        await(m_database->run(addFolder, name));
    EXPECT_EQ(folders(), names);
}

TEST_F(DatabaseTest, NeverTakesAFailureForAnAnswer)
{
    await(m_database->initialize());
    EXPECT_EQ(failureOf(m_database->run([](Connection &connection) {
                  // There must be a row, or readName would not be called and the missing column
                  // would go unnoticed.
                  addFolder(connection, "cats");
                  return connection.list("SELECT id FROM categories", {}, readName);
              })),
              "databaseFailed")
        << "a column that the result lacks";
    EXPECT_EQ(failureOf(m_database->run([](Connection &connection) {
                  // The first row reads well. The second fails, since the smallest 64-bit integer
                  // has no positive counterpart and SQLite reports an overflow. The list must not
                  // come back with "cats" alone.
                  return connection.list("SELECT 'cats' AS name UNION ALL SELECT abs(-9223372036854775807 - 1)", {},
                                         readName);
              })),
              "databaseFailed")
        << "a row that cannot be read";
    EXPECT_EQ(failureOf(m_database->run([](Connection &connection) {
                  // SQLite does not set the limit below the present size of the file, so the file
                  // just cannot grow. A blob of a million bytes then finds no room.
                  connection.execute("PRAGMA max_page_count = 1");
                  connection.execute("INSERT INTO sync_meta VALUES ('big', zeroblob(1000000))");
              })),
              "databaseDiskFull");
}

#ifdef Q_OS_LINUX
TEST_F(DatabaseTest, NamesAFullDiskThatKeepsItFromOpening)
{
    // Opened once before the disk is full, so that the failure concerns a file that already
    // exists.
    await(m_database->initialize());
    m_database.reset();
    const FullDisk full(1000);
    m_database.emplace(m_profile.path());
    EXPECT_EQ(failureOf(m_database->initialize()), "databaseDiskFull");
}
#endif

TEST_F(DatabaseTest, TakesLittleMoreRoomThanItsContent)
{
    await(m_database->initialize());
    await(m_database->run([](Connection &connection) {
        for (int i = 0; i < 500; ++i)
            addFolder(connection, QString::number(i));
    }));
    // Each of the 500 folders is added while the database stays open. The log beside the file has
    // to stay below 10 MiB.
    EXPECT_LT(QFileInfo(m_file + "-wal").size(), 10 << 20);

    await(m_database->run([](Connection &connection) {
        // 500 names of 50,000 letters make about 25 MB, of which one row is left after the
        // deletion. The file can get below 5 MiB only if the freed room is given back.
        connection.execute("UPDATE categories SET name = ?", {QString(50'000, 'a')});
        connection.execute("DELETE FROM categories WHERE id != '7'");
    }));
    // Destroying the old database closes the file. It is measured before the new one is opened.
    m_database.emplace(m_profile.path());
    EXPECT_LT(QFileInfo(m_file).size(), 5 << 20);
    await(m_database->initialize());
    EXPECT_EQ(folders().size(), 1);
}

TEST_F(DatabaseTest, LeavesTheFramesOfADeletedPicture)
{
    await(m_database->initialize());
    const int frames = await(m_database->run([](Connection &connection) {
        connection.execute("INSERT INTO documents (id, name, width, height, created_at, updated_at)"
                           " VALUES ('cat', '', 1, 1, 0, 0)");
        // The frame belongs to the document that the next statement deletes. A count of 1 shows
        // that the deletion does not carry over to frames.
        connection.execute("INSERT INTO animation_frames (id, doc_id, name, created_at) VALUES ('1', 'cat', '', 0)");
        connection.execute("DELETE FROM documents");
        return connection.value("SELECT count(*) FROM animation_frames").toInt();
    }));
    EXPECT_EQ(frames, 1);
}

TEST_F(DatabaseTest, TellsWhyItCannotOpenAndOpensOnceThatIsMended)
{
    // A directory with the name of the file keeps SQLite from opening it. Once it is gone, the
    // same object has to open, so a failed attempt must not be remembered.
    QDir(m_profile.path()).mkdir("pixel_art_store.db");
    EXPECT_EQ(failureOf(m_database->initialize()), "databaseNotWritable");

    QDir(m_profile.path()).rmdir("pixel_art_store.db");
    await(m_database->initialize());
    EXPECT_EQ(folders(), QStringList());
}

TEST_F(DatabaseTest, LeavesADamagedFileAlone)
{
    await(m_database->initialize());
    // Closes the file, and leaves the new database unopened while the test reads and overwrites
    // it.
    m_database.emplace(m_profile.path());
    QFile file(m_file);
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    const QByteArray whole = file.readAll();
    file.close();

    // Half of a real database, two blocks of 4096 zero bytes, and a short text that is no database
    // at all.
    for (const QByteArray &damaged : {whole.left(whole.size() / 2), QByteArray(8192, '\0'), QByteArray("a text")}) {
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(damaged);
        file.close();

        EXPECT_EQ(failureOf(m_database->initialize()), "databaseDamaged");
        // The bytes must be the same as before, so the failed opening neither repaired nor
        // replaced the file.
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        EXPECT_EQ(file.readAll(), damaged);
        file.close();
    }
}
