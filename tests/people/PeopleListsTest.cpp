/*
 * Works through the lists of followed, following and blocked people in a running program, and
 * compares the screen with what the server holds. Each test writes the relations into the server
 * first and then opens a page, so the program starts from a known state. Some change the server or
 * the signed-in user behind an open page, to see that a list keeps or drops the right person.
 */
#include "api/people/People.h"
#include "community/CommunityProgram.h"
#include "support/TestView.h"

#include <QTest>

namespace {

class PeopleListsTest : public testing::Test {
protected:
    // The order matters: in follows the first follows the second, and in blocks the first has
    // blocked the second.
    static std::pair<QString, QString> pair(const Account &one, const Account &other)
    {
        return {one.uuid(), other.uuid()};
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const Account &tom = server.accounts.add("tom", "secret");
};

} // namespace

TEST_F(PeopleListsTest, KeepWhomTheUserFollowsUntilTheServerHasLetGo)
{
    // Mei follows Ana as well, so she is still found under Followers once Ana has let her go.
    server.people.follows = {pair(ana, mei), pair(ana, tom), pair(mei, ana)};
    CommunityProgram program(server, ana);
    program.open("/users/0/following"); // her own, whatever number she has
    ASSERT_TRUE(program.shows("mei"));
    // The tab is named "Following" too. It has no person, so its user name is empty and only the
    // button in Mei's row is pressed.
    const auto unfollow = [&] {
        for (QQuickItem *button : program.controlsNamed("Following")) {
            if (button->property("person").value<UserSummary>().username == "mei")
                program.press(*button);
        }
    };
    server.disturb("/api/user/follow", {.code = 500});
    unfollow();
    // Nothing visible tells that the request has failed, so the test waits a fixed time and then
    // looks at the words present at that moment.
    QTest::qWait(300);
    EXPECT_TRUE(program.words().contains("@mei")) << "she still follows her";
    unfollow();
    EXPECT_TRUE(program.hides("@mei"));
    EXPECT_TRUE(program.words().contains("@tom"));

    program.press("Followers");
    ASSERT_TRUE(program.shows("@mei"));
    program.press("Follow");
    EXPECT_TRUE(program.offers("Following")) << "she stays among those who follow";
    program.press("Following");
    EXPECT_TRUE(program.shows("@mei")) << "and is back among the others";
}

TEST_F(PeopleListsTest, AreReadPersonByPersonWithTheTabKey)
{
    server.people.follows = {pair(ana, mei), pair(ana, tom)};
    CommunityProgram program(server, ana);
    program.open("/users/0/following");
    // Tom stands first as the latest one followed. The arrows move within his row, while Tab goes
    // on to Mei and skips his button.
    program.control("tom")->forceActiveFocus(Qt::TabFocusReason);
    const auto press = [&](Qt::Key key) {
        QTest::keyClick(&program.window(), key);
        return program.window().activeFocusItem()->property("text").toString();
    };
    EXPECT_EQ(press(Qt::Key_Right), "Following");
    EXPECT_EQ(press(Qt::Key_Left), "tom");
    EXPECT_EQ(press(Qt::Key_Tab), "mei");
}

TEST_F(PeopleListsTest, BelongToTheSamePersonOnBothSides)
{
    // Ana has no followers and follows only Mei. So Tom on one side and Ana on the other can come
    // only from Mei's lists.
    server.people.follows = {pair(mei, tom), pair(ana, mei)};
    CommunityProgram program(server, ana);
    program.open("/users/" + mei.profile["public_id"].toVariant().toString() + "/following");
    ASSERT_TRUE(program.shows("@tom"));
    program.press("Followers");
    EXPECT_TRUE(program.shows("@ana"));
    program.press("Following");
    EXPECT_TRUE(program.shows("@tom"));
}

TEST_F(PeopleListsTest, KeepWhomAnotherUserFollowed)
{
    server.people.follows = {pair(mei, tom), pair(ana, tom)};
    CommunityProgram program(server, mei);
    program.open("/users/" + mei.profile["public_id"].toVariant().toString() + "/following");
    ASSERT_TRUE(program.shows("@tom"));
    // The page stays open on Mei's list while the user changes from Mei to Ana, who follows Tom as
    // well.
    await(program.shared<AuthNotifier>().logout());
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    ASSERT_TRUE(program.shows("@tom"));
    UserSummary followed{.uuid = tom.uuid()};
    // The mark tells toggleFollow() that Tom is followed now, so it lets him go and returns the
    // new state, false.
    followed.isFollowed = true;
    EXPECT_FALSE(await(program.shared<People>().toggleFollow(followed)));
    QTest::qWait(100);
    EXPECT_TRUE(program.words().contains("@tom")) << "mei still follows him";
}

TEST_F(PeopleListsTest, DoWhatTheButtonSaysWhereTheServerTellsNoMarks)
{
    // Ana follows Mei already, but the list of Tom does not say so and its button reads "Follow".
    // Pressing it must follow, not toggle, or the existing relation would be lost.
    server.people.follows = {pair(tom, mei), pair(ana, mei)};
    CommunityProgram program(server, ana);
    program.open("/users/" + QString::number(tom.profile["public_id"].toInteger()) + "/following");
    ASSERT_TRUE(program.shows("@mei"));
    program.press(*program.controlsNamed("Follow").last());
    const auto following = [&] { return program.controlsNamed("Following"); }; // a tab is called so, too
    // Two controls are expected, the tab and the button. The button is the last, which the next
    // press relies on.
    ASSERT_TRUE(QTest::qWaitFor([&] { return following().size() == 2; }));
    QTest::qWait(200);
    EXPECT_TRUE(server.people.follows.contains(pair(ana, mei))) << "she has followed her before";
    program.press(*following().last());
    EXPECT_TRUE(program.offers("Follow"));
    EXPECT_TRUE(program.words().contains("@mei")) << "Tom follows her still";
    EXPECT_TRUE(QTest::qWaitFor([&] { return !server.people.follows.contains(pair(ana, mei)); }));
}

TEST_F(PeopleListsTest, UnblockOnePersonWithADoubleClick)
{
    server.people.blocks = {pair(ana, mei), pair(ana, tom)};
    CommunityProgram program(server, ana);
    program.open("/profile/blocked-list");
    ASSERT_TRUE(program.shows("@tom"));
    // The place is taken once, so the second click falls on the same spot, where the next person
    // has moved by then.
    const QPoint place = TestView::centreOf(*program.control("Unblock"));
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.controlsNamed("Unblock").size() == 1; })); // and moves up
    // QTest moves its mouse clock on after a click so that two clicks do not become a double
    // click. Taking back all but 100 ms of that makes the second click the end of a double click,
    // which must neither unblock the other person nor open a homepage.
    QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    QTest::qWait(100);
    EXPECT_EQ(server.people.blocks.size(), 1);
    EXPECT_EQ(program.shared<Router>().location(), "/profile/blocked-list");
}

TEST_F(PeopleListsTest, UnblockWhomAnotherComputerHasUnblocked)
{
    server.people.blocks = {pair(ana, mei), pair(ana, tom)};
    CommunityProgram program(server, ana);
    program.open("/profile/blocked-list");
    ASSERT_TRUE(program.shows("@tom"));
    // The server forgets Tom only after the list has been shown, so the program asks to unblock
    // someone who is no longer blocked. That has to count as done, as the result is the one
    // wanted.
    server.people.blocks = {pair(ana, mei)};
    program.press("Unblock"); // Tom, the latest
    EXPECT_EQ(program.toast(), "Unblocked");
    EXPECT_TRUE(program.hides("@tom"));
    EXPECT_FALSE(server.people.blocks.contains(pair(ana, tom)));
    program.press("Unblock");
    EXPECT_TRUE(program.shows("You haven't blocked anyone"));
}
