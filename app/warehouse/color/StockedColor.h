#pragma once

#include "beads/stock/BeadItem.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "warehouse/ledger/StockLedger.h"

/// The beads of one colour, and what the user does with them.
class StockedColor : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Follows the stock.
    Q_PROPERTY(BeadItem bead MEMBER m_bead NOTIFY changed)
    /// The changes of its stock, the last one first.
    Q_PROPERTY(PagedList *log READ log CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this, PageAction::ByPage);

    void classBegin() override;

    PagedList *log() { return &m_log; }

    /// Takes the number that the user typed: for "in" and "out" so many beads come or go, for "set" so many there are.
    Q_INVOKABLE void book(const QString &mode, const QString &number, const QString &note);
    Q_INVOKABLE void saveSettings(const QString &warnThreshold, const QString &note);

signals:
    void changed();
    void saved();

private:
    void takeBead();
    [[nodiscard]] QCoro::Task<QList<StockLogEntry>> loadLog();

    BeadItem m_bead;
    PagedListOf<StockLogEntry> m_log{[this] { return loadLog(); }};
};
