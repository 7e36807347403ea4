#include "api/credits/Credits.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

class CreditsTest : public ServerTest {
protected:
    static bool waitFor(LoadedValue *value)
    {
        return QTest::qWaitFor([&] { return !value->isLoading(); });
    }

    AuthNotifier auth{session, client, accounts};
    Credits credits{client, auth};
    const QString balance = "/api/credit/balance";
    const QString transactions = "/api/credit/transactions";
};

TEST_F(CreditsTest, LoadsTheBalanceWhenSomebodyLooks)
{
    signIn();
    QTest::qWait(20);
    EXPECT_TRUE(server.requests.isEmpty());
    EXPECT_FALSE(credits.balance()->value().isValid());
    ASSERT_TRUE(waitFor(credits.balance()));
    const auto loaded = credits.balance()->value().value<CreditBalance>();
    EXPECT_EQ(loaded.balance, account.credits);
    EXPECT_EQ(loaded.role, "normal");
    EXPECT_EQ(loaded.batches.value(0).source, CreditBatchSource::registerBonus);

    server.disturb(balance, {.code = 500});
    await(credits.balance()->load());
    EXPECT_EQ(credits.balance()->failure(), "apiServerError");
    await(credits.balance()->load());
    EXPECT_EQ(credits.balance()->failure(), "");
    EXPECT_EQ(server.requestsTo(balance).size(), 3);
}

TEST_F(CreditsTest, LoadsEachPageOfTransactionsForItself)
{
    signIn();
    ASSERT_TRUE(waitFor(credits.transactions(1)) && waitFor(credits.transactions(3)));
    const auto last = credits.transactions(3)->value().value<CreditTransactionPage>();
    EXPECT_EQ(last.total, 45);
    EXPECT_EQ(last.list.size(), 5);
    EXPECT_EQ(last.list[0].type, CreditTransactionType::grant);
    EXPECT_EQ(last.list[0].kind, CreditKind::earned);

    await(credits.transactions(1)->load());
    QStringList asked;
    for (const Request &request : server.requestsTo(transactions))
        asked += request.query.toString();
    EXPECT_EQ(asked, QStringList({"page=1&pageSize=20", "page=3&pageSize=20", "page=1&pageSize=20"}));
}

TEST_F(CreditsTest, ShowsNobodyTheCreditsOfAnother)
{
    ASSERT_TRUE(await(auth.login("mei", "secret")));
    ASSERT_TRUE(waitFor(credits.balance()));
    EXPECT_TRUE(credits.balance()->value().isValid());
    await(auth.logout());
    EXPECT_FALSE(credits.balance()->value().isValid());

    server.accounts.add("ana", "secret").credits = 7;
    ASSERT_TRUE(await(auth.login("ana", "secret")));
    ASSERT_TRUE(waitFor(credits.balance()));
    EXPECT_EQ(credits.balance()->value().value<CreditBalance>().balance, 7);
}
