#pragma once

#include "core/record/Enumeration.h"
#include "core/record/RecordFields.h"

#include <QDateTime>
#include <QJsonArray>
#include <cmath>
#include <concepts>
#include <limits>

/// How the fields of a type look in JSON and in QML. A room specialises it for a type of its own.
template <class Type> struct FieldForm;

/// For types that JSON and QML know themselves.
template <class Type> struct PlainForm {
    static QJsonValue write(const Type &value) { return value; }
    static QVariant show(const Type &value) { return value; }
};

template <> struct FieldForm<QString> : PlainForm<QString> {
    static QString read(const QJsonValue &json);
};

template <> struct FieldForm<double> : PlainForm<double> {
    static double read(const QJsonValue &json);
};

/// The number 1 means true as well.
template <> struct FieldForm<bool> : PlainForm<bool> {
    static bool read(const QJsonValue &json);
};

template <> struct FieldForm<QJsonObject> : PlainForm<QJsonObject> {
    static QJsonObject read(const QJsonValue &json);
};

/// Fractions are cut off.
qint64 readWholeNumber(const QJsonValue &json, qint64 lowest, qint64 highest);

template <std::integral Type> struct FieldForm<Type> {
    using Limits = std::numeric_limits<Type>;
    static Type read(const QJsonValue &json) { return Type(readWholeNumber(json, Limits::min(), Limits::max())); }
    static QJsonValue write(Type value) { return qint64(value); }
    static QVariant show(Type value) { return value; }
};

std::optional<QDateTime> parseDateTime(const QJsonValue &json);

template <> struct FieldForm<QDateTime> {
    static QDateTime read(const QJsonValue &json);
    static QJsonValue write(const QDateTime &value) { return value.toString(Qt::ISODateWithMs); }
    static QVariant show(const QDateTime &value) { return value; }
};

template <Enumeration Type> struct FieldForm<Type> {
    static Type read(const QJsonValue &json)
    {
        if constexpr (CodedEnumeration<Type>) {
            if (json.isDouble())
                return valueOfCode<Type>(std::trunc(json.toDouble()));
        }
        return valueNamed<Type>(json.toString()).value_or(Type{});
    }
    static QJsonValue write(Type value)
    {
        if constexpr (CodedEnumeration<Type>)
            return codeOf(value);
        else
            return nameOf(value);
    }
    static QVariant show(Type value) { return nameOf(value); }
};

template <class Type> struct FieldForm<std::optional<Type>> {
    static std::optional<Type> read(const QJsonValue &json)
    {
        if constexpr (std::same_as<Type, QDateTime>)
            return parseDateTime(json); // nobody misses a time that may be absent anyway
        else
            return FieldForm<Type>::read(json);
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

template <class Type> struct FieldForm<QList<Type>> {
    static QList<Type> read(const QJsonValue &json)
    {
        if (!json.isArray())
            throw RecordError("not a list");
        QList<Type> values;
        for (const QJsonValue item : json.toArray())
            values += FieldForm<Type>::read(item);
        return values;
    }
    static QJsonValue write(const QList<Type> &values)
    {
        QJsonArray items;
        for (const Type &value : values)
            items += FieldForm<Type>::write(value);
        return items;
    }
    static QVariant show(const QList<Type> &values)
    {
        QVariantList items;
        for (const Type &value : values)
            items += FieldForm<Type>::show(value);
        return items;
    }
};
