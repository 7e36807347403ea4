/*
 * Keeps the leaderboard of one work up to date and leads from an entry to that person's homepage.
 * A new best time for the shown work makes the list catch up, while another artworkId makes it
 * forget what it had.
 */
#include "ChallengeLeaders.h"

#include "api/artworks/Artworks.h"
#include "api/people/People.h"
#include "community/people/PeopleActions.h"
#include "components/navigation/StillHere.h"

void ChallengeLeaders::classBegin()
{
    PageObject::classBegin();
    // Told after each result of the user.
    connect(&shared<Artworks>(), &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (id == m_artworkId && values.contains("challenge_best_duration"))
            runAlone(m_list.catchUp());
    });
}

void ChallengeLeaders::setArtworkId(qint64 id)
{
    if (std::exchange(m_artworkId, id) == id)
        return;
    // Comes before the signal, so that whoever reacts to it does not meet the leaders of the
    // previous work.
    m_list.forget();
    emit artworkChanged();
}

void ChallengeLeaders::visit(const LeaderboardEntry &leader)
{
    // Made before the lookup starts, so that a late answer does not navigate once the user has
    // left.
    const StillHere isAwaited(shared<Router>(), this);
    m_visiting->run(
        [=, this] {
            return logged('[' + m_page + "] 获取用户公开主页失败:", shared<People>().findPublicId(leader.userUuid));
        },
        [=, this](std::optional<qint64> publicId) {
            if (!isAwaited())
                return;
            UserSummary person;
            person.publicId = publicId;
            shared<PeopleActions>().visit(person);
        });
}
