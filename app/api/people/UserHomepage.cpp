/*
 * Reads the marks beside a homepage's user and later applies changes to them.
 */
#include "UserHomepage.h"

#include "api/changes/UpdateRecord.h"

void UserHomepage::finishReading(const QJsonObject &json) { updateRecord<UserSummary>(user, json); }

void UserHomepage::update(const QJsonObject &marks)
{
    // Must come before the marks change: of 10 fans with the reader among them 9 are others, so
    // unfollowing leaves 9.
    const qint64 otherFans = std::max<qint64>(0, stats.fansCount - bool(user.isFollowed));
    updateRecord<UserSummary>(user, marks);
    updateRecord(stats, marks);
    takeFitting(findValue(marks, "isLiked"), isLiked);
    stats.fansCount = otherFans + bool(user.isFollowed);
}
