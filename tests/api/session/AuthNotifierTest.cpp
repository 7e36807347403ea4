/*
 * Drives an AuthNotifier against a test server and checks the state that its answers lead to. The
 * handler for /api/app/init reads the fixture's `answer` when a request comes and counts it in
 * `requests`, so a test can change what the server knows between two calls and tell how often it
 * was asked. Several tests start a task and await it only later, so that a sign-out, a newer
 * request or the end of the notifier falls in between.
 */
#include "api/session/AuthNotifier.h"
#include "api/ServerTest.h"
#include "api/address/ApiPath.h"
#include "support/Warnings.h"

using namespace std::chrono_literals;

namespace {

class AuthNotifierTest : public ServerTest {
protected:
    AuthNotifierTest()
    {
        // A failed start is tried again, and three attempts with the usual pause would slow the
        // tests down.
        auth->pauseBetweenAttempts = 1ms;
        server.answer("GET /api/app/init", [this](const Request &) -> Answer {
            ++requests;
            // As long as a test sets no answer, requests fail. The tests that speak of a missing
            // connection rely on this.
            if (!answer)
                throw Refusal{500};
            return writeRecord(*answer);
        });
    }

    static AppBootstrap answerFor(bool isGuest)
    {
        AppBootstrap data;
        data.user = UserProfile{.id = 7, .isGuest = isGuest};
        data.currentTitle = UserTitle{.titleName = "Star"};
        data.unreadCount = 3;
        return data;
    }

    // The token has to be saved before the start, because the user in an answer is ignored without
    // one.
    void signIn(bool isGuest = false)
    {
        await(session.saveTokens("token"));
        answer = answerFor(isGuest);
        await(auth->bootstrapSession());
    }

    // Held by pointer so that a test can destroy it while one of its tasks is still waiting.
    std::unique_ptr<AuthNotifier> auth = std::make_unique<AuthNotifier>(session, client, accounts);
    std::optional<AppBootstrap> answer;
    int requests = 0;
};

} // namespace

TEST_F(AuthNotifierTest, StartsWithWhatTheServerAnswers)
{
    answer = AppBootstrap{.creditBalance = 5};
    answer->app.features.inviteEnabled = true;
    await(auth->bootstrapSession());
    EXPECT_EQ(auth->state().status, AuthStatus::unauthenticated);
    EXPECT_EQ(auth->state().creditBalance, 5);
    EXPECT_TRUE(auth->state().appConfig.features.inviteEnabled);

    // The first start got its answer, so a second one must not ask again and the count stays at 1.
    await(auth->bootstrapSession());
    EXPECT_EQ(requests, 1);
}

TEST_F(AuthNotifierTest, StartsSignedOutWithoutTokenAndConnection)
{
    await(auth->bootstrapSession());
    // `answer` is empty, so all three attempts fail before the start gives up.
    EXPECT_EQ(requests, 3);
    EXPECT_EQ(auth->state().status, AuthStatus::unauthenticated);
}

TEST_F(AuthNotifierTest, KeepsTheUserSignedInWithoutConnection)
{
    await(session.saveTokens("token"));
    auto start = auth->bootstrapSession();
    auth->handleUnauthorized();
    EXPECT_FALSE(auth->state().sessionExpired) << "the start has not decided yet";
    await(std::move(start));
    EXPECT_EQ(requests, 3);
    // The stored token is enough to count as signed in, although no answer has named the user.
    EXPECT_EQ(auth->state().status, AuthStatus::authenticated);
    EXPECT_FALSE(auth->isRegisteredUser()) << "nobody knows yet who it is";
}

TEST_F(AuthNotifierTest, TellsWhenAUserHasLeftForGood)
{
    await(session.saveTokens("token", "refresh", "mei"));
    await(auth->bootstrapSession()); // without a connection
    int times = 0;
    QObject::connect(auth.get(), &AuthNotifier::userLeft, [&] { ++times; });
    // Lets the given user sign in and returns how often userLeft came since the count was last
    // taken. The exchange sets it back to zero for the next step.
    const auto come = [&](const QString &uuid, bool isGuest = false) {
        auth->change([&](AuthState &state) {
            state = {.status = AuthStatus::authenticated, .user = UserProfile{.userUuid = uuid, .isGuest = isGuest}};
        });
        return std::exchange(times, 0);
    };
    // After logoutForNow it is still open whether the user returns, so the signal waits for
    // whoever comes next: 0 times for the same uuid, once for another.
    await(auth->logoutForNow());
    EXPECT_EQ(come("mei"), 0) << "she is back";
    await(auth->logoutForNow());
    EXPECT_EQ(come("ana"), 1);
    await(auth->logoutForNow());
    EXPECT_EQ(come("guest", true), 1);
    EXPECT_EQ(come("ana"), 0) << "the guest has got an account";
    // This sign-out is final, so the signal comes at once and not with the next user.
    await(auth->logout());
    EXPECT_EQ(std::exchange(times, 0), 1);
    EXPECT_EQ(come("mei"), 0) << "what lies here now is hers";
}

TEST_F(AuthNotifierTest, LearnsLaterWhatAStartWithoutConnectionCouldNot)
{
    await(session.saveTokens("token"));
    await(auth->bootstrapSession());
    EXPECT_EQ(auth->state().user, std::nullopt);

    answer = answerFor(false);
    // The request itself has nothing to do with the user. That it succeeds makes the notifier ask
    // again in the background, hence the wait.
    await(client.getApi(ApiPath::publicConfig));
    EXPECT_TRUE(QTest::qWaitFor([&] { return auth->isRegisteredUser(); }));
    auth->catchUp();
    await(client.getApi(ApiPath::publicConfig));
    // Three failed attempts at the start and one successful request make 4; neither catchUp nor
    // the request after it may add a fifth.
    EXPECT_EQ(requests, 4) << "it knows now";
}

TEST_F(AuthNotifierTest, LearnsWhatIsOfferedWithoutAnAccountThoughItWasAskingWhenTheUserLeft)
{
    signIn();
    answer->app.features.inviteEnabled = true;
    answer->user.reset();
    // The delay keeps the refresh under way while the user signs out. The signed-out state must
    // still end up with the new offer.
    server.disturb("/api/app/init", {.delay = 100ms});
    auth->refresh();
    await(auth->logoutLocally());
    EXPECT_TRUE(QTest::qWaitFor([&] { return auth->state().appConfig.features.inviteEnabled; }));
}

TEST_F(AuthNotifierTest, SignsAGuestOutWhoseSessionEndedBeforeTheStart)
{
    await(session.saveTokens("token", "refresh", "guest", true));
    // Takes the place of the fixture's handler. Only a request without a token gets the 5 credits,
    // so finding them in the state proves that the notifier asked once more after it had dropped
    // the token.
    server.answer("GET /api/app/init", [](const Request &request) -> Answer {
        if (request.headers.contains("authorization"))
            throw standin::notSignedIn;
        return QJsonObject{{"creditBalance", 5}};
    });
    await(auth->bootstrapSession());
    EXPECT_EQ(auth->state().status, AuthStatus::unauthenticated);
    EXPECT_FALSE(auth->state().sessionExpired);
    EXPECT_EQ(session.accessToken(), "");
    EXPECT_TRUE(QTest::qWaitFor([&] { return auth->state().creditBalance == 5; }));
}

TEST_F(AuthNotifierTest, LeavesOutAnAnnouncementThatCannotBeRead)
{
    server.answer("GET /api/app/init", [](const Request &) {
        // The empty first entry must be dropped alone, without taking the credits or the
        // announcement after it along.
        return QJsonObject{{"creditBalance", 5}, {"announcements", QJsonArray{{}, QJsonObject{{"title", "New"}}}}};
    });
    await(auth->bootstrapSession());
    EXPECT_EQ(auth->state().creditBalance, 5);
    ASSERT_EQ(auth->state().announcements.size(), 1);
    EXPECT_EQ(auth->state().announcements[0].title, "New");
}

TEST_F(AuthNotifierTest, SignsARefusedGuestOut)
{
    signIn(true);
    EXPECT_TRUE(auth->isGuestSession());
    // A refused guest loses the user and the token at once, whereas a registered user keeps both
    // and is only marked as expired, as the next test shows.
    auth->handleUnauthorized();
    EXPECT_EQ(auth->state().status, AuthStatus::unauthenticated);
    EXPECT_EQ(auth->state().user, std::nullopt);
    EXPECT_EQ(auth->state().unreadCount, std::nullopt);
    EXPECT_EQ(session.accessToken(), "");
}

TEST_F(AuthNotifierTest, MarksARefusedUserAsExpiredUntilTheNextChange)
{
    signIn();
    int changes = 0;
    QObject::connect(auth.get(), &AuthNotifier::changed, [&] { ++changes; });
    auth->handleUnauthorized();
    // The session is marked already, so the second refusal must not signal another change.
    auth->handleUnauthorized();
    EXPECT_EQ(changes, 1);
    EXPECT_TRUE(auth->state().sessionExpired);
    EXPECT_TRUE(auth->isRegisteredUser());
    EXPECT_EQ(session.accessToken(), "token");

    // The change touches only the unread count, yet the mark has to go with it.
    auth->change([](AuthState &state) { state.unreadCount = 0; });
    EXPECT_FALSE(auth->state().sessionExpired);
}

TEST_F(AuthNotifierTest, AsksOnceToSignInAgain)
{
    await(session.saveTokens("token", "refresh", "mei"));
    server.answer("GET /api/app/init", [this](const Request &) -> Answer {
        ++requests;
        throw standin::notSignedIn;
    });
    await(auth->bootstrapSession());
    await(client.getApi(ApiPath::publicConfig));
    ASSERT_TRUE(QTest::qWaitFor([&] { return auth->state().sessionExpired; }));

    auth->change([](AuthState &) {}); // the user stays
    requests = 0;
    await(client.getApi(ApiPath::publicConfig));
    auth->catchUp();
    // Waits a whole second for something that must not happen. Once the user has chosen to stay,
    // neither a successful request nor catchUp may ask the server about them again.
    EXPECT_FALSE(QTest::qWaitFor([&] { return auth->state().sessionExpired; }, 1000));
    EXPECT_EQ(requests, 0);
}

TEST_F(AuthNotifierTest, TakesNobodysAnswerForItsUser)
{
    answer = answerFor(false);
    await(auth->bootstrapSession());
    EXPECT_EQ(auth->state().status, AuthStatus::unauthenticated) << "there is no token";
    EXPECT_EQ(auth->state().user, std::nullopt);

    await(session.saveTokens("token"));
    await(auth->refreshBootstrap());
    EXPECT_EQ(auth->state().unreadCount, 3);
    answer->user->userUuid = "another";
    // The answer now names another user and has no unread count, so the 3 of the first user must
    // not be carried over.
    answer->unreadCount.reset();
    await(auth->refreshBootstrap());
    EXPECT_TRUE(auth->isRegisteredUser());
    EXPECT_EQ(auth->state().unreadCount, std::nullopt);
}

TEST_F(AuthNotifierTest, RefreshesWhatTheServerKnows)
{
    signIn();
    // For the same user the two absent values differ: no title means that none is worn, while no
    // unread count tells nothing and leaves the 3 in place.
    answer->currentTitle.reset();
    answer->unreadCount.reset();
    await(auth->refreshBootstrap());
    EXPECT_EQ(auth->state().currentTitle, std::nullopt);
    EXPECT_EQ(auth->state().unreadCount, 3);

    const AuthState before = auth->state();
    answer.reset();
    await(auth->refreshBootstrap());
    EXPECT_EQ(auth->state(), before);
}

TEST_F(AuthNotifierTest, KeepsTheNewerOfTwoAnswers)
{
    signIn();
    server.disturb("/api/app/init", {.delay = 300ms});
    const int before = requests;
    auto older = auth->refreshBootstrap();
    // The handler counts the request and reads `answer` in one go. Once the count has risen, the
    // older request carries 3, and the change to 4 reaches only the newer one.
    ASSERT_TRUE(QTest::qWaitFor([&] { return requests > before; }));
    answer->unreadCount = 4;
    await(auth->refreshBootstrap());
    await(std::move(older));
    EXPECT_EQ(auth->state().unreadCount, 4);
}

TEST_F(AuthNotifierTest, StaysSignedOutWhenAnAnswerComesLate)
{
    signIn();
    auto refresh = auth->refreshBootstrap();
    await(auth->logoutLocally());
    await(std::move(refresh));
    // Compares the whole state, so that no field of the late answer slips in unnoticed.
    EXPECT_EQ(auth->state(), AuthState{.status = AuthStatus::unauthenticated});
}

TEST_F(AuthNotifierTest, LeavesASignInDuringTheStartAlone)
{
    // This answer names no user. A start that applied it without looking at what happened
    // meanwhile would sign the user out again.
    answer = AppBootstrap{};
    auto start = auth->bootstrapSession();
    await(session.saveTokens("token"));
    auth->change([](AuthState &state) { state.status = AuthStatus::authenticated; });
    await(std::move(start));
    EXPECT_EQ(auth->state().status, AuthStatus::authenticated);
}

TEST_F(AuthNotifierTest, MayGoWhileItWaits)
{
    auto start = auth->bootstrapSession();
    // The task goes on after its notifier is gone. It must end without the two further attempts
    // that a failed request would otherwise bring.
    auth.reset();
    await(std::move(start));
    EXPECT_EQ(requests, 1);
}
