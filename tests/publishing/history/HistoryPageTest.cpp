/*
 * Checks the list of artworks a user has seen: its order, its wording of times and how often its
 * search asks the server. visit stores the time of a visit in the server's work, and timesAsked
 * counts the requests for the list since the server started, the first loading included.
 */
#include "community/CommunityProgram.h"

using namespace std::chrono_literals;

namespace {

/// Mei has looked at some works of Ana.
class HistoryPageTest : public testing::Test {
protected:
    void visit(const QString &title, std::chrono::seconds ago)
    {
        // The visit is filed under Mei's id, though the work is Ana's; the minus turns "ago" into
        // a time in the past.
        server.artworks.add(ana, title, {"r.", ".r"}).visits[mei.uuid()] =
            QDateTime::currentDateTime().addDuration(-ago);
    }
    qsizetype timesAsked() { return server.requestsTo("/api/profile/views").size(); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
};

} // namespace

TEST_F(HistoryPageTest, ShowsTheLatestFirst)
{
    visit("Cat", 50h);
    visit("Dog", 5min);
    visit("Owl", 3h);
    CommunityProgram program(server, mei);
    program.open("/profile/history");
    ASSERT_TRUE(program.shows("5 min ago"));
    QStringList titles;
    for (const QQuickItem *control : program.controls()) {
        // Finds the titles by their length, so each work in this test needs a title of three
        // letters.
        if (const QString text = control->property("text").toString(); text.size() == 3)
            titles += text;
    }
    EXPECT_EQ(titles, QStringList({"Dog", "Owl", "Cat"}));
    // The cat was seen 50 hours ago, which is two full days and 2 hours.
    EXPECT_TRUE(program.shows("2 d ago"));
}

TEST_F(HistoryPageTest, SearchesOnceTheUserHasWritten)
{
    visit("Cat", 1h);
    visit("Dog", 2h);
    CommunityProgram program(server, mei);
    program.open("/profile/history");
    ASSERT_TRUE(program.shows("Cat"));
    program.press("Search");
    program.write("Search the artworks you've seen", "do");
    EXPECT_TRUE(program.hides("Cat"));
    EXPECT_EQ(timesAsked(), 2) << "one for both letters";
    QTest::keyClick(&program.window(), 'x');
    // Searches at once instead of waiting for a pause in the writing.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.shows("Nothing like that among the artworks you've seen"));
    program.press("Close"); // empties the field
    EXPECT_TRUE(program.shows("Cat"));
    program.press("Close");
    EXPECT_TRUE(program.hides("Search the artworks you've seen"));
    // One for opening, one for "do", one for "dox" and one for the emptied field. The second
    // "Close" only puts the field away and asks nothing.
    EXPECT_EQ(timesAsked(), 4);
}
