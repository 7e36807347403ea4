/*
 * Checks how a project file becomes a puzzle and how a puzzle is written to the library and read
 * back. A puzzle holds a palette and, for each cell, row by row, an index into it or -1 for
 * nothing. Projects without any bead throw, while unusable stored text gives an empty result.
 */
#include "coloring/game/ColoringPuzzle.h"
#include "core/failure/Failure.h"
#include "core/json/JsonText.h"
#include "patterns/projectfile/ProjectFile.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

static ColoringPuzzle puzzleIn(const QByteArray &project) { return puzzleOf(decodeProjectFile(project)); }

static QStringList codesOf(const ColoringPuzzle &puzzle)
{
    QStringList codes;
    for (const PixelColor &color : puzzle.palette)
        codes += color.code;
    return codes;
}

TEST(ColoringPuzzle, IsWhatOneSeesOfTheWork)
{
    const ColoringPuzzle puzzle = puzzleIn(R"({"width": 3, "height": 2,
        "colorGroup": [{"code": "A", "color": "#AA0000"}, {"code": "unused", "color": "#00AA00"},
                       {"code": "C", "color": "#0000AA"}],
        "frames": [{"layers": [
            {"pixels": {"0_0": "C", "1_0": "C", "2_0": "nobody knows"}},
            {"pixels": {"0_0": "#aa0000", "9_9": "A"}, "offsetX": 1, "offsetY": 0},
            {"pixels": {"0_1": "#123456"}},
            {"pixels": {"1_1": "A"}, "isVisible": false}]}]})");
    EXPECT_EQ(puzzle.size, QSize(3, 2));
    EXPECT_EQ(codesOf(puzzle), QStringList({"A", "C", "#123456"})) << "in the order of the palette";
    // The second layer is moved by one column, so its A covers the C at (1, 0). The unknown code
    // and the hidden layer leave -1. C has index 1, since the unused colour is left out.
    EXPECT_THAT(puzzle.wanted, ElementsAre(1, 0, -1, 2, -1, -1));
    EXPECT_EQ(puzzle.total(), 3);

    EXPECT_THROW(puzzleIn(R"({"width": 3, "height": 2, "frames": [{"layers": [{"pixels": {}}]}]})"), Failure);
}

TEST(ColoringPuzzle, NumbersAPictureAlikeHoweverItsFileIsWritten)
{
    const auto puzzle = [](const QByteArray &pixels) {
        return puzzleIn(R"({"width": 2, "height": 1, "frames": [{"layers": [{"pixels": {)" + pixels + "}}]}]}");
    };
    const ColoringPuzzle first = puzzle(R"("0_0": "#AA0000", "1_0": "#0000AA")");
    // Only the order of the pixels in the text differs, so the numbers of the colours must not
    // depend on it.
    EXPECT_TRUE(first.hasBoardOf(puzzle(R"("1_0": "#0000AA", "0_0": "#AA0000")")));
}

TEST(ColoringPuzzle, ComesBackFromTheLibrary)
{
    ColoringPuzzle puzzle{{2, 2}, {{"A", "#AA0000"}, {"B", "#0000AA"}}, {0, 1, -1, 1}, QByteArray(4, 0), "mei"};
    puzzle.fill(1);
    puzzle.fill(2); // which wants nothing
    const auto stored = readPuzzle(writePuzzle(puzzle));
    ASSERT_TRUE(stored);
    EXPECT_TRUE(stored->hasBoardOf(puzzle));
    // The length is given because the text begins with a zero byte, at which it would otherwise
    // end.
    EXPECT_EQ(stored->filled, QByteArray("\0\1\0\0", 4));
    EXPECT_EQ(stored->challengeUser, "mei");
}

TEST(ColoringPuzzle, TakesNothingImpossibleFromTheLibrary)
{
    const auto read = [](const QByteArray &fields) {
        return readPuzzle(R"({"colorGroup": [{"code": "A", "hex": "#AA0000"}], )" + fields + '}');
    };
    // In turn: negative sides whose product is still 4, too many columns, no index that fits the
    // palette of one colour, and no indices at all.
    for (const char *fields :
         {R"("gridCols": -2, "gridRows": -2, "pixelColorIndices": [0, 0, 0, 0])",
          R"("gridCols": 4097, "gridRows": 1, "pixelColorIndices": [0])",
          R"("gridCols": 2, "gridRows": 1, "pixelColorIndices": [-1, 1])", R"("gridCols": 2, "gridRows": 1)"})
        EXPECT_FALSE(read(fields)) << fields;
    EXPECT_FALSE(readPuzzle("{}"));
    EXPECT_FALSE(readPuzzle("no JSON"));

    // Index 7 is outside the palette, null is no index and the fourth is absent, so all three
    // become -1. The filled cells are flags: cell 0 is not filled, and the others want nothing or
    // lie beyond the board.
    const auto puzzle = read(R"("gridCols": 2, "gridRows": 2, "pixelColorIndices": [0, 7, null],
                                "filledCells": [0, 1, 1, 1, 1, 1])");
    ASSERT_TRUE(puzzle);
    EXPECT_THAT(puzzle->wanted, ElementsAre(0, -1, -1, -1));
    EXPECT_EQ(puzzle->filledCount(), 0) << "cells without a colour do not count";
}
