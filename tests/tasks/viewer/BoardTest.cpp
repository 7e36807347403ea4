/*
 * Builds small boards, stored settings and times by hand and checks what the viewer makes of them.
 * A board runs from LayerCells through BoardPattern, which gives each cell the index of its
 * colour, into BoardLook and the picture. Settings run from stored text through
 * readViewerSettings, and inTheme then adapts them to the dark theme.
 */
#include "patterns/colors/HexColor.h"
#include "tasks/pieces/TaskTime.h"
#include "tasks/viewer/board/BoardLook.h"
#include "tasks/viewer/settings/ViewerSettings.h"

#include <gtest/gtest.h>

TEST(BoardPattern, KnowsEachBeadWhateverItsCellHolds)
{
    LayerCells cells;
    // "A1", "a1" and "#FF0000" all lead to the first palette entry, so it counts 3 beads.
    // "#ffaa00" and "X9" get entries of their own, and the empty cell gets -1. B2 has no bead here
    // and so takes no entry.
    const QStringList row{"A1", "a1", "#FF0000", "#ffaa00", "X9", ""};
    for (int x = 0; x < row.size(); ++x)
        cells.set(x, 0, row[x]);
    cells.set(9, 9, "A1"); // beyond the board
    const BoardPattern pattern({6, 1}, {{"A1", "#FF0000"}, {"a1", "#FF0001"}, {"B2", "#0000FF"}}, cells);
    ASSERT_EQ(pattern.colors.size(), 3);
    EXPECT_EQ(pattern.colors[0].count, 3);
    EXPECT_EQ(pattern.places, (QList<int>{0, 0, 0, 1, 2, -1}));
    EXPECT_EQ(pattern.colors[1].hex, "#FFAA00");
    EXPECT_EQ(pattern.colors[2].code, "X9") << "the palette lacks it, but its beads are needed";
    EXPECT_EQ(pattern.placeOf("#ffaa00"), 1);
}

TEST(BoardPicture, LetsOneColourStandOutAndThoseFadeThatAreDone)
{
    LayerCells cells;
    cells.set(0, 0, "A1");
    cells.set(1, 0, "B2");
    const BoardPattern pattern({3, 1}, {{"A1", "#FF0000"}, {"B2", "#0000FF"}}, cells);
    const ViewerSettings settings;
    BoardLook look{pattern, settings};
    EXPECT_EQ(boardPicture(look).pixel(0, 0), 0xFFFF0000);
    EXPECT_EQ(boardPicture(look).pixel(2, 0), 0xFFF8FAFC) << "no bead";
    look.selected = 0;
    EXPECT_EQ(qAlpha(boardPicture(look).pixel(0, 0)), 0) << "what stands out lies below";
    // The numbers fit a grey of 128: 0.75 * 128 = 96 = 0x60 for red and green, and 255 - 0.75 *
    // 127 = 159.75, rounded to 0xA0, for blue.
    EXPECT_EQ(boardPicture(look).pixel(1, 0), 0xFF6060A0) << "three quarters of the way to its grey";
    look.selected = -1;
    look.done = {0};
    // Red goes from 255 towards 248: 255 - 0.62 * 7 = 250.66, rounded to 0xFB. Green is 0.62 * 250
    // = 155 = 0x9B.
    EXPECT_EQ(boardPicture(look).pixel(0, 0), 0xFFFB9B9C) << "62 % of the way to the background";
}

TEST(ViewerSettings, AreReadWhateverOlderVersionsWrote)
{
    const ViewerSettings usual;
    for (const char *damaged : {"", "no JSON", "[1]", R"({"showRuler": "yes", "majorStep": 8})"})
        EXPECT_EQ(readViewerSettings(damaged), usual) << damaged;
    // Numbers out of range come back as the limits 1 and 2, while a colour that is no number falls
    // back to the usual one. A guide may be a bare number or an object with a numeric value;
    // others are dropped without losing the rest of the list.
    const ViewerSettings read = readViewerSettings(R"({"majorStep": 0, "gridColor": "red", "gridStrokeWidth": 9,
        "selectedColorCode": null, "verticalGuides": [3, {"value": 7.5}, {"value": "x"}, "x"], "horizontalGuides": 1})");
    EXPECT_EQ(read.majorStep, 1);
    EXPECT_EQ(read.gridColor, usual.gridColor);
    EXPECT_EQ(read.gridStrokeWidth, 2);
    EXPECT_EQ(read.verticalGuides, (QList<ViewerGuide>{{.value = 3}, {.value = 7.5}}));
    EXPECT_EQ(readViewerSettings(writeViewerSettings(read)), read);
    EXPECT_TRUE(writeViewerSettings(usual).contains(R"("documentId":null)")) << "older versions expect all members";
}

TEST(ViewerSettings, AreDarkInTheDarkThemeUnlessTheUserChoseAnotherColour)
{
    const auto groundOf = [](const char *stored) {
        return readViewerSettings(stored).inTheme(true).canvasBackgroundColor;
    };
    const ViewerSettings usual;
    EXPECT_EQ(usual.inTheme(false), usual);
    EXPECT_LT(qGray(groundOf("")), 60);
    EXPECT_LT(qGray(usual.inTheme(true).emptyCellColor), 80);
    EXPECT_EQ(groundOf(R"({"canvasBackgroundColor": 4294967295})"), 0xFFFFFFFF);
    // 4294507260 is 0xFFF8FAFC. Without isBackgroundChosen it doesn't count as the user's choice
    // and turns dark; with it, as below, the same number stays.
    EXPECT_LT(qGray(groundOf(R"({"canvasBackgroundColor": 4294507260})")), 60) << "what older versions always wrote";
    EXPECT_EQ(groundOf(R"({"canvasBackgroundColor": 4294507260, "isBackgroundChosen": true})"), 0xFFF8FAFC);
}

TEST(TaskTime, TicksButCountsNoSleep)
{
    EXPECT_EQ(workTimeText(3599), "59:59");
    EXPECT_EQ(workTimeText(3600 + 62), "1:01:02");
    EXPECT_EQ(workTimeText(-100'000), "00:00");
    const QDateTime now = QDateTime::currentDateTime();
    BeadTaskSummary task;
    task.workSeconds = 10;
    // Start in seconds from now, then the expected total with the 10 seconds worked before. 50
    // seconds ago gives 10 + 50 = 60; a start 8 hours ago or 30 seconds ahead adds nothing.
    const std::pair<int, int> cases[] = {{0, 10}, {-50, 60}, {-8 * 3600, 10}, {30, 10}};
    for (const auto &[started, seconds] : cases) {
        task.timerStartedAt = now.addSecs(started);
        EXPECT_EQ(workSeconds(task, now), seconds);
    }
}
