/*
 * Keeps one active brand with its set and its beads in m_state, and tells views about it through
 * changed(). Restoring a brand, choosing one and following the stock go through switchBrand, which
 * sets the brand at once and fills in the items when the stock has answered. loadItemsAgain
 * refreshes those items when the stock or the user's own systems change. The controller may be
 * gone or have another brand after a wait for the stock, so m_state takes items only after a
 * QPointer and m_switches have been checked.
 */
#include "InventoryController.h"

#include "beads/stock/BeadStock.h"
#include "beads/systems/BeadSeries.h"
#include "core/settings/Preferences.h"
#include "core/sharing/FollowChanges.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

static const QString brandPreference = QStringLiteral("bead_active_brand");
static const QString setPreference = QStringLiteral("bead_active_set");

static const QString defaultKey = QStringLiteral("mard");
static constexpr int defaultSet = 221;

InventoryController::InventoryController(BeadStock &stock, const ColorSystems &systems, Preferences &preferences,
                                         QObject *parent)
    : QObject(parent)
    , m_stock(stock)
    , m_systems(systems)
    , m_preferences(preferences)
{
    followChanges(stock, this, [this] { return loadItemsAgain(); });
    followChanges(systems.customSystems(), this, [this] { return loadItemsAgain(); });
}

QString InventoryController::systemName() const
{
    const QString name = m_state.brand ? m_state.brand->name : QString();
    return m_state.setSize ? QString("%1 · %2").arg(name).arg(*m_state.setSize) : name;
}

QList<PixelColor> InventoryController::activeColors() const
{
    return m_state.brand ? m_systems.systemPalette(m_state.brand->key, m_state.setSize) : QList<PixelColor>();
}

QList<BeadItem> InventoryController::activeBeads() const
{
    QList<BeadItem> beads = m_state.items.value_or(QList<BeadItem>());
    if (!m_state.setSize)
        return beads;
    QSet<QString> codes;
    for (const PixelColor &color : activeColors())
        codes += color.code;
    // Without codes there is nothing to filter by, so all beads stay rather than none.
    if (!codes.isEmpty())
        beads.removeIf([&](const BeadItem &bead) { return !codes.contains(bead.code); });
    return beads;
}

QCoro::Task<> InventoryController::restoreActiveBrand()
{
    // Makes repeated calls harmless to a brand that is already active. Whoever wants another one
    // restored must clear m_state first, as followStock does.
    if (m_state.brand)
        co_return;
    const QString key = m_preferences.text(brandPreference).value_or(defaultKey);
    if (const auto own = m_systems.customSystems().systemOfBrand(key)) {
        co_await switchBrand(customBrand(own->id, own->name), own->colors, {});
        co_return;
    }
    // A custom key that gets here belongs to no stored system, so the default takes its place. An
    // official brand that fails to load is logged, and the default is tried next. When that fails
    // too, no brand is active and no Failure leaves.
    for (const QString &brandKey : {customIdOf(key) ? defaultKey : key, defaultKey}) {
        try {
            co_await activateOfficialBrand(brandKey);
            co_return;
        } catch (const Failure &failure) {
            qInfo("A brand cannot be restored: %s", failure.what());
        }
    }
}

QCoro::Task<> InventoryController::prepareStock()
{
    const QPointer self(this);
    const auto isThere = [](Connection &connection) {
        return connection.value("SELECT 1 FROM bead_items LIMIT 1").isValid();
    };
    if (!co_await m_stock.read(isThere) || !self)
        co_return;
    // Without a remembered brand, the one that has beads is better than the default.
    if (!m_preferences.text(brandPreference))
        co_await followStock();
    // followStock returns without activating anything when its answer is the present key, so this
    // is still needed. Otherwise it finds a brand and does nothing.
    if (self)
        co_await restoreActiveBrand();
}

QCoro::Task<> InventoryController::followStock()
{
    const QPointer self(this);
    const QString present =
        m_state.brand ? m_state.brand->key : m_preferences.text(brandPreference).value_or(defaultKey);
    const QString key = co_await m_stock.read(brandInStock, present);
    if (!self || key == present)
        co_return;
    m_preferences.store(brandPreference, key);
    // The set was chosen for the former brand. If it stayed, lastSet would take it for the new
    // brand whenever that happens to offer the same number.
    m_preferences.remove(setPreference);
    // restoreActiveBrand returns at once while a brand is set.
    m_state = {};
    co_await restoreActiveBrand();
}

BeadBrand InventoryController::activeBrand()
{
    runAlone(restoreActiveBrand()); // only the stock comes later
    // This call is outside any try, so a Failure to load the default brand reaches the caller
    // before the empty optional could be read. switchBrand sets the brand ahead of its first wait,
    // which is why it can be returned here.
    if (!m_state.brand)
        runAlone(activateOfficialBrand(defaultKey));
    return *m_state.brand;
}

// No coroutine itself: loading throws during the call, before switchBrand has touched m_state, so
// a brand that cannot be loaded leaves the active one in place.
QCoro::Task<> InventoryController::activateOfficialBrand(const QString &key)
{
    const BeadColorSystem system = m_systems.loadBeadColorSystem(key);
    return switchBrand(officialBrand(key, system.brandName), system.colors, lastSet(key, system.sets));
}

// Tries the remembered set, then a deliberate choice of all colours, then the default brand's
// usual set, then the first one offered. With 221 remembered and {24, 48} offered, the answer is
// 24. With nothing remembered at all, "mard" gets 221 if it offers that.
std::optional<int> InventoryController::lastSet(const QString &key, const QList<int> &offered) const
{
    const std::optional<int> last = m_preferences.number(setPreference);
    if (last && offered.contains(*last))
        return last;
    // Only a brand with several sets can be chosen without one.
    if (!last && offered.size() > 1 && m_preferences.text(brandPreference) == key)
        return std::nullopt;
    if (key == defaultKey && offered.contains(defaultSet))
        return defaultSet;
    return offered.isEmpty() ? std::nullopt : std::optional(offered.first());
}

QCoro::Task<> InventoryController::chooseColorSystem(BeadSystemChoice choice)
{
    // The colours are loaded before anything is stored, so a brand that fails to load is not
    // remembered either.
    const QString key = choice.brand.key;
    const QList<PixelColor> colors =
        choice.brand.isCustom ? m_systems.systemPalette(key) : m_systems.loadBeadColorSystem(key).colors;
    m_preferences.store(brandPreference, key);
    if (choice.setSize)
        m_preferences.store(setPreference, *choice.setSize);
    else
        m_preferences.remove(setPreference);
    co_await switchBrand(choice.brand, colors, choice.setSize);
}

static QList<BeadItem> emptyStock(const BeadBrand &brand, const QList<PixelColor> &colors)
{
    QList<BeadItem> items;
    for (const PixelColor &color : colors) {
        BeadItem item;
        item.groupKey = brand.key;
        item.groupName = brand.name;
        item.code = color.code;
        item.hex = color.color;
        item.series = beadSeries(color.code);
        // The place in the system's own order, counted from 0, as the item is not in the list yet.
        item.sort = int(items.size());
        item.createTime = item.updateTime = QDateTime::currentDateTime();
        items += item;
    }
    return items;
}

QCoro::Task<> InventoryController::switchBrand(BeadBrand brand, QList<PixelColor> colors, std::optional<int> setSize)
{
    const QPointer self(this);
    // A later switch raises the counter, and this one then drops its result on waking.
    const int thisSwitch = ++m_switches;
    // Items and failure are both empty from here on, which means loading. loadItemsAgain relies on
    // that and stays away.
    m_state = {brand, setSize, {}, {}};
    emit changed();
    const QList<BeadItem> stock = emptyStock(brand, colors);
    std::optional<QList<BeadItem>> items;
    QString reason;
    try {
        // Places are added before the read, so that the items include colours the stock did not
        // have yet.
        co_await m_stock.change(addBeadItems, stock);
        if (!self)
            co_return;
        items = co_await m_stock.read(beadItems, brand.key);
    } catch (const Failure &failure) {
        qWarning("The stock cannot be loaded: %s", failure.what());
        // Kept in a local, since the controller may already be gone when the Failure arrives.
        reason = failure.textKey();
    }
    if (!self || thisSwitch != m_switches)
        co_return;
    m_state.items = items;
    m_state.failure = reason;
    emit changed();
}

/// Whether a colour has no place among the beads, or looks different there, as after a restored backup.
static bool hasOthers(const QList<PixelColor> &colors, const QList<BeadItem> &beads)
{
    // Code and colour are compared as a pair: a bead A1 in #FFFFFF does not cover a system's A1 in
    // #FEFEFE.
    QSet<std::pair<QString, QString>> known;
    for (const BeadItem &bead : beads)
        known += {bead.code, bead.hex};
    return std::ranges::any_of(colors, [&](const PixelColor &color) {
        return !known.contains({color.code, color.color});
    });
}

QCoro::Task<> InventoryController::loadItemsAgain()
{
    // Also returns when there is no brand, since only switchBrand brings items or a failure, and
    // it sets the brand first. That is why the brand can be read below.
    if (!m_state.items && m_state.failure.isEmpty()) // they are on their way
        co_return;
    const QPointer self(this);
    const int thisSwitch = m_switches;
    const BeadBrand brand = *m_state.brand;
    if (brand.isCustom && !m_systems.customSystems().systemOfBrand(brand.key)) { // it was deleted
        co_await activateOfficialBrand(defaultKey);
        co_return;
    }
    QList<BeadItem> items = co_await m_stock.read(beadItems, brand.key);
    if (!self || thisSwitch != m_switches)
        co_return;
    // The palette is asked for without a set, because the stock holds places for the whole brand.
    if (const QList<PixelColor> colors = m_systems.systemPalette(brand.key); hasOthers(colors, items)) {
        co_await m_stock.change(addBeadItems, emptyStock(brand, colors));
        if (!self || thisSwitch != m_switches)
            co_return;
        items = co_await m_stock.read(beadItems, brand.key);
    }
    // Views hear nothing when the brand's beads are unchanged. After a failed load m_state.items
    // is empty and differs from any list, so a successful read gets through and clears the
    // failure.
    if (!self || thisSwitch != m_switches || m_state.items == items)
        co_return;
    m_state.items = items;
    m_state.failure.clear();
    emit changed();
}
