#include "ShoppingList.h"

#include "beads/inventory/InventoryController.h"
#include "beads/restock/RestockList.h"
#include "components/navigation/Router.h"
#include "components/texts/Clipboard.h"
#include "components/texts/LanguageController.h"

void ShoppingList::classBegin()
{
    PageObject::classBegin();
    connect(&m_lines, &PagedList::changed, this, &ShoppingList::changed);
    m_lines.follow(shared<RestockList>());
}

QCoro::Task<QList<ShoppingLine>> ShoppingList::load()
{
    const QList<RestockItem> items = co_await shared<RestockList>().read(restockItems);
    QList<ShoppingLine> lines;
    qsizetype firstOfBrand = 0;
    for (const RestockItem &item : items) {
        const bool isFirst = lines.isEmpty() || lines.last().item.brandKey != item.brandKey;
        if (isFirst)
            firstOfBrand = lines.size();
        ShoppingLine line;
        line.id = *item.id;
        line.item = item;
        line.brand = !isFirst ? lines.last().brand : item.brandName.isEmpty() ? item.brandKey : item.brandName;
        lines += line;
        ++lines[firstOfBrand].linesOfBrand;
    }
    co_return lines;
}

qint64 ShoppingList::packs() const
{
    qint64 sum = 0;
    for (int row = 0; row < colors(); ++row)
        sum += m_lines.item(row).item.packs;
    return sum;
}

qint64 ShoppingList::beads() const
{
    qint64 sum = 0;
    for (int row = 0; row < colors(); ++row)
        sum += m_lines.item(row).item.packs * m_lines.item(row).item.packSize;
    return sum;
}

template <class Work, class... Values> void ShoppingList::change(Work work, Values... values)
{
    m_changing.runEach([=, this] { return shared<RestockList>().change(work, values...); });
}

void ShoppingList::addPacks(qint64 id, int packs) { change(addRestockPacks, id, packs); }
void ShoppingList::changePacks(qint64 id, int packs, int packSize) { change(changeRestockPacks, id, packs, packSize); }
void ShoppingList::remove(qint64 id) { change(removeRestockItem, id); }
void ShoppingList::clear() { change(clearRestockItems); }

void ShoppingList::copy() const
{
    const LanguageController &language = shared<LanguageController>();
    QString text = language.translate("restockTitle") + '\n';
    for (int row = 0; row < colors(); ++row) {
        const ShoppingLine &line = m_lines.item(row);
        if (line.linesOfBrand > 0)
            text += (row > 0 ? "\n" : "") + line.brand + '\n';
        const RestockItem &item = line.item;
        text +=
            language.translate(
                "restockCopiedLine",
                {{"code", item.code}, {"count", item.packs}, {"beads", QString::number(item.packs * item.packSize)}})
            + '\n';
    }
    Clipboard().copy(text.trimmed());
    tell("restockCopied");
}

void ShoppingList::bookIn() const
{
    const BeadBrand brand = shared<InventoryController>().activeBrand();
    QVariantList items;
    for (int row = 0; row < colors(); ++row) {
        if (const RestockItem &item = m_lines.item(row).item; item.brandKey == brand.key)
            items << QVariant::fromValue(item);
    }
    if (items.isEmpty())
        return tell("restockOtherBrands", {{"brand", brand.name}});
    shared<Router>().pushView("Tessellane.Warehouse/StockEntryPage", {{"prefill", items}});
}
