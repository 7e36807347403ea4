/*
 * Keeps palette codes distinct and converts palette entries from and to JSON and for views.
 * Reading accepts the colour under either name, but writing uses only "color".
 */
#include "PixelColor.h"

#include "patterns/colors/HexColor.h"

PixelColor withFreeCode(PixelColor color, const QList<PixelColor> &colors)
{
    const QString code = color.code;
    // Sees the code as the loop changes it. An entry equal in code and colour is no conflict: a
    // red "A1" beside a blue "A1" and a green "A1_1" becomes "A1_2", but beside a red "A1_1" it
    // takes that code.
    const auto isTaken = [&](const PixelColor &entry) { return entry.code == color.code && entry != color; };
    for (int number = 1; std::ranges::any_of(colors, isTaken); ++number)
        color.code = code + '_' + QString::number(number);
    return color;
}

PixelColor FieldForm<PixelColor>::read(const QJsonValue &json)
{
    const QJsonObject entry = FieldForm<QJsonObject>::read(json);
    const QJsonValue color = entry["color"].isString() ? entry["color"] : entry["hex"];
    return {FieldForm<QString>::read(entry["code"]), withHash(FieldForm<QString>::read(color))};
}

QJsonValue FieldForm<PixelColor>::write(const PixelColor &entry)
{
    return QJsonObject{{"code", entry.code}, {"color", entry.color}};
}

QVariant FieldForm<PixelColor>::show(const PixelColor &entry)
{
    // A view would read eight digits in another order.
    return QVariantMap{{"code", entry.code}, {"color", entry.color.size() > 7 ? hexOf(colorOf(entry)) : entry.color}};
}
