#include "ServiceDashboard.h"

#include "api/client/HttpClient.h"

static constexpr Endpoint dashboard{"/api/track/manage/dashboard"};

QCoro::Task<DashboardFigures> ServiceDashboard::fetch()
{
    co_return readRecord<DashboardFigures>(co_await shared<HttpClient>().getApi(dashboard, {{"days", m_days}}));
}

void ServiceDashboard::lookBack(int days)
{
    m_days = days;
    emit daysChanged();
    m_figures.forget(); // those of other days would look like these
}
