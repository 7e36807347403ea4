#include "components/texts/LanguageController.h"
#include "home/beside/TimeAgo.h"
#include "store/beadtasks/BeadTaskSummary.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(TimeAgo, CountsInTheLargestWholeUnit)
{
    TestView view("Item {}");
    const QDateTime now(QDate(2026, 5, 31), QTime(12, 0));
    constexpr qint64 minute = 60, hour = 60 * minute, day = 24 * hour;
    const std::pair<qint64, const char *> cases[] = {
        {-hour, "Just now"},      {minute - 1, "Just now"},   {minute, "1 min ago"},
        {hour - 1, "59 min ago"}, {hour, "1 h ago"},          {day - 1, "23 h ago"},
        {day, "1 d ago"},         {30 * day - 1, "29 d ago"}, {30 * day, "1/5"},
    };
    for (const auto &[seconds, text] : cases)
        EXPECT_EQ(TimeAgo::label(now.addSecs(-seconds), now, view.shared<LanguageController>()), text) << seconds;
}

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
