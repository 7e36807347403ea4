/*
 * Reads a chart photo into cells, lets the user correct its colours and turns it into a document.
 * open() stores the photo and starts the reading, which checks the balance, extracts the chart,
 * shows it and only then asks for payment. A later retry() with a result at hand goes straight to
 * the payment. Corrections change the result and its colour rows together, and handOver() builds
 * the pattern from that result.
 */
#include "ChartExtraction.h"

#include "api/client/HttpClient.h"
#include "api/credits/Credits.h"
#include "components/texts/LanguageController.h"
#include "creation/charts/ChartPayment.h"
#include "editor/document/NewDocument.h"

ChartColorRows::ChartColorRows(QObject *parent)
    : ListRows([](const QVariant &item) { return item.toMap()["code"].toString(); }, parent)
{
}

void ChartColorRows::show(const ChartExtractResult &chart)
{
    const auto counts = countChartColors(chart);
    QVariantList rows;
    for (const PixelColor &color : chart.palette) {
        QVariantMap row = FieldForm<PixelColor>::show(color).toMap();
        row["count"] = counts[color.code].cells;
        row["lowConfidence"] = counts[color.code].lowConfidence;
        rows += row;
    }
    showAll(rows);
}

void ChartExtraction::classBegin()
{
    CreationPage::classBegin();
    // Asks only between a successful reading and the handover, when leaving would lose the result.
    askBeforeLosing([this] { return isRead() && !m_isHandedOver ? "chartExtractLeaveHint" : ""; });
}

int ChartExtraction::lowConfidence() const
{
    return int(std::ranges::count_if(m_result.cells, &ChartCell::lowConfidence));
}

QVariantList ChartExtraction::palette() const
{
    QVariantList palette;
    for (const PixelColor &color : m_photo.palette)
        palette += FieldForm<PixelColor>::show(color);
    return palette;
}

void ChartExtraction::open(const ImageToPixelInput &photo)
{
    m_photo = photo;
    emit changed();
    retry();
}

void ChartExtraction::retry(QSize size)
{
    reading->run([=, this] { return readAndPay(size); });
}

QCoro::Task<> ChartExtraction::readAndPay(QSize size)
{
    const QPointer self(this);
    // If the payment failed, the result is still there, so another try neither reads the photo
    // again nor discards corrected colours.
    if (!isRead()) {
        m_progress = {};
        emit progressed();
        co_await checkBalance();
        if (!self || !isOpen())
            co_return;
        // Holds a QPointer instead of this, since progress may be reported after the page is gone.
        const auto report = [self](const ChartExtractProgress &progress) {
            if (!self)
                return;
            self->m_progress = progress;
            emit self->progressed();
        };
        ChartExtractResult result = co_await shared<ChartReader>().extractChart(m_photo, size, report);
        // Whoever closes the page during the reading gets no result, and the payment below is not
        // reached.
        if (!self || !isOpen())
            co_return;
        m_result = std::move(result);
        m_colors.show(m_result);
        emit changed();
    }
    // The reference is made once for this object, so repeated tries to pay all carry the same one.
    const qint64 cost = co_await consumeChartExtractCredits(shared<HttpClient>(), shared<Credits>(), m_reference);
    if (self && isOpen() && cost > 0)
        tell("chartExtractCharged", {{"count", cost}});
}

QCoro::Task<> ChartExtraction::checkBalance()
{
    CreditBalance credits;
    try {
        // A balance that cannot be fetched does not stop the reading; only a known one below 1
        // does, except for the role "admin".
        credits = co_await shared<Credits>().fetchBalance();
    } catch (const Failure &) {
        co_return; // the payment will show whether there are enough
    }
    if (credits.balance < 1 && credits.role != "admin")
        throw Failure("no credits to read a chart with", "apiCreditInsufficient");
}

void ChartExtraction::replaceColor(const QString &oldCode, const QString &newCode)
{
    // Only beads from the palette of the photo can be chosen, and an unknown code changes nothing.
    const auto chosen = std::ranges::find(m_photo.palette, newCode, &PixelColor::code);
    if (chosen == m_photo.palette.end())
        return;
    replaceChartColor(m_result, oldCode, *chosen);
    m_colors.show(m_result);
    emit changed();
}

PatternDocument ChartExtraction::handOver(const QString &name)
{
    const QSize size(m_result.columns, m_result.rows);
    PatternDocument document = newDocument(name, size, m_result.palette, shared<LanguageController>());
    // Relies on newDocument() giving at least one frame with one layer, as first() must not be
    // called on an empty list.
    LayerCells &pixels = document.frames.first().layers.first().pixels;
    for (const ChartCell &cell : std::as_const(m_result.cells))
        pixels.set(cell.column, cell.row, cell.code);
    document.noteBeads(m_photo.brandKey);
    // From here on the page can close without the question set up in classBegin().
    m_isHandedOver = true;
    return document;
}
