#include "ProjectAge.h"

#include "components/texts/LanguageController.h"

using namespace std::chrono;

QString projectAge(const QDateTime &changedAt, const QDateTime &now, const LanguageController &language)
{
    const milliseconds passed = now - changedAt;
    if (passed < 1min)
        return language.translate("assetsJustNow");
    if (passed < 1h)
        return language.translate("assetsMinutesAgo", {{"minutes", qint64(floor<minutes>(passed).count())}});
    if (passed < days(1))
        return language.translate("assetsHoursAgo", {{"hours", qint64(floor<hours>(passed).count())}});
    if (passed < days(7))
        return language.translate("assetsDaysAgo", {{"days", qint64(floor<days>(passed).count())}});
    const QDate day = changedAt.toLocalTime().date();
    return language.translate("projectDrawerDateShort", {{"month", day.month()}, {"day", day.day()}});
}
