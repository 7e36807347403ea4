#include "api/session/Session.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "core/settings/Preferences.h"
#include "support/Await.h"

#include <QCoro/QCoroTimer>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

class MissingSecretStore : public MemorySecretStore {
    QCoro::Task<bool> write(QString, QString) override { co_return false; }
};

class SlowSecretStore : public MemorySecretStore {
    QCoro::Task<std::optional<QString>> read(QString) override
    {
        co_await QCoro::sleepFor(std::chrono::milliseconds(1));
        co_return "kept";
    }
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

    QTemporaryDir folder;
    Preferences preferences{folder.filePath("preferences.ini")};
    MemorySecretStore secrets;
    UserSecrets userSecrets{secrets, preferences};
};

} // namespace

TEST_F(SessionTest, LastsUntilItIsCleared)
{
    Session session(userSecrets);
    await(session.saveTokens("first", "refresh", "user"));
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

TEST_F(SessionTest, LeavesWhoeverSignedInWithAnotherProgram)
{
    Session session(userSecrets);
    await(session.saveTokens("mine", "refresh", "me"));
    Session other(userSecrets);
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
    await(session.renewTokens(session.number(), "new"));
    await(session.takeOverStored());
    EXPECT_EQ(session.accessToken(), "new");
}

TEST_F(SessionTest, LetsEveryoneWaitForTheOneRestoring)
{
    SlowSecretStore slow;
    UserSecrets slowSecrets(slow, preferences);
    Session session(slowSecrets);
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

    EXPECT_EQ(tokenOfNextRun(secrets), "old");
    EXPECT_EQ(preferences.text("auth_access_token"), std::nullopt);
    EXPECT_EQ(tokenOfNextRun(secrets), "old");
}

TEST_F(SessionTest, LeavesNoOutdatedPlainTokens)
{
    preferences.store("auth_access_token", "old");
    MissingSecretStore missing;
    UserSecrets missingSecrets(missing, preferences);
    Session session(missingSecrets);
    await(session.restoreSession());
    await(session.saveTokens("new"));
    EXPECT_EQ(session.accessToken(), "new");
    EXPECT_EQ(preferences.text("auth_access_token"), std::nullopt);
}
