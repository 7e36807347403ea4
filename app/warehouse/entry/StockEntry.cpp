/*
 * Runs the page on which beads come in or go out, from typed rows, a file, the shopping list or a
 * whole set. All sources but the set end in m_lines, and order() gathers rows, set and bought
 * packs when book() starts. After a booking, the rows that are done go away, the user is asked
 * about packs that left the shopping list, and linesLeft() or booked() tells the page how to go
 * on. m_isTyped follows whether rows hold something that the user would miss.
 */
#include "StockEntry.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/files/PickTable.h"
#include "beads/inventory/InventoryController.h"
#include "beads/restock/RestockList.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"

void StockEntry::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &StockEntry::knowCodes);
    knowCodes();
    connect(&m_lines, &EntryLines::changed, this, [this] { m_isTyped = true; });
}

void StockEntry::knowCodes()
{
    // Until the items are there, m_lines has no codes to compare with and marks no row as unknown.
    if (const auto &beads = shared<InventoryController>().state().items)
        m_lines.know(*beads);
    emit changed();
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
        // Rows count beads, not packs: 2 packs of 500 become 1000. The packs themselves are kept
        // as well, for bookOrder() to take off the shopping list.
        lines += {packs.code, packs.packs * packs.packSize};
        m_bought += packs;
    }
    m_lines.take(lines);
    // This has to follow take(), whose changed signal has just set the flag. Rows from the
    // shopping list are no typing of the user.
    m_isTyped = false;
}

void StockEntry::joinPage()
{
    askBeforeLosing([this] { return hasUnbookedLines() ? "beadStockLeaveHint" : ""; });
}

bool StockEntry::hasOwnCodes() const { return shared<InventoryController>().activeBrand().isCustom; }

QString StockEntry::brandOfSets() const
{
    const auto &brand = shared<InventoryController>().state().brand;
    // A custom brand has no sets of its own, and before a brand is loaded there is none to ask, so
    // both use one fixed brand.
    return brand && !brand->isCustom ? brand->key : "mard";
}

QStringList StockEntry::codesOfSet() const
{
    return shared<ColorSystems>().loadBeadColorSystem(brandOfSets()).setCodes.value(m_setSize);
}

QString StockEntry::codesAboveSet() const
{
    const BeadCodes beads(shared<InventoryController>().state().items.value_or(QList<BeadItem>()));
    const std::optional<int> most = beadCountIn(m_beadsPerColor);
    QStringList above;
    for (const QString &code : codesOfSet()) {
        const auto bead = beads.find(code);
        // A set replaces the stock and does not add to it. With 1000 for each colour, one that has
        // 1200 would lose 200, and is named here. Without a readable number nothing is named.
        if (most && bead && bead->quantity > *most)
            above += bead->code;
    }
    return textOf(above);
}

StockOrder StockEntry::order() const
{
    StockOrder order;
    order.brandKey = shared<InventoryController>().activeBrand().key;
    order.isStockIn = m_isStockIn;
    // Throws for a number that cannot be read, but keeps unknown codes, which bookOrder() reports.
    order.lines = m_lines.filled();
    order.note = m_note.trimmed();
    order.bought = m_bought;
    // A size of 0 means no set. With a set, the rows may all be empty; without one, at least one
    // must be filled.
    if (m_setSize > 0) {
        const std::optional<int> beads = beadCountIn(m_beadsPerColor);
        if (!beads)
            throw Failure("no number for each colour: " + m_beadsPerColor, "beadViewerEnterQty");
        order.set = {codesOfSet(), *beads, m_clearsOthers, text("beadStockSetIn"), text("beadStockSetClearHint")};
    } else if (order.lines.isEmpty()) {
        throw Failure("nothing was entered", "beadStockEmptyInput");
    }
    return order;
}

/// Names only some colours, as nobody could read a long list before it is gone.
static Failure tooFewBeads(const QList<BeadItem> &beads, const LanguageController &language)
{
    QStringList items;
    // first() must not be asked for more than there are, hence the smaller number. Of six colours,
    // four are named and "more" stands for the rest.
    for (const BeadItem &bead : beads.first(std::min<qsizetype>(4, beads.size())))
        items += language.translate("beadStockInsufficientItem", {{"code", bead.code}, {"qty", bead.quantity}});
    const QString more = beads.size() > items.size() ? language.translate("beadStockEtc") : QString();
    return Failure("too few beads", "beadStockInsufficient",
                   {{"items", items.join(language.isChineseLanguage() ? "、" : ", ")}, {"more", more}});
}

QCoro::Task<FoundLines> StockEntry::bookAll()
{
    // The controller may be gone by the time the booking fails. Then the bare TooFewBeads goes on,
    // as there is nothing to translate it with.
    const QPointer language(&shared<LanguageController>());
    try {
        // order() is built within the try, but its own Failures pass the handler, which only takes
        // TooFewBeads.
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
                     QString done = text(m_isStockIn ? "beadStockInDone" : "beadStockOutDone");
                     // Unknown codes do not stop a booking, so the message of success names them.
                     if (!lines.unknownCodes.isEmpty())
                         done += '\n' + text("beadQuickStockInUnmatched", {{"codes", lines.unknownText()}});
                     shared<Layers>().showToast(done);
                     if (!lines.beads.isEmpty())
                         shared<RewardEvents>().reportTaskEvent("beginner_bead_stock");
                     // Only packs that really left the list are forgotten. The others stay with
                     // m_bought and go along with the next booking.
                     m_bought.removeIf([&](const RestockItem &item) {
                         return std::ranges::count(lines.boughtPacks, item.code, &RestockItem::code) > 0;
                     });
                     m_setSize = 0; // or what comes next would set its colours back
                     // What came from the shopping list still stands there.
                     const bool isMissed = m_isTyped;
                     // dropBooked() emits changed, which sets m_isTyped, so its old value is saved
                     // beforehand. The call also stands first in the condition, since it must
                     // happen even when nothing was typed.
                     m_isTyped = m_lines.dropBooked(lines.unknownCodes) && isMissed;
                     emit changed();
                     goOnWithout(lines.boughtPacks);
                 });
}

/// The packs have left the shopping list with the booking, so that no other window can book them, too. Whoever wants to
/// buy them once more gets them back.
static QCoro::Task<> askWhetherBought(QList<RestockItem> packs, RestockList &list, Layers &layers)
{
    if (packs.isEmpty())
        co_return;
    // The dialog may stay open for long, and the layers may be gone when it ends. Without this
    // check, the list would be used after its end.
    const QPointer there(&layers); // the list goes with them
    const QString question = layers.language().translate("restockAfterStockIn");
    const bool isBought = co_await confirm(layers, "restockTitle", question, "confirm");
    if (there && !isBought)
        co_await list.change(addRestockItems, packs);
}

void StockEntry::goOnWithout(const QList<RestockItem> &packs)
{
    // The packs are copied into the task, as the reference belongs to the caller and the question
    // outlives the call. Without packs the task ends at once, and the page still gets its signal.
    m_asking->run([=, this] { return askWhetherBought(packs, shared<RestockList>(), shared<Layers>()); },
                  [this] {
                      if (m_isTyped)
                          emit linesLeft();
                      else
                          emit booked();
                  });
}

QCoro::Task<std::optional<StockList>> StockEntry::readFile()
{
    // The page may close during each wait, so self is checked before any member is used again.
    const QPointer self(this);
    const std::optional<Table> table = co_await pickTable(shared<FileDialogs>(), shared<TableFiles>());
    if (!self || !table)
        co_return std::nullopt;
    const ListParts parts(shared<InventoryController>().state().items.value_or(QList<BeadItem>()));
    // Table and parts are copied into the background work, which thus touches nothing of the page.
    const StockList list = co_await inBackground([=] { return stockListIn(*table, parts); });
    if (!self)
        co_return std::nullopt;
    // No places means that it is clear which number counts the beads, and the first reading is
    // enough.
    if (list.places.isEmpty())
        co_return list;
    QVariantList options;
    for (const NumberPlace &each : list.places)
        options << QVariantMap{{"value", each.place}, {"icon", "tag"}, {"label", each.examples}, {"hint", each.title}};
    const QVariantMap question{{"title", text("beadStockWhichNumber")}, {"options", options}};
    const QVariant place = co_await shared<Layers>().ask("Tessellane.Components/OptionPickerDialog", question);
    // A dialog closed without a choice ends the import like a cancelled file choice, without a
    // message.
    if (!self || !place.isValid())
        co_return std::nullopt;
    // Here self needs no further check, as the result is handed on without use of a member.
    co_return co_await inBackground([=] { return stockListIn(*table, parts, place.toInt()); });
}

void StockEntry::importFile()
{
    importing->run([this] { return readFile(); },
                   [this](const std::optional<StockList> &list) {
                       if (!list)
                           return;
                       if (list->lines.isEmpty())
                           return tell("beadStockFileNoColors");
                       // This emits changed, so imported rows count as typed, and leaving the page
                       // asks about them.
                       m_lines.take(list->lines);
                       tell("beadStockImported", {{"count", list->lines.size()}});
                       emit linesLeft();
                   });
}

void StockEntry::saveTemplate()
{
    savingTemplate->run(
        [this] {
            const QString name =
                text("beadStockTemplateName", {{"mode", text(m_isStockIn ? "beadStockIn" : "beadStockOut")}});
            // The sample rows show the form to fill in, a code and its number of beads on each
            // line, below a translated header.
            const QString lines = text("beadStockTemplateHeader") + "A04,500\nA06,500\nB03,500\n";
            // With the mark, without which spreadsheet programs of Windows misread Chinese titles.
            return shared<PlatformFileIo>().saveBytes("\xEF\xBB\xBF" + lines.toUtf8(), "csv", name + ".csv");
        },
        [this](const SaveResult &result) { showSavedFile(shared<Layers>(), "beadStockTemplateSaved", result); });
}
