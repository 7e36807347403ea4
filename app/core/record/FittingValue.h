#pragma once

#include "core/record/FieldForm.h"

/// A number that came as a text, such as "7"; anything else as it is.
QJsonValue withoutQuotes(const QJsonValue &json);
/// The text of a number or a truth value; anything else as it is.
QJsonValue withQuotes(const QJsonValue &json);

/// Takes over a value of the kind of the field, however it was written. Any other changes nothing.
template <class Type> bool takeFitting(const QJsonValue &json, Type &field)
{
    constexpr bool isNumber = std::is_arithmetic_v<Type> || CodedEnumeration<Type>;
    try {
        if constexpr (std::same_as<Type, QString>)
            field = FieldForm<Type>::read(withQuotes(json));
        else
            field = FieldForm<Type>::read(isNumber ? withoutQuotes(json) : json);
        return true;
    } catch (const RecordError &) {
        return false;
    }
}

/// Servers also send "" or [] when there is none.
template <class Type> bool takeFitting(const QJsonValue &json, std::optional<Type> &field)
{
    Type value{};
    field = takeFitting(json, value) ? std::optional(value) : std::nullopt;
    return true;
}

/// Leaves out the items that don't fit.
template <class Type> bool takeFitting(const QJsonValue &json, QList<Type> &field)
{
    if (!json.isArray())
        return false;
    field.clear();
    for (const QJsonValue item : json.toArray()) {
        if (Type value{}; takeFitting(item, value))
            field += value;
    }
    return true;
}

/// A single value of JSON that needs no record, or else the fallback: valueIn<int>(answer, "addedCount").
template <class Type> Type valueIn(const QJsonObject &json, const QString &key, Type fallback = {})
{
    takeFitting(findValue(json, key), fallback);
    return fallback;
}
