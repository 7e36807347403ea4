#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(AnnouncementsPage, ShowsTheWholeTextOfWhatTheUserChooses)
{
    TestProgram program({900, 700});
    program.open("/announcements");
    EXPECT_TRUE(program.shows("No announcements yet"));

    const Account &author = program.server.accounts.add("mei", "secret");
    const QJsonValue picture = program.server.artworks.add(author, "Tabby", {"r."}).summary["preview_url"];
    // Both times lie near midnight. 23:30 UTC on 5 March is 6 March at +08:00, and 00:30 at +08:00
    // on 3 February is still 2 February in UTC, so a conversion in either direction would show a
    // wrong day.
    program.server.announcements.announcements = {
        {{"id", 2},
         {"title", "New beads"},
         {"content", "Line\n\n\n\n\nLast line"},
         {"type", 9},
         {"status", 1},
         {"published_at", "2024-03-05T23:30:00Z"}},
        {{"id", 1},
         {"title", "Hello"},
         {"status", 1},
         {"published_at", "2024-02-03T00:30:00+08:00"},
         {"image_url", picture}},
    };
    program.open("/home");
    program.open("/announcements");
    EXPECT_TRUE(program.shows("2024-03-05"));
    EXPECT_TRUE(program.shows("2024-02-03")) << "the day as it was sent, whatever the time zone";
    program.press("New beads");
    // Once in the list and once over the text that has opened.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().count("New beads") == 2; }));
    program.closeLayers();
    program.press("Hello");
    program.press("Picture");
    EXPECT_TRUE(program.offers("Back"));
}

TEST(AnnouncementsPage, ReadsAListWithoutATotal)
{
    TestProgram program({900, 700});
    // The answer is a bare array without a total. The count of 1 makes sure that the same entries
    // aren't read and added a second time.
    program.server.answer("GET /api/app/announcements", [](const Request &) {
        return QJsonArray{QJsonObject{{"id", 2}, {"title", "New beads"}}, QJsonObject{{"id", 1}, {"title", "Hello"}}};
    });
    program.open("/announcements");
    EXPECT_TRUE(program.shows("Hello"));
    EXPECT_EQ(program.words().count("New beads"), 1);
}
