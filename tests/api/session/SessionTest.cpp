/*
 * Checks that the tokens of a session outlast the program and never get mixed between users. A
 * Session keeps them through UserSecrets, which uses a SecretStore and also knows the plain tokens
 * that older preferences hold. The next run of the program is played by a new Session over the
 * same store, on which restoreSession has to be called before it has a token. The stores defined
 * here refuse writes, answer late or record their changes.
 */
#include "api/session/Session.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "core/settings/Preferences.h"
#include "support/Await.h"

#include <QCoro/QCoroTimer>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

// Refuses writes but reads and removes like its base class. A test can still put a secret in by
// calling the write of the base class by its full name.
class MissingSecretStore : public MemorySecretStore {
    QCoro::Task<bool> write(QString, QString) override { co_return false; }
};

class SlowSecretStore : public MemorySecretStore {
    QCoro::Task<std::optional<QString>> read(QString) override
    {
        // Suspends the reading, so that restoreSession hands back its task before the token is
        // there.
        co_await QCoro::sleepFor(std::chrono::milliseconds(1));
        co_return "kept";
    }
};

/// Keeps what there was after every change: with that the next run begins when the program is killed then.
class WatchedSecretStore : public MemorySecretStore {
public:
    QCoro::Task<bool> write(QString key, QString secret) override
    {
        m_present[key] = secret;
        states += m_present;
        return MemorySecretStore::write(key, secret);
    }
    QCoro::Task<> remove(QString key) override
    {
        m_present.remove(key);
        states += m_present;
        return MemorySecretStore::remove(key);
    }

    QList<QMap<QString, QString>> states;

private:
    QMap<QString, QString> m_present;
};

class SessionTest : public testing::Test {
protected:
    /// The access token that the next run of the program begins with.
    QString tokenOfNextRun(SecretStore &store)
    {
        UserSecrets userSecrets(store, preferences);
        Session next(userSecrets);
        await(next.restoreSession());
        return next.accessToken();
    }

    // Members are constructed in this order, and it counts: the path needs the folder, and
    // userSecrets needs both the secrets and the preferences.
    QTemporaryDir folder;
    const QString preferencesFile = folder.filePath("preferences.ini");
    Preferences preferences{preferencesFile};
    MemorySecretStore secrets;
    UserSecrets userSecrets{secrets, preferences};
};

} // namespace

TEST_F(SessionTest, LastsUntilItIsCleared)
{
    Session session(userSecrets);
    await(session.saveTokens("first", "refresh", "user"));
    // No refresh token is given here, so the renewal must leave the one from before in place.
    await(session.renewTokens(session.number(), "renewed"));

    Session next(userSecrets);
    await(next.restoreSession());
    EXPECT_EQ(next.accessToken(), "renewed");
    EXPECT_EQ(next.refreshToken(), "refresh");
    EXPECT_EQ(next.userUuid(), "user");

    await(next.saveTokens("other"));
    EXPECT_EQ(next.refreshToken() + next.userUuid(), "") << "those of the user before";

    await(next.clearTokens());
    EXPECT_EQ(next.accessToken(), "");
    EXPECT_EQ(tokenOfNextRun(secrets), "");
}

TEST_F(SessionTest, BelongsToOneUserWheneverTheProgramIsKilled)
{
    WatchedSecretStore store;
    UserSecrets watchedSecrets(store, preferences);
    Session session(watchedSecrets);
    // Uuid and tokens of a user share one text, so a state that mixes two users shows up as
    // unequal values.
    await(session.saveTokens("mei", "mei", "mei"));
    await(session.saveTokens("li", "li", "li"));
    await(session.clearTokens());
    await(session.saveTokens("mei", "mei", "mei"));
    for (const QMap<QString, QString> &state : store.states) {
        const QString access = state["auth_access_token"];
        const QString refresh = state["auth_refresh_token"];
        // A token may only be stored beside the uuid it belongs to. Between mei and li, a state
        // with the access token "mei" and the uuid "li" would fail here, so the old tokens have to
        // go before the new uuid comes.
        EXPECT_TRUE(access.isEmpty() || access == state["auth_user_uuid"]);
        EXPECT_TRUE(refresh.isEmpty() || refresh == access) << "alone it would sign in again";
        // Starts a next run from each recorded state. Where only the uuid is left, the restored
        // session must have no user.
        MemorySecretStore kept;
        for (const auto &[key, secret] : state.asKeyValueRange())
            await(kept.write(key, secret));
        UserSecrets keptSecrets(kept, preferences);
        Session next(keptSecrets);
        await(next.restoreSession());
        EXPECT_EQ(next.userUuid(), access) << "without a token, nobody is signed in";
    }
    EXPECT_EQ(tokenOfNextRun(store), "mei");
}

TEST_F(SessionTest, LeavesWhoeverSignedInWithAnotherProgram)
{
    Session session(userSecrets);
    await(session.saveTokens("mine", "refresh", "me"));
    Session other(userSecrets);
    // Both sessions share one store, which now holds the tokens of the second user. The first
    // session may go on with its own, but must neither take these over nor replace or remove them.
    await(other.saveTokens("theirs", "refresh", "them"));

    await(session.takeOverStored());
    EXPECT_EQ(session.accessToken(), "mine");
    await(session.renewTokens(session.number(), "renewed", "refreshed"));
    await(session.clearTokens());
    EXPECT_EQ(tokenOfNextRun(secrets), "theirs");
}

TEST_F(SessionTest, TakesNoTokenBackThatCouldNotBeReplacedInTheStore)
{
    MissingSecretStore full;
    UserSecrets fullSecrets(full, preferences);
    Session session(fullSecrets);
    await(full.MemorySecretStore::write("auth_access_token", "old"));
    await(session.restoreSession());
    // The store refuses the new token, so only the session itself has it. Taking over what is
    // stored must not bring "old" back.
    await(session.renewTokens(session.number(), "new"));
    await(session.takeOverStored());
    EXPECT_EQ(session.accessToken(), "new");
}

TEST_F(SessionTest, LetsEveryoneWaitForTheOneRestoring)
{
    SlowSecretStore slow;
    UserSecrets slowSecrets(slow, preferences);
    Session session(slowSecrets);
    // Deliberately not awaited: the token is still empty, and whoever waits for the restoring must
    // get the result of this one.
    const auto first = session.restoreSession();
    EXPECT_EQ(session.accessToken(), "");
    await(session.waitForSessionRestore());
    EXPECT_EQ(session.accessToken(), "kept");
}

TEST_F(SessionTest, MovesOldPlainTokensToTheSecretStore)
{
    preferences.store("auth_access_token", "old");

    MissingSecretStore missing;
    EXPECT_EQ(tokenOfNextRun(missing), "old");
    EXPECT_EQ(preferences.text("auth_access_token"), "old") << "lost, although nothing else keeps it";

    // With a store that accepts the token, it moves there and leaves the preferences, so the run
    // after this one can only find it in the store.
    EXPECT_EQ(tokenOfNextRun(secrets), "old");
    EXPECT_EQ(preferences.text("auth_access_token"), std::nullopt);
    EXPECT_EQ(tokenOfNextRun(secrets), "old");
}

TEST_F(SessionTest, LeavesNoOutdatedPlainTokens)
{
    preferences.storeOrThrow("auth_access_token", "old");
    MissingSecretStore missing;
    UserSecrets missingSecrets(missing, preferences);
    Session session(missingSecrets);
    await(session.restoreSession());
    await(session.saveTokens("new"));
    EXPECT_EQ(session.accessToken(), "new");
    // Opens the file anew, because a removal that had not reached it yet would not show in the
    // preferences of the fixture.
    EXPECT_EQ(Preferences(preferencesFile).text("auth_access_token"), std::nullopt) << "the program may be killed now";
}
