#pragma once

#include "community/reports/Report.h"

#include <QCoro/QCoroTask>

class HttpClient;

/// Tells the moderators of what breaks the rules.
class Reports {
public:
    explicit Reports(HttpClient &client)
        : m_client(client)
    {
    }

    /// May be none.
    [[nodiscard]] QCoro::Task<QList<ReportReason>> fetchReasons();
    [[nodiscard]] QCoro::Task<> submit(Report report);

private:
    HttpClient &m_client;
};
