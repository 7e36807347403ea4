#include "ConfigService.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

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
