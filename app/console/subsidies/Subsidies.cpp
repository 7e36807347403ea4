#include "Subsidies.h"

#include "api/client/HttpClient.h"

static constexpr Endpoint statistics{"/api/credit/manage/subsidy-stats"};

QCoro::Task<SubsidyStats> Subsidies::fetch()
{
    co_return readRecord<SubsidyStats>(co_await shared<HttpClient>().getApi(statistics));
}
