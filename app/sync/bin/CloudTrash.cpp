/*
 * Shows the cloud's recycle bin page by page, tells how long its works have left, and brings them
 * back. load() feeds the list through CloudSync, and restoreWork() takes a restored work out of it
 * without loading again.
 */
#include "CloudTrash.h"

#include "core/failure/Failure.h"
#include "sync/CloudSync.h"
#include "sync/status/SyncStatus.h"

QCoro::Task<ListPage<TrashItem>> CloudTrash::load(int page)
{
    const QPointer self(this);
    const TrashPage answer = co_await shared<CloudSync>().trash((page - 1) * pageSize);
    const int known = (page - 1) * pageSize + int(answer.items.size());
    if (self) {
        m_total = answer.hasMore ? answer.total : known;
        m_retentionDays = answer.retentionDays;
        emit changed();
    }
    // While there is more, the count is at least one above what is known, even without a total: a
    // full first page then gives 101.
    co_return {answer.items, answer.hasMore ? std::max(answer.total.value_or(0), known + 1) : known};
}

int CloudTrash::daysLeft(const TrashItem &item) const
{
    constexpr qint64 day = 24 * 60 * 60;
    // A work without a time of deletion counts as fully aged and gets 1. With 30 days kept, one
    // deleted three and a half days ago has 27 left, and one deleted 40 days ago has 1.
    const qint64 days = item.deletedAt ? item.deletedAt->secsTo(QDateTime::currentDateTime()) / day : m_retentionDays;
    return int(std::clamp<qint64>(m_retentionDays - days, 1, m_retentionDays));
}

void CloudTrash::restore(const TrashItem &item)
{
    restoring->runFor(
        item.syncId, [this, item] { return restoreWork(item); }, [this] { tell("syncTrashRestored"); });
}

QCoro::Task<> CloudTrash::restoreWork(TrashItem restored)
{
    const QPointer self(this);
    if (!co_await shared<CloudSync>().restoreFromTrash(restored))
        throw Failure("the recycle bin does not have it", "syncTrashRestoreFailed");
    if (!self)
        co_return;
    m_items.removeItems([&](const TrashItem &item) { return item.syncId == restored.syncId; });
    if (m_total)
        m_total = std::max(0, *m_total - 1);
    emit changed();
    co_await shared<SyncStatus>().refresh();
}
