#include "support/TestProgram.h"
#include "support/TestView.h"
#include "tasks/records/BeadTaskSummary.h"

#include <gtest/gtest.h>

TEST(BeadTaskSummary, TellsTheProgressByBeadsOrElseByColors)
{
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

TEST(HotTagsCard, OffersTenTagsOfWhichOneCanBeChosen)
{
    TestView view(R"(
        import Tessellane.Home
        HotTagsCard {
            tags: ["cat", " ", "b", "c", "d", "e", "f", "g", "h", "i", "j", "eleventh"]
            selectedTag: "b"
        })",
                  {316, 300});
    EXPECT_EQ(wordsIn(*view.root()->window()).mid(2).join(""), "catbcdefghij");
    view.click(*view.button("cat"));
    EXPECT_EQ(view.root()->property("selectedTag"), "cat");
    view.click(*view.button("cat"));
    EXPECT_EQ(view.root()->property("selectedTag"), "");
}
