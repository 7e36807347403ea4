#pragma once

#include "core/record/Record.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Artworks;
class HttpClient;

/// An attempt to colour a work, as the server lets it begin.
struct ChallengeStart {
    Q_GADGET
    /// Of the project, which comes with it at no charge.
    FIELD(QString, fileUrl)
    FIELD(qint64, fileSize)
    FIELD(std::optional<QString>, coloringPreviewUrl)
    FIELD(std::optional<int>, coloringDifficulty)
    FIELD(std::optional<qint64>, challengeId)
    FIELD(std::optional<int>, attemptNo)
};

/// The best attempt of somebody.
struct LeaderboardEntry {
    Q_GADGET
    FIELD(int, rank)
    FIELD(QString, userUuid)
    FIELD(QString, nickname)
    FIELD(std::optional<QString>, avatar)
    FIELD(qint64, bestDurationSeconds)

    bool operator==(const LeaderboardEntry &) const = default;
};

/// Who colours a published work in the shortest time. All are counted from their own starts.
class Challenges : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    Challenges(HttpClient &client, Artworks &artworks, QObject *parent = nullptr);

    /// A new attempt of whoever is signed in.
    [[nodiscard]] QCoro::Task<ChallengeStart> start(qint64 artworkId);
    /// Lists and pages hear of the result through Artworks. An attempt of less than a second has no duration.
    [[nodiscard]] QCoro::Task<> complete(qint64 artworkId, qint64 challengeId, qint64 seconds);
    /// The fastest first.
    [[nodiscard]] QCoro::Task<QList<LeaderboardEntry>> leaderboard(qint64 artworkId, int most = 20);

private:
    HttpClient &m_client;
    Artworks &m_artworks;
};
