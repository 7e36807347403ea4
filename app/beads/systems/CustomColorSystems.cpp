#include "CustomColorSystems.h"

#include "beads/systems/BeadBrand.h"
#include "core/settings/Preferences.h"

#include <QJsonDocument>

static const QString listKey = QStringLiteral("user_palettes_json");
static const QString damagedListKey = QStringLiteral("user_palettes_json_damaged");

CustomColorSystems::CustomColorSystems(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
{
    load();
}

void CustomColorSystems::load()
{
    const std::optional<QString> text = m_preferences.text(listKey);
    if (!text)
        return;
    const QJsonDocument list = QJsonDocument::fromJson(text->toUtf8());
    bool isWhole = list.isArray();
    for (const QJsonValue entry : list.array()) {
        try {
            m_systems += FieldForm<CustomColorSystem>::read(entry);
        } catch (const RecordError &) {
            isWhole = false;
        }
    }
    if (!isWhole)
        m_damagedText = *text;
}

std::optional<CustomColorSystem> CustomColorSystems::systemOfBrand(const QString &brandKey) const
{
    const auto id = customIdOf(brandKey);
    const auto system = std::ranges::find(m_systems, id, &CustomColorSystem::id);
    return system == m_systems.end() ? std::nullopt : std::optional(*system);
}

void CustomColorSystems::addCustomColorSystem(const CustomColorSystem &system)
{
    storeCustomColorSystems(QList{system} + m_systems);
}

void CustomColorSystems::replaceCustomColorSystem(const CustomColorSystem &system)
{
    QList<CustomColorSystem> systems = m_systems;
    const auto old = std::ranges::find(systems, system.id, &CustomColorSystem::id);
    if (old == systems.end())
        throw Failure("no colour system with the id " + system.id);
    *old = system;
    storeCustomColorSystems(systems);
}

void CustomColorSystems::storeCustomColorSystems(const QList<CustomColorSystem> &systems)
{
    // Somebody may still want to repair what could not be read.
    if (!m_damagedText.isEmpty())
        m_preferences.storeOrThrow(damagedListKey, m_damagedText);
    const QJsonArray list = FieldForm<QList<CustomColorSystem>>::write(systems).toArray();
    m_preferences.storeOrThrow(listKey, QString::fromUtf8(QJsonDocument(list).toJson(QJsonDocument::Compact)));
    m_damagedText.clear();
    m_systems = systems;
    emit changed();
}
