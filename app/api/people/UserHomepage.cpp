#include "UserHomepage.h"

#include "core/record/UpdateRecord.h"

void UserHomepage::finishReading(const QJsonObject &json) { updateRecord<UserSummary>(user, json); }

void UserHomepage::update(const QJsonObject &marks)
{
    const qint64 otherFans = std::max<qint64>(0, stats.fansCount - user.isFollowed);
    const qint64 otherLikes = std::max<qint64>(0, stats.profileLikeCount - isLiked);
    updateRecord<UserSummary>(user, marks);
    isLiked = marks["is_liked"].toBool(isLiked);
    stats.fansCount = otherFans + user.isFollowed;
    stats.profileLikeCount = otherLikes + isLiked;
}
