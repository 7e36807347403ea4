/*
 * Keeps the user's colour systems in a table and a copy of them in memory for lookups that cannot
 * wait. Loading first moves an older list out of the preferences, then reads the table. Each
 * change goes through showAfter, which refreshes the copy before the caller's wait ends. Replacing
 * or removing a system also tidies the stock that belongs to it.
 */
#include "CustomColorSystems.h"

#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "beads/systems/BeadBrand.h"
#include "core/settings/Preferences.h"
#include "core/sharing/FollowChanges.h"

#include <QJsonDocument>
#include <QPointer>

static const QString listKey = QStringLiteral("user_palettes_json");
static const QString damagedListKey = QStringLiteral("user_palettes_json_damaged");

static const QString table = QStringLiteral("color_systems");

static QList<CustomColorSystem> storedSystems(Connection &connection)
{
    QList<CustomColorSystem> systems;
    // Later rows come first. One that cannot be read is logged and left out, so that it does not
    // hide the others.
    for (const QVariantMap &row :
         connection.list("SELECT * FROM color_systems ORDER BY rowid DESC", {}, std::mem_fn(&Row::values))) {
        try {
            systems += readRow<CustomColorSystem>(row);
        } catch (const RecordError &error) {
            qWarning("A colour system cannot be read: %s", error.what());
        }
    }
    return systems;
}

/// Answers whether all of the list could be read. Systems that are stored already stay as they are.
static bool storeOldList(Connection &connection, const QString &text)
{
    const QJsonDocument list = QJsonDocument::fromJson(text.toUtf8());
    // A text that is no JSON array gives an empty list below, so nothing is stored and the answer
    // is false.
    bool isWhole = list.isArray();
    QList<CustomColorSystem> systems;
    QSet<QString> ids;
    for (const QJsonValue entry : list.array()) {
        try {
            auto system = FieldForm<CustomColorSystem>::read(entry);
            // Entries that share an id are kept apart: three times x become x, x+ and x++.
            while (ids.contains(system.id))
                system.id += '+';
            ids += system.id;
            // Reversed, because reading sorts by descending rowid: the list A, B, C is stored as
            // C, B, A and shown as A, B, C again.
            systems.prepend(system);
        } catch (const RecordError &) {
            isWhole = false;
        }
    }
    connection.transaction([&] {
        for (const CustomColorSystem &system : systems)
            connection.add(table, system);
    });
    return isWhole;
}

CustomColorSystems::CustomColorSystems(Database &database, Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_stored(database, {table})
    , m_preferences(preferences)
{
    followChanges(m_stored, this, [this] { return show(); });
}

std::optional<CustomColorSystem> CustomColorSystems::systemOfBrand(const QString &brandKey) const
{
    const auto id = customIdOf(brandKey);
    // For a maker's key the id is nothing, which equals no system's id. The search sees only what
    // show has read, so it finds nothing before the first load.
    const auto system = std::ranges::find(m_systems, id, &CustomColorSystem::id);
    return system == m_systems.end() ? std::nullopt : std::optional(*system);
}

QCoro::Task<> CustomColorSystems::load()
{
    // This object may be destroyed while the coroutine waits. The guard is checked after the wait,
    // before a member is touched.
    const QPointer self(this);
    co_await takeOverPreferences();
    if (self)
        co_await show();
}

QCoro::Task<> CustomColorSystems::takeOverPreferences()
{
    const std::optional<QString> text = m_preferences.text(listKey);
    if (!text)
        co_return;
    const QPointer self(this);
    // The old entry is removed only at the very end. If storing fails here, it is still there for
    // the next load.
    const bool isWhole = co_await m_stored.change(storeOldList, *text);
    if (!self)
        co_return;
    // Somebody may still want to repair what could not be read.
    if (!isWhole)
        m_preferences.storeOrThrow(damagedListKey, m_preferences.text(damagedListKey).value_or("") + *text);
    m_preferences.remove(listKey);
}

QCoro::Task<> CustomColorSystems::show()
{
    const QPointer self(this);
    const QList<CustomColorSystem> stored = co_await m_stored.read(storedSystems);
    // An equal list emits nothing. This matters because a change can lead here twice, through
    // showAfter and through followChanges.
    if (!self || stored == m_systems)
        co_return;
    m_systems = stored;
    emit changed();
}

QCoro::Task<> CustomColorSystems::showAfter(QCoro::Task<> change)
{
    const QPointer self(this);
    // A failed change throws here and goes on to the caller, with the list in memory left as it
    // was.
    co_await change;
    if (self)
        co_await show();
}

QCoro::Task<> CustomColorSystems::addCustomColorSystem(CustomColorSystem system)
{
    const auto add = [](Connection &connection, const CustomColorSystem &system) { connection.store(table, system); };
    return showAfter(m_stored.change(add, system));
}

/// Takes colours that the system does not have any more out of the stock, unless there ever were beads of them.
static void dropUnusedBeads(Connection &connection, const QString &id, const QList<PixelColor> &colors)
{
    QStringList codes;
    for (const PixelColor &color : colors)
        codes += color.code;
    // All three conditions must hold. A colour with 0 beads and no ledger entry goes; one with 5
    // beads, or with 0 and an old entry, stays. With no codes at all, the second condition holds
    // for every bead.
    connection.execute("DELETE FROM bead_items WHERE group_key = ? AND quantity = 0"
                       " AND code NOT IN (SELECT value FROM json_each(?))"
                       " AND id NOT IN (SELECT bead_id FROM bead_stock_logs)",
                       {customBrand(id, {}).key, idList(codes)});
}

QCoro::Task<> CustomColorSystems::replaceCustomColorSystem(CustomColorSystem system)
{
    const auto replace = [](Connection &connection, const CustomColorSystem &system) {
        // No updated row means that the system is gone. Throwing before dropUnusedBeads leaves its
        // beads alone.
        if (!connection.update(table, writeRow(system), "id = ?", {system.id}))
            throw Failure("no colour system with the id " + system.id);
        dropUnusedBeads(connection, system.id, system.colors);
    };
    return showAfter(m_stored.change(replace, system));
}

/// Nobody could get at these beads any more. The ledger goes on telling of them.
static void clearStock(Connection &connection, const QString &brandKey)
{
    // Setting to 0 goes through bookStock so that the ledger gets the difference: 30 beads are
    // noted as -30. A colour that has none already gets no entry.
    QList<StockStep> steps;
    for (const BeadItem &bead : beadItems(connection, brandKey))
        steps += {*bead.id, StockStep::to, 0};
    StockChange reason;
    reason.type = "adjust";
    bookStock(connection, steps, reason);
}

QCoro::Task<> CustomColorSystems::removeCustomColorSystem(QString id)
{
    // One job removes the system and all that hangs on its key. Beads emptied by clearStock now
    // have a ledger entry and keep their row; those without any history are deleted. The shopping
    // list loses the brand's lines, too.
    const auto remove = [](Connection &connection, const QString &id) {
        connection.execute("DELETE FROM color_systems WHERE id = ?", {id});
        const QString brandKey = customBrand(id, {}).key;
        clearStock(connection, brandKey);
        dropUnusedBeads(connection, id, {});
        connection.execute("DELETE FROM restock_items WHERE brand_key = ?", {brandKey});
    };
    return showAfter(m_stored.change(remove, id));
}
