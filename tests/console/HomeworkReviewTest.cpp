/*
 * Walks through the homework queue from the latest entry to the oldest while an answer gets lost,
 * another moderator interferes and the server sends an odd state. Decided entries leave the queue,
 * so the steps build on each other.
 */
#include "console/ConsoleTest.h"

using standin::Homeworks;

using HomeworkReviewTest = ConsoleTest;

TEST_F(HomeworkReviewTest, DecidesAtOnceAndOnWhatIsStillThere)
{
    server.fillQueues(ana, 3);
    const auto &homeworks = server.homeworks.homeworks; // the latest first, as on the page
    program.open("/administration/homework");
    ASSERT_TRUE(program.shows("Made it 3"));

    // The server does take the decision, but its answer never arrives; the program has to find out
    // that it counted.
    server.disturb(QString("/api/homework/review/%1/pass").arg(homeworks[0].id()), {.losesAnswer = true});
    program.press("Approve");
    EXPECT_EQ(program.toast(), "Approved") << "though the answer was lost";
    EXPECT_EQ(homeworks[0].submission["status"], Homeworks::accepted);
    EXPECT_TRUE(program.hides("Made it 3"));

    // The page still shows this entry as open, so the program must look again before it sends
    // anything.
    server.homeworks.homeworks[1].submission["status"] = Homeworks::refused; // by another moderator
    program.press("Approve");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_EQ(homeworks[1].submission["status"], Homeworks::refused);

    server.disturb("/api/homework/review/list", {.change = [](QJsonObject &data) {
                       QJsonObject homework = data["list"][0].toObject();
                       homework["status"] = 9;
                       data["list"] = QJsonArray{homework};
                   }});
    program.press("Refresh");
    EXPECT_TRUE(program.shows("Unknown"));
    EXPECT_TRUE(program.offers("Approve")) << "it isn't approved yet";
    program.press("Refresh");
    ASSERT_TRUE(program.hides("Unknown"));

    program.press("Reject");
    program.answer("Reject");
    EXPECT_TRUE(program.shows("No makes to review"));
    program.press("Taken down");
    ASSERT_TRUE(program.shows("Made it 1"));
    // Entries 2 and 1 are the refused ones.
    EXPECT_EQ(program.controlsNamed("Approve").size(), 2);
    EXPECT_TRUE(program.controlsNamed("Reject").isEmpty()) << "they are rejected already";
}
