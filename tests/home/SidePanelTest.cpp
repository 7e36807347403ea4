/*
 * Tests the progress of a bead task by plain numbers, and the card of popular tags through the
 * community page of a running program with a test server. The works and tags have to be on the
 * server before "Community" is pressed, since that is when the page asks for them.
 */
#include "home/HomeTest.h"
#include "tasks/records/BeadTaskSummary.h"

#include <gtest/gtest.h>

TEST(BeadTaskSummary, TellsTheProgressByBeadsOrElseByColors)
{
    // Beads win over colors: 200 of 1000 gives 0.2 although 9 of 10 colors are finished. Without
    // beads, 4 of 10 colors give 0.4; with neither the result is 0, not a division by zero; 12 of
    // 10 beads is held at 1.
    const struct {
        int beads, placedBeads, colors, finishedColors;
        double progress;
    } cases[] = {{1000, 200, 10, 9, 0.2}, {0, 0, 10, 4, 0.4}, {0, 0, 0, 0, 0}, {10, 12, 1, 0, 1}};
    for (const auto &[beads, placedBeads, colors, finishedColors, progress] : cases) {
        BeadTaskSummary task;
        task.totalBeads = beads;
        task.completedBeads = placedBeads;
        task.totalColors = colors;
        task.completedColors = finishedColors;
        EXPECT_EQ(task.progress(), progress);
    }
}

TEST(HotTagsCard, NarrowsTheWorksOfOthers)
{
    HomeProgram program({1440, 900});
    const Account &mei = program.server.accounts.add("mei", "secret");
    program.server.artworks.add(mei, "Tabby", {"r"}).summary["user_tags"] = QJsonArray{"cat"};
    program.server.artworks.add(mei, "Tulip", {"r"});
    program.server.tags.preset = {"cat", "b", "c", "d", "e", "f", "g", "h", "i", "j", "eleventh"};
    program.press("Community");
    ASSERT_TRUE(program.shows("Tulip") && program.shows("Popular tags"));
    // The tenth tag must stand in both places, while the eleventh appears once, as one of the two
    // stops after ten.
    const auto hasAllTags = [&] { return program.words().count("j") == 2; };
    EXPECT_TRUE(QTest::qWaitFor(hasAllTags)) << "in the bar and beside the works";
    EXPECT_EQ(program.words().count("eleventh"), 1);
    // The bar has a "cat" too, so the last control of that name is taken. Pressing it narrows the
    // works to Tabby, and pressing it again lifts the filter.
    program.press(*program.controlsNamed("cat").last());
    EXPECT_TRUE(program.hides("Tulip"));
    program.press(*program.controlsNamed("cat").last());
    EXPECT_TRUE(program.shows("Tulip"));
}

TEST(HotTagsCard, TellsWhyThereAreNone)
{
    HomeProgram program({1440, 900});
    // Both sources of tags have to fail, or the card could still fill itself from the other.
    for (const char *path : {"/api/artwork/tags/preset", "/api/artwork/tags"})
        program.server.disturb(path, {.times = 9, .code = 500});
    program.press("Community");
    EXPECT_TRUE(program.shows("The server has a problem. Please try again later."));
}
