/*
 * Checks that tool options outlive a ToolBox through the preferences. The tests change or store
 * options, build a new ToolBox on the same preferences and compare its settings.
 */
#include "canvas/tools/ToolBox.h"

#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

class ToolBoxTest : public testing::Test {
protected:
    // Declared before the preferences, which take their path from it and are destroyed first.
    QTemporaryDir profile;
    Preferences preferences{profile.filePath("preferences.ini")};
};

TEST_F(ToolBoxTest, KeepsOptionsButNotTheToolInHand)
{
    ToolBox before(preferences);
    before.change({{"tool", "eraser"},
                   {"penSize", 4},
                   {"bucketMode", "sprayRandom"},
                   {"symmetryMode", "both"},
                   {"panMode", "move"},
                   {"penMode", "single"},
                   {"selectSubtract", true}});
    EXPECT_EQ(preferences.number("tool_bucket_mode"), 2);

    // Just these three come back; the tool, panMode, penMode and selectSubtract are at their
    // defaults again.
    ToolSettings expected;
    expected.penSize = 4;
    expected.bucketMode = BucketMode::sprayRandom;
    expected.symmetryMode = SymmetryMode::both;
    EXPECT_EQ(ToolBox(preferences).settings(), expected);

    // reset() reaches the preferences too, as the new ToolBox shows.
    before.reset();
    EXPECT_EQ(ToolBox(preferences).settings(), ToolSettings());
}

TEST_F(ToolBoxTest, BringsStoredOptionsIntoTheirRange)
{
    const struct {
        const char *key;
        int ToolSettings::*option;
        int stored, read;
    } cases[] = {
        {"tool_pen_size", &ToolSettings::penSize, -5, 1},
        {"tool_pen_size", &ToolSettings::penSize, 100000, 10},
        {"tool_eraser_size", &ToolSettings::eraserSize, 11, 10},
        {"tool_spray_size", &ToolSettings::spraySize, 2, 3},
        {"tool_spray_size", &ToolSettings::spraySize, 21, 20},
        {"tool_line_width", &ToolSettings::lineWidth, 6, 5},
        {"tool_select_color_tolerance", &ToolSettings::selectColorTolerance, 300, 255},
        {"tool_select_color_tolerance", &ToolSettings::selectColorTolerance, -4, 0},
    };
    for (const auto &[key, option, stored, read] : cases) {
        // A new ToolBox reads what is stored and brings it to the nearer limit: 100000 becomes 10,
        // and -5 becomes 1.
        preferences.store(key, stored);
        EXPECT_EQ(ToolBox(preferences).settings().*option, read) << key << stored;
    }
    // A mode out of range is not brought to the nearest one: 3 lies just past sprayRandom, stored
    // as 2, and still gives fill.
    for (const int position : {3, -1}) {
        preferences.store("tool_bucket_mode", position);
        EXPECT_EQ(ToolBox(preferences).settings().bucketMode, BucketMode::fill) << position;
    }
}
