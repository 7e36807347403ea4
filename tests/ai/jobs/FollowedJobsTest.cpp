#include "ai/AiTest.h"
#include "components/lists/PagedList.h"

#include <QSignalSpy>

using namespace std::chrono_literals;

namespace {
// Adds nothing to AiTest, but TEST_F takes the suite name from the class, so these tests get a
// name of their own.
class FollowedJobsTest : public AiTest { };
} // namespace

TEST(VoziruroJob, BelievesWordsMoreThanNumbers)
{
    // A known word wins over the number: status 2 alone is a success, with "failed" it is a
    // failure. The number may also come as text. If neither is known, as with 9 and "archived",
    // the job counts as failed, unless there is an imageUrl to show for it.
    const std::pair<const char *, VoziruroJobStatus> jobs[] = {
        {R"({})", VoziruroJobStatus::pending},
        {R"({"status": 1})", VoziruroJobStatus::running},
        {R"({"status": "2"})", VoziruroJobStatus::success},
        {R"({"status": 2, "statusText": "failed"})", VoziruroJobStatus::failed},
        {R"({"status": 3, "statusText": "Success"})", VoziruroJobStatus::success},
        {R"({"status": 9, "statusText": "archived"})", VoziruroJobStatus::failed},
        {R"({"status": 9, "imageUrl": "https://a/b.png"})", VoziruroJobStatus::success},
    };
    for (const auto &[json, status] : jobs) {
        const auto job = readRecord<VoziruroJob>(QJsonDocument::fromJson(json).object());
        EXPECT_EQ(job.status, status) << json;
        // Writing and reading back must give an equal job, also where number and word contradicted
        // each other.
        EXPECT_EQ(readRecord<VoziruroJob>(writeRecord(job)), job) << json;
    }
}

TEST(VoziruroJob, TellsHowLongItTakes)
{
    // A fixed time of 08:00:30 UTC keeps the expected seconds independent of the clock.
    const QDateTime now(QDate(2025, 3, 1), QTime(8, 0, 30), Qt::UTC);
    VoziruroJob job{.status = VoziruroJobStatus::running, .createdAt = "2025-03-01T08:00:00.000Z"};
    EXPECT_EQ(job.seconds(now), 30);
    // Once a start is known it counts instead of the creation: 30 - 20 = 10 seconds. This text has
    // a space for the T and no milliseconds, so both spellings must be readable.
    job.startedAt = "2025-03-01 08:00:20Z";
    EXPECT_EQ(job.seconds(now), 10);
    // A job that is over must not go on counting up to now; without an end or a duration its time
    // is unknown.
    job.status = VoziruroJobStatus::success;
    EXPECT_EQ(job.seconds(now), std::nullopt);
    // Start and end are equal and the duration is 0, yet a finished job shows at least 1 second.
    job.finishedAt = job.startedAt;
    job.durationSeconds = 0;
    EXPECT_EQ(job.seconds(now), 1);
}

TEST_F(FollowedJobsTest, TellHowTheyEnd)
{
    AiProgram program(server.deployment(), profile);
    using Jobs = standin::AiJobs;
    const std::pair<std::optional<Jobs::Status>, std::string> ends[] = {
        {Jobs::failed, "aiJobFailedBecause"}, {Jobs::timeout, "aiJobFailed"}, {std::nullopt, "apiVoziruroJobNotFound"}};
    for (const auto &[end, text] : ends) {
        server.aiJobs.runningTime = 30ms;
        server.aiJobs.end = end;
        EXPECT_EQ(program.make(wish("a cat")), text);
    }
    server.aiJobs.end = Jobs::success;
    // The job would run for a minute while the program waits 50 ms at most, so its own limit must
    // end the wait.
    server.aiJobs.runningTime = 1min;
    program.jobs.longestWait = 50ms;
    server.aiJobs.holdsAnswers = false;
    EXPECT_EQ(program.make(wish("a cat")), "voziruroJobTimeout");
    // With the long limit back in place, only the three server errors can end the next wait, not
    // the timeout.
    program.jobs.longestWait = 1min;
    server.disturb(listing + '/' + server.aiJobs.jobs[0].id, {.times = 3, .code = 500});
    const VoziruroJob job = await(program.jobs.fetchJobs("all", 1, 1)).items[0];
    EXPECT_EQ(AiProgram::outcome(program.jobs.waitFor(job, [] { return true; })), "aiJobOutOfReach");
    EXPECT_EQ(server.aiJobs.jobs[0].status, Jobs::running) << "it goes on all the same";
}

TEST_F(FollowedJobsTest, KeepNobodyWaitingWhileTheServerIsOutOfReach)
{
    AiProgram program(server.deployment(), profile);
    // Running into this limit would end in "voziruroJobTimeout", so the text expected below also
    // shows that the program gave up for the right reason.
    program.jobs.longestWait = 5s;
    server.aiJobs.runningTime = 1min;
    const VoziruroJob job = *await(program.jobs.submit(wish("a cat"), [] { return true; }));
    server.disturb(listing, {.times = 100, .code = 500});
    QObject page; // goes on looking in between
    program.jobs.follow(&page);
    // The second wait starts after one has already failed, while the followed page keeps looking,
    // and must end the same way.
    for (int wait = 0; wait < 2; ++wait)
        EXPECT_EQ(AiProgram::outcome(program.jobs.waitFor(job, [] { return true; })), "aiJobOutOfReach");
}

TEST_F(FollowedJobsTest, ShowInEveryListHowTheyEnd)
{
    AiProgram program(server.deployment(), profile);
    server.aiJobs.waitingTime = 1min;
    const QString id = await(program.jobs.submit(wish("a cat"), [] { return true; }))->jobId;
    // The second program shares no jobs object with the first, so it can learn of changes from the
    // server alone.
    AiProgram other(server.deployment(), profile);
    PagedListOf<VoziruroJob, &VoziruroJob::jobId> list(
        [&](int page, int pageSize) { return other.jobs.fetchJobs("all", page, pageSize); });
    list.keepUpWith(other.jobs);
    await(list.load());
    ASSERT_EQ(list.item(0).status, VoziruroJobStatus::pending);
    server.aiJobs.advance(id, standin::AiJobs::failed); // before the list is followed
    QObject page;
    other.jobs.follow(&page);
    EXPECT_TRUE(QTest::qWaitFor([&] { return list.item(0).status == VoziruroJobStatus::failed; }));
    EXPECT_EQ(list.item(0).errorMsg, "The model had no idea");
    // Removing the job takes its row out of the list without another load.
    await(other.jobs.remove(id));
    EXPECT_EQ(list.content(), PagedList::Empty);
}

TEST_F(FollowedJobsTest, StayKnownWhenAnOlderListComesLate)
{
    AiProgram program(server.deployment(), profile);
    server.aiJobs.waitingTime = 1min;
    // The list is asked for before the job exists, but its answer comes 500 ms later, after the
    // submission. Missing from such a list does not mean that the job is gone.
    server.disturb(listing, {.delay = 500ms});
    QObject page;
    program.jobs.follow(&page);
    // Without this wait the submission could overtake the question, and the list would no longer
    // be the older one.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(listing).isEmpty(); }));
    await(program.jobs.submit(wish("a cat"), [] { return true; }));
    ASSERT_TRUE(QSignalSpy(&program.jobs, &AiJobs::listed).wait());
    EXPECT_TRUE(program.jobs.areSomeActive()) << "or the next photo would not wait for its turn";
}

TEST_F(FollowedJobsTest, CostFewRequests)
{
    AiProgram program(server.deployment(), profile);
    // Both runs use the same jobs object, so they can share their questions.
    AiRun other(program.jobs);
    program.jobs.pauseBetweenPolls = 100ms;
    program.jobs.pauseBetweenLists = 100ms;
    server.aiJobs.waitingTime = 1min;
    server.aiJobs.holdsAnswers = false; // a server that lets nobody wait must not be flooded
    QObject page;
    auto cat = program.run.make(wish("a cat"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.run.phase() == AiRun::Pending; }));
    // Counts the list as well as single jobs, whose paths begin with the same text.
    const auto questions = [&] {
        return std::ranges::count_if(server.requests, [&](const Request &request) {
            return request.method == "GET" && request.path.startsWith(listing);
        });
    };
    // With 100 ms between questions, 500 ms leave room for about five; six allows for one at the
    // edge.
    auto before = questions();
    QTest::qWait(500);
    EXPECT_LE(questions() - before, 6);

    auto dog = other.make(wish("a dog"));
    program.jobs.follow(&page);
    ASSERT_TRUE(QTest::qWaitFor([&] { return other.phase() == AiRun::Pending; }));
    before = questions();
    QTest::qWait(500);
    EXPECT_LE(questions() - before, 6) << "however many wait";
    // Runs over a copy, because advance() works on the server's own list.
    for (const auto &job : QList(server.aiJobs.jobs))
        server.aiJobs.advance(job.id, standin::AiJobs::success);
    EXPECT_EQ(AiProgram::outcome(std::move(cat)), "picture");
    EXPECT_EQ(AiProgram::outcome(std::move(dog)), "picture");
    // Lets questions still under way come to an end before counting; the page goes on following
    // meanwhile.
    QTest::qWait(200);
    before = questions();
    QTest::qWait(300);
    EXPECT_EQ(questions(), before) << "when nothing is under way, nobody asks";
}

TEST_F(FollowedJobsTest, AskNoMoreOnceTheSessionHasExpired)
{
    AiProgram program(server.deployment(), profile);
    server.aiJobs.runningTime = 1min;
    auto cat = program.run.make(wish("a cat"));
    // The session must expire during the wait for the job, not during its submission.
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.run.phase() == AiRun::Running; }));
    QObject page;
    program.jobs.follow(&page);
    server.accounts.expireSessions();
    EXPECT_EQ(AiProgram::outcome(std::move(cat)), "aiJobOutOfReach");
    server.requests.clear();
    QTest::qWait(300);
    EXPECT_TRUE(server.requests.isEmpty());
}
