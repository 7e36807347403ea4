/*
 * Follows tips from the dialog to the credits on the server, above all where an answer is lost,
 * late or refused. A Visitor signed in as Ana opens the dialog for Mei's work, the server is told
 * to disturb the tip's address, and the tests compare the toast with the credits that are really
 * left. The rule behind them is that one wish is paid once, however often it is sent, while a new
 * wish is paid again. Ana starts with 120 credits and the dialog first offers 10.
 */
#include "artwork/Visitor.h"

#include "api/credits/Credits.h"
#include "core/settings/Preferences.h"

#include <QStyleHints>

namespace {

class TipDialogTest : public testing::Test {
protected:
    StandInServer server;
    const Account &author = server.accounts.add("mei", "secret");
    const Account &user = server.accounts.add("ana", "secret");
    const qint64 id = server.artworks.add(author, "Cat", {"r"}).id();
    const QString path = QString("/api/tip/artwork/%1").arg(id);
};

} // namespace

TEST_F(TipDialogTest, GivesOnceHoweverOftenOneTries)
{
    Visitor visitor(server, user);
    visitor.showSection("TipSection", id);
    EXPECT_TRUE(visitor.shows("No tips yet"));
    visitor.press("Give a tip");
    EXPECT_TRUE(visitor.shows("120"));
    // The server takes the 10 credits but its reply never arrives, so the program can't know at
    // first whether the tip was paid.
    server.disturb(path, {.losesAnswer = true});
    visitor.answer("Give 10 credits");
    EXPECT_NE(visitor.toast(), "");
    EXPECT_TRUE(visitor.shows("110")) << "it has been paid, and the dialog learns it";

    visitor.restart();
    ASSERT_TRUE(await(visitor.shared<AuthNotifier>().login("ana", "secret")));
    visitor.showSection("TipSection", id);
    // The same tip is sent again after a restart. It is reported as arrived, yet the credits stay
    // at 110, so what was unanswered must outlive the program.
    visitor.press("Give a tip");
    visitor.answer("Give 10 credits");
    EXPECT_EQ(visitor.toast(), "Your tip of 10 credits has arrived. Thank you!");
    EXPECT_EQ(user.credits(), 110);
    EXPECT_TRUE(visitor.shows("10 credits"));

    visitor.press("Give a tip");
    visitor.answer("Give 10 credits"); // another one, which is meant
    EXPECT_TRUE(visitor.shows("20 credits"));
    EXPECT_EQ(user.credits(), 100);

    // Reads the toast of the tip before, which was not checked, so that the expectation below gets
    // the one of the last tip.
    visitor.toast();
    visitor.press("Give a tip");
    EXPECT_TRUE(visitor.offers("Give 10 credits"));
    // The delay keeps the request under way while the dialog is closed. The tip still has to be
    // paid and reported: 100 - 10 = 90.
    server.disturb(path, {.delay = std::chrono::milliseconds(300)});
    visitor.answer("Give 10 credits");
    visitor.closeLayers(); // without waiting
    EXPECT_EQ(visitor.toast(), "Your tip of 10 credits has arrived. Thank you!");
    EXPECT_EQ(user.credits(), 90);
}

TEST_F(TipDialogTest, GivesNothingThatNobodyHasSeen)
{
    Visitor visitor(server, user);
    visitor.showSection("TipSection", id);
    visitor.control("Give a tip")->forceActiveFocus(Qt::TabFocusReason);
    const auto pressEnter = [&](int timeToSee) {
        // The interval holds for the whole process, so each press sets its own: 0 lets the press
        // count at once, 900 ms makes it come too soon after the button appeared.
        QGuiApplication::styleHints()->setKeyboardInputInterval(timeToSee);
        QTest::keyClick(&visitor.window(), Qt::Key_Return);
    };
    // Holds back the button for about a second after the dialog opens. Time counted from the
    // opening of the dialog would then already exceed 900 ms and let the second Enter pay.
    server.disturb(path, {.delay = std::chrono::seconds(1)});
    pressEnter(0);
    ASSERT_TRUE(visitor.offers("Give 10 credits"));
    pressEnter(900); // the dialog has been there for longer, but not its button
    // Gives a wrongly sent tip time to reach the server before the credits are checked.
    QTest::qWait(100);
    EXPECT_EQ(user.credits(), 120);
    pressEnter(0);
    EXPECT_EQ(visitor.toast(), "Your tip of 10 credits has arrived. Thank you!");
    EXPECT_EQ(user.credits(), 110);
}

TEST_F(TipDialogTest, SettlesAnUnansweredTipBeforeAnother)
{
    // ASSERT_TRUE needs a function without a result, and a failure leaves only this lambda, not
    // the test.
    const auto type = [](Visitor &visitor, const QString &hint, const QString &text) {
        QQuickItem *field = fieldIn(*visitor.window().contentItem(), hint);
        ASSERT_TRUE(field);
        field->setProperty("text", text);
    };
    const QString hint = "What would you like to say? (optional)";
    Visitor visitor(server, user);
    visitor.run("tip", id);
    ASSERT_TRUE(visitor.offers("Give 10 credits"));
    type(visitor, hint, "Lovely");
    server.disturb(path, {.losesAnswer = true});
    visitor.answer("Give 10 credits");
    EXPECT_NE(visitor.toast(), "");
    visitor.closeLayers();

    visitor.run("tip", id);
    ASSERT_TRUE(visitor.offers("Give 10 credits"));
    // The message of the unanswered tip is back in the new dialog, so the user sees what is still
    // open.
    EXPECT_EQ(fieldIn(*visitor.window().contentItem(), hint)->property("text"), "Lovely");
    type(visitor, hint, "");
    // The wish is now another one, of 20 without a message. The first press only settles the old
    // tip, 120 - 10 = 110, and says so; the 20 are paid by the second press, which leaves 90.
    visitor.answer("20");
    visitor.answer("Give 20 credits");
    EXPECT_EQ(visitor.toast(), "Your earlier tip of 10 credits has arrived. Nothing more was given.");
    EXPECT_EQ(user.credits(), 110);
    visitor.answer("Give 20 credits");
    EXPECT_EQ(visitor.toast(), "Your tip of 20 credits has arrived. Thank you!");
    EXPECT_EQ(user.credits(), 90);
}

TEST_F(TipDialogTest, GivesNothingThatWasRefusedBefore)
{
    const QString renewal = "/api/user/refresh";
    // There are two ways to be refused before anything is paid: the session is over and the user
    // signs in again, or the access token has expired and its renewal can't reach the server.
    for (const bool canBeRenewed : {false, true}) {
        Visitor visitor(server, user);
        // Read anew in each round, since the first one already spends 5 credits.
        const qint64 credits = user.credits();
        visitor.run("tip", id);
        visitor.answer("20");
        ASSERT_TRUE(visitor.offers("Give 20 credits"));
        if (canBeRenewed) {
            server.accounts.expireAccessTokens();
            server.disturb(renewal, {.times = 9, .disconnects = true});
            visitor.answer("Give 20 credits");
            EXPECT_NE(visitor.toast(), "");
            // Lifts the disturbance, so that the next tip can renew the token and get through.
            server.disturb(renewal, {});
        } else {
            server.accounts.expireSessions();
            visitor.answer("Give 20 credits");
            signInWhenAsked(visitor, user);
        }
        visitor.closeLayers();
        visitor.run("tip", id);
        visitor.answer("5");
        visitor.answer("Give 5 credits");
        // The exact difference tells whether the refused wish came along: 5 is right, while 20 or
        // 25 would mean that the refused 20 were paid after all.
        EXPECT_TRUE(QTest::qWaitFor([&] { return user.credits() < credits; }));
        EXPECT_EQ(user.credits(), credits - 5);
    }
}

TEST_F(TipDialogTest, TellsOfADamagedNoteBeforeItPays)
{
    Visitor visitor(server, user);
    // The note of an unanswered tip is kept under the user and the work, so the key has to match
    // the program's own form for this test to reach it.
    const QString note = QString("unanswered_tip_%1_%2").arg(user.uuid()).arg(id);
    // The JSON breaks off in the middle, so neither the amount nor the outcome of the earlier tip
    // can be known. The first press then only warns, and the second one pays.
    visitor.shared<Preferences>().storeOrThrow(note, R"({"wish": {"amo)");
    visitor.run("tip", id);
    visitor.answer("Give 10 credits");
    EXPECT_EQ(visitor.toast(),
              "An earlier tip of yours may have arrived, so nothing was given now. Look at your "
              "credits, then press again.");
    EXPECT_EQ(user.credits(), 120);
    visitor.answer("Give 10 credits");
    EXPECT_EQ(visitor.toast(), "Your tip of 10 credits has arrived. Thank you!");
    EXPECT_EQ(user.credits(), 110);
}

TEST_F(TipDialogTest, PaysOnceInTwoPrograms)
{
    Visitor visitor(server, user);
    // Both programs use one profile, and this one is already running and signed in when the other
    // loses its answer.
    TestProgram other(visitor.profile());
    ASSERT_TRUE(await(other.shared<AuthNotifier>().login("ana", "secret")));
    visitor.run("tip", id);
    ASSERT_TRUE(visitor.offers("Give 10 credits"));
    server.disturb(path, {.losesAnswer = true});
    visitor.answer("Give 10 credits");
    EXPECT_NE(visitor.toast(), "");

    other.shared<ArtworkActions>().run("tip", visitor.artwork(id));
    other.answer("Give 10 credits");
    EXPECT_EQ(other.toast(), "Your tip of 10 credits has arrived. Thank you!");
    // The second program reports success, but only one tip was taken: 110, not 100.
    EXPECT_EQ(user.credits(), 110);
}

TEST_F(TipDialogTest, KnowsWhatCanBeGiven)
{
    // Leaves Ana 30 credits, so that 50 is too much while 20 and 30 can be given.
    server.accounts.named("ana")->ledger = {{30}};
    Visitor visitor(server, user);
    visitor.run("tip", id);
    visitor.answer("50");
    EXPECT_TRUE(visitor.shows("You don't have enough credits for this tip."));
    EXPECT_TRUE(visitor.controlsNamed("Give 50 credits").isEmpty());
    visitor.answer("20");
    EXPECT_TRUE(visitor.offers("Give 20 credits"));
    QQuickItem *field = fieldIn(*visitor.window().contentItem(), "Another amount");
    ASSERT_TRUE(field);
    const auto type = [&](const QString &amount, const QString &button) {
        field->setProperty("text", amount);
        // A tip counts as possible only if its words are shown and there is also a control of that
        // name to press.
        return visitor.shows(button) && !visitor.controlsNamed(button).isEmpty();
    };
    // Leading zeros are dropped. The next two amounts lie just outside the range from 1 to 100.
    EXPECT_TRUE(type("0030", "Give 30 credits"));
    EXPECT_FALSE(type("0", "Give 0 credits"));
    EXPECT_FALSE(type("101", "Give 101 credits"));
    EXPECT_TRUE(visitor.shows("You can give 1 to 100 credits at a time."));
    visitor.closeLayers();

    visitor.run("tip", server.artworks.add(user, "Mine", {"r"}).id());
    EXPECT_TRUE(visitor.shows("You can't tip yourself."));
}

TEST_F(TipDialogTest, ComesBackAfterSigningIn)
{
    Visitor visitor(server, user);
    await(visitor.shared<AuthNotifier>().logout());
    visitor.run("tip", id);
    visitor.answer("50");
    visitor.answer("Sign in to give a tip");
    EXPECT_TRUE(QTest::qWaitFor([&] { return visitor.shared<Router>().pages()->depth() > 0; }));
    await(visitor.shared<AuthNotifier>().login("ana", "secret"));
    // Signing in may already have closed the page, and going back once more would be wrong then.
    if (visitor.shared<Router>().pages()->depth() > 0)
        visitor.shared<Router>().back();
    // The amount chosen before signing in is kept.
    EXPECT_TRUE(visitor.offers("Give 50 credits"));
    EXPECT_TRUE(visitor.shows("120"));
}
