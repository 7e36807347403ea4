/*
 * Asks the server to start an attempt at a work, tells it of the end of one and fetches the
 * fastest players. The id of the artwork takes the place of the star in each endpoint. A caller of
 * start must look for the challengeId, which can be absent from the answer.
 */
#include "Challenges.h"

#include "api/artworks/Artworks.h"
#include "api/client/HttpClient.h"
#include "core/tasks/Attempt.h"
#include "core/tasks/Logged.h"

static constexpr Endpoint<1> starting{"/api/artwork/*/coloring/challenge/start"};
static constexpr Endpoint<1> completion{"/api/artwork/*/coloring/challenge/complete"};
static constexpr Endpoint<1> leaders{"/api/artwork/*/coloring/challenge/leaderboard", Authentication::optional};

Challenges::Challenges(HttpClient &client, Artworks &artworks, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_artworks(artworks)
{
}

QCoro::Task<ChallengeStart> Challenges::start(qint64 artworkId)
{
    co_return readRecord<ChallengeStart>(
        co_await logged("[ColoringWorkspace] challenge/start 失败:", m_client.postApi(starting.of({artworkId}))));
}

QCoro::Task<> Challenges::complete(qint64 artworkId, qint64 challengeId, qint64 seconds)
{
    const QPointer self(this);
    QJsonObject body{{"challenge_id", challengeId}};
    // With 0 seconds the field is left out altogether, not sent as 0.
    if (seconds > 0)
        body["duration_seconds"] = seconds;
    co_await logged("[ColoringWorkspace] challenge/complete 失败:", m_client.postApi(completion.of({artworkId}), body));
    // Only after the server has answered, or the artwork would be fetched without the new result.
    // The fetch is not waited for, and needs a member, hence the look at self.
    if (self)
        runAlone(attempt(m_artworks.fetchArtwork(artworkId)));
}

QCoro::Task<QList<LeaderboardEntry>> Challenges::leaderboard(qint64 artworkId, int most)
{
    const QJsonObject answer = co_await m_client.getApi(leaders.of({artworkId}), {{"limit", most}});
    co_return readIntactRecords<LeaderboardEntry>(answer["list"].toArray());
}
