#include "CustomColorSystems.h"

#include "beads/systems/BeadBrand.h"
#include "core/settings/Preferences.h"
#include "store/database/Database.h"

#include <QJsonDocument>
#include <QPointer>

static const QString listKey = QStringLiteral("user_palettes_json");
static const QString damagedListKey = QStringLiteral("user_palettes_json_damaged");

static const QString table = QStringLiteral("color_systems");

static QList<CustomColorSystem> storedSystems(Connection &connection)
{
    QList<CustomColorSystem> systems;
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
    bool isWhole = list.isArray();
    QList<CustomColorSystem> systems;
    QSet<QString> ids;
    for (const QJsonValue entry : list.array()) {
        try {
            auto system = FieldForm<CustomColorSystem>::read(entry);
            while (ids.contains(system.id))
                system.id += '+';
            ids += system.id;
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
    , m_database(database)
    , m_preferences(preferences)
{
}

std::optional<CustomColorSystem> CustomColorSystems::systemOfBrand(const QString &brandKey) const
{
    const auto id = customIdOf(brandKey);
    const auto system = std::ranges::find(m_systems, id, &CustomColorSystem::id);
    return system == m_systems.end() ? std::nullopt : std::optional(*system);
}

QCoro::Task<> CustomColorSystems::load()
{
    const QPointer self(this);
    co_await takeOverPreferences();
    if (self)
        co_await show(m_database.run(storedSystems));
}

QCoro::Task<> CustomColorSystems::takeOverPreferences()
{
    const std::optional<QString> text = m_preferences.text(listKey);
    if (!text)
        co_return;
    const QPointer self(this);
    const bool isWhole = co_await m_database.run(storeOldList, *text);
    if (!self)
        co_return;
    // Somebody may still want to repair what could not be read.
    if (!isWhole)
        m_preferences.storeOrThrow(damagedListKey, m_preferences.text(damagedListKey).value_or("") + *text);
    m_preferences.remove(listKey);
}

QCoro::Task<> CustomColorSystems::show(QCoro::Task<QList<CustomColorSystem>> systems)
{
    const QPointer self(this);
    const QList<CustomColorSystem> stored = co_await systems;
    if (!self)
        co_return;
    m_systems = stored;
    emit changed();
}

QCoro::Task<> CustomColorSystems::addCustomColorSystem(CustomColorSystem system)
{
    return show(m_database.transaction(
        [](Connection &connection, const CustomColorSystem &system) {
            connection.store(table, system);
            return storedSystems(connection);
        },
        system));
}

QCoro::Task<> CustomColorSystems::replaceCustomColorSystem(CustomColorSystem system)
{
    return show(m_database.transaction(
        [](Connection &connection, const CustomColorSystem &system) {
            if (!connection.update(table, writeRow(system), "id = ?", {system.id}))
                throw Failure("no colour system with the id " + system.id);
            return storedSystems(connection);
        },
        system));
}

QCoro::Task<> CustomColorSystems::removeCustomColorSystem(QString id)
{
    return show(m_database.transaction(
        [](Connection &connection, const QString &id) {
            connection.execute("DELETE FROM color_systems WHERE id = ?", {id});
            return storedSystems(connection);
        },
        id));
}
