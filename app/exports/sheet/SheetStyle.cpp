/*
 * Turns sheet settings into versioned JSON and back. Reading first removes entries without
 * meaning, then fills the fields, and finally forces the numbers into their ranges, so that layout
 * and drawing get usable values.
 */
#include "SheetStyle.h"

#include <QScopeGuard>

constexpr int settingsVersion = 2;

QJsonObject writeSheetSettings(const BlueprintExportSettings &settings)
{
    QJsonObject json = writeRecord(settings);
    json["version"] = settingsVersion;
    return json;
}

/// Drops colours and enumeration values that mean nothing, so that the fields keep what they have.
static void dropMeaningless(QJsonObject &json)
{
    const auto isWhole = [](const QJsonValue &value) {
        return value.isDouble() && value.toDouble() == std::trunc(value.toDouble());
    };
    // Values that aren't numbers pass, and the record reader judges them. A titleAlign of 2 is
    // dropped, since there are only left and center.
    const auto isCode = [&](const QJsonValue &value, const QStringList &names) {
        return !value.isDouble() || (value.toDouble() > -1 && value.toDouble() < names.size());
    };
    for (auto entry = json.begin(); entry != json.end();) {
        const QString key = entry.key();
        const bool isKnown = key.endsWith("Color") ? isWhole(*entry)
            : key == "indexStagger"                ? isCode(*entry, namesOf(BlueprintIndexStagger{}))
            : key == "titleAlign"                  ? isCode(*entry, namesOf(BlueprintTitleAlign{}))
            : key == "watermarkType"               ? isCode(*entry, namesOf(BlueprintWatermarkType{}))
                                                   : true;
        entry = isKnown ? std::next(entry) : json.erase(entry);
    }
}

/// To what the user could have chosen.
static void bound(BlueprintExportSettings &settings)
{
    // Applies to the preview size; copyForOutput multiplies it later, up to 48 * 4 = 192.
    settings.cellSize = std::clamp(settings.cellSize, 8, 48);
    settings.minorInterval = std::clamp(settings.minorInterval, 1, 20);
    settings.majorInterval = std::clamp(settings.majorInterval, 1, 50);
    for (double *scale : {&settings.lineScale, &settings.minorLineScale, &settings.majorLineScale})
        *scale = std::clamp(*scale, 0.5, 3.0);
    settings.legendColumns = std::clamp(settings.legendColumns, 6, 40);
    settings.saveScale = std::clamp(settings.saveScale, 1, 4);
}

void readSheetSettings(QJsonObject json, BlueprintExportSettings &settings)
{
    const QJsonValue version = json["version"];
    // Without the right version the settings stay as they are, not even bounded.
    if (version.isNull() || version.isUndefined() || FieldForm<int>::read(version) != settingsVersion)
        return;
    dropMeaningless(json);
    // A guard, because reading may throw halfway and the fields read until then stay; they must be
    // bounded too.
    const auto bounding = qScopeGuard([&] { bound(settings); });
    fieldsOf<BlueprintExportSettings>().read(json, &settings);
}

BlueprintExportSettings copyForOutput(BlueprintExportSettings settings)
{
    // Works on a copy, so the preview keeps its size: a cell of 24 at a scale of 2 is saved with
    // 48.
    settings.cellSize *= std::clamp(settings.saveScale, 1, 4);
    return settings;
}
