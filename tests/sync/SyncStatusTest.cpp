/*
 * Tests when the program looks into the cloud by itself, what its banner and toasts say, and what
 * is left after a failure or a change of account. The server records its requests, so
 * expectLooks() can count the looks that an event causes. Other tests slow down or break single
 * addresses of the server to make a look, a run and a sign-out overlap.
 */
#include "store/sync/SyncMeta.h"
#include "sync/TwoComputers.h"
#include "sync/catalog/SyncAccounts.h"

namespace {

class SyncStatusTest : public TwoComputers {
protected:
    SyncStatusTest()
    {
        // The short pause lets the tests wait for a look that follows a change. Their waits of 500
        // and 600 ms are longer than these 250 ms.
        program.shared<SyncStatus>().pauseAfterChange = std::chrono::milliseconds(250);
        program.open("/projects");
        program.server.requests.clear();
    }

    /// How often the program looks into the cloud once this happens. A slow machine gets the time for it.
    void expectLooks(int expected, const std::function<void()> &event)
    {
        program.server.requests.clear();
        event();
        const auto looks = [this] { return program.server.requestsTo("/api/sync/status").size(); };
        // With 0 expected this is true at once, and the wait below does all the checking.
        EXPECT_TRUE(QTest::qWaitFor([&] { return looks() >= expected; }, 30'000));
        QTest::qWait(600); // for one too many
        EXPECT_EQ(looks(), expected);
    }
};

} // namespace

TEST_F(SyncStatusTest, LooksIntoTheCloudByItself)
{
    // Two changes in quick succession, which must lead to one look and not to two.
    const auto drawTwice = [this] {
        draw("Bird", 1);
        draw("Bird", 2);
    };
    expectLooks(0, [&] { await(program.shared<AuthNotifier>().loginAsGuest()); });
    expectLooks(0, drawTwice); // a guest has no cloud

    other.draw("Cat", 1);
    other.run();
    signIn();
    EXPECT_TRUE(program.shows("Changes here: 1, in the cloud: 1"));
    // Lets the looks that come with the sign-in pass, so that the next check starts from rest.
    QTest::qWait(600);
    expectLooks(0, [] {});
    expectLooks(1, drawTwice);
    expectLooks(1, [&] { comeBack(); });
    program.open("/home");
    expectLooks(1, [&] { program.open("/projects"); });

    const auto turnOff = [](Connection &connection) { setSyncMeta(connection, "auto_sync", "0"); };
    // Switched off, a change causes no look any more, but coming back still does.
    await(program.shared<Database>().transaction(turnOff));
    expectLooks(0, drawTwice);
    expectLooks(1, [&] { comeBack(); }); // or he could not sync at all
}

TEST_F(SyncStatusTest, LeadsToTheCloudWhereANewComputerHasNoPatterns)
{
    other.draw("Cat", 1);
    other.run();
    // The user is not on the projects page when the cloud turns out to have something.
    program.open("/home");
    signIn();
    sync("Your cloud has a pattern. Fetch it here");
    EXPECT_TRUE(program.shows("Cat"));
}

TEST_F(SyncStatusTest, LetsALookIntoTheCloudEndBeforeItSyncs)
{
    signIn();
    draw("Bird", 1);
    program.press("One change isn't in the cloud yet");
    // The look started by comeBack() is still waiting for its answer when the sync begins. The
    // sync has to wait for it instead of failing.
    program.server.disturb("/api/sync/status", {.delay = std::chrono::milliseconds(300)});
    comeBack();
    program.answer("Upload them");
    EXPECT_EQ(program.toast(), "All synced");
}

TEST_F(SyncStatusTest, AsksWhatBecomesOfTheWorksFromBeforeTheAccount)
{
    // Drawn before the sign-in, so the program has to ask whether it belongs in the account's
    // cloud.
    draw("Bird", 1);
    signIn();
    const QString banner = "One change isn't in the cloud yet";
    const auto worksInCloud = [&] { return program.server.cloud.of(mei).documents.size(); };
    program.press(banner);
    program.answer("Cancel");
    // An upload started by mistake would have the time to change the banner.
    QTest::qWait(100);
    EXPECT_TRUE(program.offers(banner)) << "nothing is decided";

    program.press(banner);
    program.answer("Only keep them here");
    EXPECT_EQ(program.toast(), "All synced");
    EXPECT_TRUE(program.hides(banner));
    // The toast says that all is synced, yet nothing was sent: works kept here no longer count as
    // changes.
    EXPECT_EQ(worksInCloud(), 0);
}

TEST_F(SyncStatusTest, TellsWhatDidNotWork)
{
    signIn();
    const QString banner = "One change isn't in the cloud yet";
    const auto sync = [&] {
        program.press(banner);
        program.answer("Sync now");
        return program.toast();
    };
    draw("Bird", 1);
    program.press(banner);
    // The first sync is confirmed with other words than the later ones, so it does not go through
    // the lambda.
    program.answer("Upload them");
    EXPECT_EQ(program.toast(), "All synced");
    draw("Bird", 2);
    // The server now refuses the work. Its change stays pending, which is why the same banner can
    // be pressed again below.
    program.server.cloud.refusal = [](const QString &) { return "NOT_TODAY"; };
    EXPECT_EQ(sync(), "One pattern couldn't be synced. It's tried again next time");
    program.server.disturb("/api/sync/status", {.times = 9, .disconnects = true});
    const QString failure = "The server can't be reached. Check your connection and try again.";
    EXPECT_EQ(sync(), failure.toStdString());
    program.press(banner);
    EXPECT_TRUE(program.shows(failure));
    // Ends the broken connections, so that the next try gets through.
    program.server.disturb("/api/sync/status", {});
    program.answer("Try again");
    EXPECT_TRUE(program.hides(failure));
}

TEST_F(SyncStatusTest, TakesNoOtherExchangeForAFailure)
{
    signIn();
    QTest::qWait(600); // for the look that comes with it
    // Holding the turn keeps the exchange occupied until the test ends. The refresh finds it
    // taken, and that must not be reported as an error.
    const auto turn = await(program.shared<CloudSync>().turn.wait());
    await(program.shared<SyncStatus>().refresh());
    EXPECT_EQ(program.shared<SyncStatus>().error(), "");
}

TEST_F(SyncStatusTest, ForgetsTheCloudOfWhoeverSignsOutDuringARun)
{
    other.draw("Cat", 1);
    other.run();
    signIn();
    program.press("Your cloud has a pattern. Fetch it here");
    // One second keeps the run going long enough to sign out in the middle of it.
    program.server.disturb("/api/sync/status", {.delay = std::chrono::seconds(1)});
    program.answer("Sync now");
    EXPECT_TRUE(program.shows("Syncing…"));
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(program.hides("Syncing…"));
    // The run ends because the user signed out, which must not look like an expired session.
    EXPECT_FALSE(program.words().contains("You have been signed out. Please sign in again."));

    program.server.accounts.add("lin", "secret");
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login("lin", "secret")));
    // Time for a late result of the earlier run to show up under the new account.
    QTest::qWait(500);
    EXPECT_FALSE(program.words().contains("Your cloud has a pattern. Fetch it here")) << "that was Mei's";
}

TEST_F(SyncStatusTest, HandsTheLibraryOverWhenItHasEndedTooEarlyForThat)
{
    await(program.shared<Database>().run(takeLibrary, QString("whoever was here before")));
    program.server.leadHere(program.profile(), &mei); // all that is left of his sign-in
    // The program starts without reaching the server, so the library has to be handed over by what
    // the profile alone tells.
    program.server.disturb("/api/app/init", {.times = 9, .disconnects = true});
    program.restart();
    EXPECT_TRUE(await(program.shared<Database>().run(hasLibrary, mei.uuid())));
}

TEST_F(SyncStatusTest, LeavesWhoeverStaysWithAnExpiredSessionInPeace)
{
    signIn();
    draw("Bird", 1);
    const QString banner = "One change isn't in the cloud yet";
    ASSERT_TRUE(program.offers(banner));
    program.server.accounts.expireSessions();
    program.server.requests.clear();
    comeBack();
    ASSERT_TRUE(program.shows("Please sign in again"));
    // Starting at -1 makes the loop run at least once. It ends when 500 ms pass without a new
    // request: with counts of 3, 4 and 4 it stops after the second wait.
    for (qsizetype asked = -1; asked != program.server.requests.size(); QTest::qWait(500))
        asked = program.server.requests.size(); // until all that asked has its answer
    EXPECT_TRUE(program.server.requestsTo("/api/sync/status").isEmpty()) << "it would ask him once more";
    program.answer("Cancel");
    EXPECT_TRUE(program.hides("Please sign in again"));
    // After the refusal neither a change nor coming back may ask the server again, or the question
    // would return each time.
    expectLooks(0, [&] {
        draw("Bird", 2);
        comeBack();
    });
    EXPECT_FALSE(program.words().contains("Please sign in again"));
    program.press(banner);
    program.answer("Sync now");
    EXPECT_TRUE(program.shows("Please sign in again")) << "he has asked for it";
}
