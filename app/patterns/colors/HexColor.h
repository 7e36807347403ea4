#pragma once

#include <QHash>
#include <QRgb>
#include <QString>
#include <optional>

struct PixelColor;

/// Drawn for a colour text that cannot be read.
constexpr QRgb neutralColor = 0xFFCBD5E1;

/// Reads "#RRGGBB" or "#RRGGBBAA", with or without "#".
std::optional<QRgb> parseHexColor(const QString &text);

/// Adds the "#" that a colour from elsewhere may lack, and without which no view reads it.
QString withHash(const QString &color);
/// "#RRGGBB" in capitals. The alpha is left out.
QString hexOf(QRgb color);

/// What to draw for an entry of a palette.
QRgb colorOf(const PixelColor &entry);
/// What to draw for the cells that hold a code. Of entries with the same code the last one counts.
QHash<QString, QRgb> colorsByCode(const QList<PixelColor> &palette);
/// What to draw for any cell: one can also hold a colour, or a code that nobody knows.
QRgb colorOfCell(const QString &text, const QHash<QString, QRgb> &colors);

/// What beads are called of which only the colour is known: of several codes for it the first is meant. Takes what the
/// codes of the palette stand for.
QHash<QRgb, QString> codesByColor(const QList<PixelColor> &palette, const QHash<QString, QRgb> &colors);

/// An opaque grey that is as bright.
QRgb grayOfColor(QRgb color);
