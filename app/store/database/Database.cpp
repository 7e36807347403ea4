#include "Database.h"

#include "core/tasks/RunAlone.h"
#include "store/database/DatabaseError.h"
#include "store/rescue/LibraryRescue.h"
#include "store/schema/Schema.h"

#include <QFile>
#include <QLockFile>
#include <QPointer>
#include <QPromise>

using namespace std::chrono_literals;

/// Only one program at a time makes, upgrades or rescues the file: SQLite refuses the second one that makes it, and
/// whoever opens it in the middle of a rescue would go on in the file that is moved away.
static std::unique_ptr<QLockFile> turnAt(const QString &file, std::chrono::milliseconds patience)
{
    auto turn = std::make_unique<QLockFile>(file + ".lock");
    turn->setStaleLockTime(3s); // nobody can take it from a program that holds it, however old it is
    if (!turn->tryLock(patience) && turn->error() == QLockFile::LockFailedError)
        throw DatabaseError("another program opens or rescues the library", "databaseLocked");
    return turn;
}

/// Another one once another program has changed the file.
static int fileVersion(Connection &connection) { return connection.value("PRAGMA data_version").toInt(); }

Database::Database(const QDir &folder)
    : m_folder(folder)
{
    // One thread that never ends, as a connection must stay in the thread that opened it.
    m_thread.setMaxThreadCount(1);
    m_thread.setExpiryTimeout(-1);

    m_otherPrograms.setInterval(1000);
    connect(&m_otherPrograms, &QTimer::timeout, this, [this] { runAlone(noticeOtherPrograms()); });
}

/// A file stays as large as it has ever been until it is written anew, which is quick once most of it is free.
static void giveSpaceBack(Connection &connection)
{
    constexpr qint64 few = 256; // pages, which are 8 MB
    const qint64 freePages = connection.value("PRAGMA freelist_count").toLongLong();
    if (freePages > few && 2 * freePages > connection.value("PRAGMA page_count").toLongLong())
        connection.execute("VACUUM");
}

Database::~Database()
{
    start([this] {
        if (m_connection)
            giveSpaceBack(*m_connection);
    });
    start([this] { m_connection.reset(); });
    m_thread.waitForDone();
}

QCoro::Task<> Database::initialize()
{
    const QPointer self(this);
    co_await start([this] {
        if (!m_connection)
            open();
    });
    if (self)
        m_otherPrograms.start();
}

QCoro::Task<> Database::perform(std::function<void()> work)
{
    const QPointer self(this);
    QSet<QString> tables;
    std::exception_ptr failure;
    try {
        co_await start([&] {
            const auto ended = qScopeGuard([&] {
                if (m_connection)
                    tables = m_connection->takeChangedTables();
            });
            work();
        });
    } catch (...) {
        failure = std::current_exception(); // which need not undo all that the work has changed
    }
    if (self && !tables.isEmpty())
        emit changed(tables);
    if (failure)
        std::rethrow_exception(failure);
}

QCoro::Task<> Database::noticeOtherPrograms()
{
    const QPointer self(this);
    bool isOther = false;
    co_await start([&] {
        if (!m_connection)
            return;
        const int version = fileVersion(*m_connection);
        isOther = std::exchange(m_seenVersion, version) != version;
    });
    if (self && isOther)
        emit changed({});
}

QCoro::Task<RescuedLibrary> Database::rescue()
{
    std::optional<RescuedLibrary> rescued;
    co_await start([&] {
        m_connection.reset();
        const auto turn = turnAt(file(), 0s);
        rescued = rescueLibrary(file());
        QFile::remove(damageMark());
    });
    co_return *rescued;
}

void Database::open()
{
    m_folder.mkpath(".");
    const auto turn = turnAt(file(), 5s);
    finishRescue(file());
    if (QFile::remove(damageMark()))
        throw DatabaseError("damage was met in the last run", DatabaseError::damaged);
    auto connection = std::make_unique<Connection>(file());
    // The cells of a large picture are megabytes of text. They are saved and loaded several times faster in large
    // pages (which only a new file takes), without setting their old version aside first, and without wiping it.
    connection->execute("PRAGMA page_size = 32768");
    connection->execute("PRAGMA journal_mode = WAL");
    connection->execute("PRAGMA secure_delete = OFF");
    // After 8 MB. As usual, the log of these large pages would take 32 MB, which can fill a small disk for good.
    connection->execute("PRAGMA wal_autocheckpoint = 256");
    prepareSchema(*connection);
    m_seenVersion = fileVersion(*connection);
    m_connection = std::move(connection);
}

Connection &Database::connection() const
{
    if (!m_connection)
        throw DatabaseError("Database not initialized. Call initialize() first.");
    return *m_connection;
}

QFuture<void> Database::start(std::function<void()> work)
{
    auto promise = std::make_shared<QPromise<void>>();
    QFuture<void> done = promise->future();
    m_thread.start([this, promise, work = std::move(work)] {
        promise->start();
        try {
            work();
        } catch (const DatabaseError &error) {
            if (m_connection && error.isDamage())
                QFile(damageMark()).open(QFile::WriteOnly);
            promise->setException(std::current_exception());
        } catch (...) {
            promise->setException(std::current_exception());
        }
        promise->finish();
    });
    return done;
}
