#include "console/ConsoleTest.h"

using WorkServer = standin::Artworks;

using PhotoReviewTest = ConsoleTest;

TEST_F(PhotoReviewTest, DecidesOnWhatIsStillThere)
{
    server.fillQueues(ana, 4);
    const auto photos = [&](int number) -> QJsonValueRef {
        const auto work = std::ranges::find(server.artworks.works, QJsonValue(QString("Real beads %1").arg(number)),
                                            [](const WorkServer::Work &work) { return work.summary["title"]; });
        return work->summary["real_photos"];
    };
    program.open("/administration/photos");
    ASSERT_TRUE(program.shows("Real beads 4"));

    program.press("Approve");
    EXPECT_EQ(program.toast(), "Approved");
    EXPECT_EQ(photos(4).toObject()["status"], WorkServer::photosAccepted);
    EXPECT_TRUE(program.hides("Real beads 4"));

    QJsonObject refused = photos(3).toObject(); // by another moderator
    refused["status"] = WorkServer::photosRefused;
    photos(3) = refused;
    program.press("Approve");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_EQ(photos(3).toObject()["status"], WorkServer::photosRefused);

    program.press("Reject");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "Rejected");
    program.press("Rejected");
    ASSERT_TRUE(program.shows("Real beads 2"));
    EXPECT_TRUE(program.controlsNamed("Reject").isEmpty()) << "they are rejected already";
    program.press("Only what the AI doubts");
    EXPECT_TRUE(program.hides("Real beads 2"));
    EXPECT_TRUE(program.shows("Real beads 3"));
}

TEST_F(PhotoReviewTest, SeesInALongQueueWhatOthersHaveDecided)
{
    server.fillQueues(ana, 120);
    program.open("/administration/photos");
    ASSERT_TRUE(program.shows("Real beads 120"));
    const auto latest = std::ranges::find(server.artworks.works, QJsonValue("Real beads 120"),
                                          [](const WorkServer::Work &work) { return work.summary["title"]; });
    const QString id = QString::number(latest->summary["real_photos"].toObject()["id"].toInteger());
    server.ask(colleague, "POST", "/api/artwork/real-photos/review/" + id + "/reject");
    program.press("Approve");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_EQ(latest->summary["real_photos"].toObject()["status"], WorkServer::photosRefused);
}
