/*
 * Turns colour texts into QRgb values and back, and links palette codes with the colours they
 * stand for. Everything that reads a text goes through parseHexColor, and the functions that need
 * something to draw fall back to neutralColor where it finds no colour.
 */
#include "HexColor.h"

#include "patterns/document/PatternDocument.h"

#include <cmath>

/// Only digits count: QString::toUInt would also take a sign and a "0x".
static std::optional<quint32> parseDigits(QStringView text)
{
    // Eight digits of four bits just fill the value, so the caller has to check the length first.
    quint32 value = 0;
    for (const QChar character : text) {
        const auto digit = QStringView(u"0123456789abcdef").indexOf(character.toLower());
        if (digit < 0)
            return std::nullopt;
        value = value << 4 | quint32(digit);
    }
    return value;
}

std::optional<QRgb> parseHexColor(const QString &text)
{
    const QString digits = QString(text).remove('#').trimmed();
    if (digits.size() != 6 && digits.size() != 8)
        return std::nullopt;
    const auto value = parseDigits(digits);
    if (!value)
        return std::nullopt;
    // The text has its alpha last but QRgb has it first: "#11223380" becomes 0x80112233. Six
    // digits become opaque.
    return digits.size() == 6 ? *value | 0xFF000000 : *value >> 8 | *value << 24;
}

QString withHash(const QString &color)
{
    return color.startsWith('#') || !parseHexColor(color) ? color : '#' + color.trimmed();
}

QString hexOf(QRgb color) { return QString("#%1").arg(color & 0xFFFFFF, 6, 16, QChar('0')).toUpper(); }

QRgb colorOf(const PixelColor &entry) { return parseHexColor(entry.color).value_or(neutralColor); }

QHash<QString, QRgb> colorsByCode(const QList<PixelColor> &palette)
{
    QHash<QString, QRgb> colors;
    for (const PixelColor &entry : palette)
        colors.insert(entry.code, colorOf(entry));
    return colors;
}

QRgb colorOfCell(const QString &text, const QHash<QString, QRgb> &colors)
{
    const auto entry = colors.constFind(text);
    // A code goes before a colour, and it must match exactly, capitals included.
    return entry != colors.cend() ? *entry : parseHexColor(text).value_or(neutralColor);
}

QHash<QRgb, QString> codesByColor(const QList<PixelColor> &palette, const QHash<QString, QRgb> &colors)
{
    QHash<QRgb, QString> codes;
    for (const PixelColor &entry : palette) {
        // The colours must come from the same palette, as an unknown code would read as 0. If "A"
        // is first red and then blue, both entries look up blue, so red gets no code.
        if (const QRgb color = colors[entry.code]; !entry.code.isEmpty() && !codes.contains(color))
            codes.insert(color, entry.code);
    }
    return codes;
}

QRgb grayOfColor(QRgb color)
{
    // The weights add up to 1, so white stays 255; pure red gives 76.245 and so 76.
    const int luma = int(std::lround(0.299 * qRed(color) + 0.587 * qGreen(color) + 0.114 * qBlue(color)));
    return qRgb(luma, luma, luma);
}
