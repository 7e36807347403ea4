/*
 * Works through the console's account pages and compares what they show with what the server holds
 * and was sent. Tests change the server's accounts directly or let a colleague ask the server,
 * often while a dialog is open, so that the page's knowledge is out of date. They then press
 * controls by their names and check the toast, the requests and the account. Disturbing a path
 * makes its answers fail, which shows how a page finds out what really happened.
 */
#include "console/ConsoleTest.h"

namespace {

class AccountManagementTest : public ConsoleTest {
protected:
    void open(const Account &account) const { program.open("/administration/users/" + account.uuid()); }
    /// What was last changed at a path.
    QJsonObject sentTo(const QString &path) const
    {
        // Keeps the last PUT and passes over other requests; without a PUT the object stays empty.
        QJsonObject sent;
        for (const standin::Request &request : server.requestsTo(path))
            sent = request.method == "PUT" ? request.json() : sent;
        return sent;
    }

    const QString roles = "/api/user/manage/role";
    const QString bans = "/api/user/manage/ban";
    const QString grants = "/api/title/manage/grant";
    const QString policies = "/api/user/manage/action-policies";
    const QString details = "/api/user/manage/detail";
};

// Global, because Qt takes a plain function as message handler, which can hold no state of its
// own.
QStringList logged;
QtMessageHandler usualHandler;

void keepLog(QtMsgType type, const QMessageLogContext &context, const QString &text)
{
    logged += text;
    usualHandler(type, context, text);
}

} // namespace

TEST_F(AccountManagementTest, TurnsThePages)
{
    // With the three accounts that exist already there are 45, which make three pages of 20, 20
    // and 5.
    for (int i = 1; i <= 42; ++i)
        server.accounts.add(QString("crafter%1").arg(i), "secret");
    program.open("/administration/users");
    ASSERT_TRUE(program.shows("45 accounts"));
    EXPECT_TRUE(program.controlsNamed("Previous page").isEmpty());
    program.press("Next page");
    program.press("Next page");
    ASSERT_TRUE(program.shows("3 / 3"));
    ASSERT_TRUE(program.offers("ana"));
    EXPECT_TRUE(program.controlsNamed("Next page").isEmpty());

    for (int i = 1; i <= 21; ++i)
        server.accounts.named(QString("crafter%1").arg(i))->isBanned = true;
    program.press("Banned");
    ASSERT_TRUE(program.shows("1 / 2")) << "another filter begins with its first page";
    program.press("Next page");
    ASSERT_TRUE(program.offers("crafter1"));
    // 21 banned accounts put crafter1 alone on the second page. Without it 20 remain, which fit on
    // one page, so the page that is shown no longer exists.
    server.accounts.named("crafter1")->isBanned = false;
    program.press("Refresh");
    EXPECT_TRUE(program.offers("crafter21")) << "and not an empty page that is gone";
    program.press("crafter21");
    program.press("Unban");
    program.answer("Unban");
    EXPECT_EQ(program.toast(), "Done");
    program.press("Back");
    EXPECT_TRUE(program.shows("19 accounts")) << "under the same filter";
}

TEST_F(AccountManagementTest, SearchesForWhatStandsInTheField)
{
    program.open("/administration/users");
    ASSERT_TRUE(program.shows("3 accounts"));
    write("Name, e-mail or ID", "col");
    program.press("Active");
    EXPECT_TRUE(program.shows("1 account")) << "though nobody has pressed Enter";
    write("Name, e-mail or ID", "");
    EXPECT_TRUE(program.shows("3 accounts"));

    for (int i = 1; i <= 42; ++i)
        server.accounts.add(QString("crafter%1").arg(i), "secret");
    program.press("Refresh");
    program.press("Next page");
    ASSERT_TRUE(program.shows("2 / 3"));
    write("Name, e-mail or ID", "crafter");
    // Everybody fills three pages and so do the 42 crafters, so only the page number tells whether
    // the new search has started over.
    program.press("Next page");
    EXPECT_TRUE(program.shows("42 accounts"));
    EXPECT_TRUE(program.shows("1 / 3")) << "another search begins with its first page";
    write("Name, e-mail or ID", "ana");
    program.press("Search");
    EXPECT_TRUE(program.shows("1 account"));
}

TEST_F(AccountManagementTest, KnowsWhatBecameOfALostAnswer)
{
    open(ana);
    // The ban takes effect though its answer never arrives, so the page has to learn from the
    // account that it is done.
    server.disturb(bans, {.losesAnswer = true});
    program.press("Ban");
    program.answer("Ban");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_TRUE(ana.isBanned);
    EXPECT_TRUE(program.offers("Unban"));

    ana.isBanned = false;
    program.press("Refresh");
    ASSERT_TRUE(program.offers("Ban"));
    server.disturb(bans, {.disconnects = true});
    // Now the account can't be read either, so the page may offer neither Ban nor Unban until
    // another try succeeds.
    server.disturb(details, {.code = 500});
    program.press("Ban");
    program.answer("Ban");
    EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
    ASSERT_TRUE(program.offers("Try again"));
    EXPECT_TRUE(program.controlsNamed("Ban").isEmpty()) << "nobody knows yet how the account is";
    program.press("Try again");
    EXPECT_TRUE(program.offers("Ban"));
}

TEST_F(AccountManagementTest, LeavesARoleThatNobodyHasChanged)
{
    open(ana);
    program.press("Role");
    // Changed behind the open dialog, which still has the old role. Sending that on Save would
    // undo the colleague's change.
    ana.profile["role"] = Account::administrator; // by a colleague
    program.answer("Save");
    // Waits for the dialog to close, so that a request sent by Save would be there to be counted.
    ASSERT_TRUE(program.hides("Role of this account"));
    EXPECT_TRUE(server.requestsTo(roles).isEmpty());

    const QString warning = "This is your own account: you will lose this console, and only another administrator can "
                            "give it back.";
    open(administrator);
    program.press("Role");
    ASSERT_TRUE(program.shows("Role of this account"));
    EXPECT_FALSE(program.words().contains(warning));
    program.answer("User");
    EXPECT_TRUE(program.shows(warning));
    program.answer("Save");
    EXPECT_TRUE(program.comesTo("/home"));
    EXPECT_EQ(sentTo(roles)["role"], 1);
}

TEST_F(AccountManagementTest, LogsNoPassword)
{
    usualHandler = qInstallMessageHandler(keepLog);
    // Puts the usual handler back however the test is left, as the handler holds for the whole
    // process.
    const auto atTheEnd = qScopeGuard([] { qInstallMessageHandler(usualHandler); });
    open(ana);
    program.press("New password");
    program.answer("Save");
    EXPECT_TRUE(program.shows("Enter a new password."));
    // The spaces at both ends are part of the password and must survive.
    fill("new_password", " beads 4 ever ");
    // The server's message repeats the password, so neither the page nor the log may pass that
    // message on.
    server.disturb("/api/user/manage/reset-password",
                   {.body = R"({"code": 70707, "message": "' beads 4 ever ' is too weak"})"});
    program.answer("Save");
    EXPECT_TRUE(program.shows("Something went wrong. Please try again."));
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_EQ(ana.password, " beads 4 ever ") << "exactly as it was typed";
    EXPECT_FALSE(logged.join('\n').contains("beads 4 ever"));
}

TEST_F(AccountManagementTest, GrantsATitleOnce)
{
    open(ana);
    program.press("Give a title");
    program.answer("Choose a title");
    program.answer("Spring guest");
    server.disturb(grants, {.disconnects = true});
    server.disturb(details, {.code = 500});
    program.answer("Give");
    ASSERT_TRUE(program.shows("The server can't be reached. Check your connection and try again."));
    // Counted after the failed try and before the next, which must find the title on the account
    // instead of sending a second grant.
    const qsizetype tries = server.requestsTo(grants).size();
    server.ask(colleague, "PUT", grants, {{"user_uuid", ana.uuid()}, {"title_id", 3}});
    program.answer("Give");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_EQ(server.requestsTo(grants).size(), tries) << "he has it already";

    program.press("Give a title");
    EXPECT_TRUE(program.shows("This user has every title already."));
    program.closeLayers();
    const QJsonValue first = ana.titles.first()["title_id"];
    // The title is gone on the server while the page still offers to take it back. Since that is
    // what was wanted, the page reports success.
    server.ask(colleague, "PUT", "/api/title/manage/revoke", {{"user_uuid", ana.uuid()}, {"title_id", first}});
    program.press("Take back");
    program.answer("Take back");
    EXPECT_EQ(program.toast(), "Done") << "a colleague was faster";
    EXPECT_EQ(ana.titles.size(), 2);
}

TEST_F(AccountManagementTest, ReplacesTheRuleThatThereIs)
{
    ana.policies["publish_comment"] = {{"id", 61},        {"user_uuid", ana.uuid()}, {"action_type", "publish_comment"},
                                       {"is_allowed", 0}, {"daily_limit", 3.0},      {"remark", "Spam"}};
    open(ana);
    program.press("Add a rule");
    // The second character is the letter O, not a zero.
    fill("daily_limit", "5O");
    program.answer("Save");
    EXPECT_TRUE(program.shows("Enter a whole number")) << "instead of no limit";
    fill("daily_limit", "");
    // Choosing an action that already has a rule fills the form from that rule; the stored 3.0
    // appears as 3.
    program.answer("Write comments");
    EXPECT_EQ(field("daily_limit").property("text"), "3");
    EXPECT_EQ(field("remark").property("text"), "Spam");
    fill("daily_limit", "");
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    // An emptied limit goes out as null. The ban on comments and the remark are sent along
    // unchanged, and review_exempt is 0 though the stored rule has no such entry.
    const QJsonObject expected{{"user_uuid", ana.uuid()}, {"action_type", "publish_comment"}, {"is_allowed", 0},
                               {"review_exempt", 0},      {"daily_limit", QJsonValue()},      {"remark", "Spam"}};
    EXPECT_EQ(sentTo(policies), expected);
    program.press("Delete");
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_TRUE(ana.policies.isEmpty());
}

TEST_F(AccountManagementTest, KeepsWhatAColleagueHasJustForbidden)
{
    const auto forbid = [this] {
        server.ask(colleague, "PUT", policies,
                   {{"user_uuid", ana.uuid()}, {"action_type", "publish_work"}, {"is_allowed", 0}});
    };
    ana.policies["publish_work"] = {{"id", 61}, {"user_uuid", ana.uuid()}, {"action_type", "publish_work"}};
    open(ana);
    program.press("Edit");
    fill("daily_limit", "5");
    // Comes after the form was filled. Save has to bring in the new limit and still leave
    // is_allowed at the colleague's 0.
    forbid();
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_EQ(ana.policies["publish_work"]["is_allowed"], 0);
    EXPECT_EQ(ana.policies["publish_work"]["daily_limit"], 5);

    ana.policies["publish_work"]["is_allowed"] = 1;
    program.press("Refresh");
    ASSERT_TRUE(program.shows("Allowed"));
    program.press("Edit");
    forbid();
    // Counted after the colleague's change, so a difference could only come from Save.
    const qsizetype sent = server.requestsTo(policies).size();
    program.answer("Save");
    ASSERT_TRUE(program.hides("Cancel"));
    EXPECT_EQ(server.requestsTo(policies).size(), sent) << "nothing was changed";
}
