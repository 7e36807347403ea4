#include "SystemSecretStore.h"

#include <QCoro/QCoroSignal>
#include <QDebug>
#include <qt6keychain/keychain.h>

using namespace std::chrono_literals;

static const QString service = QStringLiteral("Tessellane Guild");

static void warnOnce(const QString &reason)
{
    static bool hasWarned = false;
    if (!std::exchange(hasWarned, true))
        qWarning().noquote() << "[Session] The system keeps no secrets, so the sign-in ends with the program:"
                             << reason;
}

/// Tells whether the key store did what it was asked for, also when there was nothing to read or remove.
static QCoro::Task<bool> carryOut(QKeychain::Job *job, QString key, std::chrono::milliseconds limit = -1ms)
{
    job->setKey(service + "/" + key); // Windows tells entries apart by their key alone
    job->start();
    const auto finished = co_await qCoro(job, &QKeychain::Job::finished, limit);
    if (finished && (job->error() == QKeychain::NoError || job->error() == QKeychain::EntryNotFound))
        co_return true;
    warnOnce(finished ? job->errorString() : "its key store does not answer");
    co_return false;
}

QCoro::Task<std::optional<QString>> SystemSecretStore::read(QString key)
{
    auto *job = new QKeychain::ReadPasswordJob(service);
    // The start waits for this; a store that first asks the user for a password is too slow for it.
    const bool done = co_await carryOut(job, key, 1s);
    co_return done && job->error() == QKeychain::NoError ? std::optional(job->textData()) : std::nullopt;
}

QCoro::Task<bool> SystemSecretStore::write(QString key, QString secret)
{
    auto *job = new QKeychain::WritePasswordJob(service);
    job->setTextData(secret);
    const bool done = co_await carryOut(job, key);
    if (!done) // an outdated secret must not come back at the next start
        co_await carryOut(new QKeychain::DeletePasswordJob(service), key);
    co_return done;
}

QCoro::Task<> SystemSecretStore::remove(QString key)
{
    co_await carryOut(new QKeychain::DeletePasswordJob(service), key);
}
