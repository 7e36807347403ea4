/*
 * Keeps the texts about works in the preferences and has new ones written by a model on the
 * server. A call of write() marks the work in m_writing and starts a request that runs by itself.
 * Its end stores the text or tells the failure, clears the mark and emits changed, upon which
 * listeners read find() and isWriting() anew.
 */
#include "PromoCopies.h"

#include "api/address/ApiPath.h"
#include "api/artworks/ArtworkSummary.h"
#include "api/client/HttpClient.h"
#include "api/credits/Credits.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "core/failure/Failure.h"
#include "core/record/RecordText.h"
#include "core/settings/Preferences.h"

PromoCopies::PromoCopies(HttpClient &client, Credits &credits, Preferences &preferences, Layers &layers)
    : m_client(client)
    , m_credits(credits)
    , m_preferences(preferences)
    , m_layers(layers)
{
}

// Work 42 has the entry "promo_ai_copy_42". Texts are stored and found by this name, so another
// form would lose those already paid for.
static QString entryOf(qint64 artworkId) { return "promo_ai_copy_" + QString::number(artworkId); }

std::optional<PromoCopy> PromoCopies::find(qint64 artworkId) const
{
    const QString entry = entryOf(artworkId);
    QStringList text = m_preferences.texts(entry);
    if (text.isEmpty())
        text = m_preferences.file()->read()[entry]; // another program may have paid for it
    const auto copy = recordIn<PromoCopy>(text.value(0));
    // A text that cannot be read or lacks its title or body counts as none.
    return copy && copy->isComplete() ? copy : std::nullopt;
}

void PromoCopies::store(qint64 artworkId, const PromoCopy &copy)
{
    QJsonObject entry = writeRecord(copy);
    entry["time"] = QDateTime::currentMSecsSinceEpoch();
    m_preferences.store(entryOf(artworkId), QString::fromUtf8(writeJson(entry)));
}

void PromoCopies::write(const ArtworkSummary &artwork)
{
    // A second request for the same work would be paid for as well.
    if (isWriting(artwork.id))
        return;
    if (artwork.previewUrl.value_or(QString()).isEmpty()) { // the model has nothing to look at
        store(artwork.id, fallbackPromoCopy(artwork));
        emit changed(artwork.id);
        return;
    }
    // Marked before the signal and the request, so listeners already see the writing as under way.
    m_writing += artwork.id;
    emit changed(artwork.id);
    runAlone(request(artwork));
}

QCoro::Task<> PromoCopies::request(ArtworkSummary artwork)
{
    // The work is held by value, since the request goes on after write() has returned.
    const QPointer self(this);
    std::optional<Failure> failure;
    try {
        const PromoCopy copy = co_await generate(artwork);
        if (!self)
            co_return;
        // Must be asked before the storing, after which there would be a text in any case. Only a
        // replaced text is announced.
        const bool isNew = !find(artwork.id);
        store(artwork.id, copy);
        if (!isNew)
            m_layers.tell("promoKitCopyRenewed");
    } catch (const Failure &caught) {
        // Kept for later, so that success and failure share the steps below.
        failure = caught;
    }
    if (!self)
        co_return;
    m_credits.renew();
    // Unmarked before the signal, or listeners would still find the writing under way.
    m_writing -= artwork.id;
    emit changed(artwork.id);
    if (failure)
        tellFailure(m_layers, *failure, "promoKitCopyFailed");
}

QCoro::Task<PromoCopy> PromoCopies::generate(ArtworkSummary artwork)
{
    // The address is read without a check, as write() lets only works with a preview come this
    // far.
    const QJsonObject question{{"imageUrl", *artwork.previewUrl}, {"prompt", promoCopyPrompt(artwork)}};
    // A model takes its time, and what it has written cannot be fetched again.
    const QJsonObject answer = co_await m_client.sendWritten("POST", ApiPath::visionAnalyze, {{writeJson(question)}});
    const PromoCopy copy = parsePromoCopy(answer["content"].toString());
    // Thrown before anything is stored, so an unusable answer leaves the old text in place.
    if (!copy.isComplete())
        throw Failure("the model has not kept to the form of a post", "promoKitCopyUnusable");
    co_return copy;
}
