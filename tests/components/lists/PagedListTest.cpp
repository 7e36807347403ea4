/*
 * Checks how a list that loads page by page keeps up with a server whose people come and go.
 * TestPeople plays the server: a test changes all, calls refresh or loadMore on the list, and
 * compares ids and askedPages. While isSlow is set, requests wait until answer is called with
 * their number, counted from 0, so that a test can let answers come late or in another order. The
 * last tests look at a list without pages and at the signals a view would follow.
 */
#include "components/lists/TestPeople.h"

#include <QAbstractItemModelTester>
#include <QCoreApplication>
#include <QRandomGenerator>
#include <gmock/gmock.h>

using testing::ElementsAre;

// Both ends are included. A last below the first gives an empty list, as numbers(1, 0) does for
// nobody.
static QList<int> numbers(int first, int last)
{
    QList<int> all;
    for (int number = first; number <= last; ++number)
        all.append(number);
    return all;
}

TEST(PagedList, ReachesTheEndWhateverTheTotalSays)
{
    // A page holds 20. With an empty total, 40 people need a third page, which comes empty, to
    // show that the second full one was the last. A total of 100 for 25 people leads on past the
    // short second page until one brings nobody.
    const struct {
        int count;
        std::optional<std::optional<int>> total;
        QList<int> pages;
    } lists[] = {
        {20, {}, {1}},
        {21, {}, {1, 2}},
        {45, {}, {1, 2, 3}},
        {0, {}, {1}},
        {20, std::optional(0), {1}},
        {25, std::optional(100), {1, 2, 3}},
        {40, std::optional<int>(), {1, 2, 3}},
    };
    for (const auto &[count, total, pages] : lists) {
        TestPeople people;
        people.add(1, count);
        people.total = total;
        people.list.refresh();
        EXPECT_EQ(people.list.content(), count == 0 ? PagedList::Empty : PagedList::Items);
        // More calls than there are pages: those after the end must not ask again.
        for (int scroll = 0; scroll < 5; ++scroll)
            people.list.loadMore();
        EXPECT_EQ(people.askedPages, pages) << count;
        EXPECT_EQ(people.ids(), numbers(1, count));
        EXPECT_EQ(people.list.loadMoreStatus(), PagedList::NoMore);
    }
}

TEST(PagedList, EndsWhenEveryPageIsTheSame)
{
    TestPeople people;
    people.add(1, 100);
    people.knowsNoPages = true;
    people.list.refresh();
    // The second page now differs from what is shown, so the repetition has to be known by the
    // ids.
    people.all[0].name = "one"; // as somebody renames himself meanwhile
    for (int scroll = 0; scroll < 5; ++scroll)
        people.list.loadMore();
    EXPECT_EQ(people.askedPages, QList({1, 2}));
    EXPECT_EQ(people.list.loadMoreStatus(), PagedList::NoMore);
}

TEST(PagedList, DropsLateAnswers)
{
    TestPeople people;
    people.add(1, 30);
    people.list.refresh();
    people.isSlow = true;
    people.list.loadMore();
    people.all.removeFirst();
    people.list.refresh();
    people.all.removeFirst();
    people.list.refresh();
    // The newest request is answered first. The two older ones, a page and a refresh, come too
    // late and must change nothing: the list keeps the twenty from 3 to 22.
    people.answer(2);
    people.answer(1);
    people.answer(0);
    EXPECT_EQ(people.ids(), numbers(3, 22));
    EXPECT_FALSE(people.list.isRefreshing());
    people.list.loadMore();
    // The dropped answers must not have upset the count of pages: the next one still follows on
    // 22.
    people.answer(3);
    EXPECT_EQ(people.ids(), numbers(3, 30));
}

TEST(PagedList, RefreshesUntilWhatBelongsToItIsThereToo)
{
    TestPeople people;
    TestPeople others;
    others.isSlow = true;
    // The first list has its own answer at once, so the other one alone keeps it refreshing.
    people.list.alsoRefresh([&] { return others.list.load(); });
    people.list.refresh();
    EXPECT_TRUE(people.list.isRefreshing());
    others.answer(0);
    EXPECT_FALSE(people.list.isRefreshing());
}

TEST(PagedList, SurvivesItsEndWhileItLoads)
{
    auto people = std::make_unique<TestPeople>();
    people->isSlow = true;
    people->list.refresh();
    // Held here so that the answer can still come after the list is gone.
    const auto answer = people->waiting.first();
    people.reset();
    answer->finish();
    // Lets run whatever the answer has set going. Nothing is compared: the test passes if this
    // does not crash.
    QCoreApplication::processEvents();
}

TEST(PagedList, MissesNobodyAfterSomeAreRemoved)
{
    TestPeople people;
    people.add(1, 50);
    people.list.refresh();
    const auto remove = [&](const std::function<bool(const Person &)> &isGone) {
        people.all.removeIf(isGone);
        people.list.removeItems(isGone);
    };
    // Four of the first twenty go, so 21 to 24 move up into the server's first page. Going on with
    // page 2 would start at 25 and miss them.
    remove([](const Person &person) { return person.id <= 3 || person.id == 20; });
    for (int scroll = 0; scroll < 5; ++scroll)
        people.list.loadMore();
    EXPECT_EQ(people.ids(), numbers(4, 19) + numbers(21, 50));
    EXPECT_EQ(people.list.loadMoreStatus(), PagedList::NoMore);

    people.list.refresh();
    // Removes everybody shown while 25 to 50 are still on the server. No call to refresh follows:
    // the list has to fetch 25 to 44 by itself.
    remove([](const Person &person) { return person.id <= 24; });
    EXPECT_EQ(people.ids(), numbers(25, 44)) << "an empty list with more to come starts anew";
}

TEST(PagedList, MissesNobodyWhoMovesUpWhileAPageIsOnItsWay)
{
    // The server has already dropped three, so its second page starts at 24 and passes over 21 to
    // 23. The list must notice this whether it hears of the removal before or after the page
    // arrives.
    for (const bool isToldBefore : {true, false}) {
        TestPeople people;
        people.add(1, 70);
        people.list.refresh();
        const auto isGone = [](const Person &person) { return person.id <= 3; };
        people.all.removeIf(isGone); // and the server's answer is still to come
        people.isSlow = true;
        people.list.loadMore();
        if (isToldBefore)
            people.list.removeItems(isGone);
        people.answer(0);
        if (!isToldBefore)
            people.list.removeItems(isGone);
        people.isSlow = false;
        for (int scroll = 0; scroll < 6; ++scroll)
            people.list.loadMore();
        QList<int> ids = people.ids();
        // Those who were missed may come in behind later ones, so the order is left open, but
        // nobody may be missing or there twice.
        std::ranges::sort(ids);
        EXPECT_EQ(ids, numbers(4, 70)) << isToldBefore;
    }
}

TEST(PagedList, ShowsAllThatHaveNoId)
{
    TestPeople people;
    // Taken as ids, the missing ones would all be equal, and everybody after the first would look
    // like a repetition.
    for (const char *name : {"Ada", "Mei", "Bo"})
        people.all.append({.name = name});
    people.list.refresh();
    EXPECT_EQ(people.list.rowCount(), 3);
    people.all.removeFirst();
    people.list.refresh();
    ASSERT_EQ(people.list.rowCount(), 2);
    EXPECT_EQ(people.list.item(1).name, "Bo");
    // Two are left and 68 join them, which makes 70 on four pages.
    for (int number = 2; number < 70; ++number)
        people.all.append({.name = QString::number(number)});
    people.list.refresh();
    for (int scroll = 0; scroll < 5; ++scroll)
        people.list.loadMore();
    EXPECT_EQ(people.list.rowCount(), 70);
}

TEST(PagedList, KeepsARemovedItemOutOfAPageThatWasOnItsWay)
{
    TestPeople people;
    people.add(1, 30);
    people.list.refresh();
    people.isSlow = true;
    people.list.refresh();
    people.all.removeFirst();
    people.list.removeItems([](const Person &person) { return person.id == 1; });
    // This answer dates from before the removal and still holds 1 to 20. Without 1 that leaves 19,
    // not 20.
    people.answer(0);
    EXPECT_EQ(people.ids(), numbers(2, 20));
    people.isSlow = false;
    // On the server 21 has moved up into the first page, so the gap has to be filled as well as
    // the rest fetched, which takes two calls.
    people.list.loadMore();
    people.list.loadMore();
    EXPECT_EQ(people.ids(), numbers(2, 30));
}

TEST(PagedList, KeepsItsItemsWhenTheServerFails)
{
    TestPeople people;
    people.brokenPage = 1;
    people.list.refresh();
    // A failure takes the place of the content just while there is nothing to show; below, the
    // same failure leaves the items.
    EXPECT_EQ(people.list.content(), PagedList::LoadFailed);
    EXPECT_EQ(people.list.failure(), "apiNetworkError");

    people.brokenPage = TestPeople::healthy;
    people.add(1, 30);
    people.list.refresh();
    people.brokenPage = 1;
    people.list.refresh();
    EXPECT_EQ(people.list.content(), PagedList::Items);
    EXPECT_EQ(people.list.loadMoreStatus(), PagedList::Hidden);

    people.list.loadMore();
    EXPECT_EQ(people.list.loadMoreStatus(), PagedList::Error);
    people.brokenPage = TestPeople::healthy;
    // With false it stands for a list that loads by itself while scrolling, which must not repeat
    // a failed request.
    people.list.loadMore(false);
    EXPECT_EQ(people.ids().size(), 20) << "only the reader's wish asks again";
    people.list.loadMore();
    EXPECT_EQ(people.ids(), numbers(1, 30));
}

TEST(PagedList, WithoutPagesKeepsAllThatTheReaderHasReached)
{
    TestPeople people;
    people.add(1, 5000);
    QList<int> asked;
    // Gives the first people up to the number asked for instead of a page, and fewer if there are
    // not so many.
    const auto load = [&](int most) -> QCoro::Task<QList<Person>> {
        asked += most;
        co_return people.all.mid(0, most);
    };
    PagedListOf<Person> list(load);
    list.follow(people.list); // which stands for whatever can change
    people.list.refresh();
    EXPECT_TRUE(asked.isEmpty()) << "nobody has looked at it yet";

    // The first look and one scroll bring the reader to 4000.
    list.loadAtFirstLook();
    list.loadMore();
    people.all.removeFirst();
    asked.clear();
    people.list.refresh();
    EXPECT_EQ(list.rowCount(), 4000);
    EXPECT_EQ(list.item(0).id, 2);
    // After a change the list asks at once for as many as were reached, so the reader does not
    // lose his place.
    EXPECT_EQ(asked.first(), 4000);
    for (int scroll = 0; scroll < 5; ++scroll)
        list.loadMore();
    EXPECT_EQ(list.rowCount(), 4999);
    // There are 4999, fewer than the 8000 of one doubling, but the asking goes on to 16000 and
    // stays there however often the reader scrolls.
    EXPECT_EQ(asked.last(), 16000);
    EXPECT_EQ(list.loadMoreStatus(), PagedList::Hidden);
}

TEST(PagedList, TellsOfRealChangesOnly)
{
    TestPeople people;
    people.add(1, 3);
    people.list.refresh();
    QList<int> changedRows;
    int changes = 0;
    QObject::connect(&people.list, &PagedList::dataChanged, [&](const QModelIndex &first, const QModelIndex &last) {
        changedRows += numbers(first.row(), last.row());
    });
    QObject::connect(&people.list, &PagedList::changed, [&] { ++changes; });

    // Nobody has the id 9, so neither call may send a signal.
    people.list.updateItems([](const Person &person) { return person.id == 9; }, [](Person &person) { person.id = 0; });
    people.list.removeItems([](const Person &person) { return person.id == 9; });
    EXPECT_EQ(changes, 0);
    people.list.updateItems([](const Person &person) { return person.id == 2; },
                            [](Person &person) { person.name = "Ada"; });
    EXPECT_EQ(changes, 1);
    // The person with id 2 is in row 1, and no other row is reported.
    EXPECT_THAT(changedRows, ElementsAre(1));
    EXPECT_EQ(people.list.item(1).name, "Ada");
}

// Whoever follows the signals must end up with the same list, having heard of no more than necessary.
TEST(PagedList, TouchesOnlyTheRowsThatDiffer)
{
    // A fixed seed gives the same shuffles in every run, so a failure can be repeated.
    QRandomGenerator random(1);
    // Nineteen fit on one page of 20, so a refresh brings them all.
    QList<int> present = numbers(1, 19);
    TestPeople people;
    // Checks the model against Qt's own rules with each signal and ends the program at the first
    // breach.
    const QAbstractItemModelTester tester(&people.list, QAbstractItemModelTester::FailureReportingMode::Fatal);
    // A copy kept by the signals alone, as a view would keep it. If one is missing or wrong, it
    // differs from the list.
    QList<int> followed;
    int touched = 0;
    const auto idAt = [&](int row) { return people.list.item(row).id; };
    QObject::connect(&people.list, &PagedList::rowsInserted, [&](auto, int first, int last) {
        for (int row = first; row <= last; ++row, ++touched)
            followed.insert(row, idAt(row));
    });
    QObject::connect(&people.list, &PagedList::rowsRemoved, [&](auto, int first, int last) {
        followed.remove(first, last - first + 1);
        touched += last - first + 1;
    });
    QObject::connect(&people.list, &PagedList::rowsMoved, [&](auto, int from, int, auto, int to) {
        // Qt gives the goal as a row before the move, while QList::move wants the one after it.
        // Going down from 0 to the end of 19 rows is told as 19 and means 18. Each move is taken
        // to be of one row.
        followed.move(from, to > from ? to - 1 : to);
        ++touched;
    });
    QObject::connect(&people.list, &PagedList::dataChanged, [&] { ++touched; });

    const auto show = [&] {
        people.all.clear();
        for (const int id : std::as_const(present))
            people.add(id, id);
        // Set back just before the refresh, so the count belongs to this change alone.
        touched = 0;
        people.list.refresh();
        EXPECT_EQ(people.ids(), present);
        EXPECT_EQ(followed, present);
    };
    show();
    // From end to end, to the neighbour and up the middle: each is one moved row, not a row for
    // every one that shifts.
    const std::pair<int, int> moves[] = {{0, 18}, {18, 0}, {3, 4}, {12, 2}};
    for (const auto &[from, to] : moves) {
        present.move(from, to);
        show();
        EXPECT_EQ(touched, 1) << from << " to " << to;
    }
    present.removeAt(5);
    present.insert(9, 77);
    show();
    // One row removed and one inserted; those between them must stay untouched.
    EXPECT_EQ(touched, 2);
    for (int round = 0; round < 200; ++round) {
        present = numbers(1, 19);
        std::shuffle(present.begin(), present.end(), random);
        // Leaves 0 to 19 people, so rows go, come and move at once, and the list is sometimes
        // emptied. Here the result counts, not the number of touches.
        present.resize(random.bounded(20));
        show();
    }
}
