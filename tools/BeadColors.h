#pragma once

#include "core/files/SafeFile.h"
#include "patterns/colors/PixelColor.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

/// The beads of a brand, from the file with its colours.
inline QList<PixelColor> readBeads(const QString &path)
{
    const QJsonDocument brand = QJsonDocument::fromJson(readFile(path).value_or(""));
    const QList<PixelColor> beads = FieldForm<QList<PixelColor>>::read(brand["colors"].toArray());
    if (beads.isEmpty())
        qFatal("no bead colours in %s", qPrintable(path));
    return beads;
}
