/*
 * Asks the server for the subsidy figures and reads them into a SubsidyStats.
 */
#include "Subsidies.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

QCoro::Task<SubsidyStats> Subsidies::fetch()
{
    co_return readRecord<SubsidyStats>(co_await shared<HttpClient>().getApi(ApiPath::creditManageSubsidyStats));
}
