#pragma once

#include "coloring/game/Challenges.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"

/// Those who have coloured a work in the shortest time.
class ChallengeLeaders : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId READ artworkId WRITE setArtworkId NOTIFY artworkChanged REQUIRED)
    Q_PROPERTY(int most MEMBER m_most)
    /// Each a LeaderboardEntry.
    Q_PROPERTY(LoadedValue *list READ list CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    qint64 artworkId() const { return m_artworkId; }
    void setArtworkId(qint64 id);
    LoadedValue *list() { return &m_list; }
    /// Opens the homepage of one of them.
    Q_INVOKABLE void visit(const LeaderboardEntry &leader) const;

signals:
    void artworkChanged();

private:
    qint64 m_artworkId = 0;
    int m_most = 20;
    LoadedValue m_list{[this] { return shared<Challenges>().leaderboard(m_artworkId, m_most); }};
};
