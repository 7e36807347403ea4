/*
 * Loads the usage figures for the chosen number of days; fetch() reads m_days, so lookBack() sets
 * it before forgetting the old figures.
 */
#include "ServiceDashboard.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

QCoro::Task<DashboardFigures> ServiceDashboard::fetch()
{
    co_return readRecord<DashboardFigures>(
        co_await shared<HttpClient>().getApi(ApiPath::trackManageDashboard, {{"days", m_days}}));
}

void ServiceDashboard::lookBack(int days)
{
    m_days = days;
    emit daysChanged();
    m_figures.forget(); // those of other days would look like these
}
