#pragma once

#include "standin/server/Request.h"

#include <QJsonArray>

namespace standin {

/// The part of a list that a request asks for, as the server sends it.
inline QJsonObject pageOf(const QJsonArray &all, const Request &request)
{
    const qsizetype pageSize = request.number("pageSize", 20);
    const qsizetype first = (request.number("page", 1) - 1) * pageSize;
    QJsonArray list;
    for (qsizetype place = first; place < std::min(first + pageSize, all.size()); ++place)
        list += all[place];
    return {{"list", list}, {"total", all.size()}};
}

/// A page where showing all of them would take long.
template <class Item, class Show> QJsonObject pageOf(const QList<Item> &all, const Request &request, const Show &show)
{
    const qsizetype pageSize = request.number("pageSize", 20);
    QJsonArray list;
    for (const Item &item : all.mid((request.number("page", 1) - 1) * pageSize, pageSize))
        list += show(item);
    return {{"list", list}, {"total", all.size()}};
}

/// A page whose list has another name, as some have.
inline QJsonObject withListNamed(const QString &name, QJsonObject page)
{
    page[name] = page.take("list");
    return page;
}

} // namespace standin
