#include "QuickStockIn.h"

#include "api/telemetry/TaskEventReporter.h"
#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadStock.h"
#include "components/texts/LanguageController.h"

#include <numeric>

void QuickStockIn::classBegin()
{
    PageObject::classBegin();
    connect(this, &QuickStockIn::textChanged, this, &QuickStockIn::look);
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &QuickStockIn::look);
}

void QuickStockIn::look()
{
    m_lines = stockLinesIn(m_text);
    m_found = findLines(BeadCodes(shared<InventoryController>().state().items.value_or(QList<BeadItem>())), m_lines);
    emit changed();
}

qint64 QuickStockIn::beadCount() const
{
    return std::accumulate(m_lines.begin(), m_lines.end(), qint64(0),
                           [](qint64 sum, const StockLine &line) { return sum + line.quantity; });
}

QStringList QuickStockIn::found() const
{
    QStringList texts;
    for (const auto &[code, count] : m_found.beads.asKeyValueRange())
        texts += QString("%1 ×%2").arg(code).arg(count);
    return texts;
}

void QuickStockIn::book()
{
    booking->run(
        [this] {
            StockOrder order;
            order.brandKey = shared<InventoryController>().activeBrand().key;
            order.lines = m_lines;
            order.note = shared<LanguageController>().translate("beadQuickStockInRemark");
            return shared<BeadStock>().change(bookOrder, order);
        },
        [this](const FoundLines &lines) {
            tell("beadQuickStockInDone", {{"colors", lines.beads.size()}, {"beads", lines.beadCount()}});
            shared<TaskEventReporter>().reportTaskEvent("beginner_bead_stock");
            emit booked();
        });
}
