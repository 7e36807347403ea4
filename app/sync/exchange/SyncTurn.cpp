#include "SyncTurn.h"

#include "core/failure/Failure.h"
#include "store/database/Database.h"

#include <QCoro/QCoroTimer>
#include <QPointer>

SyncTurn::SyncTurn(const Database &database)
    : m_file(database.file() + "-sync")
{
}

SyncTurn::~SyncTurn()
{
    if (const Held held = m_held.lock())
        held->unlock();
}

SyncTurn::Held SyncTurn::take()
{
    // However old its file is, nobody can take it from a program that holds it. One that a crash has left can be taken
    // even if nothing can be read in it.
    const auto file = std::make_shared<QLockFile>(m_file);
    if (!file->tryLock()) {
        if (file->error() == QLockFile::LockFailedError)
            return nullptr;
        throw Failure("no turn without a file for it",
                      file->error() == QLockFile::PermissionError ? "databaseNotWritable" : "databaseDiskFull");
    }
    m_held = file;
    return file;
}

QCoro::Task<SyncTurn::Held> SyncTurn::wait()
{
    constexpr auto pause = std::chrono::milliseconds(100);
    const QPointer self(this);
    for (int attempt = 0; self && attempt < 600; ++attempt) {
        if (Held held = take())
            co_return held;
        co_await QCoro::sleepFor(pause);
    }
    throw Failure("another exchange goes on", "syncAlreadyRunning");
}
