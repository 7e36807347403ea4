/*
 * Checks that opening a store brings its tables and rows from an older version up to the current
 * one. A StoredFile is written with plain SQL and the version it claims to have, then opened
 * through Database, which does the upgrade, and then asked with SQL again. The version number
 * decides which steps run, so tables and number have to fit together in a case. One test makes an
 * upgrade fail and expects the file to be as before.
 */
#include "store/database/Database.h"
#include "store/database/DatabaseError.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

/// A profile whose store was written by some version of the program.
class StoredFile {
public:
    StoredFile(int version, const QStringList &statements)
    {
        for (const QString &statement : statements)
            change(statement);
        // Set last and by hand: SQLite just stores this number and gives it no meaning of its own.
        change("PRAGMA user_version = " + QString::number(version));
    }

    // The temporary Database lives until await has returned and is closed then, so the next
    // question meets no open connection.
    void open() { await(Database(m_folder.path()).initialize()); }
    void change(const QString &statement) { Connection(m_file).execute(statement); }
    QString answer(const QString &question) { return Connection(m_file).value(question).toString(); }

private:
    QTemporaryDir m_folder;
    // Must be the name that Database uses in its folder, or open() would make a new file beside
    // this one.
    QString m_file = m_folder.filePath("pixel_art_store.db");
};

// Has neither design_stage nor publish_state; the upgrade from version 10 has to add and fill
// them.
const QString documents = "CREATE TABLE documents (id TEXT PRIMARY KEY, name TEXT NOT NULL, width INTEGER NOT NULL,"
                          " height INTEGER NOT NULL, color_group TEXT NOT NULL DEFAULT '[]', created_at INTEGER,"
                          " updated_at INTEGER, thumbnail TEXT, category TEXT, doc_type TEXT, artwork_id INTEGER)";
// The second value is put in without quotes, so that it can be a number as well as NULL.
const QString document = "INSERT INTO documents (id, name, width, height, artwork_id) VALUES ('%1', '', 1, 1, %2)";

const QString beads = "CREATE TABLE bead_items (id INTEGER PRIMARY KEY, group_key TEXT, code TEXT, is_deleted INTEGER,"
                      " quantity INTEGER, pending_quantity INTEGER)";
const QString fiveBeadsAndThreePending = "INSERT INTO bead_items VALUES (1, 'mard', 'A1', 0, 5, 3)";

} // namespace

TEST(Schema, BringsFilesOfEveryAgeUpToDate)
{
    const struct {
        const char *name;
        int version;
        // Run in this order. In the refused picture's case the column is added after the row, and
        // SQLite then gives the existing row the default, rejected.
        QStringList statements;
        const char *question;
        // Compared as text. Version 18 adds the pending beads to the stock, 5 + 3 = 8, while 19
        // has that behind it and stays at 5 and 3.
        const char *answer;
    } cases[] = {
        {"a new file has every table",
         0,
         {},
         "SELECT count(*) FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'",
         "27"},
        {"new pictures are drafts",
         0,
         {},
         "SELECT dflt_value FROM pragma_table_info('documents') WHERE name = 'design_stage'",
         "'draft'"},
        {"old pictures are finished, and published if the server has them",
         10,
         {documents, document.arg("one", "42"), document.arg("two", "NULL")},
         "SELECT group_concat(id || ' ' || design_stage || ' ' || publish_state) FROM documents",
         "one done published,two done local"},
        {"a picture that was refused since stays refused",
         11,
         {documents, document.arg("one", "42"),
          "ALTER TABLE documents ADD COLUMN publish_state TEXT DEFAULT 'rejected'"},
         "SELECT publish_state FROM documents",
         "rejected"},
        {"pending beads join the stock",
         18,
         {beads, fiveBeadsAndThreePending},
         "SELECT quantity || ' ' || pending_quantity FROM bead_items",
         "8 0"},
        {"but only once",
         19,
         {beads, fiveBeadsAndThreePending},
         "SELECT quantity || ' ' || pending_quantity FROM bead_items",
         "5 3"},
        {"a restock list without brands makes room for the new one",
         12,
         {"CREATE TABLE restock_items (code TEXT)", "INSERT INTO restock_items VALUES ('A1')"},
         "SELECT count(brand_key) FROM restock_items",
         "0"},
        {"but is not lost",
         12,
         {"CREATE TABLE restock_items (code TEXT)", "INSERT INTO restock_items VALUES ('A1')"},
         "SELECT code FROM restock_items_without_brands",
         "A1"},
        {"a restock list with brands is kept",
         20,
         {"CREATE TABLE restock_items (brand_key TEXT, code TEXT)", "INSERT INTO restock_items VALUES ('mard', 'A1')"},
         "SELECT code FROM restock_items",
         "A1"},
        {"a newer program's tables keep what they have",
         22,
         {"CREATE TABLE documents (id TEXT)"},
         "SELECT group_concat(name || ' ' || sql) FROM sqlite_master WHERE name NOT IN ('color_systems', "
         "'document_colors', 'old_bead_tasks', 'coloring_finished', 'coloring_results', 'sqlite_sequence') AND name "
         "NOT LIKE 'sync_%' AND sql NOT NULL",
         "documents CREATE TABLE documents (id TEXT, published_picture TEXT)"},
    };
    for (const auto &[name, version, statements, question, answer] : cases) {
        SCOPED_TRACE(name);
        // A fresh file for each case, so no case sees the tables of another.
        StoredFile file(version, statements);
        file.open();
        EXPECT_EQ(file.answer(question), answer);
        // Holds for the file of version 22 too: its number goes down to 21, while its documents
        // table keeps its column and gains published_picture.
        EXPECT_EQ(file.answer("PRAGMA user_version"), "21");
    }
}

TEST(Schema, LeavesAFileAsItWasWhenItCannotBeUpgraded)
{
    // Two lines for the same bead stand in the way of the unique index.
    StoredFile file(
        10, {documents, beads, fiveBeadsAndThreePending, "INSERT INTO bead_items VALUES (2, 'mard', 'A1', 0, 1, 1)"});
    // The table definitions would show a column or table that was left over from the steps before
    // the failure.
    const QString before = file.answer("SELECT group_concat(sql) FROM sqlite_master");

    EXPECT_THROW(file.open(), DatabaseError);
    EXPECT_EQ(file.answer("SELECT group_concat(sql) FROM sqlite_master"), before);
    // Had the number moved on, the next start would skip steps that were undone.
    EXPECT_EQ(file.answer("PRAGMA user_version"), "10");

    // With one line per bead the index can be made, and the same file is upgraded from 10 after
    // all, with 5 + 3 beads.
    file.change("DELETE FROM bead_items WHERE id = 2");
    file.open();
    EXPECT_EQ(file.answer("SELECT quantity FROM bead_items"), "8");
}
