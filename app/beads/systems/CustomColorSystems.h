#pragma once

#include "beads/systems/BeadColorSystem.h"
#include "core/sharing/SharedObjects.h"
#include "store/database/StoredSubject.h"

class Preferences;

/// The colour systems that the user made, the newest first. Every change is stored before it shows, and touches only
/// its own system: another program may change others at the same time.
class CustomColorSystems : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CustomColorSystems)

    Q_PROPERTY(QVariantList systems READ systemsForQml NOTIFY changed)

public:
    /// Older versions kept the systems in the preferences.
    CustomColorSystems(Database &database, Preferences &preferences, QObject *parent = nullptr);

    const QList<CustomColorSystem> &systems() const { return m_systems; }
    /// The system that a brand's key names.
    std::optional<CustomColorSystem> systemOfBrand(const QString &brandKey) const;

    // These throw a Failure when it is not possible.

    /// To be called once the database is open.
    [[nodiscard]] QCoro::Task<> load();
    [[nodiscard]] QCoro::Task<> addCustomColorSystem(CustomColorSystem system);
    /// Takes the place of the system with the same id, which must exist. Colours that it lacks leave the stock, unless
    /// they ever had beads.
    [[nodiscard]] QCoro::Task<> replaceCustomColorSystem(CustomColorSystem system);
    /// Its beads go with it.
    [[nodiscard]] QCoro::Task<> removeCustomColorSystem(QString id);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> takeOverPreferences();
    [[nodiscard]] QCoro::Task<> show();
    [[nodiscard]] QCoro::Task<> showAfter(QCoro::Task<> change);
    QVariantList systemsForQml() const { return FieldForm<QList<CustomColorSystem>>::show(m_systems).toList(); }

    StoredSubject m_stored;
    Preferences &m_preferences;
    QList<CustomColorSystem> m_systems;
};
