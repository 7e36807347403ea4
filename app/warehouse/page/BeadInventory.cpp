#include "BeadInventory.h"

#include "beads/inventory/InventoryController.h"
#include "beads/picker/PickColorSystem.h"
#include "beads/restock/RestockList.h"
#include "beads/stock/BeadCodes.h"
#include "beads/stock/BeadStock.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "core/sharing/FollowChanges.h"
#include "warehouse/grid/SeenSeries.h"
#include "warehouse/ledger/StockLedger.h"

static const QString onlyOwnedPreference = QStringLiteral("bead_only_owned");
static const QString thresholdPreference = QStringLiteral("bead_restock_threshold_v1");
static const QString onboardedPreference = QStringLiteral("bead_onboarded_v1");

static constexpr int usualThreshold = 100;

void BeadInventory::classBegin()
{
    PageObject::classBegin();
    const Preferences &preferences = shared<Preferences>();
    m_restockThreshold = preferences.number(thresholdPreference).value_or(usualThreshold);
    m_onlyOwned = preferences.flag(onlyOwnedPreference);
    connect(this, &BeadInventory::wished, this, &BeadInventory::filter);

    auto &inventory = shared<InventoryController>();
    connect(&inventory, &InventoryController::changed, this, &BeadInventory::takeBeads);
    takeBeads();
    followChanges(shared<BeadStock>(), this, [this] { return loadMovements(); });
    followChanges(shared<RestockList>(), this, [this] { return loadRestock(); });
    runAlone(load());
}

QCoro::Task<> BeadInventory::load()
{
    const QPointer self(this);
    co_await shared<InventoryController>().restoreActiveBrand(); // the beads are what the user waits for
    if (self)
        co_await loadMovements();
    if (self)
        co_await loadRestock();
}

void BeadInventory::setRestockThreshold(int beads)
{
    m_restockThreshold = beads;
    shared<Preferences>().store(thresholdPreference, beads);
    emit wished();
    tell("beadRestockThresholdSaved");
}

void BeadInventory::showOnlyOwned(bool onlyOwned)
{
    m_series.clear();
    if (std::exchange(m_onlyOwned, onlyOwned) != onlyOwned)
        shared<Preferences>().store(onlyOwnedPreference, onlyOwned);
    emit wished();
}

void BeadInventory::greet()
{
    auto &preferences = shared<Preferences>();
    if (preferences.flag(onboardedPreference))
        return;
    preferences.store(onboardedPreference, true);
    runAlone(askForBeads());
}

QCoro::Task<> BeadInventory::askForBeads()
{
    const QPointer self(this);
    const QString brand = co_await shared<BeadStock>().read(brandInStock, QString());
    if (self && brand.isEmpty())
        emit beadsAskedFor();
}

void BeadInventory::takeBeads()
{
    const auto &inventory = shared<InventoryController>();
    m_beads = inventory.activeBeads();
    m_allSeries = seriesOf(m_beads);
    if (inventory.state().items && !m_series.isEmpty() && !m_allSeries.contains(m_series)) { // that of another brand
        m_series.clear();
        emit wished();
    } else {
        filter();
    }
}

void BeadInventory::filter()
{
    const QString text = m_search.trimmed().toLower();
    QList<BeadItem> beads = m_beads;
    beads.removeIf([&](const BeadItem &bead) {
        return (m_onlyOwned && bead.quantity <= 0) || (!m_series.isEmpty() && bead.series != m_series)
            || !(findsCode(text, bead.code) || bead.name.toLower().contains(text));
    });
    m_cells.setBeads(beads, beadFinishes(shared<InventoryController>().brandKey()));
    emit changed();
}

BeadInventory::Content BeadInventory::content() const
{
    const InventoryState &state = shared<InventoryController>().state();
    if (!state.failure.isEmpty())
        return Failed;
    if (!state.items)
        return Loading;
    if (m_beads.isEmpty())
        return NoColors;
    return m_cells.series().isEmpty() ? NothingFound : Beads;
}

QString BeadInventory::failure() const { return shared<InventoryController>().state().failure; }

QString BeadInventory::brandTextKey() const
{
    const InventoryState &state = shared<InventoryController>().state();
    if (!state.brand)
        return "beadPickSystem";
    const QString &name = state.brand->name;
    if (state.setSize)
        return textKeyWith("beadInvTabBrandColors", {{"brand", name}, {"count", *state.setSize}});
    return textKeyWith(state.brand->key == "mard" ? "beadInvTabBrandAll" : "beadInvTabBrand", {{"brand", name}});
}

QVariantList BeadInventory::finishes() const
{
    return finishesAmong(m_allSeries, shared<InventoryController>().brandKey());
}

int BeadInventory::ownedCount() const
{
    return int(std::ranges::count_if(m_beads, [](const BeadItem &bead) { return bead.quantity > 0; }));
}

int BeadInventory::restockCount() const
{
    // What the user never had is nothing that he has run out of.
    return int(std::ranges::count_if(m_beads, [this](const BeadItem &bead) {
        return bead.quantity <= m_restockThreshold && (bead.quantity > 0 || m_consumed.contains(*bead.id));
    }));
}

qint64 BeadInventory::consumed() const
{
    qint64 sum = 0;
    for (const BeadItem &bead : m_beads)
        sum += m_consumed.value(*bead.id);
    return std::max(sum, qint64(0));
}

QCoro::Task<> BeadInventory::loadMovements()
{
    const QPointer self(this);
    const QList<BeadMovement> movements = co_await shared<BeadStock>().read(beadMovements);
    if (!self)
        co_return;
    m_consumed.clear();
    for (const BeadMovement &movement : movements)
        m_consumed.insert(movement.beadId, movement.consumed);
    emit changed();
}

QCoro::Task<> BeadInventory::loadRestock()
{
    const QPointer self(this);
    const QList<RestockItem> items = co_await shared<RestockList>().read(restockItems);
    if (!self)
        co_return;
    m_restock = {};
    for (const RestockItem &item : items) {
        m_restock.colors += item.packs > 0;
        m_restock.packs += item.packs;
        m_restock.beads += item.packs * item.packSize;
    }
    emit changed();
}

void BeadInventory::chooseBrand()
{
    m_switching.run([this] { return switchBrand(); });
}

QCoro::Task<> BeadInventory::switchBrand()
{
    const QPointer self(this);
    auto &layers = shared<Layers>();
    auto &inventory = shared<InventoryController>();
    const std::optional<BeadSystemChoice> choice = co_await pickColorSystem(layers);
    if (!self || !choice)
        co_return;
    if (inventory.state().brand && inventory.brandKey() != choice->brand.key) {
        const auto &language = shared<LanguageController>();
        const QVariantMap brand{{"brand", choice->brand.name}};
        const QString message = language.translate("beadSwitchConfirmBody", brand);
        const bool isWanted = co_await confirm(layers, "beadSwitchSystem", message, "beadSwitchAction");
        if (!self || !isWanted)
            co_return;
    }
    co_await inventory.chooseColorSystem(*choice);
}
