#pragma once

#include "coloring/game/Challenges.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"
#include "core/tasks/Logged.h"

/// Those who have coloured a work in the shortest time.
class ChallengeLeaders : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId READ artworkId WRITE setArtworkId NOTIFY artworkChanged REQUIRED)
    Q_PROPERTY(int most MEMBER m_most)
    /// What the log calls the page.
    Q_PROPERTY(QString page MEMBER m_page REQUIRED)
    /// Each a LeaderboardEntry.
    Q_PROPERTY(LoadedValue *list READ list CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    qint64 artworkId() const { return m_artworkId; }
    void setArtworkId(qint64 id);
    LoadedValue *list() { return &m_list; }
    /// Opens the homepage of one of them.
    Q_INVOKABLE void visit(const LeaderboardEntry &leader);

signals:
    void artworkChanged();

private:
    qint64 m_artworkId = 0;
    int m_most = 20;
    QString m_page;
    LoadedValue m_list{[this] {
        return logged('[' + m_page + "] 排行榜加载失败:", shared<Challenges>().leaderboard(m_artworkId, m_most));
    }};
    PageAction *const m_visiting = new PageAction(this);
};
