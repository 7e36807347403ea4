#pragma once

#include "core/record/Record.h"
#include "core/settings/Preferences.h"

/// Keeps the fields of a record as single preferences. The record says which ones, by a function beside it:
///
///     template <class Settings, class Visit> void visitStoredOptions(Settings &settings, Visit visit)
///     {
///         visit("tool_pen_size", settings.penSize);
///     }
///
/// Enumerations are stored by position. What is missing or makes no sense leaves the field as it is.
namespace StoredOptions {

inline void restore(const Preferences &preferences, const char *key, bool &option)
{
    option = preferences.flag(key, option);
}

inline void restore(const Preferences &preferences, const char *key, int &option)
{
    option = preferences.number(key).value_or(option);
}

template <class Number>
requires(std::same_as<Number, double> || std::same_as<Number, quint32>) //
    void restore(const Preferences &preferences, const char *key, Number &option)
{
    bool isNumber = false;
    const double number = preferences.text(key).value_or(QString()).toDouble(&isNumber);
    if (isNumber && number >= double(std::numeric_limits<Number>::lowest())
        && number <= double(std::numeric_limits<Number>::max()))
        option = Number(number);
}

template <Enumeration Type> void restore(const Preferences &preferences, const char *key, Type &option)
{
    const int position = preferences.number(key).value_or(-1);
    if (position >= 0 && position < namesOf(option).size())
        option = Type(position);
}

template <Record Settings> void restoreAll(const Preferences &preferences, Settings &settings)
{
    visitStoredOptions(settings, [&](const char *key, auto &option) { restore(preferences, key, option); });
}

template <Record Settings> QVariantMap valuesOf(const Settings &settings)
{
    QVariantMap values;
    visitStoredOptions(settings, [&](const char *key, auto option) {
        if constexpr (Enumeration<decltype(option)>)
            values[key] = int(option);
        else
            values[key] = option;
    });
    return values;
}

/// Writes what differs.
template <Record Settings> void store(Preferences &preferences, const Settings &before, const Settings &now)
{
    const QVariantMap old = valuesOf(before);
    const QVariantMap values = valuesOf(now);
    for (auto value = values.begin(); value != values.end(); ++value) {
        if (old[value.key()] != value.value())
            preferences.store(value.key(), value.value());
    }
}

} // namespace StoredOptions

/// A copy of a record with some fields changed, as QML gives them: {penSize: 3}.
template <Record Type> Type withFields(const Type &record, const QJsonObject &fields)
{
    QJsonObject json = writeRecord(record);
    for (auto field = fields.begin(); field != fields.end(); ++field)
        json[field.key()] = field.value();
    return readRecord<Type>(json);
}
