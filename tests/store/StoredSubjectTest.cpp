/*
 * Checks that a StoredSubject signals changes of the tables it watches, whether they come through
 * itself, through its Database or through a second Database on the same profile. SetUp opens both
 * before a test begins, and await lets events run until the work is done.
 */
#include "store/database/StoredSubject.h"
#include "support/Await.h"

#include <QSignalSpy>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

void addFolder(Connection &connection, const QString &name)
{
    connection.execute("INSERT INTO categories (id, name) VALUES (?, ?)", {name, name});
}

// The second insert has the same id and fails after the first has succeeded, so a trace of the
// first would betray a change kept by half.
void addFolderTwice(Connection &connection, const QString &name)
{
    addFolder(connection, name);
    addFolder(connection, name);
}

int renameFolder(Connection &connection, const QString &id)
{
    return connection.update("categories", {{"name", "new"}}, "id = ?", {id});
}

class StoredSubjectTest : public testing::Test {
protected:
    void SetUp() override
    {
        await(m_database.initialize());
        await(m_otherProgram.initialize());
    }

    QTemporaryDir m_profile;
    Database m_database{m_profile.path()};
    Database m_otherProgram{m_profile.path()};
    // Members are made in this order: the subject needs the database, and the spy needs the
    // subject.
    StoredSubject m_folders{m_database, {"categories", "documents"}};
    QSignalSpy m_changes{&m_folders, &StoredSubject::changed};
};

} // namespace

TEST_F(StoredSubjectTest, TellsOfWhatHasReallyChanged)
{
    await(m_folders.change(addFolder, QString("Cats")));
    EXPECT_EQ(m_changes.size(), 1) << "it comes before the one who asked goes on";
    await(m_database.run(addFolder, QString("Dogs"))); // as work on another subject would
    EXPECT_EQ(m_changes.size(), 2);

    // No folder has this id, so no row is touched; sync_meta below is not a watched table.
    EXPECT_EQ(await(m_folders.change(renameFolder, QString("Birds"))), 0);
    await(m_database.run([](Connection &connection) {
        connection.store("sync_meta", {{"key", "cursor"}, {"value", "1"}});
    }));
    EXPECT_EQ(m_changes.size(), 2) << "nothing of it has changed";
}

TEST_F(StoredSubjectTest, KeepsAllOfAChangeOrNothing)
{
    EXPECT_THROW(await(m_folders.change(addFolderTwice, QString("Cats"))), Failure);
    EXPECT_EQ(await(m_folders.read(
                  [](Connection &connection) { return connection.value("SELECT COUNT(*) FROM categories").toInt(); })),
              0);
}

TEST_F(StoredSubjectTest, TellsOfTheChangesOfAnotherProgram)
{
    await(m_otherProgram.run(addFolder, QString("Cats")));
    EXPECT_TRUE(m_changes.wait(3000));
    EXPECT_FALSE(m_changes.wait(1500)) << "once for each change";
}
