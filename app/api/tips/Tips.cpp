/*
 * Reads the tips of works and sends new ones in such a way that a repeated tip carries the same
 * request id. Before it posts, send stores the wish with its id in the preferences, and it removes
 * the entry once the server has answered. A retry of the same wish within a day finds that entry
 * and posts the same id again. A confirmed tip and a change of user both emit changed.
 */
#include "Tips.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "core/json/JsonText.h"
#include "core/settings/Preferences.h"

#include <QPointer>
#include <QScopeGuard>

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
    const QJsonObject answer = co_await m_client.getApi(ApiPath::tipLeaderboard, query);
    co_return readIntactRecords<TipLeader>(answer["list"].toArray());
}

QCoro::Task<> Tips::send(qint64 artworkId, TipWish wish)
{
    using std::chrono::microseconds;
    const QPointer self(this);
    const std::optional<UserProfile> &user = m_auth.state().user;
    // Each user has an entry of his own for each work, so one user's retry does not pick up the id
    // of another.
    const QString key = QString("unanswered_tip_%1_%2").arg(user ? user->userUuid : QString()).arg(artworkId);
    const auto now = std::chrono::duration_cast<microseconds>(std::chrono::system_clock::now().time_since_epoch());
    const auto kept = [this, key] {
        return readRecord<PendingTip>(parseJson(m_preferences.text(key).value_or("{}").toUtf8()).toObject());
    };
    // An empty request id reads as 0 microseconds, which is older than a day, so it leads to a new
    // one.
    PendingTip pending = kept();
    // Whoever gives the same on another day means another tip.
    if (pending.wish != wish || microseconds(pending.requestId.toLongLong()) < now - std::chrono::hours(24)) {
        // The id is the present time in microseconds; it names the tip and also tells its age in
        // the check above.
        pending = {wish, QString::number(now.count())};
        // Has to happen before the post, so that the id is still known if the program ends before
        // the answer comes.
        m_preferences.storeOrThrow(key, QString::fromUtf8(writeJson(writeRecord(pending))));
    }
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_credits.renew(); // also after a lost answer
    });
    const QJsonObject body{{"amount", wish.amount},
                           {"message", wish.message},
                           {"anonymous", wish.isAnonymous},
                           {"clientRequestId", pending.requestId}};
    // A failure here leaves the stored entry alone, and the next try sends the same id.
    co_await m_client.postApi(sending.of({artworkId}), body);
    if (!self)
        co_return;
    // Another wish for the same work may have replaced the entry during the request; that one must
    // stay for its own retry.
    if (kept().requestId == pending.requestId)
        m_preferences.remove(key);
    emit changed();
}
