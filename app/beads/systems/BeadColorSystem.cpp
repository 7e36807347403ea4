/*
 * Picks the colours of a set and keeps the user's own systems free of colours without a code, both
 * when they are read and when they are made.
 */
#include "BeadColorSystem.h"

#include "patterns/document/DocumentIds.h"

QList<PixelColor> BeadColorSystem::colorsOfSet(int size) const
{
    QList<PixelColor> chosen;
    // The order is that of the set, not of the colours. An unknown size gives an empty list, and a
    // code without a colour is passed over.
    for (const QString &code : setCodes.value(size)) {
        const auto color = std::ranges::find(colors, code, &PixelColor::code);
        if (color != colors.end())
            chosen += *color;
    }
    return chosen;
}

/// A cell painted in a colour without a code would be an empty one.
static QList<PixelColor> withoutNameless(QList<PixelColor> colors)
{
    colors.removeIf([](const PixelColor &color) { return color.code.isEmpty(); });
    return colors;
}

// Needs the fields to be filled already, since it filters the colours in place. Description and
// sharing time may be missing; an absent name or date is an error rather than an empty value.
void CustomColorSystem::finishReading(const QJsonObject &json)
{
    for (const char *key : {"id", "name", "colors", "createdAt"}) {
        if (findValue(json, key).isUndefined())
            throw RecordError(QString("CustomColorSystem.%1: missing").arg(key));
    }
    colors = withoutNameless(colors);
}

CustomColorSystem newCustomColorSystem(const QList<PixelColor> &colors, const QString &name,
                                       const std::optional<QString> &description)
{
    CustomColorSystem system;
    system.id = newId();
    system.name = name;
    system.description = description;
    system.colors = withoutNameless(colors);
    system.createdAt = QDateTime::currentDateTime();
    return system;
}
