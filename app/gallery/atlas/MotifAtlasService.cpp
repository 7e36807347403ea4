/*
 * Reads the gallery of patterns from the server and pays for the use of one. Paying is guarded by
 * a note in the preferences, which holds the number of the latest payment before the try.
 * useMotifAsset() lets pay() write the note and removes it only after the pattern has been kept.
 * If that is interrupted, the next try compares the note with the current transactions before it
 * pays again.
 */
#include "MotifAtlasService.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "core/failure/Failure.h"
#include "core/settings/Preferences.h"

static constexpr Endpoint<1> variants{"/api/pixel/subjects/*/all-variants", Authentication::optional};
static constexpr Endpoint<1> use{"/api/pixel/assets/*/use"};

static constexpr int mostVariants = 400;
static constexpr int mostFound = 12;
/// In bytes. The pictures are tiny.
static constexpr qint64 largestPicture = 16 * 1024 * 1024;

MotifAtlasService::MotifAtlasService(HttpClient &client, Credits &credits, const AuthNotifier &auth,
                                     Preferences &preferences, const Session &session, const Deployment &deployment)
    : m_client(client)
    , m_credits(credits)
    , m_auth(auth)
    , m_preferences(preferences)
    , m_pictures(session, deployment)
{
}

QCoro::Task<ListPage<MotifSubject>> MotifAtlasService::fetchSubjectPage(int page, int pageSize)
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::motifSubjects, {{"limit", pageSize}, {"page", page}});
    auto subjects = readListPage<MotifSubject>(listIn(answer));
    if (!subjects.total) // then these are all
        subjects.total = int(subjects.items.size());
    co_return subjects;
}

QCoro::Task<QList<MotifAsset>> MotifAtlasService::fetchSubjectAssets(qint64 subjectId)
{
    return fetchList<MotifAsset>(m_client, variants.of({subjectId}), {{"limit", mostVariants}});
}

QCoro::Task<MotifSearchResult> MotifAtlasService::searchMotifs(QString text)
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::motifSearch, {{"q", text}, {"limit", mostFound}});
    co_return {readIntactRecords<MotifSubject>(answer["subjects"].toArray()),
               readIntactRecords<MotifAsset>(answer["items"].toArray())};
}

QCoro::Task<QByteArray> MotifAtlasService::fetchPicture(MotifAsset asset)
{
    // A picture that came with the record needs no download.
    if (!asset.imageBase64.isEmpty())
        co_return QByteArray::fromBase64(asset.imageBase64.toLatin1());
    co_return co_await m_pictures.fetch(asset.imageUrl, largestPicture);
}

QCoro::Task<qint64> MotifAtlasService::latestPayment()
{
    const CreditTransactionPage page = co_await m_credits.fetchTransactions(1);
    // Stays 0 when the fetched page has no such payment, which is below any positive transaction
    // number.
    qint64 latest = 0;
    for (const CreditTransaction &transaction : page.list) {
        if (transaction.scene == "motif_atlas_use" && transaction.type == CreditTransactionType::consume)
            latest = std::max(latest, transaction.id);
    }
    co_return latest;
}

QCoro::Task<> MotifAtlasService::useMotifAsset(qint64 assetId, std::function<QCoro::Task<>()> keep)
{
    // One note for each user and pattern, so tries for different patterns do not overwrite each
    // other's.
    const QString note = QString("motif_payment_%1_%2").arg(m_auth.uuid().toString()).arg(assetId);
    // Held here because the service may be gone after the waits below, while the note must still
    // be removed.
    const auto notes = m_preferences.file();
    co_await pay(assetId, note);
    if (keep)
        co_await keep();
    // Reached only when neither paying nor keeping has thrown. Otherwise the note stays, unless
    // pay() has removed it, and the next try can look first.
    notes->changeNow(note, std::nullopt);
}

QCoro::Task<> MotifAtlasService::pay(qint64 assetId, QString note)
{
    const QPointer self(this);
    const QVariant user = m_auth.uuid();
    const auto notes = m_preferences.file();
    const qint64 latest = co_await latestPayment();
    if (!self)
        throw Failure("the program ends before anything is paid");
    const Settings noted = notes->read(); // another program may have written it
    // If the note says 40 and the latest payment is now 41, the earlier try was paid and no second
    // request is sent. If it is still 40, paying goes on.
    if (noted.contains(note) && latest > noted[note].value(0).toLongLong())
        co_return; // an earlier try has come through
    // The note must be on disk before the request. Without it, a lost answer could lead to a
    // second payment, so nothing is paid when writing fails.
    if (!notes->changeNow(note, QStringList(QString::number(latest))))
        throw Failure("the notes of payments cannot be written", "settingsNotWritable");
    std::exception_ptr lost;
    try {
        co_await m_client.postApi(use.of({assetId}));
    } catch (const ApiException &error) {
        if (!isAnswerLost(error)) {
            // The server has answered with a refusal, so a note made just now is pointless. An
            // older one stays, since it belongs to an earlier try whose outcome may still be open.
            if (!noted.contains(note))
                notes->changeNow(note, std::nullopt);
            throw;
        }
        // Carried out of the handler, because C++ allows no co_await inside a catch block.
        lost = std::current_exception();
    }
    if (self)
        m_credits.renew();
    // After a lost answer, a payment newer than before means success, and the error is swallowed.
    // If the service is gone or the user has changed, that cannot be checked, so the error goes on
    // to the caller and the note remains.
    if (lost && (!self || m_auth.uuid() != user || co_await latestPayment() <= latest))
        std::rethrow_exception(lost);
}
