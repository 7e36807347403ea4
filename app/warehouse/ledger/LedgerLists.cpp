/*
 * Feeds two lists from the stock, which both follow: one of sums for each colour, and one of
 * single changes, read page by page. Loading the colours also sets the totals.
 */
#include "LedgerLists.h"

#include "beads/stock/BeadStock.h"

void LedgerLists::classBegin()
{
    PageObject::classBegin();
    m_colors.follow(shared<BeadStock>());
    m_entries.follow(shared<BeadStock>());
}

QCoro::Task<QList<BeadMovement>> LedgerLists::loadColors()
{
    const QPointer self(this);
    auto &stock = shared<BeadStock>();
    QList<BeadMovement> colors = co_await stock.read(beadMovements);
    // The page may have gone during the wait, and its members with it.
    if (!self)
        co_return {};
    // Only the total is wanted, so one entry is enough.
    const ListPage<StockLogEntry> latest = co_await stock.read(stockLog, 1, 1);
    if (!self)
        co_return {};
    m_entryCount = latest.total.value_or(0);
    m_consumed = m_restocked = 0;
    QSet<QString> brands;
    for (BeadMovement &color : colors) {
        // More may have been undone than used.
        color.consumed = std::max(color.consumed, qint64(0));
        m_consumed += color.consumed;
        m_restocked += color.restocked;
        if (!color.groupKey.isEmpty())
            brands += color.groupKey;
    }
    m_hasManyBrands = brands.size() > 1;
    emit summed();
    co_return colors;
}

QCoro::Task<ListPage<StockLogEntry>> LedgerLists::loadEntries(int page, int pageSize)
{
    return shared<BeadStock>().read(stockLog, page, pageSize);
}
