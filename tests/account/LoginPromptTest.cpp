/*
 * Tests a question that other code awaits before it goes on. want() asks and stores the result in
 * answer, the test then acts as the user, and isAnswered() waits until the result is there. It is
 * true once a suitable session exists and false when the user turns away. As answer belongs to the
 * fixture, a test that asks repeatedly has to reset it before it waits again.
 */
#include "account/signin/LoginPrompt.h"
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "support/Await.h"

class LoginPromptTest : public AccountTest {
protected:
    // Returns to the test as soon as the prompt has to wait for the user, so the test can press
    // buttons while answer is still empty.
    QCoro::Task<> want(LoginPrompt::Visitors visitors = LoginPrompt::AccountsOnly)
    {
        answer = co_await program.shared<LoginPrompt>().loginPrompt("Sign in to comment.", visitors);
    }
    bool isAnswered() const
    {
        return QTest::qWaitFor([&] { return answer.has_value(); });
    }

    std::optional<bool> answer;
};

TEST_F(LoginPromptTest, GoesOnWhereTheUserStood)
{
    program.open("/about");
    // The first round signs in with an existing account, the second makes a new one. Each ends
    // with a logout, so that the next one starts with a visitor.
    for (const bool withNewAccount : {false, true}) {
        // Otherwise isAnswered() would be content with the result of the round before.
        answer.reset();
        const auto wanted = want();
        EXPECT_TRUE(shows("Sign in to comment."));
        press("Sign in");
        press("Agree");
        EXPECT_TRUE(program.controlsNamed("Continue as a guest").isEmpty()) << "guests can't comment";
        if (withNewAccount) {
            press("Sign up");
            press("Agree");
            type("Nickname", "Lin");
            type("Password again", "secret1");
        }
        type("User name", withNewAccount ? "linlin" : "meimei");
        type("Password", "secret1");
        press(withNewAccount ? "Sign up" : "Sign in");
        ASSERT_TRUE(isAnswered());
        EXPECT_TRUE(*answer);
        // One page means that the sign-in and sign-up pages have been taken off the stack again,
        // not covered by another "/about".
        EXPECT_EQ(program.shared<Router>().pages()->depth(), 1);
        EXPECT_EQ(program.shared<Router>().location(), "/about");

        answer.reset();
        const auto again = want();
        EXPECT_TRUE(isAnswered()) << "nobody is asked twice";
        // The user is still known here, but an expired session must not count as signed in, so the
        // question appears again.
        program.shared<AuthNotifier>().change([](AuthState &state) { state.sessionExpired = true; });
        const auto afterLongTime = want();
        EXPECT_TRUE(shows("Sign in to comment."));
        program.closeLayers();
        await(program.shared<AuthNotifier>().logout());
    }
}

TEST_F(LoginPromptTest, KnowsWhoseSessionItIsBeforeTheServerTells)
{
    auto &auth = program.shared<AuthNotifier>();
    // Empties the state of the notifier without a logout. The session itself remains, and the
    // prompt has to tell from it whether to ask.
    const auto forget = [&] { auth.change([](AuthState &state) { state = {}; }); };
    await(auth.login("meimei", "secret1"));
    forget();
    const auto wanted = want();
    EXPECT_TRUE(isAnswered());

    await(auth.logout());
    await(auth.loginAsGuest());
    forget();
    // answer still holds true from the first question, so the text on the screen is checked and
    // not isAnswered().
    const auto wantedByGuest = want();
    EXPECT_TRUE(shows("Sign in to comment."));
    program.closeLayers();
}

TEST_F(LoginPromptTest, StopsWhenTheUserDoesNotSignIn)
{
    // The first three leave from the question itself, the other three from the pages behind it.
    const std::function<void()> waysOut[] = {
        [&] { press("Cancel"); },
        [&] { program.closeLayers(); },
        [&] { program.open("/home"); },
        [&] { press("Sign in"), press("Not now"); },
        [&] { press("Sign in"), press("Agree"), press("Back"); },
        [&] { press("Sign in"), press("Agree"), program.open("/home"); },
    };
    for (const auto &leave : waysOut) {
        answer.reset();
        // Some ways out end on "/home", so each round goes back to the same start.
        program.open("/about");
        const auto wanted = want();
        leave();
        ASSERT_TRUE(isAnswered());
        EXPECT_FALSE(*answer);
    }
}

TEST_F(LoginPromptTest, LetsGuestsGoOnWhereTheyMay)
{
    program.open("/about");
    const auto wanted = want(LoginPrompt::GuestsToo);
    press("Sign in");
    press("Agree");
    press("Continue as a guest");
    ASSERT_TRUE(isAnswered());
    EXPECT_TRUE(*answer);
}

// No lambda, whose captures would go with the program.
static QCoro::Task<> ask(LoginPrompt &prompt, std::optional<bool> &answer)
{
    answer = co_await prompt.loginPrompt("Sign in to comment.");
}

TEST(LoginPrompt, StopsWithTheProgram)
{
    // Both outlive the program in the block below, since the coroutine still writes its answer
    // when the program goes away.
    std::optional<bool> answer;
    QCoro::Task<> wanted;
    {
        TestProgram program({1280, 900});
        wanted = ask(program.shared<LoginPrompt>(), answer);
        // Leaves the user in the middle of signing in when the program ends. The waiting code must
        // then get false and not hang.
        program.answer("Sign in");
    }
    ASSERT_TRUE(QTest::qWaitFor([&] { return answer.has_value(); }));
    EXPECT_FALSE(*answer);
}

TEST_F(LoginPromptTest, OpensWhatTheServerShowsOnlyToItsOwner)
{
    // Put straight into the data of the server, so that nobody is signed in yet when the page
    // opens.
    const qint64 collection = program.server.collections.add(*program.server.accounts.named("meimei"), "Animals").id;
    program.open("/collections/" + QString::number(collection));
    press("Sign in");
    press("Agree");
    type("User name", "meimei");
    type("Password", "secret1");
    press("Sign in");
    EXPECT_TRUE(shows("Animals"));
}
