/*
 * Compares where the Approve and Reject buttons stand on the review pages, taking the comments
 * page as the measure for the other six.
 */
#include "console/ConsoleTest.h"

using DecisionPlacesTest = ConsoleTest;

TEST_F(DecisionPlacesTest, AreTheSameInAllQueues)
{
    server.fillQueues(ana, 1);
    // Measured in the scene, so that buttons nested differently can be compared.
    const auto places = [this] {
        QList<qreal> places;
        for (const char *decision : {"Approve", "Reject"})
            places += program.control(decision)->mapToScene({}).x();
        return places;
    };
    program.open("/administration/comments");
    const QList<qreal> usual = places();
    EXPECT_LT(usual.first(), usual.last());
    for (const QString queue : {"artworks", "palettes", "topics", "suggestions", "photos", "homework"}) {
        program.open("/administration/" + queue);
        EXPECT_EQ(places(), usual) << queue.toStdString();
    }
}
