#pragma once

#include "api/account/AccountApi.h"
#include "api/client/HttpClient.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "api/session/Session.h"
#include "core/settings/Preferences.h"
#include "standin/StandInServer.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

/// A program without a window, and its server with one account.
class ServerTest : public testing::Test {
protected:
    void signIn()
    {
        const QJsonObject tokens = server.accounts.signIn(account);
        await(session.saveTokens(tokens["accessToken"].toString(), tokens["refreshToken"].toString(), account.uuid()));
    }

    // The order matters: initializers use members declared above them, and C++ destroys them in
    // reverse, so the server goes last.
    StandInServer server;
    Account &account = server.accounts.add("mei", "secret");
    Deployment deployment = server.deployment();
    QTemporaryDir folder;
    Preferences preferences{folder.filePath("preferences.ini")};
    MemorySecretStore secrets;
    UserSecrets userSecrets{secrets, preferences};
    Session session{userSecrets};
    HttpClient client{session, deployment};
    AccountApi accounts{client, session, userSecrets};
};
