/*
 * Charges credits for a chart under the caller's reference, and gives the client a way to look
 * that payment up in the transaction history by the same reference.
 */
#include "ChartPayment.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/credits/Credits.h"

static const QString scene = QStringLiteral("chart_extract");

/// What was paid for it, if the history knows.
static QCoro::Task<QJsonArray> findPayment(Credits &credits, QString reference)
{
    const CreditTransactionPage page = co_await credits.fetchTransactions(1);
    for (const CreditTransaction &transaction : page.list) {
        if (transaction.scene == scene && transaction.refId == reference)
            co_return QJsonArray{QJsonObject{{"cost", transaction.amount}}};
    }
    // Empty when no transaction of this scene carries the reference.
    co_return {};
}

QCoro::Task<qint64> consumeChartExtractCredits(HttpClient &client, Credits &credits, QString reference)
{
    // Lives until the coroutine ends, also when the request throws.
    const auto renewed = credits.renewAfterwards();
    const QJsonObject answer = co_await client.postOnce(
        ApiPath::creditConsume, {{"scene", scene}, {"refId", reference}},
        [&credits, reference](const QJsonObject &) { return findPayment(credits, reference); });
    co_return valueIn<qint64>(answer, "cost");
}
