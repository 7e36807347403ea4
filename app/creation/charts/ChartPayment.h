#pragma once

#include <QCoro/QCoroTask>

class Credits;
class HttpClient;

/// Pays for a chart that was read, and answers what it cost. Called again with the same reference after a failure, it
/// pays only if the first payment never arrived.
[[nodiscard]] QCoro::Task<qint64> consumeChartExtractCredits(HttpClient &client, Credits &credits, QString reference);
