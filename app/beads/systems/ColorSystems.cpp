/*
 * Loads the makers' colour systems from JSON files and keeps them in memory. The manifest is read
 * first, because it names the file of each brand. A palette comes from the user's systems if the
 * key has the custom prefix, and from these files otherwise. The const methods fill the two
 * mutable caches on first use.
 */
#include "ColorSystems.h"

#include "beads/systems/BeadBrand.h"

#include <QFile>
#include <QJsonDocument>

ColorSystems::ColorSystems(const CustomColorSystems &customSystems, const QString &folder, QObject *parent)
    : QObject(parent)
    , m_customSystems(customSystems)
    , m_folder(folder)
{
}

QJsonDocument ColorSystems::readFile(const QString &name) const
{
    QFile file(m_folder + name);
    if (!file.open(QIODevice::ReadOnly))
        throw Failure(name + ": " + file.errorString());
    QJsonParseError error;
    const QJsonDocument json = QJsonDocument::fromJson(file.readAll(), &error);
    // fromJson answers a null document when it cannot parse the text, and only then does the error
    // say why.
    if (json.isNull())
        throw Failure(name + ": " + error.errorString());
    return json;
}

QList<ColorSystemManifestEntry> ColorSystems::loadColorSystemManifest() const
{
    // Set only once reading has succeeded, so a failure is not remembered and the next call tries
    // again.
    if (!m_manifest)
        m_manifest = FieldForm<QList<ColorSystemManifestEntry>>::read(readFile("manifest.json").array());
    return *m_manifest;
}

static QHash<int, QStringList> readSetCodes(const QJsonObject &json)
{
    QHash<int, QStringList> codes;
    for (auto set = json.begin(); set != json.end(); ++set) {
        bool isNumber = false;
        // A key that is no number lands here as 0 for a moment, but the check below throws before
        // the table can be returned.
        codes.insert(set.key().toInt(&isNumber), FieldForm<QList<QString>>::read(set.value()));
        if (!isNumber)
            throw RecordError("not the size of a set: " + set.key());
    }
    return codes;
}

BeadColorSystem ColorSystems::loadBeadColorSystem(const QString &brandKey) const
{
    if (const auto loaded = m_loaded.constFind(brandKey); loaded != m_loaded.cend())
        return *loaded;
    const auto manifest = loadColorSystemManifest();
    const auto entry = std::ranges::find(manifest, brandKey, &ColorSystemManifestEntry::id);
    if (entry == manifest.end())
        throw Failure("no colour system " + brandKey, "beadUnknownBrand", {{"id", brandKey}});
    const QJsonObject json = readFile(entry->file).object();
    // The name in the manifest stands in if the file has none. All parts are read before the
    // insert, so a damaged file leaves no half-filled entry behind.
    return *m_loaded.insert(brandKey,
                            {json["brand"].toString(entry->name), FieldForm<QList<PixelColor>>::read(json["colors"]),
                             FieldForm<QList<int>>::read(json["sets"]), readSetCodes(json["setCodes"].toObject())});
}

QList<PixelColor> ColorSystems::systemPalette(const QString &brandKey, std::optional<int> setSize) const
{
    // The custom prefix alone decides. A system that the user has deleted gives no colours and is
    // not looked for among the makers' files.
    if (customIdOf(brandKey)) {
        const auto system = m_customSystems.systemOfBrand(brandKey);
        return system ? system->colors : QList<PixelColor>();
    }
    try {
        const BeadColorSystem system = loadBeadColorSystem(brandKey);
        const QList<PixelColor> set = setSize ? system.colorsOfSet(*setSize) : QList<PixelColor>();
        // No size, an unknown size and a set whose codes match no colour all lead to the full
        // palette.
        return set.isEmpty() ? system.colors : set;
    } catch (const Failure &) {
        // For a palette an unknown or unreadable brand is simply empty; loadBeadColorSystem is
        // there for callers that need the reason.
        return {};
    }
}

QVariantList ColorSystems::official() const
{
    // The call to officialFailure must come first: it loads the manifest, and m_manifest may be
    // dereferenced only if that went well.
    return officialFailure().isEmpty() ? FieldForm<QList<ColorSystemManifestEntry>>::show(*m_manifest).toList()
                                       : QVariantList();
}

QString ColorSystems::officialFailure() const
{
    try {
        loadColorSystemManifest();
        return {};
    } catch (const Failure &failure) {
        return failure.what();
    }
}
