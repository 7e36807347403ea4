/*
 * Puts the time since a moment into words, and has them read again each minute and when the
 * language changes.
 */
#include "TimeAgo.h"

#include "components/texts/LanguageController.h"

using namespace std::chrono;

// Counts whole units that have passed: 119 minutes are 1 hour, 47 hours are 1 day. From 30 days on
// it gives the local month and day, without the year.
QString TimeAgo::label(const QDateTime &time, const QDateTime &now, const LanguageController &language)
{
    const milliseconds passed(time.msecsTo(now)); // negative after the clock was set back
    // Takes in negative spans as well, so a time in the future reads as just now.
    if (passed < 1min)
        return language.translate("assetsJustNow");
    if (passed < 1h)
        return language.translate("assetsMinutesAgo", {{"minutes", int(floor<minutes>(passed).count())}});
    if (passed < days(1))
        return language.translate("assetsHoursAgo", {{"hours", int(floor<hours>(passed).count())}});
    if (passed < days(30))
        return language.translate("assetsDaysAgo", {{"days", int(floor<days>(passed).count())}});
    const QDate date = time.toLocalTime().date();
    return language.translate("assetsDate", {{"month", date.month()}, {"day", date.day()}});
}

QString TimeAgo::text() const { return label(m_time, QDateTime::currentDateTime(), shared<LanguageController>()); }

void TimeAgo::classBegin()
{
    PageObject::classBegin();
    connect(&shared<LanguageController>(), &LanguageController::changed, this, &TimeAgo::changed);
    // The smallest unit shown is a minute, so a finer beat would change nothing.
    m_minutes.start(60000, this);
}
