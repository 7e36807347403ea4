#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(AnnouncementsPage, ShowsTheWholeTextOfWhatTheUserChooses)
{
    TestProgram program({900, 700});
    program.open("/announcements");
    EXPECT_TRUE(program.shows("No announcements yet"));

    program.server.startUpData.pastAnnouncements = {
        QJsonObject{{"id", 2},
                    {"title", "New beads"},
                    {"content", "Line\n\n\n\n\nLast line"},
                    {"type", 9},
                    {"publishedAt", "2024-03-05T23:30:00Z"}},
        QJsonObject{{"id", 1}, {"title", "Hello"}},
    };
    program.open("/home");
    program.open("/announcements");
    EXPECT_TRUE(program.shows("2024-03-05"));
    EXPECT_TRUE(program.shows("Hello"));
    program.press("New beads");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().count("New beads") == 2; }));
}

TEST(AnnouncementsPage, ReadsAListWithoutATotal)
{
    TestProgram program({900, 700});
    program.server.answer("GET /api/app/announcements", [](const Request &) {
        return QJsonArray{QJsonObject{{"id", 2}, {"title", "New beads"}}, QJsonObject{{"id", 1}, {"title", "Hello"}}};
    });
    program.open("/announcements");
    EXPECT_TRUE(program.shows("Hello"));
    EXPECT_EQ(program.words().count("New beads"), 1);
}
