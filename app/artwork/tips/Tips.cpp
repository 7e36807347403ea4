/*
 * Reads the tips of works and sends new ones so that a lost answer doesn't make anyone pay twice.
 * send() first settles a tip noted earlier for this user and work, then pays the new wish. pay()
 * notes the tip in the preferences before it posts, and removes the note once the outcome is
 * certain. The request id links note and request, and also tells the note's age.
 */
#include "Tips.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "core/settings/KeptRecords.h"

#include <QPointer>

static constexpr Endpoint<1> information{"/api/tip/artwork/*", Authentication::optional};
static constexpr Endpoint<1> list{"/api/tip/artwork/*/list", Authentication::optional};
static constexpr Endpoint<1> sending{"/api/tip/artwork/*"};

Tips::Tips(HttpClient &client, AuthNotifier &auth, Credits &credits, Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_auth(auth)
    , m_credits(credits)
    , m_preferences(preferences)
{
    // Another user has other limits and notes, so whoever follows this object must load anew.
    connect(&auth, &AuthNotifier::userChanged, this, &Tips::changed);
}

QCoro::Task<TipInfo> Tips::fetchInfo(qint64 artworkId)
{
    co_return readRecord<TipInfo>(co_await m_client.getApi(information.of({artworkId})));
}

QCoro::Task<QList<Tip>> Tips::fetchLatest(qint64 artworkId)
{
    co_return (co_await fetchPage<Tip>(m_client, list.of({artworkId}), 1, 20)).items;
}

QCoro::Task<QList<TipLeader>> Tips::fetchLeaders(qint64 artworkId, int most)
{
    const Query query{{"type", "artwork"}, {"period", "all"}, {"limit", most}, {"artworkId", artworkId}};
    return fetchList<TipLeader>(m_client, ApiPath::tipLeaderboard, query);
}

QString Tips::keyOf(qint64 artworkId) const
{
    // Holds user and work, so that nobody meets the unanswered tip of another account.
    return QString("unanswered_tip_%1_%2").arg(m_auth.uuid().toString()).arg(artworkId);
}

static std::chrono::microseconds presentTime()
{
    return std::chrono::duration_cast<std::chrono::microseconds>(std::chrono::system_clock::now().time_since_epoch());
}

std::optional<PendingTip> Tips::pending(const QString &key) const
{
    const auto tip = keptRecord<PendingTip>(m_preferences, key);
    // A damaged note is handed on as it is, for send() to deal with; without an id it has no age
    // to check.
    if (!tip || tip->requestId.isEmpty())
        return tip;
    // Whoever gives on another day means another tip.
    const std::chrono::microseconds sent(tip->requestId.toLongLong());
    // The id is the time of the first sending, so a note sent 25 hours ago counts as none, and one
    // sent 23 hours ago is repeated.
    return sent < presentTime() - std::chrono::hours(24) ? std::nullopt : tip;
}

std::optional<TipWish> Tips::unanswered(qint64 artworkId) const
{
    const auto tip = pending(keyOf(artworkId));
    return tip && !tip->requestId.isEmpty() ? std::optional(tip->wish) : std::nullopt;
}

QCoro::Task<> Tips::pay(qint64 artworkId, PendingTip tip)
{
    const QPointer self(this);
    const QString key = keyOf(artworkId);
    const auto isNoted = [&] { return pending(key).value_or(PendingTip()).requestId == tip.requestId; };
    // Must be read before the note is stored, as afterwards it would be true for a first try too.
    const bool isSentAgain = isNoted();
    // Stored before posting, so the id survives if the program ends during the request. If storing
    // throws, nothing is sent.
    m_preferences.storeOrThrow(key, recordText(tip));
    const auto renewed = m_credits.renewAfterwards();
    const auto forget = [&] {
        // Compares the id again, as the note under this key may belong to another tip by now.
        if (self && isNoted())
            m_preferences.removeNow(key);
    };
    const QJsonObject body{{"amount", tip.wish.amount},
                           {"message", tip.wish.message},
                           {"anonymous", tip.wish.isAnonymous},
                           {"clientRequestId", tip.requestId}};
    try {
        co_await m_client.postApi(sending.of({artworkId}), body);
    } catch (const ApiException &error) {
        // Whoever is signed out does not hear what became of an earlier try.
        if (isSentAgain ? error.isRefusal() : !isAnswerLost(error))
            forget();
        throw;
    }
    forget();
    if (self)
        emit changed();
}

QCoro::Task<TipWish> Tips::send(qint64 artworkId, TipWish wish)
{
    const QPointer self(this);
    const QString key = keyOf(artworkId);
    if (const auto earlier = pending(key)) {
        if (earlier->requestId.isEmpty()) { // the server would take it for another one
            // With the note removed, the next call goes out as a new tip.
            m_preferences.removeNow(key);
            throw Failure("nobody knows whether an earlier tip was paid", "tipEarlierUnclear");
        }
        try {
            co_await pay(artworkId, *earlier);
            co_return earlier->wish;
        } catch (const ApiException &error) {
            // Goes on to the new wish only when the earlier tip was refused and differed from it.
            // If both are the same, the refusal is the answer; after other errors the earlier tip
            // may still be open.
            if (!error.isRefusal() || earlier->wish == wish || !self)
                throw;
        }
    }
    // The time in microseconds serves as the id, which pending() later reads back as the age.
    co_await pay(artworkId, {wish, QString::number(presentTime().count())});
    co_return wish;
}
