/*
 * Finds picture addresses, from memory while they last and otherwise from the server, many at
 * once. A call to find looks in m_links, then at the address that the caller brought, and else
 * queues its key in m_wanted and waits. One run of fetchWanted at a time empties the queue; it
 * stores each answer in m_links before it finishes the promise, because the waiting call reads it
 * from there.
 */
#include "PreviewLinks.h"

#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroFuture>
#include <QPointer>
#include <QTimer>
#include <QUrlQuery>
#include <chrono>

using namespace std::chrono_literals;

QDateTime PreviewLinks::expiryOf(const QString &address, const QDateTime &now)
{
    const QUrlQuery query(address.section('?', 1));
    bool isNumber = false;
    // A numeric "e" is taken as seconds since the epoch and goes before the other parameters.
    if (const qint64 seconds = query.queryItemValue("e").toLongLong(&isNumber); isNumber)
        return QDateTime::fromSecsSinceEpoch(seconds);
    QDateTime signedAt = QDateTime::fromString(query.queryItemValue("X-Amz-Date"), "yyyyMMdd'T'HHmmss'Z'");
    signedAt.setTimeSpec(Qt::UTC);
    const qint64 lifetime = query.queryItemValue("X-Amz-Expires").toLongLong(&isNumber);
    // Signed at 12:00:00 with a lifetime of 900, an address ends at 12:15:00. If either part
    // cannot be read, half an hour from now is assumed.
    return signedAt.isValid() && isNumber ? signedAt.addSecs(lifetime) : now.addSecs(30 * 60);
}

/// What expires soon might be gone before the picture has come.
static bool isFresh(const QDateTime &expiry, const QDateTime &now) { return now.secsTo(expiry) > 120; }

QCoro::Task<QString> PreviewLinks::find(QString syncId, QString contentHash, QString known)
{
    const QPointer self(this);
    const QString key = syncId + '@' + contentHash;
    const QDateTime now = QDateTime::currentDateTimeUtc();
    const Link link = m_links.value(key);
    // The same address as before, as its picture may be here already.
    if (!link.address.isEmpty() && isFresh(link.expiry, now))
        co_return link.address;
    if (const QDateTime expiry = expiryOf(known, now); !known.isEmpty() && isFresh(expiry, now)) {
        m_links.insert(key, {known, expiry});
        co_return known;
    }
    // An empty address with an expiry ahead means that the server had none a short while ago, so
    // it is not asked again yet.
    if (link.address.isEmpty() && link.expiry > now)
        co_return {};

    auto wanted = std::ranges::find(m_wanted, key, &Wanted::key);
    if (wanted == m_wanted.end()) {
        wanted = m_wanted.insert(wanted, {key, syncId, std::make_shared<QPromise<void>>()});
        wanted->answered->start();
    }
    // Taken before waiting, since the iterator does not survive changes to the list. Calls for the
    // same key share one promise.
    const QFuture<void> answered = wanted->answered->future();
    if (!m_isFetching) {
        m_isFetching = true;
        // Other pictures of the same view ask in the same moment.
        QTimer::singleShot(0, this, [this] { runAlone(fetchWanted()); });
    }
    co_await answered;
    co_return self ? m_links.value(key).address : QString();
}

QCoro::Task<> PreviewLinks::fetchWanted()
{
    const QPointer self(this);
    while (!m_wanted.isEmpty()) {
        const auto batch = m_wanted.first(std::min<qsizetype>(mostAtOnce, m_wanted.size()));
        QStringList syncIds;
        for (const Wanted &wanted : batch) {
            // Two versions of one work need its id only once; both keys then get the same address.
            if (!syncIds.contains(wanted.syncId))
                syncIds += wanted.syncId;
        }
        QHash<QString, QString> addresses;
        auto pause = 5min;
        try {
            addresses = co_await m_fetch(syncIds);
        } catch (const Failure &failure) {
            pause = 0min; // whoever looks again may have a connection by then
            qInfo("Pictures of works in the cloud are not shown: %s", failure.what());
        }
        if (!self)
            co_return;
        const QDateTime now = QDateTime::currentDateTimeUtc();
        // The batch stayed in the list during the request, so that calls for the same keys could
        // join it. New keys are appended behind it, so the first entries are still exactly this
        // batch.
        m_wanted.remove(0, batch.size());
        for (const Wanted &wanted : batch) {
            const QString address = addresses.value(wanted.syncId);
            m_links.insert(wanted.key, {address, address.isEmpty() ? now.addDuration(pause) : expiryOf(address, now)});
            wanted.answered->finish();
        }
    }
    m_isFetching = false;
}
