#include "people/rewards/Rewards.h"
#include "api/ServerTest.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

namespace {

class RewardsTest : public ServerTest {
protected:
    void SetUp() override { ASSERT_TRUE(await(auth.login("mei", "secret"))); }

    TaskCenterData tasks() { return rewards.tasks()->value().value<TaskCenterData>(); }
    bool isChecked() { return rewards.checkin()->value().value<CheckinStatus>().checkedToday; }
    /// How often it has been paid.
    auto paid(const QString &scene) const
    {
        return std::ranges::count(account.ledger, scene, &standin::Booking::scene);
    }
    /// How it ends, in a word.
    QString claim()
    {
        // An empty result, true, false and a thrown Failure become four kinds of text, so a test
        // can compare any outcome with one string. EXPECT_NE(claim(), "has come") therefore also
        // accepts a failure.
        try {
            const std::optional<bool> hasCome = await(rewards.claim("daily_login"));
            return !hasCome ? "is under way" : *hasCome ? "has come" : "had come";
        } catch (const Failure &failure) {
            return failure.textKey();
        }
    }

    // Members are built in the order of declaration: credits takes auth, and rewards takes both,
    // so these three must stay in this order.
    AuthNotifier auth{session, client, accounts};
    Credits credits{client, auth};
    Rewards rewards{client, auth, credits};
    const QString claimPath = "/api/tasks/daily_login/claim";
    const QString claimScene = "task:daily_login";
};

} // namespace

TEST_F(RewardsTest, ComeOnceWhateverBecomesOfTheRequest)
{
    await(rewards.reload());
    const Disturbance disturbances[] = {
        {.losesAnswer = true}, {.cutsAnswer = true}, {.status = 502}, {.repeats = true}};
    for (const Disturbance &disturbance : disturbances) {
        // The account starts each round with 7 credits and no deeds, which makes the same task
        // claimable again. The reload then brings the client up to date.
        account.ledger = {{7}};
        server.rewards.deeds.clear();
        await(rewards.reload());
        server.disturb(claimPath, disturbance);
        EXPECT_EQ(claim(), disturbance.repeats ? "had come" : "has come");
        EXPECT_TRUE(tasks().daily[1].claimed);
        EXPECT_EQ(paid(claimScene), 1);
        // The reward is 2 credits, so 7 becomes 9. A double payment would give 11. The balance may
        // arrive after the claim has ended, hence the wait.
        EXPECT_TRUE(QTest::qWaitFor([&] { return auth.state().creditBalance == 9; }));
    }
    server.disturb("/api/checkin", {.losesAnswer = true});
    EXPECT_EQ(await(rewards.checkIn()), 0) << "how much it was, nobody has told";
    EXPECT_TRUE(isChecked());
    EXPECT_EQ(await(rewards.checkIn()), 0);
    EXPECT_EQ(paid("checkin"), 1);
}

TEST_F(RewardsTest, AskOnceAtATime)
{
    await(rewards.reload());
    // The delay keeps the first claim open while the second one is made, which then yields an
    // empty result and sends no request.
    server.disturb(claimPath, {.delay = std::chrono::milliseconds(100)});
    QCoro::Task<std::optional<bool>> first = rewards.claim("daily_login");
    EXPECT_EQ(rewards.underWay(), QStringList("daily_login"));
    EXPECT_EQ(claim(), "is under way");
    EXPECT_TRUE(await(rewards.checkIn()) > 0) << "another one goes on meanwhile";
    EXPECT_EQ(await(std::move(first)), true);
    EXPECT_TRUE(rewards.underWay().isEmpty());
    EXPECT_EQ(server.requestsTo(claimPath).size(), 1);
}

TEST_F(RewardsTest, AreNotAskedForAgainBeforeItIsKnownWhetherTheyCame)
{
    await(rewards.reload());
    server.disturb(claimPath, {.losesAnswer = true});
    // Both attempts to find out what became of the claim fail. The third claim can load the tasks
    // and reports the reward without sending a second claim.
    server.disturb("/api/tasks", {.times = 2, .code = 500});
    EXPECT_NE(claim(), "has come");
    EXPECT_NE(claim(), "has come");
    EXPECT_EQ(server.requestsTo(claimPath).size(), 1);
    EXPECT_EQ(claim(), "has come");
    EXPECT_EQ(server.requestsTo(claimPath).size(), 1);
    EXPECT_EQ(paid(claimScene), 1);
}

TEST_F(RewardsTest, ThatDidNotComeCanBeAskedForAgain)
{
    await(rewards.reload());
    server.disturb(claimPath, {.disconnects = true});
    EXPECT_NE(claim(), "has come");
    EXPECT_FALSE(tasks().daily[1].claimed);
    EXPECT_EQ(claim(), "has come");

    // This time it comes after everybody has given it up.
    account.ledger = {{7}};
    server.rewards.deeds.clear();
    await(rewards.reload());
    server.disturb(claimPath, {.comesLate = true});
    EXPECT_NE(claim(), "has come");
    server.deliverLate();
    EXPECT_EQ(claim(), "had come") << "the server pays no second time";
    EXPECT_TRUE(tasks().daily[1].claimed);
    EXPECT_EQ(paid(claimScene), 1);
}

TEST_F(RewardsTest, StayAsTheyAreWhenNothingCanBeLoadedAfterwards)
{
    await(rewards.reload());
    server.disturb("/api/tasks", {.code = 500});
    server.disturb("/api/checkin/status", {.code = 500});
    EXPECT_EQ(claim(), "has come");
    EXPECT_TRUE(tasks().daily[1].claimed);
    EXPECT_FALSE(tasks().daily[1].claimable);
    // Waits until the failed load has been noted, then looks again: the failure must not replace
    // the task data that the claim has left.
    EXPECT_TRUE(QTest::qWaitFor([&] { return !rewards.tasks()->failure().isEmpty(); }));
    EXPECT_TRUE(tasks().daily[1].claimed);

    server.disturb("/api/checkin/status", {.code = 500});
    EXPECT_EQ(await(rewards.checkIn()), 3);
    EXPECT_TRUE(isChecked());
}

TEST_F(RewardsTest, BelongToOneUser)
{
    server.accounts.add("ana", "secret");
    await(rewards.reload());
    // Mei's claim is still open when ana signs in. It has to end without a result and leave ana's
    // own task claimable.
    server.disturb(claimPath, {.delay = std::chrono::milliseconds(100)});
    QCoro::Task<std::optional<bool>> claiming = rewards.claim("daily_login");
    ASSERT_TRUE(await(auth.login("ana", "secret")));
    await(rewards.reload());
    EXPECT_EQ(await(std::move(claiming)), std::nullopt);
    EXPECT_TRUE(tasks().daily[1].claimable);
    EXPECT_EQ(claim(), "has come");
}

TEST_F(RewardsTest, AreReadyOnlyWhenTheServerSaysTrue)
{
    const auto task = readRecord<RewardTask>({{"claimable", 1}, {"claimed", "true"}});
    EXPECT_FALSE(task.claimable || task.claimed);
    EXPECT_EQ(task.target, 1);
    EXPECT_FALSE(readRecord<CheckinStatus>({{"checkedToday", "true"}}).checkedToday);
    EXPECT_TRUE(readRecord<CheckinStatus>({{"checkedToday", true}}).checkedToday);
}
