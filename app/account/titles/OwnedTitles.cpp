/*
 * Loads the user's titles as a single page, and wears or takes off one at a time through the
 * AuthNotifier. Whether a title has ended is worked out from its limit, and only one that still
 * runs has a last day to show.
 */
#include "OwnedTitles.h"

#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"
#include "components/texts/LanguageController.h"

QCoro::Task<ListPage<OwnedTitle>> OwnedTitles::load() const
{
    const QList<OwnedTitle> titles = co_await shared<AccountApi>().titles();
    // The total equals the number of items, so the list has nothing more to ask for.
    co_return {titles, int(titles.size())};
}

void OwnedTitles::toggle(const UserTitle &title)
{
    if (changing->isRunning())
        return;
    // Set only once no other change is running, so it names the title that the running change is
    // about.
    m_wantedId = title.id;
    emit wanted();
    auto &auth = shared<AuthNotifier>();
    const auto &user = auth.state().user;
    const bool isWorn = user && user->currentTitleId == title.id;
    const QString thanks = isWorn ? "titleRemovedSuccess" : "titleWornSuccess";
    changing->run([&] { return isWorn ? auth.removeTitle() : auth.wearTitle(title); }, [=, this] { tell(thanks); });
}

static std::optional<QDateTime> endOf(const UserTitle &title)
{
    // An expiry time counts only on a limited title; without an end, a title never expires.
    return title.isLimited ? title.limitExpireTime : std::nullopt;
}

bool OwnedTitles::isExpired(const UserTitle &title)
{
    const auto end = endOf(title);
    return end && *end < QDateTime::currentDateTimeUtc();
}

QString OwnedTitles::lastDay(const UserTitle &title) const
{
    const auto end = endOf(title);
    return end && !isExpired(title) ? shared<LanguageController>().dayText(end->toLocalTime().date()) : QString();
}
