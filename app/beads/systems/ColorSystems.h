#pragma once

#include "beads/systems/CustomColorSystems.h"

/// All colour systems by the keys of their brands. Those of the makers come with the program and are read once.
class ColorSystems : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ColorSystems)

    /// The makers' systems, and why there are none.
    Q_PROPERTY(QVariantList official READ official CONSTANT)
    Q_PROPERTY(QString officialFailure READ officialFailure CONSTANT)

public:
    explicit ColorSystems(const CustomColorSystems &customSystems, const QString &folder = ":/assets/color/",
                          QObject *parent = nullptr);

    const CustomColorSystems &customSystems() const { return m_customSystems; }

    // These throw a Failure when a file of the program is missing or damaged.

    QList<ColorSystemManifestEntry> loadColorSystemManifest() const;
    /// Throws one for an unknown key, too.
    BeadColorSystem loadBeadColorSystem(const QString &brandKey) const;

    /// The colours of a brand, or of one of its sets if that has any. None for an unknown brand.
    QList<PixelColor> systemPalette(const QString &brandKey, std::optional<int> setSize = {}) const;

private:
    QVariantList official() const;
    QString officialFailure() const;
    QJsonDocument readFile(const QString &name) const;

    const CustomColorSystems &m_customSystems;
    const QString m_folder;
    mutable std::optional<QList<ColorSystemManifestEntry>> m_manifest;
    mutable QHash<QString, BeadColorSystem> m_loaded;
};
