#include "Tips.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"

#include <QPointer>
#include <QScopeGuard>

static constexpr Endpoint<1> information{"/api/tip/artwork/*", Authentication::optional};
static constexpr Endpoint<1> list{"/api/tip/artwork/*/list", Authentication::optional};
static constexpr Endpoint<1> sending{"/api/tip/artwork/*"};

Tips::Tips(HttpClient &client, AuthNotifier &auth, Credits &credits, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_credits(credits)
{
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        m_pending.clear();
        emit changed();
    });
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
    const QPointer self(this);
    PendingTip &pending = m_pending[artworkId];
    if (pending.requestId.isEmpty() || pending.wish != wish) {
        const auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
        const auto time = std::chrono::duration_cast<std::chrono::microseconds>(sinceEpoch).count();
        pending = {wish, QString::number(time)};
    }
    const QString requestId = pending.requestId;
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_credits.renew(); // also after a lost answer
    });
    const QJsonObject body{{"amount", wish.amount},
                           {"message", wish.message},
                           {"anonymous", wish.isAnonymous},
                           {"clientRequestId", requestId}};
    co_await m_client.postApi(sending.of({artworkId}), body);
    if (!self)
        co_return;
    if (m_pending.value(artworkId).requestId == requestId)
        m_pending.remove(artworkId);
    emit changed();
}
