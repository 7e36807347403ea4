/*
 * Sends one task event before signing in and one after it, and expects only the second at the
 * server, whose refusal must do no harm.
 */
#include "api/telemetry/RewardEvents.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

TEST_F(ServerTest, ReportsTaskEventsOfSignedInUsersAndBearsFailures)
{
    const QString path = "/api/tasks/event";
    AccountApi accounts(client, session, userSecrets);
    AuthNotifier auth(session, client, accounts);
    RewardEvents reporter(client, session, auth);
    reporter.reportTaskEvent("beginner_bead_stock");
    signIn();
    server.disturb(path, {.code = 500});
    reporter.reportTaskEvent("bead_task_complete");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(path).isEmpty(); }));
    QTest::qWait(50); // the answer
    // One request in all: the earlier report was neither sent nor kept for later.
    ASSERT_EQ(server.requestsTo(path).size(), 1);
    EXPECT_EQ(server.requestsTo(path)[0].json(), (QJsonObject{{"event", "bead_task_complete"}}));
}
