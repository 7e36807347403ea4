/*
 * Reads a brand's colours from the program's resources and keeps those whose code belongs to its
 * first set.
 */
#pragma once

#include "core/files/SafeFile.h"
#include "patterns/colors/PixelColor.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

/// The beads of a brand's first set.
inline QList<PixelColor> readBeads()
{
    const QJsonDocument brand = QJsonDocument::fromJson(readFile(":/assets/color/mard.json").value_or(""));
    // The sets are listed as numbers, but the keys of a JSON object are text, so the number is
    // turned into text before the lookup.
    const QJsonArray codes = brand["setCodes"][QString::number(brand["sets"][0].toInt())].toArray();
    QList<PixelColor> beads = FieldForm<QList<PixelColor>>::read(brand["colors"].toArray());
    beads.removeIf([&](const PixelColor &bead) { return !codes.contains(bead.code); });
    if (beads.isEmpty())
        qFatal("there are no bead colours");
    return beads;
}
