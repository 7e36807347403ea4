#include "ColoringResults.h"

#include "api/challenges/Challenges.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/SavedGame.h"
#include "coloring/records/ColoringRecords.h"

#include <QPointer>

ColoringResults::ColoringResults(ColoringRecords &records, Challenges &challenges, const AuthNotifier &auth)
    : m_records(records)
    , m_challenges(challenges)
    , m_auth(auth)
{
}

/// The finished picture of a work, if it is part of a challenge of this user.
static std::optional<ColoringRecord> waitingResult(Connection &connection, qint64 artworkId, const QString &user)
{
    const std::optional<StoredColoring> picture = finishedColoring(connection, artworkId);
    if (!picture || !picture->challengeId)
        return {};
    const std::optional<ColoringPuzzle> puzzle = readPuzzle(picture->progressData.toUtf8());
    return puzzle && puzzle->challengeUser == user ? std::optional<ColoringRecord>(*picture) : std::nullopt;
}

QCoro::Task<std::optional<ColoringRecord>> ColoringResults::findWaiting(qint64 artworkId)
{
    const std::optional<UserProfile> user = m_auth.state().user;
    if (!user || m_sent.contains(artworkId))
        co_return std::nullopt;
    co_return co_await m_records.read(waitingResult, artworkId, user->userUuid);
}

QCoro::Task<> ColoringResults::send(ColoringRecord record)
{
    constexpr int isSignedOut = 401;
    const QPointer self(this);
    m_sent += record.artworkId;
    const auto arrived = qScopeGuard([&] {
        if (self)
            m_sent.remove(record.artworkId);
    });
    std::exception_ptr refusal;
    try {
        co_await m_challenges.complete(record.artworkId, record.challengeId.value_or(0), record.durationSeconds);
    } catch (const ApiException &error) {
        if (isAnswerLost(error) || error.code() == isSignedOut)
            throw;
        refusal = std::current_exception();
    }
    if (self)
        co_await skip(record);
    if (refusal)
        std::rethrow_exception(refusal);
}

QCoro::Task<> ColoringResults::skip(ColoringRecord record) { return m_records.change(endChallenge, record); }
