/*
 * Reads a pasted text into lines of code and number, shows what the brand knows of them, and books
 * them as coming in. look() runs anew whenever the text, the chosen place or the inventory
 * changes, and fills all that the properties show. book() sends the lines with a clear number to
 * bookOrder(), then hands back as text whatever was not booked.
 */
#include "QuickStockIn.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/files/TableText.h"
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
    const InventoryController &inventory = shared<InventoryController>();
    const QList<BeadItem> beads = inventory.state().items.value_or(QList<BeadItem>());
    const Table table = tableOfText(m_text);
    const ListParts parts(beads);
    StockList list = stockListIn(table, parts);
    m_places.clear();
    for (const NumberPlace &each : std::as_const(list.places))
        m_places << QVariantMap{{"value", each.place},
                                {"label", each.title.isEmpty() ? each.examples : each.title + ": " + each.examples}};
    // The first reading finds which numbers could be meant. Only once the user has chosen one is
    // the table read again with it, while the choices of the first reading stay on offer.
    if (!m_places.isEmpty() && m_place.isValid())
        list = stockListIn(table, parts, m_place.toInt());
    m_lines.clear();
    m_unclearCodes.clear();
    for (const StockLine &line : std::as_const(list.lines)) {
        // A line without a positive number is never booked, its code is only reported as unclear.
        if (line.quantity > 0)
            m_lines += line;
        else
            m_unclearCodes += line.code;
    }
    m_found = findLines(BeadCodes(beads), m_lines);
    emit changed();
}

qint64 QuickStockIn::beadCount() const
{
    // The sum starts as qint64, as its type decides that of the whole addition.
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
        [this, all = m_lines, unclear = m_unclearCodes](const FoundLines &lines) {
            tell("beadQuickStockInDone", {{"colors", lines.beads.size()}, {"beads", lines.beadCount()}});
            shared<RewardEvents>().reportTaskEvent("beginner_bead_stock");
            QStringList rest;
            for (const StockLine &line : all) {
                if (lines.unknownCodes.contains(line.code))
                    rest += QString("%1 %2").arg(line.code).arg(line.quantity);
            }
            // Unknown codes come back with their numbers, one to a line like "Z99 5", and the
            // unclear ones follow as bare codes.
            emit booked((rest + unclear).join('\n'));
        });
}
