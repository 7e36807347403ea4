/*
 * Follows the credits of a user from the server's ledger to the values that the program shows.
 * Balance and history are values loaded on demand, while AuthNotifier holds a balance of its own
 * from the start-up data. The tests check that these sources agree after changes and that nothing
 * outlasts the user it belongs to.
 */
#include "api/credits/Credits.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

class CreditsTest : public ServerTest {
protected:
    static bool waitFor(LoadedValue *value)
    {
        // Lets events run while waiting, so that the answer can arrive, and returns false if it
        // takes too long.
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
    // The first look finds nothing but starts the loading, which is why no request was seen before
    // it.
    EXPECT_FALSE(credits.balance()->value().isValid());
    ASSERT_TRUE(waitFor(credits.balance()));
    const auto loaded = credits.balance()->value().value<CreditBalance>();
    EXPECT_EQ(loaded.balance, account.credits());
    EXPECT_EQ(loaded.role, "normal");
    EXPECT_EQ(loaded.batches.value(0).source, CreditBatchSource::registerBonus);

    server.disturb(balance, {.code = 500});
    await(credits.balance()->load());
    EXPECT_EQ(credits.balance()->failure(), "apiServerError");
    await(credits.balance()->load());
    EXPECT_EQ(credits.balance()->failure(), "");
    // One for the first look, one that failed and one that succeeded. Reading the value or the
    // failure in between causes no further request.
    EXPECT_EQ(server.requestsTo(balance).size(), 3);
}

TEST_F(CreditsTest, AddUp)
{
    // Every third booking takes 2 and the others add 5: 29 × 5 − 15 × 2 = 115 on top of the 120
    // granted at registration. With that grant there are 45 entries, so page 3 holds the last five
    // and ends with the oldest. The newest is i = 43, an addition.
    for (int i = 0; i < 44; ++i)
        standin::Credits::book(account, i % 3 ? 5 : -2, standin::CreditKind::earned, "checkin");
    signIn();
    ASSERT_TRUE(waitFor(credits.transactions(1)) && waitFor(credits.transactions(3)) && waitFor(credits.balance()));
    const auto first = credits.transactions(1)->value().value<CreditTransactionPage>();
    const auto last = credits.transactions(3)->value().value<CreditTransactionPage>();
    EXPECT_EQ(last.total, 45);
    EXPECT_EQ(last.list.size(), 5);
    EXPECT_EQ(last.list[4].balanceAfter, 120);
    EXPECT_EQ(first.list[0].type, CreditTransactionType::grant);
    EXPECT_EQ(first.list[0].kind, CreditKind::earned);
    EXPECT_EQ(first.list[0].balanceAfter, credits.balance()->value().value<CreditBalance>().balance);
}

TEST_F(CreditsTest, ShowOneBalanceEverywhere)
{
    ASSERT_TRUE(await(auth.login("mei", "secret")));
    ASSERT_TRUE(waitFor(credits.balance()) && waitFor(credits.transactions(1)));
    // Waits until all three places show the same number, since they are loaded by separate
    // requests and may differ for a moment.
    const auto show = [&](qint64 balance) {
        return QTest::qWaitFor([&] {
            const auto history = credits.transactions(1)->value().value<CreditTransactionPage>().list;
            return auth.state().creditBalance == balance && history.value(0).balanceAfter == balance
                && credits.balance()->value().value<CreditBalance>().balance == balance;
        });
    };
    ASSERT_TRUE(show(120));
    standin::Credits::book(account, -20, standin::CreditKind::gift, "community_download");
    // The booking happened on the server alone, 120 − 20 = 100, so the program must be told to
    // load anew.
    credits.renew();
    EXPECT_TRUE(show(100));

    // Start-up data from before the last change, which comes after it.
    server.disturb("/api/app/init", {.change = [](QJsonObject &data) { data["creditBalance"] = 120; }});
    await(auth.refreshBootstrap());
    EXPECT_TRUE(show(100));
}

TEST_F(CreditsTest, ShowsNobodyTheCreditsOfAnother)
{
    ASSERT_TRUE(await(auth.login("mei", "secret")));
    ASSERT_TRUE(waitFor(credits.balance()));
    EXPECT_TRUE(credits.balance()->value().isValid());
    await(auth.logout());
    // Signing out must empty the value at once, before anybody else signs in.
    EXPECT_FALSE(credits.balance()->value().isValid());

    // A ledger with a single entry of 7 cannot be confused with the 120 of the first account.
    server.accounts.add("ana", "secret").ledger = {{7}};
    ASSERT_TRUE(await(auth.login("ana", "secret")));
    ASSERT_TRUE(waitFor(credits.balance()));
    EXPECT_EQ(credits.balance()->value().value<CreditBalance>().balance, 7);
}
