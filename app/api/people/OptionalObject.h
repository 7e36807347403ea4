#pragma once

#include "core/record/Record.h"

/// An object for which a server may send [] or "" when there is none:
/// `template <> struct FieldForm<std::optional<UserSummary>> : OptionalObject<UserSummary> {};`
template <Record Type> struct OptionalObject {
    static std::optional<Type> read(const QJsonValue &json)
    {
        return json.isObject() ? std::optional(FieldForm<Type>::read(json)) : std::nullopt;
    }
    static QJsonValue write(const std::optional<Type> &value)
    {
        return value ? FieldForm<Type>::write(*value) : QJsonValue::Undefined;
    }
    static QVariant show(const std::optional<Type> &value)
    {
        return value ? FieldForm<Type>::show(*value) : QVariant();
    }
};
