/*
 * Sends the results of challenges to the server and strikes them from the library once they are
 * settled. While send waits for the answer, the challenge is in m_sent and findWaiting leaves it
 * out; the changed signal at both ends tells listeners to ask again.
 */
#include "ColoringResults.h"

#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/Challenges.h"
#include "coloring/game/SavedGame.h"
#include "coloring/records/ColoringRecords.h"

#include <QPointer>

ColoringResults::ColoringResults(ColoringRecords &records, Challenges &challenges, const AuthNotifier &auth)
    : m_records(records)
    , m_challenges(challenges)
    , m_auth(auth)
{
    connect(&records, &ColoringRecords::changed, this, &ColoringResults::changed);
    connect(&auth, &AuthNotifier::userChanged, this, &ColoringResults::changed);
}

QCoro::Task<QList<ColoringResult>> ColoringResults::findWaiting(qint64 artworkId)
{
    const std::optional<UserProfile> user = m_auth.state().user;
    if (!user)
        co_return {};
    const QPointer self(this);
    QList<ColoringResult> results = co_await m_records.read(waitingResults, artworkId, user->userUuid);
    if (self)
        results.removeIf([this](const ColoringResult &result) { return m_sent.contains(result.challengeId); });
    co_return results;
}

QCoro::Task<> ColoringResults::send(ColoringResult result)
{
    constexpr int isSignedOut = 401;
    const QPointer self(this);
    m_sent += result.challengeId;
    emit changed();
    // Runs on return and on an exception alike, so a result that could not be delivered is offered
    // again by findWaiting.
    const auto arrived = qScopeGuard([&] {
        if (!self)
            return;
        m_sent.remove(result.challengeId);
        emit changed();
    });
    std::exception_ptr refusal;
    try {
        co_await m_challenges.complete(result.artworkId, result.challengeId, result.durationSeconds);
    } catch (const ApiException &error) {
        // With a lost answer or a user who is signed out, the result stays in the library for
        // another try.
        if (isAnswerLost(error) || error.code() == isSignedOut)
            throw;
        // Kept until skip has struck the result, since a coroutine cannot co_await inside a catch
        // block.
        refusal = std::current_exception();
    }
    if (self)
        co_await skip(result);
    if (refusal)
        std::rethrow_exception(refusal);
}

QCoro::Task<> ColoringResults::skip(ColoringResult result) { return m_records.change(endChallenge, result); }
