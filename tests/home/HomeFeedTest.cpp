#include "home/HomeTest.h"

#include "api/artworks/ArtworkSummary.h"
#include "api/people/People.h"
#include "api/session/AuthNotifier.h"
#include "api/tags/Tags.h"

#include <QAccessible>

namespace {

/// Mei and Bo have published works, and Ana looks through them.
class HomeFeedTest : public testing::Test {
protected:
    void publish(const Account &owner, const QString &title, const QString &tag = {})
    {
        server.artworks.add(owner, title, {"r.", ".r"}).summary["user_tags"] = QJsonArray{tag};
    }
    // Counts down so that "Work 1" is published last. The newest work comes first, both in the
    // feed and in the server's list, so "Work 21" is found at index 20.
    void publishMany(int count)
    {
        for (int number = count; number > 0; --number)
            publish(mei, "Work " + QString::number(number));
    }
    static bool signIn(HomeProgram &program, const Account &user)
    {
        return await(program.shared<AuthNotifier>().login(user.username, user.password));
    }
    // The page that asks for an account is the only one on top of home, hence a depth of 1.
    static bool asksForAnAccount(const HomeProgram &program)
    {
        return QTest::qWaitFor([&] { return program.shared<Router>().pages()->depth() == 1; });
    }
    static void scrollDown(HomeProgram &program)
    {
        // The pause after each key lets the list move and load before the next one.
        for (int times = 0; times < 3; ++times) {
            QTest::keyClick(&program.window(), Qt::Key_PageDown);
            QTest::qWait(200);
        }
    }
    // There must have been a request to this path already, as last() needs one.
    QUrlQuery latestQuery(const QString &path = "/api/feed/list") const { return server.requestsTo(path).last().query; }

    // The accounts are references into the server, so it has to be declared before them.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &bo = server.accounts.add("bo", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
};

} // namespace

TEST_F(HomeFeedTest, NarrowsTheWorksByTagFilterAndWords)
{
    publish(mei, "Tabby", "猫咪");
    publish(bo, "Tulip");
    HomeProgram program({1440, 900}, server);
    EXPECT_TRUE(server.requestsTo("/api/feed/list").isEmpty()) << "nobody has looked at the community yet";
    program.press("Community");
    ASSERT_TRUE(program.shows("Tabby") && program.shows("Tulip"));

    program.press("猫咪");
    EXPECT_TRUE(program.hides("Tulip"));
    // Pressing a chosen tag again takes it off, which brings back the work without it.
    program.press("猫咪");
    EXPECT_TRUE(program.shows("Tulip"));

    // The three choices in the filter may not send anything. Only "Show" does, and it sends
    // exactly one request for all of them.
    const auto before = server.requestsTo("/api/feed/list").size();
    program.press("Filter");
    program.answer("≤16");
    program.answer("48");
    program.answer("Popular");
    EXPECT_EQ(server.requestsTo("/api/feed/list").size(), before) << "only once all is chosen";
    program.answer("Show");
    ASSERT_TRUE(program.shows("No artworks match"));
    EXPECT_EQ(server.requestsTo("/api/feed/list").size(), before + 1);
    // "48" sets both ends of the width, "≤16" only the upper end of the colours, and "Popular"
    // becomes sort=hot. No tag is in the query, since it was taken off before.
    EXPECT_EQ(latestQuery().toString(), "postType=1&sort=hot&widthMin=48&widthMax=48&colorMax=16&page=1&pageSize=12");
    program.press("Show everything");
    ASSERT_TRUE(program.shows("Tabby"));

    program.clickText("Search the community");
    // The leading space is typed on purpose: the keyword that arrives is "tu".
    for (const char letter : {' ', 't', 'u'})
        QTest::keyClick(&program.window(), letter);
    QTest::qWait(100);
    EXPECT_TRUE(program.words().contains("Tabby")) << "before Enter";
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.hides("Tabby"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return latestQuery().queryItemValue("keyword") == "tu"; }));

    // The search of the community has to survive a visit to the other tab, so only "Tulip" is
    // expected on return until the search is cleared.
    program.press("My patterns");
    EXPECT_TRUE(program.shows("Let's make your first pattern")) << "it has words of its own";
    program.press("Community");
    ASSERT_TRUE(program.shows("Tulip"));
    program.press("Clear the search");
    EXPECT_TRUE(program.shows("Tabby"));
}

TEST_F(HomeFeedTest, ShowsTheWorksOfThoseWhomOneFollows)
{
    publish(mei, "Tabby", "猫咪");
    publish(bo, "Tulip");
    // The pair is the follower and then the followed: Ana follows Mei but not Bo.
    server.people.follows.insert({ana.uuid(), mei.uuid()});
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Tulip"));
    program.press("Following");
    EXPECT_TRUE(asksForAnAccount(program));
    program.shared<Router>().back();
    EXPECT_TRUE(program.shows("Tulip")) << "nobody has signed in";

    ASSERT_TRUE(signIn(program, ana));
    program.press("Following");
    ASSERT_TRUE(program.hides("Tulip") && program.shows("Tabby"));
    EXPECT_TRUE(program.controlsNamed("Filter").isEmpty());
    program.press(*program.controlsNamed("猫咪").last()); // beside the feed
    // "Following" is a switch. The second press goes back to the works of all, where the tag
    // pressed meanwhile takes effect.
    program.press("Following");
    EXPECT_TRUE(program.shows("Tabby"));
    EXPECT_EQ(latestQuery().queryItemValue("tag", QUrl::FullyDecoded), "猫咪") << "it was only remembered";
    program.press("Following");
    program.clickText("Search the community");
    for (const char letter : {'t', 'u'})
        QTest::keyClick(&program.window(), letter);
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.shows("Tulip")) << "only the works of all can be searched";
    program.press("Following");
    ASSERT_TRUE(program.hides("Tulip"));
    EXPECT_TRUE(program.hides("Search the community")) << "the words wait for the works of all";
    const auto unfollow = [&] {
        return program.shared<People>().toggleFollow({.uuid = mei.uuid(), .isFollowed = true});
    };
    // One request is refused, so the first try throws and the feed stays as it is. The second try
    // goes through, and the work leaves the feed without a reload by hand.
    server.disturb("/api/user/follow", {.code = 500});
    EXPECT_THROW(await(unfollow()), Failure);
    EXPECT_TRUE(program.words().contains("Tabby")) << "she follows her still";
    await(unfollow());
    EXPECT_TRUE(program.hides("Tabby"));
    program.press("See what everyone makes");
    EXPECT_TRUE(program.shows("Tulip"));

    program.press("Following");
    ASSERT_TRUE(program.hides("Tulip"));
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(program.shows("Tulip")) << "without an account there is only the public feed";
}

TEST_F(HomeFeedTest, ShowsNoWorksOfWhoeverIsBlockedThere)
{
    publish(mei, "Tabby");
    publish(bo, "Tulip");
    HomeProgram program({1440, 900}, server);
    ASSERT_TRUE(signIn(program, ana));
    program.press("Community");
    ASSERT_TRUE(program.shows("Tulip"));
    // "Tulip" was published last and heads the feed, so the first button on a card is Bo's.
    program.press(*program.controlsNamed("More").value(1)); // the first one is the program's own
    program.answer("Block the author");
    program.answer("Block");
    EXPECT_TRUE(program.hides("Tulip"));
    EXPECT_TRUE(program.words().contains("Tabby"));

    // Unblocking on another page has to reach the feed too, in the same run of the program.
    program.open("/profile/blocked-list");
    program.press("Unblock");
    program.open("/home");
    EXPECT_TRUE(program.shows("Tulip"));
}

TEST_F(HomeFeedTest, KeepsItsPlaceWhenSomebodySignsInToLikeAWork)
{
    publishMany(60);
    // The likes are set on the server directly. Ana's is among them before she has signed in, so
    // the count starts at 2.
    auto &last = server.artworks.works[20];
    last.likes = {bo.uuid(), ana.uuid()};
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    scrollDown(program);
    ASSERT_TRUE(program.shows("Work 21"));
    // The place in the scene is taken before signing in and must be exactly the same afterwards.
    const double place = program.control("Work 21")->mapToScene({0, 0}).y();
    // With both lists failing, signing in brings no fresh works. The cards have to stay, and they
    // still show the work as not liked by her.
    for (const char *path : {"/api/feed/list", "/api/artwork/list"})
        server.disturb(path, {.code = 500});
    ASSERT_TRUE(signIn(program, ana));
    QTest::qWait(200);
    EXPECT_EQ(program.control("Work 21")->mapToScene({0, 0}).y(), place);

    // She had liked it before, which the program cannot know, and must not take that back.
    const auto likes = program.controlsNamed("Like");
    const auto like = std::ranges::find_if(
        likes, [](const QQuickItem *button) { return button->parentItem()->property("text") == "Work 21"; });
    ASSERT_NE(like, likes.end());
    QQuickItem &button = **like;
    program.press(button);
    // The program asks for this one work when "Like" is pressed, which is how it can learn that
    // she has liked it already.
    EXPECT_TRUE(
        QTest::qWaitFor([&] { return !server.requestsTo("/api/artwork/" + QString::number(last.id())).isEmpty(); }));
    QTest::qWait(200);
    EXPECT_TRUE(last.likes.contains(ana.uuid()));
    EXPECT_TRUE(button.property("isLiked").toBool());
    // Still 2 and not 3, because her like was in the count. Taking it back afterwards leaves 1,
    // that of Bo.
    EXPECT_EQ(button.property("artwork").value<ArtworkSummary>().likesCount, 2);
    program.press(button);
    EXPECT_TRUE(QTest::qWaitFor([&] { return !last.likes.contains(ana.uuid()); }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return button.property("artwork").value<ArtworkSummary>().likesCount == 1; }));
}

TEST_F(HomeFeedTest, ShowsNewWorksToWhoeverAsksForThem)
{
    publishMany(60);
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    scrollDown(program);
    publish(bo, "Tulip");
    QTest::keyClick(&program.window(), Qt::Key_F5);
    ASSERT_TRUE(program.shows("Tulip"));
    // Waits for the new work to settle in the upper half of the window, which is 900 high. Being
    // shown is not enough, since the list was scrolled down before.
    EXPECT_TRUE(QTest::qWaitFor([&] {
        const double top = program.control("Tulip")->mapToScene({0, 0}).y();
        return top > 0 && top < 450;
    }));
}

TEST_F(HomeFeedTest, ShowsWhatSomebodyHasLikedBeforeSigningIn)
{
    publishMany(120);
    for (standin::Artworks::Work &work : server.artworks.works)
        work.likes = {ana.uuid()};
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    const auto pages = [&] { return server.requestsTo("/api/feed/list").size(); };
    // At 12 works a page, 120 works fill 10 pages. End is pressed again and again because each
    // page makes the list longer.
    ASSERT_TRUE(QTest::qWaitFor([&] {
        QTest::keyClick(&program.window(), Qt::Key_End);
        return pages() >= 10;
    }));
    const auto areLiked = [&](bool areLiked) {
        return std::ranges::all_of(program.controlsNamed("Like"), [=](const QQuickItem *button) {
            return button->property("isLiked").toBool() == areLiked;
        });
    };
    ASSERT_TRUE(areLiked(false));
    const qsizetype before = pages();
    ASSERT_TRUE(signIn(program, ana));
    EXPECT_TRUE(QTest::qWaitFor([&] { return areLiked(true); }));
    // Ten pages are loaded, but signing in may ask for two more at most, while the visible hearts
    // still have to change.
    EXPECT_LE(pages(), before + 2) << "only for what is in sight";
}

TEST_F(HomeFeedTest, LikesWhatSomebodyHasSignedInFor)
{
    publish(mei, "Tabby");
    const auto &likes = server.artworks.works.first().likes;
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    // In the first round the like is new. In the second the server has it from before, and
    // pressing "Like" while signed out must not take it away.
    for (int times = 0; times < 2; ++times) { // then she has liked it already
        program.press("Like");
        program.answer("Sign in");
        ASSERT_TRUE(signIn(program, ana));
        program.shared<Router>().back(true);
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.control("Like")->property("isLiked").toBool(); }));
        // Leaves time for a mistaken second request to arrive before the server is looked at.
        QTest::qWait(200);
        EXPECT_TRUE(likes.contains(ana.uuid()));
        await(program.shared<AuthNotifier>().logout());
    }
}

TEST_F(HomeFeedTest, IsReadCardByCardWithTheTabKey)
{
    publishMany(2);
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    program.control("Work 1")->forceActiveFocus(Qt::TabFocusReason);
    // Each step starts where the one before has ended, so the order matters. Tab and Backtab go
    // from card to card, even from a button inside one. Right goes on to the buttons of a card,
    // and Left from the second card leads to the first card itself and not to its last button.
    for (const auto &[key, name] : {std::pair(Qt::Key_Tab, "Work 2"),
                                    {Qt::Key_Backtab, "Work 1"},
                                    {Qt::Key_Right, "More"},
                                    {Qt::Key_Right, "Like"},
                                    {Qt::Key_Tab, "Work 2"},
                                    {Qt::Key_Left, "Work 1"},
                                    {Qt::Key_Right, "More"},
                                    {Qt::Key_Left, "Work 1"}}) {
        QTest::keyClick(&program.window(), key);
        EXPECT_EQ(QAccessible::queryAccessibleInterface(program.window().activeFocusItem())->text(QAccessible::Name),
                  name);
    }
}

TEST_F(HomeFeedTest, TellsThatALikedWorkIsGone)
{
    publish(mei, "Tabby");
    publish(mei, "Tulip");
    HomeProgram program({1440, 900}, server);
    ASSERT_TRUE(signIn(program, ana));
    program.press("Community");
    ASSERT_TRUE(program.shows("Tulip"));
    // Takes away "Tulip", the newest, while its card is still in the window. The button pressed
    // next belongs to that card.
    server.artworks.works.removeFirst();
    program.press("Like");
    EXPECT_EQ(program.toast(), "This artwork isn't there any more.");
    EXPECT_TRUE(program.hides("Tulip"));
    EXPECT_TRUE(program.shows("Tabby"));
}

TEST_F(HomeFeedTest, OnlyLooksDifferentInAnotherWindow)
{
    publishMany(40);
    HomeProgram program({1000, 800}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    // Lets the first requests finish, so that the count taken next changes only if resizing asks
    // for more.
    QTest::qWait(300);
    const auto requests = server.requestsTo("/api/feed/list").size();
    program.window().resize(500, 800);
    ASSERT_TRUE(program.shows("Everyone is creating"));
    EXPECT_TRUE(program.shows("Work 1"));
    QTest::qWait(100);
    EXPECT_EQ(server.requestsTo("/api/feed/list").size(), requests);
    // The works stay loaded across the resize, so the latest query is still the one from the wide
    // window.
    EXPECT_EQ(latestQuery().queryItemValue("pageSize"), "12");

    program.press("猫咪");
    ASSERT_TRUE(program.hides("Work 1"));
    // In the narrow window "All" opens a choice between "All" and "Following". Choosing "All" also
    // drops the tag.
    program.press("All");
    program.answer("All");
    EXPECT_TRUE(program.shows("Work 1"));
    // A list started afresh in the narrow window asks for 30 works a page, while a search asks for
    // 12.
    EXPECT_EQ(latestQuery().queryItemValue("pageSize"), "30");
    program.clickText("Search the community");
    // The carriage return is sent as the Return key and starts the search for "9".
    for (const char letter : {'9', '\r'})
        QTest::keyClick(&program.window(), letter);
    EXPECT_TRUE(program.hides("Work 1"));
    EXPECT_EQ(latestQuery().queryItemValue("pageSize"), "12");
    program.press("Clear the search");

    program.press("All");
    program.answer("Following");
    EXPECT_TRUE(asksForAnAccount(program));
}

TEST_F(HomeFeedTest, GoesOnWithoutATotalAndWithoutTheListOfPosts)
{
    publishMany(30);
    // The list of posts fails all along, so the works have to come from the other list, which
    // claims a total of 0. All 30 must be reached nevertheless.
    server.disturb("/api/feed/list", {.times = 100, .code = 500});
    server.disturb("/api/artwork/list", {.times = 100, .change = [](QJsonObject &data) { data["total"] = 0; }});
    HomeProgram program({1440, 900}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    EXPECT_FALSE(latestQuery("/api/artwork/list").hasQueryItem("postType"));
    // Goes to the end until the feed says that it is over, but 20 times at most, so a feed that
    // never ends fails the test instead of hanging it.
    for (int times = 0; times < 20 && !program.words().contains("That's all"); ++times) {
        QTest::keyClick(&program.window(), Qt::Key_End);
        QTest::qWait(100);
    }
    EXPECT_TRUE(program.shows("Work 30"));
    EXPECT_TRUE(program.shows("That's all"));
}

TEST_F(HomeFeedTest, OffersTheScenesOfMostWorksWhenNoTagsAreChosen)
{
    // Without preset tags the names come from the works. "海边" is on two of them and comes first.
    // "风车" is on one, just like "森林" and "猫咪", but is not offered, so being used is not enough.
    server.tags.preset.clear();
    for (const QString tag : {"森林", "风车", "海边", "海边", "猫咪"})
        publish(mei, "Work", tag);
    HomeProgram program({1440, 900}, server);
    QStringList names;
    for (const ArtworkTag &tag : await(program.shared<Tags>().fetchHomeTags()))
        names += tag.tagName;
    EXPECT_EQ(names.value(0), "海边");
    // Compared as sets, because the order of tags that are used equally often is left open.
    EXPECT_EQ(QSet(names.begin(), names.end()), QSet<QString>({"海边", "森林", "猫咪"}));
}

TEST_F(HomeFeedTest, ShowsTheWorksWithATagInTwoOrders)
{
    publish(mei, "Tabby", "猫咪");
    publish(mei, "Tulip", "花朵");
    HomeProgram program({800, 700}, server);
    program.open("/tags/猫咪");
    ASSERT_TRUE(program.shows("#猫咪") && program.shows("Tabby"));
    EXPECT_FALSE(program.words().contains("Tulip"));
    program.press("Popular");
    // The same list is asked for again in the other order, so the test waits for the request and
    // not only for the work, which was there before.
    EXPECT_TRUE(QTest::qWaitFor([&] { return latestQuery("/api/artwork/list").queryItemValue("sort") == "hot"; }));
    EXPECT_TRUE(program.shows("Tabby"));
    program.open("/tags/狗");
    EXPECT_TRUE(program.shows("No artworks with this tag yet"));
}

TEST_F(HomeFeedTest, LetsItsFirstCardsEnterOnce)
{
    publishMany(60);
    HomeProgram program({1000, 800}, server);
    program.press("Community");
    ASSERT_TRUE(program.shows("Work 1"));
    // Counts the controls whose parent is marked as entering. A parent without that property gives
    // an invalid value, which counts as 0.
    const auto entering = [&] {
        int count = 0;
        for (const QQuickItem *control : program.controls()) {
            const QVariant enters = control->parentItem()->property("enters");
            count += int(enters.toBool());
        }
        return count;
    };
    EXPECT_TRUE(QTest::qWaitFor([&] { return entering() > 3; }));
    // Only the first cards enter: more than 3 but never more than 8, though 60 works are
    // published.
    EXPECT_LE(entering(), 8);
    // Climbs from the card to the nearest parent that can be scrolled, known by its contentY.
    auto *list = program.control("Work 1")->parentItem();
    while (!list->property("contentY").isValid())
        list = list->parentItem();
    // Scrolls so far that the first card goes out of sight. Once back at the top it must simply be
    // there, with no card entering again.
    list->setProperty("contentY", 2500);
    ASSERT_TRUE(program.hides("Work 1"));
    list->setProperty("contentY", 0);
    ASSERT_TRUE(program.shows("Work 1"));
    EXPECT_EQ(entering(), 0);
}
