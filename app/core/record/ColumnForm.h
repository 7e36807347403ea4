#pragma once

#include "core/json/JsonText.h"
#include "core/record/Names.h"

#include <QVariant>

/// How the fields of a type stand in the columns of a table. A type without a form of its own is kept as JSON. The unit
/// of time, in milliseconds, belongs to the column.
template <class Type> struct ColumnForm {
    static Type read(const QVariant &value, int)
    {
        const QByteArray json = value.toByteArray();
        return json.isEmpty() ? Type() : FieldForm<Type>::read(parseJson(json));
    }
    static QVariant write(const Type &value, int)
    {
        return QString::fromUtf8(writeJson(FieldForm<Type>::write(value)));
    }
};

template <> struct ColumnForm<QString> {
    static QString read(const QVariant &value, int);
    static QVariant write(const QString &value, int) { return value; }
};

/// Null for what is no number.
QJsonValue numberIn(const QVariant &value);

template <class Type>
requires std::is_arithmetic_v<Type>
struct ColumnForm<Type> {
    static Type read(const QVariant &value, int) { return FieldForm<Type>::read(numberIn(value)); }
    static QVariant write(Type value, int) { return value; }
};

/// Any number but 0 means true.
template <> struct ColumnForm<bool> {
    static bool read(const QVariant &value, int) { return FieldForm<double>::read(numberIn(value)) != 0; }
    static QVariant write(bool value, int) { return int(value); }
};

template <> struct ColumnForm<QDateTime> {
    static QDateTime read(const QVariant &value, int unit);
    static QVariant write(const QDateTime &value, int unit) { return value.toMSecsSinceEpoch() / unit; }
};

/// Their names are written as "taken_down".
template <Enumeration Type> struct ColumnForm<Type> {
    static Type read(const QVariant &value, int) { return valueNamed<Type>(value.toString()).value_or(Type{}); }
    static QVariant write(Type value, int) { return snakeCase(nameOf(value)); }
};

template <class Type> struct ColumnForm<std::optional<Type>> {
    static std::optional<Type> read(const QVariant &value, int unit)
    {
        // A time that may not be NULL is 0 when there is none.
        if (std::same_as<Type, QDateTime> && value == 0)
            return std::nullopt;
        return ColumnForm<Type>::read(value, unit);
    }
    static QVariant write(const std::optional<Type> &value, int unit)
    {
        return value ? ColumnForm<Type>::write(*value, unit) : QVariant();
    }
};
