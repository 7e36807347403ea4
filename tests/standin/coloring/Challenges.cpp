/*
 * Keeps the attempts of players at colouring artworks and derives best times, counts and ranks
 * from that one list whenever they are asked for. A start adds an attempt without a time; its
 * completion, which names the id from the start, fills the time in. bestAttempts() feeds both the
 * leaderboard and the marks that count() adds to the summaries of Artworks.
 */
#include "Challenges.h"

#include "standin/server/Pages.h"

namespace standin {

Challenges::Challenges(PathServer &server, Accounts &accounts, Artworks &artworks)
    : m_server(server)
    , m_accounts(accounts)
    , m_artworks(artworks)
{
    // The lambda keeps a pointer to this object, which must therefore live as long as artworks
    // makes summaries.
    artworks.marks += [this](const Artworks::Work &work, const QString &viewer, QJsonObject &summary) {
        count(work, viewer, summary);
    };
    answerPlayers(server);
    answerLists(server);
}

/// Small pictures are easy.
static int difficultyOf(const Artworks::Work &work)
{
    const int beads = work.summary["total_beads"].toInt();
    // 199 beads give 1, 200 give 2, 600 give 3 and 1500 give 4; a work without total_beads counts
    // as 0 beads and gets 1.
    return beads < 200 ? 1 : beads < 600 ? 2 : beads < 1500 ? 3 : 4;
}

QString Challenges::projectOf(const Artworks::Work &work) const
{
    return work.projectAddress.value_or(m_server.address() + "/files/projects/" + QString::number(work.id()));
}

// Attempts without a time are left out. A player with 90, 70 and 70 seconds is listed once, with
// the earlier attempt of 70, because only a shorter time replaces the one before. Players with
// equal times come in the order of their uuids: the map sorts by them and the stable sort keeps
// that.
QList<Challenges::Attempt> Challenges::bestAttempts(qint64 artworkId) const
{
    QMap<QString, Attempt> best;
    for (const Attempt &attempt : attempts) {
        if (attempt.artworkId != artworkId || !attempt.seconds)
            continue;
        const auto before = best.constFind(attempt.player);
        if (before == best.cend() || *attempt.seconds < *before->seconds)
            best[attempt.player] = attempt;
    }
    QList<Attempt> order = best.values();
    std::ranges::stable_sort(order, std::less(), [](const Attempt &attempt) { return *attempt.seconds; });
    return order;
}

void Challenges::count(const Artworks::Work &work, const QString &viewer, QJsonObject &summary) const
{
    const QList<Attempt> best = bestAttempts(work.id());
    const auto own = std::ranges::find(best, viewer, &Attempt::player);
    // Unlike best, this includes unfinished attempts: after two starts and one result of 80
    // seconds, the viewer has two attempts, a completed challenge and a best time of 80.
    const auto number = std::ranges::count_if(
        attempts, [&](const Attempt &attempt) { return attempt.artworkId == work.id() && attempt.player == viewer; });
    summary["coloring_difficulty"] = difficultyOf(work);
    summary["coloring_count"] = best.size();
    summary["is_challenged"] = number > 0;
    summary["challenge_attempt_count"] = number;
    summary["has_completed_challenge"] = own != best.end();
    summary["challenge_best_duration"] = own != best.end() ? QJsonValue(*own->seconds) : QJsonValue();
    if (!withheld.contains(work.id()))
        summary["project_json"] = projectOf(work);
}

void Challenges::answerPlayers(PathServer &server)
{
    server.answer("POST /api/artwork/*/coloring/challenge/start", [this](const Request &request) {
        const Account &player = m_accounts.of(request);
        const Artworks::Work &work = m_artworks.find(request.ids.first(), &player);
        // A work without allow_coloring may be coloured; where it is 0, only the owner may start.
        if (!work.summary["allow_coloring"].toInt(1) && work.owner != player.uuid())
            throw Refusal{60301};
        const auto before = std::ranges::count_if(attempts, [&](const Attempt &attempt) {
            return attempt.artworkId == work.id() && attempt.player == player.uuid();
        });
        // Ids count up from 1 as long as nothing is taken out of the list; the last value counts
        // only this player's attempts at this work.
        attempts += {attempts.size() + 1, work.id(), player.uuid(), int(before) + 1};
        return QJsonObject{{"file_url", projectOf(work)},
                           {"file_size", work.project.size()},
                           {"coloring_difficulty", difficultyOf(work)},
                           {"challenge_id", attempts.last().id},
                           {"attempt_no", attempts.last().number}};
    });
    server.answer("POST /api/artwork/*/coloring/challenge/complete", [this](const Request &request) {
        const Account &player = m_accounts.of(request);
        const auto attempt = std::ranges::find(attempts, request.json()["challenge_id"].toInteger(), &Attempt::id);
        // The end is tested first because the other two conditions read the attempt. A missing
        // challenge_id becomes 0 and finds nothing, as the ids given out start at 1.
        if (attempt == attempts.end() || attempt->artworkId != request.ids.first().toLongLong()
            || attempt->player != player.uuid())
            throw Refusal{60301, "not your challenge"};
        if (!attempt->seconds) // the first result counts
            attempt->seconds = request.json()["duration_seconds"].toInteger();
        return QJsonObject();
    });
}

void Challenges::answerLists(PathServer &server)
{
    server.answer("GET /api/artwork/*/coloring/challenge/leaderboard", [this](const Request &request) {
        QJsonArray leaders;
        for (const Attempt &attempt :
             bestAttempts(request.ids.first().toLongLong()).mid(0, request.number("limit", 20))) {
            // Each attempt needs a player whose account exists, because the result is used without
            // a test.
            const QJsonObject player = m_accounts.withUuid(attempt.player)->profile;
            leaders += QJsonObject{{"rank", leaders.size() + 1},
                                   {"user_uuid", attempt.player},
                                   {"nickname", player["nickname"]},
                                   {"avatar", player["avatar"]},
                                   {"best_duration_seconds", *attempt.seconds},
                                   {"best_attempt_no", attempt.number}};
        }
        return leaders;
    });
    server.answer("GET /api/artwork/coloring/list", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const int difficulty = request.number("difficulty", 0);
        QList<const Artworks::Work *> found;
        for (const Artworks::Work &work : std::as_const(m_artworks.works)) {
            if (work.summary["status"] == Artworks::normal && work.summary["allow_coloring"].toInt(1)
                && (difficulty == 0 || difficultyOf(work) == difficulty))
                found += &work;
        }
        return pageOf(found, request, [&](const Artworks::Work *work) { return m_artworks.summaryFor(*work, viewer); });
    });
}

} // namespace standin
