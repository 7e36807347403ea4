#include "ProjectAge.h"

#include "components/texts/LanguageController.h"

using namespace std::chrono;

QString projectAge(const QDateTime &changedAt, const QDateTime &now, const LanguageController &language,
                   int countedDays)
{
    const milliseconds passed = now - changedAt;
    if (passed < 1min)
        return language.translate("assetsJustNow");
    if (passed < 1h)
        return language.translate("assetsMinutesAgo", {{"minutes", qint64(floor<minutes>(passed).count())}});
    if (passed < days(1))
        return language.translate("assetsHoursAgo", {{"hours", qint64(floor<hours>(passed).count())}});
    if (passed < days(countedDays))
        return language.translate("assetsDaysAgo", {{"days", qint64(floor<days>(passed).count())}});
    return language.dayText(changedAt.toLocalTime().date());
}
