/*
 * Prepares the grid of colours from which the user picks, anew at each change of the inventory or
 * of his two filters. show() drops colours without beads if he wants that, counts, lists the
 * series, and only then narrows the beads to the chosen series.
 */
#include "EntryColors.h"

#include "beads/inventory/InventoryController.h"
#include "warehouse/grid/SeenSeries.h"

void EntryColors::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &EntryColors::show);
    connect(this, &EntryColors::wished, this, &EntryColors::show);
    show();
}

void EntryColors::show()
{
    const InventoryController &inventory = shared<InventoryController>();
    QList<BeadItem> beads = inventory.activeBeads();
    if (m_onlyOwned)
        beads.removeIf([](const BeadItem &bead) { return bead.quantity <= 0; });
    // Counted before the beads are narrowed to one series, so both numbers cover all series,
    // whichever is chosen.
    m_colorCount = 0;
    m_beadCount = 0;
    for (const BeadItem &bead : std::as_const(beads)) {
        m_colorCount += int(bead.quantity > 0);
        m_beadCount += bead.quantity;
    }
    m_allSeries = seriesOf(beads);
    if (m_allSeries.contains(m_series)) // else its last beads may just have gone out
        beads.removeIf([this](const BeadItem &bead) { return bead.series != m_series; });
    m_cells.setBeads(beads, beadFinishes(inventory.brandKey()));
    emit changed();
}

QVariantList EntryColors::finishes() const
{
    return finishesAmong(m_allSeries, shared<InventoryController>().brandKey());
}
