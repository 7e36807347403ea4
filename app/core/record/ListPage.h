#pragma once

#include "core/record/Record.h"

/// A part of a long list.
template <class Item> struct ListPage {
    QList<Item> items;
    /// How many items the whole list has, if that is known.
    std::optional<int> total;
};

/// The records of a list. Nobody shall miss all of them because of one that is damaged.
template <class Item> QList<Item> readIntactRecords(const QJsonArray &records)
{
    QList<Item> intact;
    for (const QJsonValue record : records) {
        try {
            intact += FieldForm<Item>::read(record);
        } catch (const RecordError &error) {
            qWarning("A part of the answer is left out: %s", error.what());
        }
    }
    return intact;
}

/// Reads the payload of an answer that holds one. Throws RecordError when nothing in it can be read.
template <Record Item> ListPage<Item> readListPage(const QJsonObject &json)
{
    const QJsonArray records = json.value("list").toArray();
    const QList<Item> items = readIntactRecords<Item>(records);
    if (items.isEmpty() && !records.isEmpty())
        throw RecordError("nothing in the list can be read");
    std::optional<int> total;
    takeFitting(json.value("total"), total);
    if (total == 0 && !items.isEmpty()) // nobody has counted them
        total.reset();
    return {items, total};
}
