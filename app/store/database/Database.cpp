#include "Database.h"

#include "store/database/DatabaseError.h"
#include "store/rescue/LibraryRescue.h"
#include "store/schema/Schema.h"

#include <QFile>
#include <QPromise>

Database::Database(const QDir &folder)
    : m_folder(folder)
{
    // One thread that never ends, as a connection must stay in the thread that opened it.
    m_thread.setMaxThreadCount(1);
    m_thread.setExpiryTimeout(-1);
}

Database::~Database()
{
    start([this] { m_connection.reset(); });
    m_thread.waitForDone();
}

QCoro::Task<> Database::initialize()
{
    co_await start([this] {
        if (!m_connection)
            open();
    });
}

QCoro::Task<RescuedLibrary> Database::rescue()
{
    std::optional<RescuedLibrary> rescued;
    co_await start([&] {
        m_connection.reset();
        rescued = rescueLibrary(file());
        QFile::remove(damageMark());
    });
    co_return *rescued;
}

void Database::open()
{
    m_folder.mkpath(".");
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
