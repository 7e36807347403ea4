/*
 * Reads a backup as a stream, so that its entries needn't be in memory together. FileStream gives
 * the JSON parser one piece of the file after the other, and the parser calls EntryBuilder for the
 * values, keys and brackets it meets. EntryBuilder follows which section it is in, gathers an
 * entry on a stack of parts and hands it to the caller before the next one starts. At the end of
 * an entry it also tells FileStream, whose limit on the length then counts anew. What breaks a
 * limit is thrown, while a syntax error stops the parser and is explained at the end.
 */
#include "BackupReader.h"

#include "backup/file/BackupFormat.h"
#include "backup/file/BackupSections.h"
#include "backup/file/QuoteJson.h"
#include "core/json/JsonText.h"

#include <QFile>
#include <nlohmann/json.hpp>

using Json = nlohmann::json;

RecordError damagedBackup(const QString &entry)
{
    return RecordError("damaged at " + entry, "backupFileDamaged", {{"entry", entry}});
}

Failure foreignBackup(const QString &path) { return Failure(path + " is no backup", "backupFileForeign"); }

// What an animation of the largest patterns may need. A hostile file could fill all memory with one entry, as each
// value takes far more room there.
static constexpr int mostValuesOfEntry = 1'000'000;
// In bytes: 1 << 29 is 536,870,912.
static constexpr qint64 longestEntry = qint64(1) << 29;

namespace {

/// Feeds the parser from a file, piece by piece.
class FileStream : public std::streambuf {
public:
    FileStream(const QString &path, const Progress &progress)
        : m_file(path)
        , m_progress(progress)
    {
        if (!m_file.open(QFile::ReadOnly | QFile::Unbuffered))
            throwUnreadable();
        if (m_file.size() > BackupFormat::largestFile)
            throw Failure(path + " is too large", "backupFileTooLarge");
    }

    /// Whether more was asked for than there is.
    bool hasEnded() const { return m_hasEnded; }
    /// Nothing before this place is held in memory any more.
    void beginEntry() { m_entryStart = m_file.pos(); }

protected:
    // Runs when the parser has used up the piece. Progress is told before the read, so canceling
    // there leaves the next piece unread. The length of an entry is measured in whole pieces, as
    // the position is that of the file and not of the parser.
    int_type underflow() override
    {
        // An empty file has size 0, and the lower bound of 1 makes this 0 / 1 instead of 0 / 0.
        m_progress.reach(double(m_file.pos()) / double(std::max<qint64>(1, m_file.size())));
        const qint64 length = m_file.read(m_piece.data(), m_piece.size());
        if (length < 0)
            throwUnreadable();
        if (m_file.pos() - m_entryStart > longestEntry)
            throw damagedBackup(m_file.fileName());
        setg(m_piece.data(), m_piece.data(), m_piece.data() + length);
        m_hasEnded = length == 0;
        // The conversion keeps a byte 0xFF apart from the end of the file, which a plain signed
        // char of -1 would look like.
        return m_hasEnded ? traits_type::eof() : traits_type::to_int_type(m_piece[0]);
    }

private:
    [[noreturn]] void throwUnreadable() const
    {
        throw Failure("cannot read " + m_file.fileName() + ": " + m_file.errorString(), "backupFileUnreadable");
    }

    QFile m_file;
    const Progress &m_progress;
    QByteArray m_piece{1 << 18, Qt::Uninitialized};
    qint64 m_entryStart = 0;
    bool m_hasEnded = false;
};

/// Follows the places in the file, and puts each entry together.
class EntryBuilder : public nlohmann::json_sax<Json> {
public:
    EntryBuilder(FileStream &file, const std::function<void(BackupEntry)> &take)
        : m_file(file)
        , m_take(take)
    {
    }

    bool isBackup() const { return m_isBackup; }

    bool null() override { return add(QVariant()); }
    // Becomes 1 or 0, also within cells.
    bool boolean(bool value) override { return add(int(value)); }
    bool number_integer(number_integer_t value) override { return add(qlonglong(value)); }
    bool number_unsigned(number_unsigned_t value) override { return add(qlonglong(value)); }
    bool number_float(number_float_t value, const string_t &) override { return add(value); }
    bool string(string_t &value) override { return add(QByteArray(value.data(), qsizetype(value.size()))); }
    bool binary(binary_t &) override { return false; }

    bool key(string_t &key) override
    {
        m_key = QByteArray(key.data(), qsizetype(key.size()));
        if (m_depthOfCells) {
            addToCells(quoteJson(m_key));
            m_cells += ':';
        }
        return true;
    }

    bool start_object(std::size_t) override { return open(false); }
    bool start_array(std::size_t) override { return open(true); }
    bool end_object() override { return close('}'); }
    bool end_array() override { return close(']'); }

    bool parse_error(std::size_t, const std::string &, const nlohmann::detail::exception &) override { return false; }

private:
    /// An object or list that is a part of an entry.
    struct Part {
        QByteArray key;
        bool isList = false;
        QVariantMap members{};
        QVariantList items{};
    };
    /// One around the entries.
    struct Frame {
        QByteArray place;
        bool holdsEntries = false;
    };

    static bool isSection(const QByteArray &place)
    {
        return std::ranges::any_of(backupSections(), [&](const auto &section) { return section.place == place; });
    }
    static bool isGroup(const QByteArray &place)
    {
        return std::ranges::any_of(backupSections(),
                                   [&](const auto &section) { return section.place.startsWith(place + '/'); });
    }

    // The cases go from the innermost state to the outermost, and close() and add() test in the
    // same order, so that each bracket is undone by the state that took it. For {"beadTasks":
    // {"groups": [{"id": "a"}]}} the brackets open the root frame, the frame beadTasks, the frame
    // beadTasks/groups, and then the first part of an entry.
    bool open(bool isList)
    {
        if (m_depthOfCells) {
            ++m_depthOfCells;
            addToCells(isList ? "[" : "{");
        } else if (!m_entry.empty()) {
            // From here on the object is gathered as text. It still gets a part below, which only
            // keeps its key until the closing bracket.
            if (!isList && m_key == "pixels" && !m_entry.back().isList) {
                m_depthOfCells = 1;
                m_cells = "{";
            }
            // What is deeper than any document would take all of the stack.
            if (m_entry.size() > 20)
                throw damagedBackup(m_frames.back().place);
            m_entry.push_back({m_key, isList});
        } else if (m_passedOver || (m_frames.empty() && isList)) {
            // A count rather than a flag, as brackets within the skipped value must be matched
            // before reading goes on. A list at the root is skipped as a whole.
            ++m_passedOver;
        } else if (m_frames.empty()) {
            m_frames.push_back({});
        } else if (m_frames.back().holdsEntries) {
            m_entry.push_back({m_key, isList});
        } else {
            openFrame(isList);
        }
        return true;
    }

    // Decides what a named object or list outside of any entry is: a section, a group around
    // sections, the counts, or something to skip.
    void openFrame(bool isList)
    {
        const QByteArray &around = m_frames.back().place;
        const QByteArray place = around.isEmpty() ? m_key : around + '/' + m_key;
        const bool holdsEntries = isSection(place);
        if (!holdsEntries && !isGroup(place)) {
            // The counts are taken as one entry of the root, so they arrive with the place
            // "counts" and all their numbers together.
            if (place == "counts")
                m_entry.push_back({m_key, isList});
            else
                ++m_passedOver;
            return;
        }
        // Sections are lists, except for sync, which is an object with a key for each entry.
        // Groups are objects. So "documents": {} and "beadTasks": [] are both refused.
        if (isList != (holdsEntries && place != BackupPlace::sync))
            throw damagedBackup(place);
        m_frames.push_back({place, holdsEntries});
    }

    bool close(char bracket)
    {
        if (m_depthOfCells) {
            m_cells += bracket;
            if (--m_depthOfCells == 0) {
                // The keys of the cells have overwritten m_key. It must be "pixels" again before
                // add() puts the text into the part around it, and the depth must be 0 by then, or
                // the text would be added to itself.
                m_key = m_entry.back().key;
                m_entry.pop_back();
                add(std::exchange(m_cells, {}));
            }
        } else if (!m_entry.empty()) {
            Part part = std::move(m_entry.back());
            m_entry.pop_back();
            // Members read in between have changed m_key, and add() files the finished part under
            // it.
            m_key = part.key;
            add(part.isList ? QVariant(std::move(part.items)) : QVariant(std::move(part.members)));
        } else if (m_passedOver) {
            --m_passedOver;
        } else {
            m_frames.pop_back();
        }
        return true;
    }

    bool add(QVariant value)
    {
        if (m_depthOfCells)
            addToCells(value.typeId() == QMetaType::QByteArray ? quoteJson(value.toByteArray())
                                                               : writeJson(QJsonValue::fromVariant(value)));
        else if (!m_entry.empty())
            addToEntry(std::move(value));
        else
            endEntry(std::move(value));
        return true;
    }

    void addToEntry(QVariant value)
    {
        // Counts nested values and finished parts alike, over the whole entry. Cells that were
        // gathered as text count as one value.
        if (++m_values > mostValuesOfEntry)
            throw damagedBackup(m_frames.back().place);
        Part &part = m_entry.back();
        // In an object that names a key twice, the later value replaces the earlier one.
        if (part.isList)
            part.items.append(std::move(value));
        else
            part.members.insert(QString::fromUtf8(m_key), std::move(value));
    }

    void endEntry(QVariant value)
    {
        // Also reached for plain values that are passed over, so a long skipped part with many of
        // them doesn't use up the length allowed for an entry.
        m_values = 0;
        m_file.beginEntry();
        if (m_passedOver || m_frames.empty())
            return;
        const Frame &frame = m_frames.back();
        if (frame.place.isEmpty() && m_key == "type")
            m_isBackup = value.toByteArray() == BackupFormat::full || value.toByteArray() == BackupFormat::projects;
        // A plain value at the root is handed over under its own key. In a section only objects
        // count, and other values there are dropped. For a list, m_key is still the name of the
        // list, so the key tells something only in sync.
        if (frame.place.isEmpty())
            m_take({m_key, {}, std::move(value)});
        else if (frame.holdsEntries && value.typeId() == QMetaType::QVariantMap)
            m_take({frame.place, m_key, std::move(value)});
    }

    void addToCells(const QByteArray &json)
    {
        // No comma follows an opening bracket or the colon of a key. The last byte is enough to
        // tell, as a quoted text ends with its quote, even if it holds a bracket or colon. So
        // {"a":1,"b":2} gets its comma only before "b".
        if (!m_cells.endsWith('{') && !m_cells.endsWith('[') && !m_cells.endsWith(':'))
            m_cells += ',';
        m_cells += json;
    }

    FileStream &m_file;
    const std::function<void(BackupEntry)> &m_take;
    bool m_isBackup = false;
    QByteArray m_key;
    std::vector<Frame> m_frames;
    std::vector<Part> m_entry;
    int m_values = 0;
    int m_passedOver = 0;
    int m_depthOfCells = 0;
    QByteArray m_cells;
};

} // namespace

void readBackupEntries(const QString &path, const std::function<void(BackupEntry)> &take, const Progress &progress)
{
    FileStream file(path, progress);
    std::istream stream(&file);
    EntryBuilder builder(file, take);
    // True for any complete JSON, also if its type is not that of a backup. Callers learn that
    // from the entries.
    if (Json::sax_parse(stream, &builder))
        return;
    // Asked first, so that an empty file counts as foreign and not as cut short, though it has
    // ended as well. A backup whose type was not yet read when the error came is foreign, too.
    if (!builder.isBackup())
        throw foreignBackup(path);
    // The parser wanted more than there was. An error found earlier, within the text, is damage
    // instead.
    if (file.hasEnded())
        throw Failure(path + " ends too early", "backupFileCutShort");
    throw damagedBackup(path);
}
