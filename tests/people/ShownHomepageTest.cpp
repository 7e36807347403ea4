#include "api/people/People.h"
#include "community/CommunityProgram.h"

namespace {

/// Ana looks at what Mei shows of herself.
class ShownHomepageTest : public testing::Test {
protected:
    QString home(const Account &account) const
    {
        return "/users/" + QString::number(account.profile["public_id"].toInteger());
    }
    // In the lists of the server the one who acts comes first: pair(ana, mei) means that ana
    // follows or likes mei. Swapping the two would describe the opposite relation.
    static std::pair<QString, QString> pair(const Account &one, const Account &other)
    {
        return {one.uuid(), other.uuid()};
    }
    static bool holds(const std::function<bool()> &condition) { return QTest::qWaitFor(condition, 3000); }

    // The server has to be declared before the accounts, which are references into it. Mei's
    // reference stays in use while ana and tom are added.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const Account &tom = server.accounts.add("tom", "secret");
};

} // namespace

TEST_F(ShownHomepageTest, CountsWhatItsVisitorsDo)
{
    // Tom's follow makes the count begin at 1, so that ana's raises it to 2 and her block brings
    // it back to 1 and not to 0.
    server.people.follows = {pair(tom, mei)};
    server.artworks.add(mei, "Cat", {"r.", ".r"});
    CommunityProgram program(server, ana);
    program.open(home(mei));
    ASSERT_TRUE(program.shows("Cat"));
    const auto counted = [&](const QString &name) { return program.control(name)->property("count").toInt(); };
    EXPECT_EQ(counted("Followers"), 1);
    program.press("Follow");
    EXPECT_TRUE(holds([&] { return server.people.follows.contains(pair(ana, mei)); }));
    EXPECT_TRUE(holds([&] { return counted("Followers") == 2; }));
    program.press("Like this homepage");
    EXPECT_TRUE(holds([&] { return server.people.homepageLikes.contains(pair(ana, mei)); }));
    const auto likes = [&] {
        const QStringList words = program.words();
        // The number is the word just before its label. If the label is missing, indexOf gives -1
        // and value(-2) an empty string, so the comparison fails without reading outside the list.
        return words.value(words.indexOf("Likes and favourites") - 1);
    };
    ASSERT_EQ(likes(), "0");
    // This is the button of the artwork and not that of the homepage, which is pressed above under
    // its longer name.
    program.press("Like");
    EXPECT_TRUE(holds([&] { return likes() == "1"; })) << "as on the card";

    program.press("More");
    program.press("Block");
    program.answer("Block");
    EXPECT_EQ(program.toast(), "Blocked");
    EXPECT_EQ(counted("Followers"), 1) << "nobody follows whom he has blocked";
    EXPECT_FALSE(program.words().contains("Follow"));
    program.press("More");
    program.press("Unblock");
    EXPECT_EQ(program.toast(), "Unblocked");
    EXPECT_TRUE(program.offers("Follow"));

    program.open(home(ana));
    // Waiting for words of ana's page shows that it has loaded. Otherwise the missing button in
    // the next check would prove nothing.
    ASSERT_TRUE(program.shows("Beads before breakfast"));
    EXPECT_FALSE(program.words().contains("Follow")) << "it is her own";
}

TEST_F(ShownHomepageTest, TellsTheTruthAfterALostAnswer)
{
    CommunityProgram program(server, ana);
    program.open(home(mei));
    // Nobody else likes the page, so the text "1" stands for ana's like alone.
    const auto isLiked = [&] { return program.control("Like this homepage")->property("text") == "1"; };
    const QString liking = "/api/user-homepage/" + QString::number(mei.profile["public_id"].toInteger()) + "/like";
    server.disturb(liking, {.losesAnswer = true});
    program.press("Like this homepage");
    // The text is read once afterwards and not polled, so the page needs time to settle on its
    // final state.
    QTest::qWait(300);
    EXPECT_TRUE(isLiked()) << "the server has done it";
    // This second press would take the like back, but the connection breaks before the server
    // acts. The page has to return to 1.
    server.disturb(liking, {.disconnects = true});
    program.press("Like this homepage");
    QTest::qWait(300);
    EXPECT_TRUE(isLiked()) << "the server has heard of nothing";
}

TEST_F(ShownHomepageTest, FollowsForWhoSignsInOnlyNowUnlessHeDoesAlready)
{
    // Ana follows mei already, which the page can't know while nobody is signed in. The press made
    // before signing in must end in following, not switch it off.
    server.people.follows = {pair(ana, mei)};
    TestProgram program({800, 700}, server);
    program.open(home(mei));
    program.press("Follow");
    signInWhenAsked(program, ana);
    EXPECT_TRUE(program.offers("Following"));
    // Gives a wrong request to unfollow time to reach the server before its list is checked.
    QTest::qWait(300);
    EXPECT_TRUE(server.people.follows.contains(pair(ana, mei)));
}

TEST_F(ShownHomepageTest, OffersToTryAgainWhenItsNewReaderIsUnknown)
{
    TestProgram program({800, 700}, server);
    program.open(home(mei));
    ASSERT_TRUE(program.offers("Follow"));
    // The page was loaded for a visitor without an account. Signing in makes it load again for
    // ana, and that is the request that fails here.
    server.disturb("/api/user-homepage/" + QString::number(mei.profile["public_id"].toInteger()), {.code = 500});
    await(program.shared<AuthNotifier>().login(ana.username, ana.password));
    program.press("Try again");
    ASSERT_TRUE(program.offers("Follow"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.control("Follow")->isEnabled(); }));
}

TEST_F(ShownHomepageTest, ShowsAlbumsHomeworkAndWhatIsLookedFor)
{
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
    server.artworks.add(mei, "Dog", {"r.", ".r"});
    const qint64 rose = server.artworks.add(tom, "Rose", {"r.", ".r"}).id();
    server.albums.add(mei, "Animals", {cat});
    // Mei has made tom's artwork, so the entry on her page leads to the rose and not to a work of
    // her own. It carries no text, which is why the page shows a line of its own for it.
    server.homeworks.submit(mei, rose,
                            {{"images", QJsonArray{QJsonObject{{"url", "/gone.png"}}}}, {"total_beads", 1200}});
    CommunityProgram program(server, ana);
    program.open(home(mei));
    ASSERT_TRUE(program.shows("Dog"));
    program.press("Search artworks and albums");
    // The two keys spell "ca", which fits "Cat" but not "Dog". The list changes with Return, not
    // while typing.
    QTest::keyClick(&program.window(), 'c');
    QTest::keyClick(&program.window(), 'a');
    EXPECT_TRUE(program.words().contains("Dog")) << "nobody has asked yet";
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.hides("Dog"));
    EXPECT_TRUE(program.shows("Cat"));
    program.press("Cancel");
    EXPECT_TRUE(program.shows("Dog"));

    program.press("Albums");
    program.press("Animals");
    EXPECT_TRUE(program.shows("Cat"));
    program.press("Makes");
    EXPECT_TRUE(program.shows("1,200 beads"));
    program.press("Just photos, no words");
    EXPECT_TRUE(program.comesTo("/artworks/" + QString::number(rose)));
}

TEST_F(ShownHomepageTest, FailsWithAWayOn)
{
    const QString path = "/api/user-homepage/" + QString::number(mei.profile["public_id"].toInteger());
    // The first way breaks the connection three times, the second answers properly but without any
    // data. Both must lead to the same message and to a retry that works.
    for (const Disturbance &way :
         {Disturbance{.times = 3, .disconnects = true}, Disturbance{.body = R"({"code": 0})"}}) {
        CommunityProgram program(server, ana);
        server.disturb(path, way);
        program.open(home(mei));
        ASSERT_TRUE(program.shows("This homepage couldn't be loaded"));
        program.press("Try again");
        EXPECT_TRUE(program.offers("Follow"));
    }
}

TEST_F(ShownHomepageTest, CanBeLookedThroughByKeyAndFetchesEachPictureOnce)
{
    QStringList pictures;
    for (int i = 0; i < 12; ++i)
        pictures += QString("/files/previews/%1-1").arg(server.artworks.add(mei, "Cat", {"r.", ".r"}).id());
    CommunityProgram program(server, ana);
    program.open(home(mei));
    ASSERT_TRUE(program.shows("Cat"));
    QTest::keyClick(&program.window(), Qt::Key_PageDown);
    EXPECT_TRUE(program.shows("mei's homepage")) << "as it does once one scrolls";
    // The list of requests has to be looked at late enough: first one picture must have been
    // fetched, then a further 300 ms give repeated requests a chance to show. A count of 1 for all
    // twelve rules out both a missing and a double fetch.
    EXPECT_TRUE(holds([&] { return !server.requestsTo(pictures.first()).isEmpty(); }));
    QTest::qWait(300);
    for (const QString &picture : pictures)
        EXPECT_EQ(server.requestsTo(picture).size(), 1);
}

TEST_F(ShownHomepageTest, KeepsItsHeadOnAChangeOfTab)
{
    // Thirty works make the list long enough to be scrolled, while the tab with a single album is
    // short. Changing between such tabs is where the position of the head could jump.
    for (int i = 0; i < 30; ++i)
        server.artworks.add(mei, "Cat", {"r.", ".r"});
    server.albums.add(mei, "Animals");
    CommunityProgram program(server, ana);
    program.open(home(mei));
    ASSERT_TRUE(program.shows("Cat"));
    const QString title = "mei's homepage";
    EXPECT_FALSE(program.words().contains(title)) << "she stands there in full";
    auto turnWheel = [&, time = 0](int angle) mutable { // over the head, where no list lies
        const QPointF place(400, 20);
        // The angle is counted in eighths of a degree, 120 for a usual notch. Ten events of -240
        // therefore scroll down by twenty notches.
        QWheelEvent event(place, program.window().mapToGlobal(place), {}, {0, angle}, Qt::NoButton, Qt::NoModifier,
                          Qt::NoScrollPhase, false);
        event.setTimestamp(time += 20); // two at the same time count as one
        QCoreApplication::sendEvent(&program.window(), &event);
    };
    for (int i = 0; i < 10; ++i)
        turnWheel(-240);
    const QQuickItem *tab = program.control("Albums");
    ASSERT_TRUE(holds([&] { return tab->mapToScene({}).y() < 70; }));
    EXPECT_TRUE(program.words().contains(title));

    program.press("Albums");
    const QQuickItem *album = program.control("Animals");
    EXPECT_TRUE(program.words().contains(title));
    // The album must begin right below the tabs, although the head has been scrolled away and the
    // other tab had a position of its own.
    EXPECT_LT(album->mapToScene({}).y(), 140) << "there is a gap below the tabs";
    for (int i = 0; i < 10; ++i)
        turnWheel(240);
    EXPECT_TRUE(program.hides(title));
    program.press("Artworks");
    EXPECT_FALSE(program.words().contains(title));

    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    QPoint finger(600, 250);
    QTest::touchEvent(&program.window(), screen.get()).press(0, finger);
    // The finger goes up in twenty steps of 10 pixels, from 250 to 50, as a drag is recognized by
    // its moves and not by where it ends.
    for (int i = 0; i < 20; ++i) {
        finger.ry() -= 10;
        QTest::touchEvent(&program.window(), screen.get()).move(0, finger);
    }
    QTest::touchEvent(&program.window(), screen.get()).release(0, finger);
    EXPECT_TRUE(holds([&] { return tab->mapToScene({}).y() < 200; })) << "a finger moves it, too";
}
