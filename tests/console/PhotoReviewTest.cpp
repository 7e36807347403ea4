/*
 * Approves and rejects photos of finished works while other moderators decide on the same ones.
 * The first test changes the server's data directly; the second sends a colleague's requests and
 * has a queue longer than the page loads at once. Either way the program must notice that a photo
 * it still shows is decided already, and send nothing.
 */
#include "console/ConsoleTest.h"

using WorkServer = standin::Artworks;

using PhotoReviewTest = ConsoleTest;

TEST_F(PhotoReviewTest, DecidesOnWhatIsStillThere)
{
    server.fillQueues(ana, 4);
    // A reference into the work's JSON, so that it can be assigned to as well as read. The title
    // is searched for at each call, and a work with it must exist.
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

    // toObject() gives a copy, so the new status has to be written back below.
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
    // Keeps pointers, so later checks see the decisions made since; the list of works must not
    // grow or shrink meanwhile.
    QList<const WorkServer::Work *> works; // as on the page
    for (const WorkServer::Work &work : std::as_const(server.artworks.works)) {
        if (work.summary["title"].toString().startsWith("Real beads"))
            works += &work;
    }
    const auto refuse = [&](int place) {
        const qint64 id = works[place]->summary["real_photos"]["id"].toInteger();
        server.ask(colleague, "POST", QString("/api/artwork/real-photos/review/%1/reject").arg(id));
    };
    refuse(0);
    program.press("Approve");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_EQ(works[0]->summary["real_photos"]["status"], WorkServer::photosRefused);

    // Place 1 is on top by now. Once 1 to 60 are refused, the open photos begin at place 61,
    // beyond all that the page holds.
    for (int place = 1; place <= 60; ++place) // more than the page has loaded
        refuse(place);
    program.press("Approve");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_EQ(works[1]->summary["real_photos"]["status"], WorkServer::photosRefused);
}
