/*
 * Writes a library into a backup, reads it into an empty one and expects the same rows. Odd
 * content has to pass as well: no rows at all, texts in number columns and texts that are no valid
 * Unicode. A backup that finds no room has to fail without leaving a file.
 */
#include "FullLibrary.h"
#include "backup/file/CheckedBackup.h"
#include "support/FullDisk.h"

TEST(RoundTrip, ChangesNothingInAnyTable)
{
    LibraryProfile old;
    old.fill("a");
    const QString file = old.backUp();

    LibraryProfile fresh;
    // The check comes before the restore and has to find the same counts that the restore then
    // reports.
    const CheckedBackup backup = checkBackup(fresh.database.file(), file);
    EXPECT_EQ(backup.kind, CheckedBackup::Full);
    EXPECT_FALSE(backup.isLegacy);
    EXPECT_EQ(backup.damagedPatterns, 0);
    EXPECT_EQ(fresh.restore(file), backup.counts);
    EXPECT_EQ(fresh.content(), old.content());

    // Reads the tables directly. Comparing two backups alone wouldn't show a column that the
    // writer leaves out, since it would be missing from both.
    const auto rows = [](Connection &connection) {
        QStringList rows;
        for (const BackupSection &section : backupSections()) {
            connection.visit("SELECT * FROM " + section.table, {}, [&](const Row &row) {
                // Each value is joined with the name of its type, so the number 1 and the text "1"
                // differ, and so do a missing value and an empty text.
                QStringList values{section.table};
                for (const QVariant &value : row.values())
                    values += value.isNull() ? "NULL" : value.typeName() + value.toString();
                rows += values.join(" | ");
            });
        }
        // The order in which rows were stored may differ between the two libraries.
        rows.sort();
        return rows;
    };
    const QStringList before = await(old.database.run(rows));
    EXPECT_EQ(await(fresh.database.run(rows)), before);
    // Shows that each table really had its five rows, so that none was compared empty.
    EXPECT_EQ(before.size(), 5 * backupSections().size());
}

#ifdef Q_OS_LINUX
TEST(RoundTrip, DoesNotBeginWithAFullDisk)
{
    LibraryProfile profile;
    profile.fill("a");
    for (const int bytes : {0, 1000, 30'000}) {
        const FullDisk full(bytes);
        EXPECT_THROW(profile.backUp(), Failure);
    }
    // Neither the file nor a part of it under a similar name may be left.
    EXPECT_EQ(QDir(profile.path()).entryList({"backup*"}), QStringList());
}
#endif

TEST(RoundTrip, OfAnEmptyLibraryIsAFileWithEveryList)
{
    const LibraryProfile profile;
    // Line breaks and indents become single spaces. The time is absent because the comparison text
    // never has it.
    EXPECT_EQ(profile.content().simplified(),
              R"({ "type": "qormu_full_backup", "version": "3.0", "counts": { "projects": 0, "tasks": 0, "beads": 0 },)"
              R"( "categories": [], "documents": [], "beadTasks": { "groups": [], "tasks": [], "colors": [] },)"
              R"( "beadInventory": { "items": [], "stockLogs": [] }, "restockItems": [] })");
}

TEST(RoundTrip, KeepsATextWhereANumberBelongs)
{
    LibraryProfile old;
    const auto spoil = [](Connection &connection) {
        fillEveryTable(connection, "a");
        // SQLite keeps a text in a number column if it can't convert it. Only this document counts
        // as a damaged pattern below, the beads and tasks don't.
        connection.execute("UPDATE documents SET width = 'wide' WHERE id = 'a1'");
        connection.execute("UPDATE bead_items SET quantity = 'many'");
        connection.execute("UPDATE bead_tasks SET started_at = ''");
    };
    await(old.database.transaction(spoil));
    const QString file = old.backUp();

    LibraryProfile fresh;
    EXPECT_EQ(checkBackup(fresh.database.file(), file).damagedPatterns, 1);
    fresh.restore(file);
    EXPECT_EQ(fresh.content(), old.content());
}

TEST(RoundTrip, SurvivesATextThatWasCutWithinAnEmoji)
{
    LibraryProfile profile;
    const auto cut = [](Connection &connection) {
        fillEveryTable(connection, "a");
        // The cat takes two UTF-16 units, and the first one alone is no valid character.
        connection.execute("UPDATE documents SET name = ?", {"cat" + QString("🐱").first(1)});
        // The byte FF never occurs in UTF-8, so this note can't be decoded as it stands.
        connection.execute("UPDATE bead_tasks SET note = CAST(x'61FF62' AS TEXT)");
    };
    await(profile.database.transaction(cut));
    EXPECT_EQ(profile.restore(profile.backUp()).projects, 5);
}
