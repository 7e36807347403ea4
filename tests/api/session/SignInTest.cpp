/*
 * Follows whole sign-ins through AuthNotifier, Session, the API classes and a test server that
 * keeps accounts. A sign-in sends its request, saves the tokens and then changes the state, so the
 * tests look at all three: the requests that arrived, the session and the state. Disturbances make
 * the server refuse, delay or drop requests to one path. A large part deals with guests, whose key
 * is kept in the user secrets until an account has taken over what they made.
 */
#include "api/ServerTest.h"
#include "api/address/ApiPath.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

namespace {

class SignInTest : public ServerTest {
protected:
    const AuthState &state() const { return auth.state(); }

    AuthNotifier auth{session, client, accounts};
};

// The name of the guest's key, both in the user secrets and in old preferences that still hold it
// as plain text.
const QString guestKeyEntry = "quillmoss_guest_key_fallback_v1";

} // namespace

TEST_F(SignInTest, LastsFromTheSignInToTheSignOut)
{
    await(auth.bootstrapSession());
    EXPECT_EQ(state().status, AuthStatus::unauthenticated);

    EXPECT_TRUE(await(auth.login("mei", "secret")));
    EXPECT_TRUE(auth.isRegisteredUser());
    EXPECT_EQ(session.userUuid(), account.uuid());
    // The sign-in may return before the balance is known, hence the wait.
    EXPECT_TRUE(QTest::qWaitFor([&] { return state().creditBalance == account.credits(); }));

    // Only the access token has run out. The request must get a new one with the refresh token and
    // succeed without the user noticing.
    server.accounts.expireAccessTokens();
    await(client.getApi(ApiPath::creditBalance));
    EXPECT_FALSE(state().sessionExpired);

    // Builds everything above the stored secrets anew, as the next start of the program does. The
    // renewed tokens must have been stored for this to work.
    Session nextSession(userSecrets);
    HttpClient nextClient(nextSession, deployment);
    AccountApi nextAccounts(nextClient, nextSession, userSecrets);
    AuthNotifier next(nextSession, nextClient, nextAccounts);
    await(next.bootstrapSession());
    EXPECT_EQ(next.state().user->userUuid, account.uuid());

    // Now the refresh token is of no use either, so the request fails and the session is marked as
    // expired.
    server.accounts.expireSessions();
    EXPECT_THROW(await(client.getApi(ApiPath::creditBalance)), ApiException);
    EXPECT_TRUE(state().sessionExpired);

    await(auth.logout());
    EXPECT_EQ(state(), AuthState{.status = AuthStatus::unauthenticated});
    EXPECT_EQ(session.accessToken(), "");
}

TEST_F(SignInTest, TellsWhyItFailed)
{
    const auto login = [&] { return auth.login("mei", "secret"); };
    const auto weChat = [&] { return auth.loginWithWeChat("code"); };
    const auto guest = [&] { return auth.loginAsGuest(); };
    const auto registration = [&] { return auth.register_({.username = "lin", .password = "secret"}); };
    // Has the code of a success and names a user, but lacks the token, without which nobody can be
    // signed in.
    const QByteArray withoutToken = R"({"code": 0, "data": {"profile": {"user": {"id": 1}}}})";
    // One code can need different texts: 10004 means a wrong password for login, but a failed
    // WeChat sign-in for the other. The guest is refused twice, since a first 10026 only leads to
    // another attempt with a new key.
    const struct {
        std::function<QCoro::Task<bool>()> signIn;
        QString path;
        Disturbance disturbance;
        QString textKey;
        // Empty where the state is to show a text but no code, as for a username that is taken.
        std::optional<int> code;
    } cases[] = {
        {login, "login", {.code = 10004}, "apiPasswordWrong", 10004},
        {login, "login", {.body = withoutToken}, "apiInvalidResponse", -1},
        {weChat, "wechat/login", {.code = 10018}, "apiAccountDeactivating", 10018},
        {weChat, "wechat/login", {.code = 10004}, "authWechatLoginFailed", 10004},
        {guest, "guest", {.body = withoutToken}, "apiInvalidResponse", -1},
        {guest, "guest", {.times = 2, .code = 10026}, "refused", 10026},
        {registration, "register", {.code = 10001}, "apiUsernameExists", {}},
    };
    // The cases share one notifier, so each also checks that the error of the one before is gone.
    // The last expects no code although 10026 came just before.
    for (const auto &[signIn, path, disturbance, textKey, code] : cases) {
        server.disturb("/api/user/" + path, disturbance);
        EXPECT_FALSE(await(signIn()));
        EXPECT_EQ(state().status, AuthStatus::unauthenticated);
        EXPECT_EQ(state().errorMessage, textKey);
        EXPECT_EQ(state().errorCode, code);
        EXPECT_FALSE(state().isLoading);
        EXPECT_EQ(session.accessToken(), "");
    }
}

TEST_F(SignInTest, RegistersWithWhatWasGiven)
{
    EXPECT_TRUE(
        await(auth.register_({.username = "lin", .password = "secret", .nickname = "Lin", .inviteCode = "BEAD7"})));
    EXPECT_EQ(state().user->username, "lin");
    // Compares the whole body, so a field too many fails as well as a missing one.
    EXPECT_EQ(server.requests[0].json(),
              (QJsonObject{{"username", "lin"}, {"password", "secret"}, {"nickname", "Lin"}, {"inviteCode", "BEAD7"}}));
}

TEST_F(SignInTest, KnowsItsGuestAgainUntilTheyHaveAnAccount)
{
    EXPECT_TRUE(await(auth.loginAsGuest()));
    EXPECT_TRUE(auth.isGuestSession());
    const QString guest = session.userUuid();
    const QString key = server.requests.constLast().text("guestKey");
    EXPECT_EQ(key.size(), 43);

    // Signing out keeps the guest's key, so the next guest sign-in sends it again and gets the
    // same account.
    await(auth.logoutLocally());
    EXPECT_TRUE(await(auth.loginAsGuest()));
    EXPECT_EQ(session.userUuid(), guest);

    EXPECT_TRUE(await(auth.login("mei", "secret")));
    // Signing in with an account hands the guest's work over: the key goes to the server once,
    // with the token of the new user, and is then deleted.
    const QList<Request> merges = server.requestsTo("/api/user/guest/merge");
    ASSERT_EQ(merges.size(), 1);
    EXPECT_EQ(merges[0].text("guestKey"), key);
    EXPECT_EQ(merges[0].headers["authorization"], "Bearer " + session.accessToken().toUtf8());
    EXPECT_EQ(await(userSecrets.read(guestKeyEntry)), std::nullopt);
}

TEST_F(SignInTest, PutsAGuestOnlyInThePlaceOfAnAccountThatIsRefused)
{
    signIn();
    auth.pauseBetweenAttempts = std::chrono::milliseconds(1);
    // The start makes three attempts and all of them fail, so there is a token but no known user.
    server.disturb("/api/app/init", {.times = 3, .code = 500});
    await(auth.bootstrapSession());
    ASSERT_EQ(state().user, std::nullopt);
    // Reports success without creating a guest. The token has not been refused, so the account
    // behind it must stay.
    EXPECT_TRUE(await(auth.loginAsGuest()));
    EXPECT_EQ(session.userUuid(), account.uuid());
    EXPECT_TRUE(QTest::qWaitFor([&] { return auth.isRegisteredUser(); }));

    server.accounts.expireSessions();
    EXPECT_THROW(await(client.getApi(ApiPath::creditBalance)), ApiException);
    // This time the server has refused the token, and the guest may take the account's place.
    EXPECT_TRUE(await(auth.loginAsGuest()));
    EXPECT_TRUE(auth.isGuestSession());
}

TEST_F(SignInTest, TakesAnotherKeyWhenTheServerRefusesThatOfTheGuest)
{
    await(userSecrets.write(guestKeyEntry, "merged before"));
    // Only the first request is refused. The second must bring a new key, and that key must also
    // be stored, or the guest would be lost at the next sign-in.
    server.disturb("/api/user/guest", {.code = 10026});
    EXPECT_TRUE(await(auth.loginAsGuest()));
    const QList<Request> requests = server.requestsTo("/api/user/guest");
    ASSERT_EQ(requests.size(), 2);
    EXPECT_EQ(requests[0].text("guestKey"), "merged before");
    EXPECT_EQ(requests[1].text("guestKey"), await(userSecrets.read(guestKeyEntry)));
}

TEST_F(SignInTest, MovesAnOldPlainGuestKeyAtTheStart)
{
    preferences.store(guestKeyEntry, "old");
    // The start alone has to move the key, even if nobody signs in as a guest.
    await(auth.bootstrapSession());
    EXPECT_EQ(preferences.text(guestKeyEntry), std::nullopt);
    EXPECT_EQ(await(userSecrets.read(guestKeyEntry)), "old");
}

TEST_F(SignInTest, LearnsWhoseSessionItIsWhenTheSignInDidNotTell)
{
    const QJsonObject tokens = server.accounts.signIn(account);
    // The answer holds the tokens but no user, so the uuid has to come from a later request.
    server.disturb("/api/user/login", {.body = QJsonDocument(QJsonObject{{"code", 0}, {"data", tokens}}).toJson()});
    EXPECT_TRUE(await(auth.login("mei", "secret")));
    ASSERT_TRUE(QTest::qWaitFor([&] { return session.userUuid() == account.uuid(); }));

    // This session never asks the server. It can know the uuid only if that was stored as well
    // once it was learned.
    Session offline(userSecrets);
    await(offline.restoreSession());
    EXPECT_EQ(offline.userUuid(), account.uuid());
}

TEST_F(SignInTest, KeepsWhatAGuestMadeForTheUserWhomTheServerCouldNotGiveIt)
{
    server.accounts.add("tom", "secret");
    EXPECT_TRUE(await(auth.loginAsGuest()));
    server.disturb("/api/user/guest/merge", {.disconnects = true});
    const auto mergesAfterSignIn = [&](const QString &user) {
        // Forgets earlier requests, so that the count covers this one sign-in.
        server.requests.clear();
        EXPECT_TRUE(await(auth.login(user, "secret")));
        return server.requestsTo("/api/user/guest/merge").size();
    };
    // The connection breaks during the first merge, so the key is kept, but for mei only: tom's
    // sign-in sends no merge, and mei's next one tries again, succeeds and deletes the key.
    EXPECT_EQ(mergesAfterSignIn("mei"), 1);
    EXPECT_EQ(mergesAfterSignIn("tom"), 0);
    EXPECT_EQ(mergesAfterSignIn("mei"), 1);
    EXPECT_EQ(await(userSecrets.read(guestKeyEntry)), std::nullopt);
}

TEST_F(SignInTest, SignsOutWithoutTheServer)
{
    await(auth.login("mei", "secret"));
    server.disturb("/api/user/logout", {.times = 9, .disconnects = true});
    await(auth.logout());
    EXPECT_EQ(state().status, AuthStatus::unauthenticated);
    EXPECT_EQ(session.accessToken(), "");

    await(auth.login("mei", "secret"));
    // Unlike a sign-out, a deactivation needs the server's consent. When it is refused the tokens
    // stay, and they go with the second call, which is not disturbed.
    server.disturb("/api/user/deactivate", {.code = 10019});
    EXPECT_THROW(await(accounts.deactivate()), ApiException);
    EXPECT_NE(session.accessToken(), "");
    await(accounts.deactivate());
    EXPECT_EQ(session.accessToken(), "");
}

TEST_F(SignInTest, KeepsNoTokenThatTheServerHasEnded)
{
    await(auth.login("mei", "secret"));
    // Starts with a text that the store never holds, so the check also fails when no request for
    // the sign-out arrives.
    std::optional<QString> kept = "none came";
    server.arrived = [&](const Request &request) {
        // Looks into the store while the server has the request but has not answered, which is
        // when the token must be gone already.
        if (request.path == "/api/user/logout")
            kept = await(secrets.read("auth_access_token"));
    };
    await(auth.logout());
    EXPECT_EQ(kept, std::nullopt) << "the program may be killed now";
}

TEST_F(SignInTest, SignsOutAtOnceWhenTheServerIsSlow)
{
    await(auth.login("mei", "secret"));
    client.answerLimit = std::chrono::milliseconds(100);
    server.disturb("/api/user/logout", {.delay = std::chrono::seconds(1)});
    // Not awaited yet: state and token have to be cleared before the sign-out first waits for the
    // server, whose answer takes ten times the limit.
    auto logout = auth.logout();
    EXPECT_EQ(state(), AuthState{.status = AuthStatus::unauthenticated});
    EXPECT_EQ(session.accessToken(), "");
    await(std::move(logout));
}

TEST_F(SignInTest, LeavesWhoeverIsThereAloneWhenItFails)
{
    await(auth.loginAsGuest());
    EXPECT_FALSE(await(auth.login("mei", "wrong")));
    EXPECT_TRUE(auth.isGuestSession());
    EXPECT_EQ(state().errorMessage, "apiPasswordWrong");
}

TEST_F(SignInTest, BelongsToWhoeverCameLastThoughAnEarlierAnswerIsLate)
{
    const Account &tom = server.accounts.add("tom", "secret");
    // The delay is meant for mei's request, so that tom's sign-in overtakes it. The late answer
    // must then count as a failure and replace nothing.
    server.disturb("/api/user/login", {.delay = std::chrono::milliseconds(100)});
    auto earlier = auth.login("mei", "secret");
    EXPECT_TRUE(await(auth.login("tom", "secret")));
    EXPECT_FALSE(await(std::move(earlier)));
    EXPECT_EQ(session.userUuid(), tom.uuid());
    EXPECT_EQ(auth.uuid(), tom.uuid());
}

TEST_F(SignInTest, StartsWithItsUserAlthoughASignInFailsMeanwhile)
{
    signIn();
    // Keeps the start waiting while the sign-in fails. The failure must not pass for a new
    // sign-in, or the start would drop the answer about its own user.
    server.disturb("/api/app/init", {.delay = std::chrono::milliseconds(50)});
    auto start = auth.bootstrapSession();
    EXPECT_FALSE(await(auth.login("mei", "wrong")));
    await(std::move(start));
    EXPECT_TRUE(auth.isRegisteredUser());
}
