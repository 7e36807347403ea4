#pragma once

#include "core/json/JsonText.h"
#include "core/record/ListPage.h"
#include "core/record/RecordText.h"
#include "core/settings/Preferences.h"

// Records in one entry of the preferences, which several programs on one profile change.

/// A single one, kept as recordText(). When it is damaged it is empty, but still tells that there was one.
template <Record Type> std::optional<Type> keptRecord(const Preferences &preferences, const QString &key)
{
    const Settings present = preferences.file()->read();
    const auto entry = present.constFind(key);
    return entry == present.cend() ? std::nullopt : std::optional(recordIn<Type>(entry->value(0)).value_or(Type()));
}

template <Record Type> QList<Type> recordsIn(const QStringList &entry)
{
    try {
        return readIntactRecords<Type>(parseJson(entry.value(0).toUtf8()).toArray());
    } catch (const JsonError &) {
        return {};
    }
}

template <Record Type> QList<Type> keptRecords(const Preferences &preferences, const QString &key)
{
    return recordsIn<Type>(preferences.file()->read()[key]);
}

/// Tells whether the change is written.
template <Record Type>
bool changeKeptRecords(const Preferences &preferences, const QString &key,
                       const std::function<void(QList<Type> &)> &change)
{
    return preferences.file()->update(key, [&](std::optional<QStringList> &entry) {
        QList<Type> records = recordsIn<Type>(entry.value_or(QStringList()));
        change(records);
        entry = QStringList(QString::fromUtf8(writeJson(FieldForm<QList<Type>>::write(records))));
    });
}
