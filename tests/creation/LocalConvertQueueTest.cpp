/*
 * Checks the queue that keeps photos in the program while the server cannot take them. submit
 * sends a photo at once if nothing stands in the way and answers false, or keeps it as a task and
 * answers true. Kept tasks move on once follow has been given an object that looks at them, and
 * they leave the list when they are sent. The tests disturb the server in between and count the
 * paid pictures, so that a task is neither lost nor paid twice.
 */
#include "creation/aitasks/LocalConvertQueue.h"
#include "ai/AiTest.h"
#include "creation/aitasks/ConvertSize.h"

#include <QBuffer>

using namespace std::chrono_literals;

namespace {

class LocalConvertQueueTest : public AiTest {
protected:
    static ImageToPixel photo()
    {
        QImage image(40, 40, QImage::Format_RGB32);
        image.fill(Qt::red);
        QBuffer png;
        png.open(QIODevice::WriteOnly);
        image.save(&png, "PNG");
        return {.image = png.data(), .imageSize = image.size(), .size = {32, 32}, .isPro = false};
    }

    AiProgram program{server.deployment(), profile};
    // Works on the jobs of program, so it has to be declared after it.
    LocalConvertQueue queue{program.jobs};
    QObject page;
    const QString submitting = "/api/voziruro/image-to-pixel";
};

} // namespace

TEST_F(LocalConvertQueueTest, KeepsWhatTheServerHasNoTimeFor)
{
    // Just the first photo reaches the server. The second joins the queue without a request, so
    // some of the prepared refusals are left for the time after follow.
    for (const int code : {61006, 61013}) {
        server.disturb(submitting, {.times = 2, .code = code});
        EXPECT_TRUE(await(queue.submit(photo())));
    }
    EXPECT_EQ(queue.tasks().size(), 2);
    QTest::qWait(100);
    EXPECT_EQ(server.requestsTo(submitting).size(), 1) << "they go on only while somebody looks";
    server.disturb(listing, {.times = 4, .code = 500});
    queue.follow(&page);
    EXPECT_TRUE(QTest::qWaitFor([&] { return queue.tasks().isEmpty(); }, 15000)) << "also with a bad connection";
    EXPECT_EQ(server.aiJobs.jobs.size(), 2);
    // One payment for each photo, however often it had to be sent.
    EXPECT_EQ(paid(), 2);
}

TEST_F(LocalConvertQueueTest, WaitsOnWhileTheSessionCannotBeRenewed)
{
    server.disturb(submitting, {.code = 61006});
    EXPECT_TRUE(await(queue.submit(photo())));
    // The expired token forces a renewal, which is then cut off nine times. The task has to stay
    // in the queue until a renewal succeeds.
    const auto loseConnection = [&] { // when it is just being sent
        server.accounts.expireAccessTokens();
        server.disturb("/api/user/refresh", {.times = 9, .disconnects = true});
    };
    // Single shot, or later listings would break the connection again and the queue could not
    // empty.
    QObject::connect(&program.jobs, &AiJobs::listed, &page, loseConnection, Qt::SingleShotConnection);
    queue.follow(&page);
    EXPECT_TRUE(QTest::qWaitFor([&] { return queue.tasks().isEmpty(); }, 15000));
    EXPECT_EQ(paid(), 1);
}

TEST_F(LocalConvertQueueTest, AsksTheUserAfterARefusalAndLetsOthersPass)
{
    // The first job occupies the server for a minute, which is why the next two photos are kept.
    server.aiJobs.waitingTime = 1min;
    EXPECT_FALSE(await(queue.submit(photo())));
    queue.follow(&page);
    EXPECT_TRUE(await(queue.submit(photo())));
    EXPECT_TRUE(await(queue.submit(photo())));
    server.aiJobs.waitingTime = 0ms;
    // Meets the second photo, as soon as the end of job 0 gives it the turn. The third one passes
    // it.
    server.disturb(submitting, {.code = 61002});
    server.aiJobs.advance(server.aiJobs.jobs[0].id, standin::AiJobs::success);
    ASSERT_TRUE(QTest::qWaitFor([&] { return queue.tasks().size() == 1; }));
    // Leaves time to show that the refused task is not sent again by itself; that takes the
    // retry() below.
    QTest::qWait(100);
    ASSERT_EQ(queue.tasks().size(), 1);
    EXPECT_EQ(queue.tasks()[0].failure, "apiVoziruroImageTooLarge");
    queue.retry();
    EXPECT_TRUE(QTest::qWaitFor([&] { return queue.tasks().isEmpty(); }));
    EXPECT_EQ(paid(), 3);
}

TEST_F(LocalConvertQueueTest, CancelsWhatIsRemovedWhileItIsSent)
{
    server.aiJobs.waitingTime = 1min;
    server.disturb(submitting, {.code = 61006});
    EXPECT_TRUE(await(queue.submit(photo())));
    EXPECT_TRUE(await(queue.submit(photo())));
    server.disturb(submitting, {.delay = 100ms});
    queue.follow(&page);
    // The refused request counts as the first, so the second is the one that is held up for 100
    // ms.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(submitting).size() == 2; }));
    queue.remove(queue.tasks()[0].id);
    const QString next = queue.tasks()[0].id;
    // The server still accepts the photo that was removed on its way, so the job has to be
    // cancelled there afterwards, and it is not paid.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.jobs.value(0).status == standin::AiJobs::canceled; }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return queue.tasks().isEmpty(); })) << "the next one is sent, too";
    EXPECT_EQ(paid(), 1);
}

TEST(ConvertSize, SuitsTheServer)
{
    EXPECT_EQ(computeOutputSize(52), QSize(52, 52));
    // The first number is the longer side and the second is width divided by height: 72 / 1.5 =
    // 48. Sides go down to whole even numbers, so 201 becomes 200, and not below 32: 36 / 4 would
    // be 9 but gives 32.
    EXPECT_EQ(computeOutputSize(72, 1.5), QSize(72, 48));
    EXPECT_EQ(computeOutputSize(52, 1.6), QSize(52, 32));
    EXPECT_EQ(computeOutputSize(36, 4), QSize(36, 32));
    EXPECT_EQ(computeOutputSize(201, 0.5), QSize(100, 200));
    // The price rises from 3 to 4 just above 64 and has reached 5 at 129.
    EXPECT_EQ(aiPictureCost(64), 3);
    EXPECT_EQ(aiPictureCost(65), 4);
    EXPECT_EQ(aiPictureCost(129), 5);
}
