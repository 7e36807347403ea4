/*
 * Opens the administration pages for the credit ledger and for subsidies on a simulated server and
 * compares the words they show with what that server holds. The ledger test fills the accounts
 * first and then pages and filters through them; the subsidy test replaces the server's whole
 * answer before a refresh. In both, the server must be prepared before the step that loads the
 * page.
 */
#include "community/CommunityProgram.h"

using standin::AiJobs;

TEST(CreditLedger, FindsWhatUsersGotAndSpent)
{
    StandInServer server;
    Account &ana = server.accounts.add("ana", "secret");
    // Adds a task and its payment under one id; the shared reference ties a spending to the state
    // of its task.
    const auto spendOnPicture = [&](const QString &id, AiJobs::Status status) {
        server.aiJobs.jobs += {.id = id, .owner = ana.uuid(), .status = status};
        ana.ledger += {.amount = -3, .scene = "voziruro_edit", .reference = id};
    };
    spendOnPicture("running", AiJobs::running);
    spendOnPicture("failed", AiJobs::failed);
    ana.ledger += {.amount = 3, .scene = "refund", .reference = "failed", .isRefund = true};
    for (int day = 1; day <= 20; ++day)
        server.accounts.add(QString("crafter%1").arg(day), "secret");
    CommunityProgram program(server, server.administrators.add("operator", "secret"));

    program.open("/administration/credits");
    // Two spendings and one refund make 3; the other 22 match the 22 accounts: ana, 20 crafters
    // and the operator.
    ASSERT_TRUE(program.shows("25 entries"));
    EXPECT_TRUE(program.shows("1 / 2"));
    EXPECT_TRUE(program.shows("Given back, the task failed"));
    program.press("Next page");
    EXPECT_TRUE(program.shows("2 / 2"));
    program.press("Refresh");
    EXPECT_TRUE(program.shows("1 / 2")) << "where the latest stand";

    program.press("Spent (−)");
    ASSERT_TRUE(program.shows("No picture"));
    EXPECT_EQ(program.words().count("−3"), 2);
    EXPECT_EQ(program.words().count("No picture"), 1) << "the other one is still being made";

    program.press("Received (+)");
    program.write("Name of a user", "ana");
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.shows("2 entries"));
    EXPECT_TRUE(program.shows("+120"));
}

TEST(CreditLedger, TellsWhatIsLeftForSubsidies)
{
    StandInServer server;
    CommunityProgram program(server, server.administrators.add("operator", "secret"));
    const QString statistics = "/api/credit/manage/subsidy-stats";
    const auto showWith = [&](const QJsonObject &data) {
        server.disturb(statistics, {.change = [data](QJsonObject &answer) { answer = data; }});
        program.press("Refresh");
    };
    server.disturb(statistics, {.code = 500});
    program.open("/administration/subsidies");
    program.press("Try again");
    ASSERT_TRUE(program.shows("0 of 20,000"));
    EXPECT_TRUE(program.shows("Nobody has got any yet"));

    showWith({{"enabled", false}, {"monthlyBudget", 0}, {"monthlySpent", 70}});
    EXPECT_TRUE(program.shows("No subsidies are paid"));
    EXPECT_TRUE(program.shows("No limit"));
    EXPECT_TRUE(program.shows("Spent: 70"));
    // With no monthlyBudget in the answer the page counts with 20,000, while the 0 above means no
    // limit. Spending beyond the budget is shown uncut.
    showWith({{"monthlySpent", 25000}, {"topAuthors", QJsonArray{QJsonObject{{"count", 1}, {"credits", 5}}}}});
    EXPECT_TRUE(program.shows("25,000 of 20,000"));
    EXPECT_TRUE(program.shows("1 download"));
}
