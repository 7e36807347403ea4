#pragma once

#include "api/client/AnsweredList.h"
#include "api/client/HttpClient.h"
#include "core/record/ListPage.h"

/// What the answer to a question for one record holds. Without anything in it, it is none.
inline QJsonObject foundIn(const QJsonObject &answer)
{
    if (answer.isEmpty())
        throw ApiException(-1, "apiInvalidResponse");
    return answer;
}

/// Asks for one page of a list, counted from 1: fetchPage<Announcement>(client, ApiPath::appAnnouncements, 1, 20).
template <Record Item>
QCoro::Task<ListPage<Item>> fetchPage(HttpClient &client, RequestPath path, int page, int pageSize, Query query = {})
{
    query += {{"page", page}, {"pageSize", pageSize}};
    const QJsonObject answer = co_await client.getApi(path, query);
    co_return readListPage<Item>(listIn(answer));
}

/// Asks for a list that comes as a whole.
template <Record Item> QCoro::Task<QList<Item>> fetchList(HttpClient &client, RequestPath path, Query query = {})
{
    const QJsonObject answer = co_await client.getApi(path, query);
    co_return readIntactRecords<Item>(listIn(answer)["list"].toArray());
}
