/*
 * Puts the time passed into the first unit that fits, from minutes up to days, and falls back to a
 * local month and day.
 */
#include "WorkAge.h"

#include "components/texts/LanguageController.h"

QString workAge(const QDateTime &time, const QDateTime &now, const LanguageController &language)
{
    // Division drops the rest: 119 minutes are 1 hour. A time after now gives zero or less, so it
    // counts as just now.
    const qint64 minutes = time.secsTo(now) / 60;
    const qint64 hours = minutes / 60;
    const qint64 days = hours / 24;
    if (minutes < 1)
        return language.translate("assetsJustNow");
    if (hours < 1)
        return language.translate("assetsMinutesAgo", {{"minutes", minutes}});
    if (days < 1)
        return language.translate("assetsHoursAgo", {{"hours", hours}});
    if (days < 7)
        return language.translate("assetsDaysAgo", {{"days", days}});
    return time.toLocalTime().toString("M/d");
}
