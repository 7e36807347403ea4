#pragma once

#include "core/record/Record.h"

/// A part of a long list.
template <class Item> struct ListPage {
    QList<Item> items;
    /// How many items the whole list has, if that is known.
    std::optional<int> total;
};

/// Reads the payload of an answer that holds one.
template <Record Item> ListPage<Item> readListPage(const QJsonObject &json)
{
    const QJsonValue total = json.value("total");
    return {FieldForm<QList<Item>>::read(json.value("list").toArray()),
            total.isDouble() ? std::optional(FieldForm<int>::read(total)) : std::nullopt};
}
