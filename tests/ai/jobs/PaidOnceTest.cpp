/*
 * Checks that one wish costs one payment, whatever gets lost between the program and the server. A
 * typical test disturbs the submission, the job list or the picture, makes a wish, repeats it and
 * compares paid() with the number of pictures asked for. A job whose picture has not been shown
 * yet is taken up again by the same wish; once it has been shown, the same wish is a new order.
 * Several tests build a second AiProgram on the same profile, since what is needed to find the job
 * again must outlive the program.
 */
#include "ai/AiTest.h"
#include "creation/aitasks/LocalConvertQueue.h"
#include "support/KilledRun.h"

#include <QCoro/QCoroTimer>

using namespace std::chrono_literals;

namespace {

class PaidOnceTest : public AiTest {
protected:
    // A wish that also says where its picture belongs, to check that the place is kept along with
    // the job.
    static AiRequest placedWish()
    {
        AiRequest request = wish("a cat");
        request.place = AiPlace{.documentId = "board", .region = {2, 3, 32, 32}};
        return request;
    }
};

} // namespace

TEST_F(PaidOnceTest, WhateverBecomesOfTheAnswer)
{
    AiProgram program(server.deployment(), profile);
    // The first entry disturbs nothing and serves as the measure for the others. In each round the
    // picture is shown, so the same words are a new order in the next round and cost one more.
    const Disturbance disturbances[] = {{}, {.losesAnswer = true}, {.cutsAnswer = true}, {.status = 502}};
    for (const Disturbance &disturbance : disturbances) {
        const qint64 before = paid();
        server.disturb(submitting, disturbance);
        EXPECT_EQ(program.make(wish("a cat")), "picture");
        EXPECT_EQ(paid(), before + 1);
    }
    // The balance the program shows may lag behind the server's, so it gets time to catch up.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.auth.state().creditBalance == account.credits(); }));
}

TEST_F(PaidOnceTest, AlsoWhenTheRequestArrivesAfterEverybodyHasGivenUp)
{
    AiProgram program(server.deployment(), profile);
    // The server gets this request only at deliverLate(). Until then the program can neither find
    // a job nor rule one out, hence "aiJobUncertain" and not a plain failure.
    server.disturb(submitting, {.comesLate = true});
    EXPECT_EQ(program.make(wish("a cat")), "aiJobUncertain");
    server.deliverLate();
    EXPECT_EQ(program.make(wish("a dog")), "picture") << "another wish is another picture";
    EXPECT_EQ(paid(), 2);
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 2) << "this one was there already";
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 3) << "he has seen it, and wants another one";
}

TEST_F(PaidOnceTest, AlsoWhenTheServerTellsNoSizes)
{
    AiProgram program(server.deployment(), profile);
    server.disturb(submitting, {.comesLate = true});
    EXPECT_EQ(program.make(wish("a cat")), "aiJobUncertain");
    server.deliverLate();
    // A job without width and height must still be recognised as the one for this wish, or the cat
    // would be paid twice.
    for (const QString side : {"width", "height"})
        server.aiJobs.jobs[0].fields.remove(side);
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 1);
}

TEST_F(PaidOnceTest, AlsoWhenThePictureIsDamagedOnItsWay)
{
    AiProgram program(server.deployment(), profile);
    // The server sends a web page in place of the picture, three times. The job itself has
    // succeeded, so the second attempt only has to fetch its picture again, and the payment stays
    // at 1.
    server.disturb("/files/ai/vz901/picture", {.times = 3, .body = "<html>Please sign in</html>"});
    EXPECT_EQ(program.make(wish("a cat")), "voziruroErrResultDownload");
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 1);
}

TEST_F(PaidOnceTest, WhenItNeverArrivesNothingIsPaid)
{
    AiProgram program(server.deployment(), profile);
    server.disturb(submitting, {.disconnects = true});
    EXPECT_EQ(program.make(wish("a cat")), "aiJobUncertain");
    EXPECT_EQ(paid(), 0);
    // Before repeating an uncertain wish the program must look whether its job exists. If the list
    // fails, sending could pay twice, so nothing is sent; in the next attempt the list shows no
    // cat, and the wish goes out.
    server.disturb(listing, {.code = 500});
    EXPECT_NE(program.make(wish("a cat")), "picture") << "whoever cannot look sends nothing";
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 1);
}

TEST_F(PaidOnceTest, AndNoOtherWishTakesItsPicture)
{
    AiProgram program(server.deployment(), profile);
    server.disturb(submitting, {.disconnects = true});
    EXPECT_EQ(program.make(wish("a cat")), "aiJobUncertain");
    // The cat never reached the server, while the dog's job exists but its answer is lost. The dog
    // must find its own job, and the cat, still uncertain, must not take it.
    server.disturb(submitting, {.losesAnswer = true});
    EXPECT_EQ(program.make(wish("a dog")), "picture");
    EXPECT_EQ(paid(), 1);
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(paid(), 2) << "there was only a dog yet";
}

TEST_F(PaidOnceTest, AlsoWhenTheProgramEndsBeforeTheAnswer)
{
    // This test also plays the program that gets killed: the process started below runs the same
    // test, finds a profile to work in, makes the wish and goes no further.
    if (!profileToWorkIn().isEmpty()) {
        AiProgram program(deploymentFor(profileToWorkIn()), profileToWorkIn());
        program.make(placedWish());
        return;
    }
    // The child process is given nothing but the profile, so the way to this server has to be
    // found there.
    server.leadHere(profile);
    // One delayed answer for each round; the 300 ms leave time to end the program before it hears
    // of its job.
    server.disturb(submitting, {.times = 2, .delay = 300ms});
    for (const bool isKilled : {false, true}) {
        // Each round starts afresh. An old request would make hasCome true at once, and old jobs
        // or ledger entries would spoil the counts.
        server.requests.clear();
        server.aiJobs.jobs.clear();
        account.ledger = {{.amount = 1000}};
        const auto hasCome = [&] { return !server.requestsTo(submitting).isEmpty(); };
        // Killing runs no destructors, so only what is already in the profile by then can help the
        // next program. The other branch ends the program in an orderly way, by leaving the scope
        // with the task unfinished.
        if (isKilled) {
            auto surroundings = QProcessEnvironment::systemEnvironment();
            surroundings.insert("PROFILE_TO_WORK_IN", profile.path());
            QProcess process;
            process.setProcessEnvironment(surroundings);
            process.start(QCoreApplication::applicationFilePath(),
                          {"--gtest_filter=*AlsoWhenTheProgramEndsBeforeTheAnswer"});
            EXPECT_TRUE(QTest::qWaitFor(hasCome, 20'000));
            process.kill();
            process.waitForFinished();
        } else {
            AiProgram program(server.deployment(), profile);
            const auto making = program.run.make(placedWish());
            EXPECT_TRUE(QTest::qWaitFor(hasCome));
        }
        // The request outlives its sender: the server creates the job although nobody is left to
        // hear the answer.
        ASSERT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.jobs.size() == 1; }));

        AiProgram program(server.deployment(), profile);
        const auto jobs = await(program.jobs.fetchJobs("all", 1, 20));
        EXPECT_EQ(program.jobs.placeOf(jobs.items.value(0).jobId), placedWish().place) << "a later import needs it";
        EXPECT_EQ(program.make(placedWish()), "picture");
        EXPECT_EQ(paid(), 1);
    }
}

TEST_F(PaidOnceTest, AlsoWhenTheProgramEndsBeforeThePicture)
{
    // Here the program does learn of its job, but ends while the picture is still being made.
    server.aiJobs.runningTime = 300ms;
    {
        AiProgram program(server.deployment(), profile);
        const auto making = program.run.make(placedWish());
        ASSERT_TRUE(QTest::qWaitFor([&] { return program.run.job().has_value(); }));
    }
    AiProgram program(server.deployment(), profile);
    EXPECT_EQ(program.make(placedWish()), "picture");
    EXPECT_EQ(paid(), 1);
    EXPECT_EQ(program.make(placedWish()), "picture");
    EXPECT_EQ(paid(), 2) << "he has seen it, and wants another one";
}

TEST_F(PaidOnceTest, AlsoByTwoProgramsOnOneProfile)
{
    AiProgram first(server.deployment(), profile);
    AiProgram second(server.deployment(), profile);
    // Neither program is told which job is its own, and the two jobs look alike in size. Both
    // tasks are started before either is awaited, so that they really overlap.
    server.disturb(submitting, {.times = 2, .losesAnswer = true});
    auto firstPicture = first.run.make(wish("a cat"));
    auto secondPicture = second.run.make(wish("a dog"));
    const auto cat = await(std::move(firstPicture));
    const auto dog = await(std::move(secondPicture));
    ASSERT_TRUE(cat && dog);
    EXPECT_NE(cat->job.jobId, dog->job.jobId) << "of the same size, and both answers lost";
    EXPECT_EQ(paid(), 2);
}

TEST_F(PaidOnceTest, AlsoAfterAPowerCutInTheMiddle)
{
    AiProgram program(server.deployment(), profile);
    QFile turn(profile.filePath("ai.lock"));
    // What may be left of the lock file: nothing at all, or the entry of a holder on another
    // computer.
    for (const char *left : {"", "4711\nanother program\nanother computer\n"}) {
        // Flushing comes before the time is set back, because data written only on closing would
        // make the file new again. An age of 60 seconds marks it as left behind.
        ASSERT_TRUE(turn.open(QFile::WriteOnly) && turn.write(left) >= 0 && turn.flush());
        ASSERT_TRUE(turn.setFileTime(QDateTime::currentDateTime().addSecs(-60), QFile::FileModificationTime));
        turn.close();
        auto making = program.run.make(wish("a cat"));
        // Waiting with a limit turns a run that hangs into a failed expectation. Removing the file
        // afterwards clears the way for the outcome below.
        EXPECT_TRUE(QTest::qWaitFor([&] { return making.isReady(); }, 10'000)) << "nobody has the turn: " << left;
        turn.remove();
        EXPECT_EQ(AiProgram::outcome(std::move(making)), "picture");
    }
}

TEST_F(PaidOnceTest, IsGivenBackWhenTheUserGivesUpBeforeTheAnswer)
{
    AiProgram program(server.deployment(), profile);
    server.aiJobs.waitingTime = 1min;
    // The program gives up before the answer, which is lost anyway, so nobody tells it the id of
    // the job it has to cancel.
    server.disturb(submitting, {.delay = 50ms, .losesAnswer = true});
    auto making = program.run.make(wish("a cat"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(submitting).isEmpty(); }));
    program.run.giveUp();
    // The run is free at once; the cancelling goes on behind it, which is why the server's job is
    // waited for further down.
    EXPECT_FALSE(program.run.isRunning());
    EXPECT_EQ(AiProgram::outcome(std::move(making)), "nothing");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.jobs.value(0).status == standin::AiJobs::canceled; }));
    EXPECT_EQ(paid(), 0);
}

TEST_F(PaidOnceTest, NothingIsSentThatIsGivenUpBefore)
{
    AiProgram program(server.deployment(), profile);
    // Stands for a wish that takes time to prepare. The lambda captures nothing, so its coroutine
    // depends on no captured state.
    const auto slowly = []() -> QCoro::Task<AiRequest> {
        co_await QCoro::sleepFor(20ms);
        co_return wish("a cat");
    };
    auto understanding = program.run.make(slowly());
    EXPECT_EQ(program.run.phase(), AiRun::Preparing);
    // A newer wish replaces the older one without giveUp(). The cat was still being prepared, so
    // only the dog is sent and paid.
    auto newer = program.run.make(wish("a dog"));
    EXPECT_EQ(AiProgram::outcome(std::move(understanding)), "nothing");
    EXPECT_EQ(AiProgram::outcome(std::move(newer)), "picture");
    EXPECT_EQ(paid(), 1);
}

TEST_F(PaidOnceTest, AnotherUserEndsEverything)
{
    AiProgram program(server.deployment(), profile);
    server.aiJobs.waitingTime = 1min;
    auto waiting = program.run.make(wish("a cat"));
    // Only now does mei have a job on the server, which the change of user must leave alone.
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.run.phase() == AiRun::Pending; }));
    QObject page;
    LocalConvertQueue queue(program.jobs);
    queue.follow(&page);
    const ImageToPixel photo{.image = server.aiJobs.jobs[0].picture, .imageSize = {32, 32}, .size = {32, 32}};
    EXPECT_TRUE(await(queue.submit(photo)));

    program.signIn("ana");
    EXPECT_EQ(AiProgram::outcome(std::move(waiting)), "nothing");
    EXPECT_FALSE(program.run.isRunning());
    EXPECT_TRUE(queue.tasks().isEmpty());
    EXPECT_FALSE(program.jobs.placeOf(server.aiJobs.jobs[0].id));
    EXPECT_EQ(server.aiJobs.jobs[0].status, standin::AiJobs::pending) << "it is mei's, and paid";
    // Lets ana's job start without the minute of waiting. Her wish has the same words as mei's
    // pending one, so two jobs prove that nothing was taken over.
    server.aiJobs.waitingTime = 0ms;
    EXPECT_EQ(program.make(wish("a cat")), "picture");
    EXPECT_EQ(server.aiJobs.jobs.size(), 2) << "ana gets her own cat";
}
