/*
 * Reads the public configuration, and lists, searches and saves the settings of the service.
 * m_publicConfig holds the public part and gets it through fetchPublicConfig, while the settings
 * are asked for on each call and not kept here.
 */
#include "ConfigService.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

ConfigService::ConfigService(HttpClient &client, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_publicConfig([this] { return fetchPublicConfig(); })
{
}

QCoro::Task<PublicConfig> ConfigService::fetchPublicConfig()
{
    co_return readRecord<PublicConfig>(co_await m_client.getApi(ApiPath::publicConfig));
}

QCoro::Task<QList<ConfigEntry>> ConfigService::listConfigItems()
{
    return fetchList<ConfigEntry>(m_client, ApiPath::configManage);
}

QCoro::Task<QList<ConfigEntry>> ConfigService::searchConfigItems(QString keyword)
{
    return fetchList<ConfigEntry>(m_client, ApiPath::configManageSearch, {{"keyword", keyword}});
}

QCoro::Task<QList<ConfigEntry>> ConfigService::saveConfigItems(QJsonObject values)
{
    // Saving {"a": "1"} sends one item with the key "a" and the value "1".
    QJsonArray items;
    for (auto value = values.begin(); value != values.end(); ++value)
        items += QJsonObject{{"key", value.key()}, {"value", *value}};
    const QJsonObject answer = co_await m_client.putApi(ApiPath::configManage, {{"items", items}});
    co_return readIntactRecords<ConfigEntry>(listIn(answer)["list"].toArray());
}
