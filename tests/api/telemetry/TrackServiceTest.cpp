/*
 * Drives a TrackService against the test server through the start, the heartbeats and the end of a
 * session, and checks the stored device id and the limits of the reported duration. The service
 * works on the fixture's own client and preferences, so a test can store an id before tracking
 * starts.
 */
#include "api/telemetry/TrackService.h"
#include "api/ServerTest.h"

#include <QTest>

using namespace std::chrono_literals;

class TrackServiceTest : public ServerTest {
protected:
    TrackService tracking{client, preferences};
    const QString start = "/api/track/session/start";
    const QString heartbeat = "/api/track/heartbeat";
    const QString end = "/api/track/session/end";
};

TEST_F(TrackServiceTest, ReportsASessionFromItsStartToItsEnd)
{
    await(tracking.endSession());
    EXPECT_TRUE(server.requests.isEmpty());

    tracking.heartbeatInterval = 20ms;
    // Not awaited yet, so that the next call overlaps with it. Three calls must still make a
    // single start request.
    auto first = tracking.initAndStartTracking();
    await(tracking.startSession()); // the window comes to the front while the program starts
    await(std::move(first));
    await(tracking.startSession());
    ASSERT_EQ(server.requests.size(), 1);
    const Request started = server.requestsTo(start)[0];
    EXPECT_EQ(started.text("device_id"), preferences.text("track_device_id"));
    EXPECT_EQ(started.text("platform"), "windows");
    EXPECT_FALSE(started.headers.contains("authorization"));

    // The failed heartbeat counts as a request too, so a second one proves that the timer goes on.
    server.disturb(heartbeat, {.status = 500, .body = "?"});
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(heartbeat).size() >= 2; })) << "after a failure, too";

    await(tracking.endSession());
    EXPECT_EQ(server.requestsTo(end)[0].json(), (QJsonObject{{"session_id", 1}, {"duration", 0}}));
    const qsizetype requests = server.requests.size();
    await(tracking.endSession());
    // Longer than two intervals of 20 ms, so a heartbeat that still ran would show.
    QTest::qWait(50);
    EXPECT_EQ(server.requests.size(), requests);
}

TEST_F(TrackServiceTest, TriesAgainAfterAFailedStart)
{
    server.disturb(start, {.code = 500});
    await(tracking.initAndStartTracking());
    await(tracking.startSession());
    // One refused start and one repeated: a failed start must not pass for a running session.
    EXPECT_EQ(server.requestsTo(start).size(), 2);
    await(tracking.endSession());
    EXPECT_EQ(server.requestsTo(end).size(), 1);
}

TEST_F(TrackServiceTest, KeepsOnlyADeviceIdThatIsMadeOfTheMachine)
{
    preferences.store("track_device_id", "windows_old");
    await(tracking.initAndStartTracking());
    EXPECT_EQ(tracking.deviceId(), "windows_old");

    preferences.store("track_device_id", "abc");
    await(tracking.initAndStartTracking());
    EXPECT_NE(tracking.deviceId(), "abc");
    EXPECT_EQ(preferences.text("track_device_id"), tracking.deviceId());
}

TEST(SessionDuration, StaysWithinADay)
{
    const QDateTime start = QDateTime::fromSecsSinceEpoch(1'000'000);
    // 100,000 seconds are cut to the 86,400 of a day, and a clock that was set back by 10 seconds
    // gives 0, not a negative duration.
    for (const auto &[passed, reported] : {std::pair(90, 90), {100'000, 86'400}, {-10, 0}})
        EXPECT_EQ(sessionDurationSeconds(start, start.addSecs(passed)), reported);
}
