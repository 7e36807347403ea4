/*
 * Opens the dialog for a report on something the AI has made. A picture is uploaded first, and its
 * address goes into the report as evidence.
 */
#include "AiContentReport.h"

#include "api/client/HttpClient.h"
#include "api/uploads/FileUpload.h"
#include "components/layers/Layers.h"
#include "core/pictures/PngFile.h"
#include "core/tasks/Attempt.h"

static QCoro::Task<QString> upload(HttpClient &client, QImage picture)
{
    // The report matters more than its picture: a Failure ends here, and the empty address lets
    // the dialog open without evidence.
    try {
        const PhotoImage stored = co_await uploadFile(client, pngOf(picture), "ai-report.png", "other");
        co_return stored.url;
    } catch (const Failure &failure) {
        qInfo("A report goes without its picture: %s", failure.what());
    }
    co_return {};
}

void AiContentReport::open(const QImage &picture)
{
    if (picture.isNull())
        return openAt();
    opening->run([=, this] { return upload(shared<HttpClient>(), picture); },
                 [this](const QString &address) { openAt(address); });
}

void AiContentReport::openAt(const QString &address)
{
    // Without an address the evidence is an empty list, not a list with an empty text.
    const QVariantMap report{{"targetType", "aiContent"},
                             {"targetId", QDateTime::currentMSecsSinceEpoch()},
                             {"evidence", address.isEmpty() ? QStringList() : QStringList(address)}};
    runAlone(attempt(shared<Layers>().ask("Tessellane.Community/ReportDialog", report)));
}
