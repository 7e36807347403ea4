#pragma once

#include "core/record/Record.h"

#include <QRgb>

ENUMERATION(BlueprintIndexStagger, none, perCell, every5, every10)
ENUM_CODES(BlueprintIndexStagger, {none, 0}, {perCell, 1}, {every5, 2}, {every10, 3})

ENUMERATION(BlueprintTitleAlign, left, center)
ENUM_CODES(BlueprintTitleAlign, {left, 0}, {center, 1})

ENUMERATION(BlueprintWatermarkType, appDefault, custom)
ENUM_CODES(BlueprintWatermarkType, {appDefault, 0}, {custom, 1})

/// How a pattern sheet looks. Colours are 0xAARRGGBB.
struct BlueprintExportSettings {
    Q_GADGET
    STRICT_FIELDS
    /// The side of a cell in pixels.
    FIELD(int, cellSize, 24)
    FIELD(double, lineScale, 1)
    FIELD(QRgb, gridColor, 0xFFDFE4EC)
    FIELD(QRgb, minorGridColor, 0xFFAEB9CB)
    FIELD(QRgb, majorGridColor, 0xFF64748B)
    /// So many cells lie between two such lines; 1 stands for no lines.
    FIELD(int, minorInterval, 5)
    FIELD(int, majorInterval, 10)
    FIELD(double, minorLineScale, 1.8)
    FIELD(double, majorLineScale, 2.6)
    FIELD(QRgb, tableBorderColor, 0xFF334155)
    FIELD(bool, showTableBorder, true)
    FIELD(QRgb, emptyCellColor, 0xFFFFFFFF)
    FIELD(QRgb, indexTextColor, 0xFF1F2937)
    FIELD(QRgb, indexBackgroundColor, 0xFFF1F5F9)
    FIELD(BlueprintIndexStagger, indexStagger, BlueprintIndexStagger::every5)
    FIELD(QRgb, indexStaggeredColor, 0xFFD9E2F0)
    FIELD(int, legendColumns, 20)
    FIELD(QString, paletteTitle)
    FIELD(bool, boldText)
    /// Of the pixel font of all texts.
    FIELD(std::optional<int>, fontId)
    FIELD(bool, showTitle, true)
    FIELD(QString, titleText)
    FIELD(QRgb, titleBackgroundColor, 0xFFFFFFFF)
    FIELD(QRgb, titleTextColor, 0xFF111827)
    FIELD(BlueprintTitleAlign, titleAlign, BlueprintTitleAlign::center)
    /// A saved sheet is so many times as large as its preview.
    FIELD(int, saveScale, 2)
    FIELD(bool, flipHorizontal)
    FIELD(bool, showWatermark, true)
    FIELD(BlueprintWatermarkType, watermarkType)
    FIELD(QString, customWatermarkText)
    FIELD(QString, customWatermarkSubtitle)
    FIELD(std::optional<QString>, customWatermarkAvatarPath)
    FIELD(std::optional<QString>, customWatermarkAvatarUrl)

    bool operator==(const BlueprintExportSettings &) const = default;
};

/// As preferences keep it.
QJsonObject writeSheetSettings(const BlueprintExportSettings &settings);

/// Takes over what the JSON holds. Of another version it takes nothing. Throws RecordError at the first value of a
/// wrong kind; what came before it stays.
void readSheetSettings(QJsonObject json, BlueprintExportSettings &settings);

/// The same sheet as large as it is saved.
BlueprintExportSettings copyForOutput(BlueprintExportSettings settings);
