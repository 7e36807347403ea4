/*
 * Connects the services behind an AI picture without any pages and reduces the end of a run to a
 * string that tests can compare. AiTest owns the server, the paying user and the profile folder.
 * An AiProgram is built on these and signs in at once; two of them with the same folder share the
 * preferences file and the lock file, like two running copies.
 */
#pragma once

#include "ai/jobs/AiRun.h"
#include "api/ServerTest.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

/// A program without a window, whose user makes pictures. Several can share a profile.
struct AiProgram {
    // Hands on the member deployment, not the parameter of the same name, which need not outlive
    // the constructor.
    AiProgram(const Deployment &deployment, const QDir &profile, const QString &user = "mei")
        : deployment(deployment)
        , preferences(profile.filePath("preferences.ini"))
        , jobs(client, session, this->deployment, credits, auth, preferences, profile.filePath("ai.lock"))
    {
        using namespace std::chrono_literals;
        // Short pauses keep the tests quick. They are set before anybody signs in.
        jobs.pauseAfterFailure = 20ms;
        jobs.pauseBetweenLists = 20ms;
        jobs.pauseBetweenPolls = 10ms;
        signIn(user);
    }

    void signIn(const QString &user) { EXPECT_TRUE(await(auth.login(user, "secret"))); }

    /// How it ends: "picture", "nothing" or the key of a text.
    std::string make(const AiRequest &request) { return outcome(run.make(request)); }
    // Also takes a run that was started earlier. Exceptions other than Failure pass through to the
    // test.
    static std::string outcome(auto making)
    {
        try {
            return await(std::move(making)) ? "picture" : "nothing";
        } catch (const Failure &failure) {
            return partsOfTextKey(failure.textKey()).key.toStdString();
        }
    }

    // The order matters: each member is built from those above it and destroyed before them.
    const Deployment deployment;
    Preferences preferences;
    MemorySecretStore secrets;
    UserSecrets userSecrets{secrets, preferences};
    Session session{userSecrets};
    HttpClient client{session, deployment};
    AccountApi accounts{client, session, userSecrets};
    AuthNotifier auth{session, client, accounts};
    Credits credits{client, auth};
    AiJobs jobs;
    AiRun run{jobs};
};

class AiTest : public testing::Test {
protected:
    AiTest()
    {
        server.accounts.add("ana", "secret");
        account.ledger = {{.amount = 1000}};
    }

    static AiRequest wish(const QString &words, int side = 32)
    {
        return requestFor(TextToPixel{.description = words, .size = {side, side}});
    }
    /// How many pictures the user has paid for and not got back.
    qint64 paid() const { return (1000 - account.credits()) / 3; }

    StandInServer server;
    Account &account = server.accounts.add("mei", "secret");
    QTemporaryDir folder;
    const QDir profile{folder.path()};
    const QString submitting = "/api/voziruro/text-to-pixel";
    const QString listing = "/api/voziruro/jobs";
};
