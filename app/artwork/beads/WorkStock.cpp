/*
 * Tells a page how the active brand's stock covers the colours of a work. New colours and
 * inventory changes both lead to compare(), which replaces m_lines and emits changed; the verdict,
 * sums and lists are worked out from these lines whenever they are read. buyMissing() passes the
 * lines on to the shopping list.
 */
#include "WorkStock.h"

#include "beads/inventory/InventoryController.h"
#include "beads/restock/RestockList.h"
#include "components/layers/Layers.h"
#include "warehouse/restock/AddMissingBeads.h"

void WorkStock::classBegin()
{
    PageObject::classBegin();
    auto &inventory = shared<InventoryController>();
    // Connected before the brand is restored, so that no change during the restoring is missed.
    connect(&inventory, &InventoryController::changed, this, &WorkStock::compare);
    runAlone(inventory.restoreActiveBrand());
}

void WorkStock::setColors(const QVariantList &colors)
{
    m_colors.clear();
    for (const QVariant &color : colors)
        m_colors += color.value<ArtworkColor>();
    compare();
}

void WorkStock::compare()
{
    const InventoryState &state = shared<InventoryController>().state();
    // An inventory without items yet counts as an empty stock.
    m_lines = compareWithStock(m_colors, state.items.value_or(QList<BeadItem>()));
    emit changed();
}

int WorkStock::count(ComparedStatus status) const
{
    return int(std::ranges::count(m_lines, status, &ComparedColor::status));
}

WorkStock::Verdict WorkStock::verdict() const
{
    using enum ComparedStatus;
    if (m_lines.isEmpty())
        return NoColors;
    // Must come before the check for other beads: with an empty stock each comparable line is
    // notInSystem and would look like a foreign brand.
    if (shared<InventoryController>().state().items.value_or(QList<BeadItem>()).isEmpty())
        return NoStock;
    // Colours that cannot be compared do not count here, but one code that the brand has is enough
    // to rule this verdict out.
    if (count(notInSystem) > 0 && count(enough) + count(insufficient) == 0)
        return OtherBeads;
    // Codes that the brand lacks count as missing too, so a work with only some foreign colours
    // ends here.
    if (missing() > 0)
        return TooFew;
    return count(notComparable) > 0 ? Unclear : Enough;
}

QString WorkStock::brandName() const
{
    const std::optional<BeadBrand> &brand = shared<InventoryController>().state().brand;
    return brand ? brand->name : QString();
}

QVariantList WorkStock::missingColors() const
{
    QList<ComparedColor> lines = m_lines;
    lines.removeIf([](const ComparedColor &line) { return line.missing == 0; });
    return FieldForm<QList<ComparedColor>>::show(lines).toList();
}

qint64 WorkStock::required() const
{
    qint64 sum = 0;
    // Includes the colours that cannot be compared, so this is the need of the whole work.
    for (const ComparedColor &line : m_lines)
        sum += line.required;
    return sum;
}

qint64 WorkStock::missing() const
{
    qint64 sum = 0;
    for (const ComparedColor &line : m_lines)
        sum += line.missing;
    return sum;
}

bool WorkStock::buyMissing()
{
    const bool isOther = verdict() == OtherBeads; // the list would name beads that are none of these
    if (isOther || missing() == 0) {
        tell(isOther ? "assetsPaletteMismatch" : "beadRequirementCopyNoShortage");
        return false;
    }
    QList<MissingBeads> missing;
    for (const ComparedColor &line : m_lines)
        missing += {shared<InventoryController>().brandKey(), brandName(), line.code, line.color, line.missing};
    buying->run([&] { return addMissingBeads(missing, shared<RestockList>(), shared<Layers>()); });
    // True means that the run was handed to buying, not that the user has put anything on the
    // list.
    return true;
}
