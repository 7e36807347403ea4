/*
 * Checks when the log sends its entries, which it keeps when the server fails and whose they are.
 * Entries collect until ten are there or flush is called, and go out as one batch. The tests tell
 * batches apart by their place among the requests to `path`.
 */
#include "api/telemetry/BehaviorLog.h"
#include "api/ServerTest.h"

#include <QTest>

class BehaviorLogTest : public ServerTest {
protected:
    void logEntries(int from, int to)
    {
        for (int number = from; number <= to; ++number)
            log.logUserBehavior(QString::number(number));
    }
    QStringList actionsOf(int batch) const
    {
        QStringList actions;
        for (const QJsonValue entry : server.requestsTo(path).value(batch).json()["logs"].toArray())
            actions += entry["action"].toString();
        return actions;
    }
    bool waitForBatches(int count)
    {
        return QTest::qWaitFor([&] { return server.requestsTo(path).size() == count; });
    }
    /// Waits for the answer to the last batch, during which nothing more is sent.
    bool sendNextBatch()
    {
        const auto sent = server.requestsTo(path).size();
        // Gives up after 100 tries with 50 ms between them, about five seconds, and then returns
        // false.
        for (int tries = 0; tries < 100 && server.requestsTo(path).size() == sent; ++tries) {
            QTest::qWait(50);
            await(log.flush());
        }
        return server.requestsTo(path).size() > sent;
    }

    const QString path = "/api/user/behavior/batch";
    BehaviorLog log{client, session};
};

TEST_F(BehaviorLogTest, SendsTenAtOnceAndTheRestLater)
{
    signIn();
    log.logUserBehavior("view", "artwork", -5);
    // "view" and the numbers 2 to 10 fill the first batch of ten, so 11 is left for the next.
    logEntries(2, 11);
    ASSERT_TRUE(waitForBatches(1));
    EXPECT_EQ(actionsOf(0), QString("view 2 3 4 5 6 7 8 9 10").split(' '));
    const QJsonObject first = server.requestsTo(path)[0].json()["logs"][0].toObject();
    EXPECT_EQ(first["target"], "artwork");
    // The negative duration given above is sent as zero.
    EXPECT_EQ(first["duration"], 0);

    ASSERT_TRUE(sendNextBatch());
    EXPECT_EQ(actionsOf(1), QStringList("11"));
    // Nothing is left to send, so this must not cause an empty batch.
    await(log.flush());
    EXPECT_EQ(server.requestsTo(path).size(), 2);
}

TEST_F(BehaviorLogTest, KeepsTheNewestFiftyWhenTheServerFails)
{
    signIn();
    server.disturb(path, {.code = 500});
    logEntries(1, 60); // the first ten are under way when the others come
    ASSERT_TRUE(waitForBatches(1));
    ASSERT_TRUE(sendNextBatch());
    // The failed ten and the fifty that came meanwhile make 60. The limit of 50 drops the oldest,
    // so 11 is the first one kept.
    const QStringList kept = actionsOf(1);
    EXPECT_EQ(kept.size(), 50);
    EXPECT_EQ(kept.first(), "11");
    EXPECT_EQ(kept.last(), "60");
}

TEST_F(BehaviorLogTest, TellsNothingOfOneUserAsAnothers)
{
    log.logUserBehavior("of nobody");
    signIn();
    logEntries(1, 2);
    server.disturb(path, {.delay = std::chrono::milliseconds(50)});
    auto flush = log.flush();
    ASSERT_TRUE(waitForBatches(1));
    // Belongs to the first user but is not part of the batch under way, so it must vanish when the
    // next user signs in.
    log.logUserBehavior("3");
    signIn(); // somebody else
    await(std::move(flush));
    log.logUserBehavior("4");
    await(log.flush());
    EXPECT_EQ(actionsOf(0), QStringList({"1", "2"}));
    EXPECT_EQ(actionsOf(1), QStringList("4"));
}

TEST_F(BehaviorLogTest, RestsWhileTheSessionHasExpired)
{
    signIn();
    log.logUserBehavior("1");
    server.accounts.expireSessions();
    await(log.flush());
    ASSERT_EQ(server.requestsTo(path).size(), 1);
    log.logUserBehavior("2");
    await(log.flush());
    EXPECT_EQ(server.requestsTo(path).size(), 1) << "the user would be asked to sign in again and again";

    // A new sign-in ends the rest. Entries 1 and 2 are from before it and must not be sent along.
    signIn();
    log.logUserBehavior("3");
    await(log.flush());
    EXPECT_EQ(actionsOf(1), QStringList("3"));
}
