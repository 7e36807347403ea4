/*
 * Runs a table of window situations through the layout calculation and compares size class, panels
 * and the margins around the canvas. Each test starts from the same layout, 900 by 560 with
 * colours wanted, and lets its row adjust it. Several rows sit right at a limit, such as 900
 * against 899 in width, so a limit moved by one pixel already fails.
 */
#include "editor/screen/EditorLayout.h"

#include <gtest/gtest.h>

namespace {

struct Place {
    const char *what;
    std::function<void(EditorLayout &)> arrange;
    const char *sizeClass;
    // Words joined by spaces in the order in which the test collects them: layers, colors, two
    // columns. An empty text means none of these.
    const char *panels;
    QList<double> margins; // left, top, right, bottom
};

// The margins can be traced from the first row. Rulers add 20 to left and top, 76 + 20 = 96 and 12
// + 20 = 32. Layers add 212 to the left, 76 + 212 = 288 beside the rail and 12 + 212 = 224 with a
// dock.
const Place places[] = {
    {"all panels", [](auto &) {}, "full", "colors", {76, 12, 248, 76}},
    {"rulers", [](auto &at) { at.hasRulers = true; }, "full", "colors", {96, 32, 248, 76}},
    {"one pixel less", [](auto &at) { at.width = 899; }, "standard", "", {76, 68, 12, 76}},
    {"a low window", [](auto &at) { at.height = 480; }, "standard", "", {76, 68, 12, 76}},
    {"a lower one", [](auto &at) { at.height = 479; }, "compact", "", {76, 68, 12, 76}},
    {"a narrow one", [](auto &at) { at.width = 279; }, "tiny", "", {76, 68, 12, 76}},
    {"tools put away", [](auto &at) { at.isRailExpanded = false; }, "full", "colors", {68, 12, 248, 76}},
    {"more tools than fit one column",
     [](auto &at) { at.railHeight = 417; },
     "full",
     "colors two columns",
     {120, 12, 248, 76}},
    {"no width for a second column",
     [](auto &at) {
         at.railHeight = 900;
         at.width = 500;
     },
     "compact",
     "",
     {76, 68, 12, 76}},
    {"the options of the AI", [](auto &at) { at.optionsHeight = 80; }, "full", "colors", {76, 12, 248, 92}},
    {"layers, which leave less to the rest",
     [](auto &at) {
         at.width = 1000;
         at.wantsLayers = true;
     },
     "standard",
     "layers",
     {288, 68, 12, 76}},
    {"layers that don't fit",
     [](auto &at) {
         at.width = 700;
         at.wantsLayers = true;
     },
     "standard",
     "",
     {76, 68, 12, 76}},
    {"a dock",
     [](auto &at) {
         at.hasRail = false;
         at.optionsHeight = 0;
     },
     "full",
     "",
     {12, 68, 12, 164}},
    {"a dock with options and layers",
     [](auto &at) {
         at.hasRail = false;
         at.optionsHeight = 52;
         at.width = 1200;
         at.wantsLayers = true;
     },
     "full",
     "layers",
     {224, 68, 12, 164}},
};

// GoogleTest finds this through the namespace of Place and names the row in a failure instead of
// printing its bytes.
void PrintTo(const Place &place, std::ostream *stream) { *stream << place.what; }

class EditorLayoutPlaces : public testing::TestWithParam<Place> { };

} // namespace

TEST_P(EditorLayoutPlaces, FollowTheWindow)
{
    EditorLayout layout;
    layout.width = 900;
    layout.height = 560;
    layout.railHeight = 330;
    layout.wantsColors = true;
    layout.optionsHeight = 40;
    GetParam().arrange(layout);

    const EditorPlaces places = layout.places();
    QStringList panels;
    if (places.hasLayers)
        panels += "layers";
    if (places.hasColors)
        panels += "colors";
    if (places.toolColumns == 2)
        panels += "two columns";
    EXPECT_EQ(nameOf(places.sizeClass), GetParam().sizeClass);
    EXPECT_EQ(panels.join(' '), GetParam().panels);
    // The outer parentheses keep the macro from splitting the list at its commas.
    EXPECT_EQ((QList{places.left, places.top, places.right, places.bottom}), GetParam().margins);
}

INSTANTIATE_TEST_SUITE_P(EditorLayout, EditorLayoutPlaces, testing::ValuesIn(places));
