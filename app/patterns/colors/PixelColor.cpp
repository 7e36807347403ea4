#include "PixelColor.h"

PixelColor FieldForm<PixelColor>::read(const QJsonValue &json)
{
    const QJsonObject entry = FieldForm<QJsonObject>::read(json);
    const QJsonValue color = entry["color"].isString() ? entry["color"] : entry["hex"];
    return {FieldForm<QString>::read(entry["code"]), FieldForm<QString>::read(color)};
}

QJsonValue FieldForm<PixelColor>::write(const PixelColor &entry)
{
    return QJsonObject{{"code", entry.code}, {"color", entry.color}};
}

QVariant FieldForm<PixelColor>::show(const PixelColor &entry)
{
    return QVariantMap{{"code", entry.code}, {"color", entry.color}};
}
