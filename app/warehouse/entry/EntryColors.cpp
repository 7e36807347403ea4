#include "EntryColors.h"

#include "beads/inventory/InventoryController.h"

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
    QSet<QString> series;
    m_colorCount = 0;
    m_beadCount = 0;
    for (const BeadItem &bead : std::as_const(beads)) {
        series += bead.series;
        m_colorCount += int(bead.quantity > 0);
        m_beadCount += bead.quantity;
    }
    series.remove({});
    m_allSeries = series.values();
    m_allSeries.sort();
    if (series.contains(m_series)) // else its last beads may just have gone out
        beads.removeIf([this](const BeadItem &bead) { return bead.series != m_series; });
    m_cells.setBeads(beads, beadFinishes(inventory.brandKey()));
    emit changed();
}

QVariantList EntryColors::finishes() const
{
    QList<BeadFinish> finishes = beadFinishes(shared<InventoryController>().brandKey());
    if (std::ranges::none_of(finishes,
                             [this](const BeadFinish &finish) { return m_allSeries.contains(finish.series); }))
        finishes.clear();
    return FieldForm<QList<BeadFinish>>::show(finishes).toList();
}
