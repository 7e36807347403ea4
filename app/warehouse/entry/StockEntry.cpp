#include "StockEntry.h"

#include "api/telemetry/TaskEventReporter.h"
#include "beads/files/PickTable.h"
#include "beads/inventory/InventoryController.h"
#include "beads/restock/RestockItem.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/texts/LanguageController.h"

void StockEntry::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &StockEntry::changed);
    connect(&m_lines, &EntryLines::changed, this, [this] { m_isTyped = true; });
}

QString StockEntry::text(const QString &key, const QVariantMap &values) const
{
    return shared<LanguageController>().translate(key, values);
}

void StockEntry::fillIn(const QVariantList &items)
{
    QList<StockLine> lines;
    for (const QVariant &item : items) {
        const auto packs = item.value<RestockItem>();
        lines += {packs.code, packs.packs * packs.packSize};
    }
    m_lines.take(lines);
    m_isTyped = false;
}

void StockEntry::joinPage()
{
    askBeforeLosing([this] { return hasUnbookedLines() ? "beadStockLeaveHint" : ""; });
}

bool StockEntry::hasOwnCodes() const { return shared<InventoryController>().activeBrand().isCustom; }

QString StockEntry::setBrand() const
{
    const auto &brand = shared<InventoryController>().state().brand;
    return brand && !brand->isCustom ? brand->key : "mard";
}

StockOrder StockEntry::order() const
{
    StockOrder order;
    order.brandKey = shared<InventoryController>().activeBrand().key;
    order.isStockIn = m_isStockIn;
    order.lines = m_lines.filled();
    order.note = m_note.trimmed();
    if (m_setSize > 0) {
        const std::optional<int> beads = beadCountIn(m_beadsPerColor);
        if (!beads)
            throw Failure("no number for each colour: " + m_beadsPerColor, "beadViewerEnterQty");
        const BeadColorSystem system = shared<ColorSystems>().loadBeadColorSystem(setBrand());
        order.set = {system.setCodes.value(m_setSize), *beads, m_clearsOthers, text("beadStockSetIn"),
                     text("beadStockSetClearHint")};
    } else if (order.lines.isEmpty()) {
        throw Failure("nothing was entered", "beadStockEmptyInput");
    }
    return order;
}

/// Names only some colours, as nobody could read a long list before it is gone.
static Failure tooFewBeads(const QList<BeadItem> &beads, const LanguageController &language)
{
    QStringList items;
    for (const BeadItem &bead : beads.first(std::min<qsizetype>(4, beads.size())))
        items += language.translate("beadStockInsufficientItem", {{"code", bead.code}, {"qty", bead.quantity}});
    const QString more = beads.size() > items.size() ? language.translate("beadStockEtc") : QString();
    return Failure("too few beads", "beadStockInsufficient",
                   {{"items", items.join(language.isChineseLanguage() ? "、" : ", ")}, {"more", more}});
}

QCoro::Task<FoundLines> StockEntry::bookAll()
{
    const QPointer language(&shared<LanguageController>());
    try {
        co_return co_await shared<BeadStock>().change(bookOrder, order());
    } catch (const TooFewBeads &lacking) {
        if (language)
            throw tooFewBeads(lacking.beads, *language);
        throw;
    }
}

void StockEntry::book()
{
    booking->run([this] { return bookAll(); },
                 [this](const FoundLines &lines) {
                     tell(m_isStockIn ? "beadStockInDone" : "beadStockOutDone");
                     if (!lines.unknownCodes.isEmpty())
                         tell("beadQuickStockInUnmatched", {{"codes", lines.unknownText()}});
                     if (!lines.beads.isEmpty())
                         shared<TaskEventReporter>().reportTaskEvent("beginner_bead_stock");
                     m_isTyped = false;
                     emit booked(lines.beads.keys());
                 });
}

void StockEntry::importFile()
{
    importing->run([this] { return pickTable(shared<FileDialogs>(), shared<TableFiles>()); },
                   [this](const std::optional<Table> &table) {
                       if (!table)
                           return;
                       const QList<StockLine> found = stockLinesIn(*table);
                       if (found.isEmpty())
                           return tell("beadStockFileNoColors");
                       m_lines.take(found);
                       tell("beadStockImported", {{"count", found.size()}});
                       emit imported();
                   });
}

void StockEntry::saveTemplate()
{
    savingTemplate->run(
        [this] {
            const QString name =
                text("beadStockTemplateName", {{"mode", text(m_isStockIn ? "beadStockIn" : "beadStockOut")}});
            const QString lines = text("beadStockTemplateHeader") + "A04,500\nA06,500\nB03,500\n";
            // With the mark, without which spreadsheet programs of Windows misread Chinese titles.
            return shared<PlatformFileIo>().saveBytes("\xEF\xBB\xBF" + lines.toUtf8(), "csv", name + ".csv");
        },
        [this](const SaveResult &result) {
            if (result.saved)
                showSavedFile(shared<Layers>(), "beadStockTemplateSaved", result);
        });
}
