/*
 * Builds libraries whose tables are filled with made-up rows, backs them up and restores them, so
 * that tests can compare whole libraries as one text. The rows follow from a mark alone: the same
 * mark gives the same rows again, and another mark gives other ids and texts. The comparison
 * itself goes through a backup, from which the line with its time is cut, as two backups of one
 * library would differ there.
 */
#pragma once

#include "backup/file/BackupSections.h"
#include "backup/file/BackupWriter.h"
#include "backup/restore/RestoreBackup.h"
#include "core/files/SafeFile.h"
#include "store/database/Database.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gmock/gmock.h>

/// Gives every table of a backup rows with texts, numbers and missing values of their own.
inline void fillEveryTable(Connection &connection, const QString &mark)
{
    constexpr int rows = 5;
    for (const BackupSection &section : backupSections()) {
        for (int i = 0; i < rows; ++i) {
            QVariantMap row;
            // The columns come from the table itself, so a new column is filled without a change
            // here. Rows 0, 2 and 4 leave out whatever may be missing, rows 1 and 3 have a value
            // everywhere.
            connection.visit("PRAGMA table_info(" + section.table + ")", {}, [&](const Row &column) {
                const QString name = column["name"].toString();
                const QString type = column["type"].toString();
                if (i % 2 == 0 && !column["notnull"].toBool() && !column["pk"].toBool())
                    row[name] = QVariant();
                else if (type == "TEXT")
                    row[name] = QString("%1 %2 \"%3\" \\ 拼豆 🐱\n").arg(mark, name).arg(i);
                else if (type == "REAL")
                    row[name] = 0.1 * i;
                else
                    row[name] = 10 + i;
            });
            const QString id = mark + QString::number(i);
            const auto set = [&](const QString &column, const QVariant &value) {
                if (row.contains(column))
                    row[column] = value;
            };
            // Only keys that are texts become short ids such as a0 to a4. A numeric key keeps its
            // 10 + i.
            if (row.value("id").typeId() == QMetaType::QString)
                row["id"] = id;
            // Rows 0 and 1 belong to a0, rows 2 and 3 to a1 and row 4 to a2, so that some parents
            // have two children.
            for (const char *link : {"doc_id", "frame_id", "task_id"})
                set(link, mark + QString::number(i / 2));
            set("entity_id", id);
            set("entity_type", "document");
            set("category", mark + '0');
            set("pixels", R"({"0_0":"A)" + mark + R"(","1_0":"B1"})");
            set("color_group", R"([{"code":"B1","color":"#112233"}])");
            // Two have the same place. What was stored first comes first, whatever their ids are.
            set("order_index", 7 - i / 2);
            connection.store(section.table, row);
        }
    }
}

/// A backup without its time.
inline QByteArray contentOf(const QString &path)
{
    QByteArray text = readFile(path).value_or("");
    const qsizetype start = text.indexOf("\"createdAt\"");
    // Cuts from the key up to the end of its line, which works because the time has a line to
    // itself.
    return text.remove(start, text.indexOf('\n', start) - start);
}

/// A profile of its own with an open library.
class LibraryProfile {
public:
    LibraryProfile() { await(database.initialize()); }

    void fill(const QString &mark) { await(database.transaction(fillEveryTable, mark)); }
    /// Answers the file.
    QString backUp(const QString &name = "backup") const
    {
        writeBackup(database.file(), file(name));
        return file(name);
    }
    /// All that the library has, as one text.
    QByteArray content() const { return contentOf(backUp("content")); }
    BackupCounts restore(const QString &path)
    {
        return await(database.run(restoreBackup, database.file(), path, Progress()));
    }
    QString file(const QString &name) const { return m_folder.filePath(name); }
    QString path() const { return m_folder.path(); }

private:
    // Has to stand before the database, which is opened in this folder and must be closed before
    // the folder is removed.
    QTemporaryDir m_folder;

public:
    Database database{m_folder.path()};
};
