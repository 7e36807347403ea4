/*
 * Runs the two sections of the home feed, the works of all and those of followed people, each with
 * its own list. lookFor() changes the search, which only the public list uses, and show() switches
 * sections. classBegin() ties both to the session, the layout and to what happens to people
 * elsewhere. The coroutines check after each wait that the feed still exists before they go on.
 */
#include "HomeFeed.h"

#include "account/signin/LoginPrompt.h"
#include "api/people/People.h"
#include "api/session/AuthNotifier.h"
#include "components/metrics/Metrics.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

HomeFeed::HomeFeed(QObject *parent)
    : PersonalObject(parent)
{
    m_public.showPublic();
    // A refresh of the public works loads the tags anew as well.
    m_public.alsoRefresh([this] { return m_tags.load(); });
}

void HomeFeed::classBegin()
{
    PersonalObject::classBegin();
    m_tags.follow(shared<LanguageController>());
    const Metrics &metrics = shared<Metrics>();
    connect(&metrics, &Metrics::changed, this, &HomeFeed::choosePageSize);
    choosePageSize();
    const AuthNotifier &auth = shared<AuthNotifier>();
    connect(&auth, &AuthNotifier::changed, this, [this, &auth] {
        // Without an account there is nobody whose followed people could be shown, so the section
        // goes back to the works of all.
        if (!auth.isRegisteredUser())
            show(false);
    });
    connect(&shared<People>(), &People::settled, this, [this](const QVariant &id, const QJsonObject &values) {
        const auto isTheirs = [&](const ArtworkSummary &work) { return work.userUuid == id; };
        // Works of somebody no longer followed can be taken out at once, but those of somebody
        // newly followed have to be fetched, so the list is only marked outdated. A value that is
        // absent equals neither true nor false and changes nothing.
        if (values["is_followed"] == false)
            m_followed.removeItems(isTheirs);
        else if (values["is_followed"] == true)
            m_followed.outdate();
        if (values["is_blocked"] == true) // the question before it has promised so
            m_public.removeItems(isTheirs);
        else if (values["is_blocked"] == false)
            m_public.outdate();
    });
}

void HomeFeed::choosePageSize()
{
    // Many small works in two columns, or few large ones. What words find is mostly among the first.
    constexpr int few = 12;
    // The public list gets 12 on a wide layout and 30 otherwise, but 12 for any search with words.
    // The followed list ignores the words.
    const int size = shared<Metrics>().isWideLayout() ? few : 30;
    m_public.setPageSize(m_search.keyword.isEmpty() ? size : few);
    m_followed.setPageSize(size);
}

void HomeFeed::lookFor(const QJsonObject &wanted)
{
    FeedSearch search = m_search;
    // Works on a copy, so fields that are not given keep their values and the old search remains
    // for the comparison below.
    updateRecord(search, wanted);
    search.keyword = search.keyword.trimmed();
    if (wanted.contains("keyword") && !search.keyword.isEmpty())
        show(false); // no words narrow the works of those whom the user follows
    // exchange() stores the new search and returns the old one; if they are equal, the list keeps
    // its rows and place.
    if (std::exchange(m_search, search) == search)
        return;
    emit searchChanged();
    // Must come before the restart, so that the first page is already fetched in the new size.
    choosePageSize();
    m_public.startOver();
}

void HomeFeed::show(bool isFollowing)
{
    if (std::exchange(m_isFollowing, isFollowing) != isFollowing)
        emit sectionChanged();
}

void HomeFeed::showAll(const QString &tag)
{
    show(false);
    lookFor({{"tag", tag}});
}

void HomeFeed::showFollowed() { runAlone(showFollowedToUser()); }

void HomeFeed::showMarks(int first, int last) { runAlone(fetchMarks(first, last)); }

QCoro::Task<> HomeFeed::fetchMarks(int first, int last)
{
    constexpr int pageSize = 30;
    const QPointer self(this);
    const FeedSearch search = m_search;
    // Rows count from 0 and pages from 1: rows 25 to 65 need pages 1 to 3. These pages of 30 need
    // not match those of the list, because works are matched by id.
    for (int page = first / pageSize + 1; page <= last / pageSize + 1; ++page) {
        ListPage<ArtworkSummary> answer;
        try {
            answer = co_await shared<ArtworkFeed>().fetchPosts(page, pageSize, search);
        } catch (const Failure &) { // then a press on a mark finds out
            co_return;
        }
        // Stops when the search has changed, as the rows now belong to another one, or when there
        // are no more works.
        if (!self || m_search != search || answer.items.isEmpty())
            co_return;
        for (const ArtworkSummary &work : std::as_const(answer.items)) {
            // What he has pressed meanwhile is newer.
            const auto isMeant = [&](const ArtworkSummary &shown) {
                return shown.id == work.id && !shown.isLiked.isKnown();
            };
            m_public.updateItems(isMeant, [&](ArtworkSummary &shown) { shown = work; });
        }
    }
}

QCoro::Task<> HomeFeed::showFollowedToUser()
{
    const QPointer self(this);
    // The sign-in opens only for somebody without an account; if he leaves it without one, the
    // section stays as it is.
    const bool hasAccount = shared<AuthNotifier>().isRegisteredUser() || co_await shared<LoginPrompt>().openSignIn();
    if (!self || !hasAccount || m_isFollowing)
        co_return;
    // Marked outdated before the switch, so that the section does not settle for works from an
    // earlier visit.
    m_followed.outdate();
    show(true);
    // Also takes the tag off the works of all, and so restarts that list if one was set.
    lookFor({{"tag", ""}});
}

QString HomeFeed::dateOf(const ArtworkSummary &work, bool withTime) const
{
    // Falls back to the time of creation; with neither, the text is empty.
    const std::optional<QDateTime> time = work.publishedAt ? work.publishedAt : work.createdAt;
    if (!time)
        return {};
    const auto &language = shared<LanguageController>();
    const QDateTime now = QDateTime::currentDateTime();
    // A time ahead of the clock is told as an age even where there is room for the time of day.
    if (!withTime || *time > now)
        return language.ageText(*time, 30);
    // Compares local calendar days, not 24 hours: at 00:10, a work from 23:50 gets the day, not
    // today's label.
    return time->toLocalTime().date() == now.date()
        ? language.translate("beadTaskToday") + ' ' + language.timeText(*time)
        : language.dayText(*time);
}
