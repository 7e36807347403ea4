/*
 * Writes the library into one JSON file. The constructor opens the target and starts a
 * transaction, then write() puts out the head, the documents with their frames and layers, the
 * sync states and the other tables. The methods share m_json, which gathers text, and send() moves
 * it to the file in between, so that a large library doesn't pile up in memory. QSaveFile keeps
 * the text in a temporary file until commit(), so an exception on the way leaves an earlier backup
 * at the path as it was.
 */
#include "BackupWriter.h"

#include "backup/file/BackupFormat.h"
#include "backup/file/BackupSections.h"
#include "backup/file/QuoteJson.h"
#include "core/json/JsonLines.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

// Beads marked as deleted aren't counted, but their rows are still written, so the section can
// hold more rows than this number.
BackupCounts countForBackup(Connection &connection)
{
    // The text follows FROM and may bring its own condition.
    const auto count = [&](const QString &rows) {
        return connection.value("SELECT count(*) FROM " + rows).toLongLong();
    };
    BackupCounts counts;
    counts.projects = count("documents");
    counts.tasks = count("bead_tasks");
    counts.beads = count("bead_items WHERE is_deleted = 0");
    return counts;
}

namespace {

class BackupWriter {
public:
    BackupWriter(const QString &libraryFile, const QString &path, const Progress &progress)
        : m_connection(libraryFile)
        , m_file(path)
        , m_progress(progress)
    {
        QDir().mkpath(QFileInfo(path).path());
        // A folder that couldn't be made shows here, as the file then doesn't open.
        if (!m_file.open(QFile::WriteOnly))
            throwNotWritten();
        m_connection.execute("BEGIN"); // all that is read from now on is of one moment
    }

    BackupCounts write()
    {
        // Read within the transaction, so the numbers in the head match the rows that follow.
        const BackupCounts counts = countForBackup(m_connection);
        m_json.open('{');
        // The head must come before the sections, as readBackupHead() stops after the first piece
        // of the file.
        m_json.member("type", BackupFormat::full);
        m_json.member("version", BackupFormat::version);
        m_json.member("createdAt", QDateTime::currentDateTime().toString(Qt::ISODateWithMs));
        m_json.key("counts");
        m_json.open('{');
        m_json.member("projects", counts.projects);
        m_json.member("tasks", counts.tasks);
        m_json.member("beads", counts.beads);
        m_json.close('}');
        // Places below "documents/" are left out here because writeDocuments() nests them. Neither
        // it nor writeSyncStates() closes an open group, so both must come before the first
        // section with a group.
        for (const BackupSection &section : backupSections()) {
            if (section.place == BackupPlace::documents)
                writeDocuments(counts.projects);
            else if (section.place == BackupPlace::sync)
                writeSyncStates();
            else if (!section.place.startsWith("documents/"))
                writeRows(section);
        }
        closeGroup();
        m_json.close('}');
        // The last brackets are still in m_json and would be missing without this.
        send();
        // The flush is what tells of a full disk.
        if (!m_file.flush() || !m_file.commit())
            throwNotWritten();
        return counts;
    }

private:
    struct Reading {
        QList<BackupColumn> columns;
        QString select;
    };

    /// Texts come as they lie in the file, which spares the long ones two conversions.
    Reading readingOf(const QByteArray &place)
    {
        const BackupSection &section = backupSection(place);
        Reading reading{columnsOf(m_connection, section), {}};
        QStringList columns;
        // The alias keeps the column's own name, by which writeRow() looks it up: "name" becomes
        // CAST(name AS BLOB) AS name.
        for (const BackupColumn &column : reading.columns)
            columns += QString(column.isText ? "CAST(%1 AS BLOB) AS %1" : "%1").arg(column.name);
        reading.select = "SELECT " + columns.join(", ") + " FROM " + section.table;
        return reading;
    }

    void writeRow(const Reading &reading, const Row &row)
    {
        m_json.open('{');
        for (const BackupColumn &column : reading.columns) {
            m_json.key(column.key);
            const QVariant value = row[column.name];
            // An empty value is written as null, so each row of a table has the same keys.
            m_json.add(value.isNull()                                ? "null"
                           : value.typeId() == QMetaType::QByteArray ? quoteJson(value.toByteArray())
                                                                     : writeJson(QJsonValue::fromVariant(value)));
        }
        m_json.close('}');
    }

    // Nests the three tables as {"document": {}, "frames": [{"frame": {}, "layers": []}]}. While
    // the query for documents is still running, one for the frames of each document runs inside
    // it, and one for the layers of each frame inside that. A document without frames gets an
    // empty list.
    void writeDocuments(qint64 count)
    {
        const Reading documents = readingOf(BackupPlace::documents);
        const Reading frames = readingOf(BackupPlace::frames);
        const Reading layers = readingOf(BackupPlace::layers);
        const auto order = [](const char *place) { return " ORDER BY " + backupSection(place).order; };
        const auto writeParts = [&](const char *key, const Reading &reading, const QString &which,
                                    const QVariant &whole, const std::function<void(const Row &)> &write) {
            m_json.key(key);
            m_json.open('[');
            m_connection.visit(reading.select + which, {whole}, [&](const Row &row) {
                m_json.item();
                write(row);
            });
            m_json.close(']');
        };
        // Sent after each layer, since the cells make these the largest rows. Text around them
        // waits in m_json for the next call.
        const auto writeLayer = [&](const Row &row) {
            writeRow(layers, row);
            send();
        };
        const auto writeFrame = [&](const Row &row) {
            m_json.open('{');
            m_json.key("frame");
            writeRow(frames, row);
            // The id was read as a BLOB, and in SQLite a BLOB never equals a TEXT. Without the
            // cast back no layer would be found, and the same holds for the frames below.
            writeParts("layers", layers, " WHERE frame_id = CAST(? AS TEXT)" + order(BackupPlace::layers), row["id"],
                       writeLayer);
            m_json.close('}');
        };
        qint64 written = 0;
        m_json.key("documents");
        m_json.open('[');
        m_connection.visit(documents.select + order(BackupPlace::documents), {}, [&](const Row &row) {
            // For four documents this reports 0, 0.25, 0.5 and 0.75. With none the query has no
            // rows, so nothing is divided by 0.
            m_progress.reach(double(written++) / double(count));
            m_json.item();
            m_json.open('{');
            m_json.key("document");
            writeRow(documents, row);
            writeParts("frames", frames, " WHERE doc_id = CAST(? AS TEXT)" + order(BackupPlace::frames), row["id"],
                       writeFrame);
            m_json.close('}');
        });
        m_json.close(']');
    }

    // Writes only the states of documents that are still in the library, in the order of the
    // documents. The object is opened at the first row, so without rows the file has no "sync" at
    // all.
    void writeSyncStates()
    {
        const Reading states = readingOf(BackupPlace::sync);
        bool isFirst = true;
        m_connection.visit(states.select
                               + " WHERE entity_type = 'document' AND entity_id IN (SELECT id FROM documents)"
                                 " ORDER BY (SELECT updated_at FROM documents WHERE id = entity_id) DESC, entity_id",
                           {}, [&](const Row &row) {
                               if (std::exchange(isFirst, false)) {
                                   m_json.key("sync");
                                   m_json.open('{');
                               }
                               m_json.item();
                               // The id of the document is the key of its state, and the reader
                               // hands it over as BackupEntry::key.
                               m_json.add(quoteJson(row["entity_id"].toByteArray()) + ": ");
                               writeRow(states, row);
                               send();
                           });
        if (!isFirst)
            m_json.close('}');
    }

    void writeRows(const BackupSection &section)
    {
        // Sections of the other kinds are written even without rows, as an empty list.
        if (section.kind == BackupSection::Optional && m_connection.value("SELECT 1 FROM " + section.table).isNull())
            return;
        // In "beadTasks/groups" the slash is at 9, which gives the group "beadTasks" and the key
        // "groups". In "restockItems" it is -1, so there is no group and the key starts at 0.
        const qsizetype slash = section.place.indexOf('/');
        const QByteArray group = slash < 0 ? QByteArray() : section.place.first(slash);
        // Neighbours of one group stay in the same object.
        if (group != m_group) {
            closeGroup();
            if (!group.isEmpty()) {
                m_json.key(group);
                m_json.open('{');
            }
            m_group = group;
        }
        const Reading reading = readingOf(section.place);
        m_json.key(section.place.sliced(slash + 1));
        m_json.open('[');
        m_connection.visit(reading.select + " ORDER BY " + section.order, {}, [&](const Row &row) {
            m_json.item();
            writeRow(reading, row);
            send();
        });
        m_json.close(']');
    }

    void closeGroup()
    {
        if (!m_group.isEmpty())
            m_json.close('}');
        m_group.clear();
    }

    void send()
    {
        const QByteArray text = m_json.take();
        if (m_file.write(text) != text.size())
            throwNotWritten();
        // The reader refuses anything larger, so such a file could not be restored. The check
        // follows the write, but without a commit nothing of it remains at the path.
        if (m_file.size() > BackupFormat::largestFile)
            throw Failure("the backup is too large", "backupTooLarge");
    }

    [[noreturn]] void throwNotWritten() const
    {
        throw Failure("cannot write " + m_file.fileName() + ": " + m_file.errorString(), "backupNotWritten");
    }

    Connection m_connection;
    QSaveFile m_file;
    const Progress &m_progress;
    JsonLines m_json;
    /// The object around several sections that is open.
    QByteArray m_group;
};

} // namespace

BackupCounts writeBackup(const QString &libraryFile, const QString &path, const Progress &progress)
{
    return BackupWriter(libraryFile, path, progress).write();
}
