#include "SystemSecretStore.h"

#include <QCoro/QCoroFuture>
#include <QDebug>
#include <QPromise>
#include <QTimer>
#include <qt6keychain/keychain.h>

using namespace std::chrono_literals;

static const QString service = QStringLiteral("Tessellane Guild");
/// The start and sign-ins wait for the key store. One that first asks the user for a password is too slow for them.
static constexpr auto answerLimit = 1s;
/// Stands in the file for a secret that the key store may still have.
static const QString removed = QStringLiteral("");

static void warnOnce(const QString &reason)
{
    static bool hasWarned = false;
    if (!std::exchange(hasWarned, true))
        qWarning().noquote() << "[Session] The system keeps no secrets, so a file of the user does:" << reason;
}

/// Tells whether the key store did what it was asked for, also when there was nothing to read or remove.
static QCoro::Task<bool> carryOut(QKeychain::Job *job, QString key)
{
    job->setKey(service + "/" + key); // Windows tells entries apart by their key alone
    // Not qCoro with a time limit: an answer in the same moment would resume a coroutine that has gone on already.
    const auto answer = std::make_shared<QPromise<bool>>();
    const auto settle = [answer](bool isFinished) {
        answer->addResult(isFinished);
        answer->finish(); // only the first time counts
    };
    answer->start();
    QObject::connect(job, &QKeychain::Job::finished, job, [settle] { settle(true); });
    QTimer::singleShot(answerLimit, job, [settle] { settle(false); });
    job->start();
    const bool finished = co_await answer->future();
    if (finished && (job->error() == QKeychain::NoError || job->error() == QKeychain::EntryNotFound))
        co_return true;
    warnOnce(finished ? job->errorString() : "its key store does not answer");
    co_return false;
}

SystemSecretStore::SystemSecretStore(const QString &file)
    : m_file(file)
{
}

QCoro::Task<std::optional<QString>> SystemSecretStore::read(QString key)
{
    // What the file holds is newer: the key store did not take it.
    const std::optional<QString> inFile = co_await m_file.read(key);
    if (inFile)
        co_return *inFile == removed ? std::nullopt : inFile;
    auto *job = new QKeychain::ReadPasswordJob(service);
    const bool done = co_await carryOut(job, key);
    co_return done && job->error() == QKeychain::NoError ? std::optional(job->textData()) : std::nullopt;
}

QCoro::Task<bool> SystemSecretStore::write(QString key, QString secret)
{
    auto *job = new QKeychain::WritePasswordJob(service);
    job->setTextData(secret);
    const bool done = co_await carryOut(job, key);
    if (!done)
        co_return co_await m_file.write(key, secret);
    co_await m_file.remove(key);
    co_return true;
}

QCoro::Task<> SystemSecretStore::remove(QString key)
{
    co_await m_file.remove(key);
    const bool done = co_await carryOut(new QKeychain::DeletePasswordJob(service), key);
    if (done)
        co_await m_file.remove(key); // a writing that was still under way may have ended there
    else
        co_await m_file.write(key, removed);
}
