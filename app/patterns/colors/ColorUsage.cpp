/*
 * Counts the cells of each colour, whether they name it by a palette code or by the colour itself.
 * The list starts with one entry per palette colour, in palette order, and a table of spellings
 * points into it by place. Each cell text is looked up there, a readable colour that the palette
 * lacks gets an entry of its own, and other unknown texts are not counted.
 */
#include "ColorUsage.h"

#include "patterns/colors/HexColor.h"

static QString withoutSign(const QString &text) { return text.startsWith('#') ? text.sliced(1) : text; }

bool isHexColorText(const QString &text) { return parseHexColor(text).has_value(); }

QString normalizeColorKey(const QString &text)
{
    const QString trimmed = text.trimmed();
    return (isHexColorText(trimmed) ? withoutSign(trimmed) : trimmed).toUpper();
}

static QString capitalHex(const QString &text) { return '#' + withoutSign(text.trimmed()).toUpper(); }

QList<ColorUsage> colorUsageList(const QList<PixelColor> &palette, const LayerCells &cells)
{
    QList<ColorUsage> usages;
    QHash<QString, qsizetype> places;
    // An exact code goes before another spelling, a code before a colour, and the last of equal codes counts.
    for (const PixelColor &entry : palette)
        usages += {normalizeColorKey(entry.code), entry.code, capitalHex(entry.color), colorOf(entry)};
    // Runs backwards so that the last of equal codes gets in first and the check keeps the earlier
    // ones out.
    for (qsizetype i = usages.size() - 1; i >= 0; --i) {
        if (!places.contains(usages[i].code))
            places.insert(usages[i].code, i);
    }
    const auto addSpelling = [&](const QString &key, qsizetype place) {
        if (!places.contains(key))
            places.insert(key, place);
    };
    for (qsizetype i = 0; i < palette.size(); ++i)
        addSpelling(usages[i].key, i);
    // Comes after the codes, so a cell "AABBCC" counts for the entry with that code even if
    // another entry has the colour #AABBCC.
    for (qsizetype i = 0; i < palette.size(); ++i)
        addSpelling(normalizeColorKey(usages[i].hex), i);

    const QList<int> counts = cells.countByNumber();
    for (LayerCells::Number number = 1; number < counts.size(); ++number) {
        const QString value = cells.textOf(number);
        const QString key = normalizeColorKey(value);
        // With the codes "a1" and "A1", a cell "a1" finds its own entry, while " a1" falls back to
        // the key "A1".
        const QString &name = places.contains(value) ? value : key;
        if (!places.contains(name) && isHexColorText(value)) {
            places.insert(key, usages.size());
            const QString hex = capitalHex(value);
            usages += {key, key, hex, parseHexColor(hex).value_or(neutralColor)};
        }
        if (const auto place = places.constFind(name); place != places.cend())
            usages[*place].count += counts[number];
    }

    // Must wait until the counting is over: removing or sorting entries shifts them, and the
    // places would point to the wrong ones.
    usages.removeIf([](const ColorUsage &usage) { return usage.count == 0; });
    std::ranges::sort(usages, [](const ColorUsage &first, const ColorUsage &second) {
        return first.count != second.count ? first.count > second.count : first.code < second.code;
    });
    return usages;
}
