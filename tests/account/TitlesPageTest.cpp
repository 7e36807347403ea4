/*
 * Puts titles on and takes them off through the page, and compares that with the title in
 * AuthNotifier and the record on the server. Titles are prepared in the account first, with own()
 * or by emptying the list, and open() then signs in and shows them.
 */
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "support/Await.h"

class TitlesPageTest : public AccountTest {
protected:
    // Hides the open() of AccountTest, which takes a location and agrees to terms.
    void open()
    {
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("meimei", "secret1")));
        program.open("/profile/title");
    }
    void own(const QString &name, const QDateTime &end)
    {
        // Grows with the list, so each title gets an id of its own: with two titles present, the
        // next ones get 12 and 13.
        const int id = 10 + int(account.titles.size());
        account.titles += QJsonObject{
            {"id", id},
            {"title_id", id},
            {"unlock_time", "2024-04-01T08:00:00Z"},
            {"title",
             QJsonObject{{"title_name", name}, {"is_limit", 1}, {"limit_expire_time", end.toString(Qt::ISODate)}}}};
    }
    // An empty name stands for no title, so comesToWear("") waits until it has been taken off.
    QString worn() const
    {
        const auto &title = program.shared<AuthNotifier>().state().currentTitle;
        return title ? title->titleName : QString();
    }
    bool comesToWear(const QString &name) const
    {
        return QTest::qWaitFor([&] { return worn() == name; });
    }
};

TEST_F(TitlesPageTest, WearsOneTitleOrNone)
{
    open();
    EXPECT_TRUE(shows("Bead master"));
    EXPECT_TRUE(shows("Current title"));
    program.server.disturb("/api/user/titles/wear", {.code = 10101});
    press("Bead master");
    EXPECT_TRUE(shows("This title has expired. Choose another one."));
    // The refused title must not replace the one worn before.
    EXPECT_EQ(worn(), "Early bird");
    press("Bead master");
    EXPECT_TRUE(comesToWear("Bead master"));
    EXPECT_TRUE(shows("You are wearing this title"));
    // The mark has to move: one more would mean that the old title still carries it.
    EXPECT_EQ(program.words().count("Current title"), 1);
    EXPECT_EQ(account.profile["current_title_id"], 2);
    // Pressing the title that is worn takes it off.
    press("Bead master");
    EXPECT_TRUE(comesToWear(""));
    EXPECT_TRUE(program.hides("Current title"));
}

TEST_F(TitlesPageTest, LocksWhatHasExpired)
{
    const QDateTime now = QDateTime::currentDateTimeUtc();
    own("Yesterday", now.addDays(-1));
    own("Next week", now.addDays(7));
    open();
    // The end is stored in UTC but shown as a local date, which can be another day.
    EXPECT_TRUE(shows("Until " + now.addDays(7).toLocalTime().toString("dd/MM")));
    EXPECT_TRUE(program.controlsNamed("Yesterday").isEmpty());
    press("Next week");
    EXPECT_TRUE(comesToWear("Next week"));
}

TEST_F(TitlesPageTest, TellsNoTitlesFromAFailure)
{
    account.titles = {};
    // With no titles and a failed request the list is empty either way. The page may speak of no
    // titles only after the server has really answered.
    program.server.disturb("/api/user/titles", {.code = 500});
    open();
    ASSERT_TRUE(program.offers("Try again"));
    EXPECT_TRUE(program.hides("No titles yet"));
    press("Try again");
    EXPECT_TRUE(shows("No titles yet"));
}
