#pragma once

#include "beads/systems/BeadColorSystem.h"
#include "core/sharing/SharedObjects.h"

#include <QObject>

class Preferences;

/// The colour systems that the user made, the newest first. Every change is stored before it shows.
class CustomColorSystems : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CustomColorSystems)

    Q_PROPERTY(QVariantList systems READ systemsForQml NOTIFY changed)

public:
    explicit CustomColorSystems(Preferences &preferences, QObject *parent = nullptr);

    const QList<CustomColorSystem> &systems() const { return m_systems; }
    /// The system that a brand's key names.
    std::optional<CustomColorSystem> systemOfBrand(const QString &brandKey) const;

    // These throw a Failure when the change cannot be stored.

    void addCustomColorSystem(const CustomColorSystem &system);
    /// Takes the place of the system with the same id, which must exist.
    void replaceCustomColorSystem(const CustomColorSystem &system);
    void storeCustomColorSystems(const QList<CustomColorSystem> &systems);

signals:
    void changed();

private:
    void load();
    QVariantList systemsForQml() const { return FieldForm<QList<CustomColorSystem>>::show(m_systems).toList(); }

    Preferences &m_preferences;
    QList<CustomColorSystem> m_systems;
    /// The stored text, if parts of it could not be read.
    QString m_damagedText;
};
