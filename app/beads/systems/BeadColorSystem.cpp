#include "BeadColorSystem.h"

#include <QUuid>

QList<PixelColor> BeadColorSystem::colorsOfSet(int size) const
{
    QList<PixelColor> chosen;
    for (const QString &code : setCodes.value(size)) {
        const auto color = std::ranges::find(colors, code, &PixelColor::code);
        if (color != colors.end())
            chosen += *color;
    }
    return chosen;
}

void CustomColorSystem::finishReading(const QJsonObject &json)
{
    for (const char *key : {"id", "name", "colors", "createdAt"}) {
        if (findValue(json, key).isUndefined())
            throw RecordError(QString("CustomColorSystem.%1: missing").arg(key));
    }
}

CustomColorSystem newCustomColorSystem(const QList<PixelColor> &colors, const QString &name,
                                       const std::optional<QString> &description)
{
    CustomColorSystem system;
    system.id = QUuid::createUuid().toString(QUuid::WithoutBraces);
    system.name = name;
    system.description = description;
    system.colors = colors;
    system.createdAt = QDateTime::currentDateTime();
    return system;
}
