#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "warehouse/ledger/StockLedger.h"

/// The ledger of the stock: its changes, and what they come to for each colour and in all.
class LedgerLists : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Each a BeadMovement.
    Q_PROPERTY(PagedList *colors READ colors CONSTANT)
    /// Each a StockLogEntry.
    Q_PROPERTY(PagedList *entries READ entries CONSTANT)
    Q_PROPERTY(qint64 consumed MEMBER m_consumed NOTIFY summed)
    Q_PROPERTY(qint64 restocked MEMBER m_restocked NOTIFY summed)
    Q_PROPERTY(int entryCount MEMBER m_entryCount NOTIFY summed)
    /// Then a code alone does not tell whose beads are meant.
    Q_PROPERTY(bool hasManyBrands MEMBER m_hasManyBrands NOTIFY summed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *colors() { return &m_colors; }
    PagedList *entries() { return &m_entries; }

signals:
    void summed();

private:
    [[nodiscard]] QCoro::Task<QList<BeadMovement>> loadColors();
    [[nodiscard]] QCoro::Task<ListPage<StockLogEntry>> loadEntries(int page, int pageSize);

    PagedListOf<BeadMovement> m_colors{[this] { return loadColors(); }};
    PagedListOf<StockLogEntry> m_entries{[this](int page, int pageSize) { return loadEntries(page, pageSize); },
                                         nullptr, 100};
    qint64 m_consumed = 0;
    qint64 m_restocked = 0;
    int m_entryCount = 0;
    bool m_hasManyBrands = false;
};
