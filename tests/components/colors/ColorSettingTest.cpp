/*
 * Chooses a ready colour in the dialog of a ColorSetting and checks the value that comes back.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ColorSetting, TakesAReadyColorAndKeepsItsOpacityUnlessNobodyWouldSeeIt)
{
    TestView view(R"(
        Item {
            id: root
            property real argb: 0x80FF8800
            ColorSetting { width: 300; text: "Lines"; argb: root.argb; onChosen: argb => root.argb = argb }
            LayerHost {}
        })",
                  {700, 900});
    // Opacity 0x80 outlives the new colour, while 0 becomes 0xFF because the choice would be
    // invisible.
    const struct {
        quint32 before;
        const char *button;
        quint32 after;
    } cases[] = {{0x80FF8800, "Cancel", 0x80FF8800}, {0x80FF8800, "OK", 0x800000CC}, {0, "OK", 0xFF0000CC}};
    for (const auto &[before, button, after] : cases) {
        view.root()->setProperty("argb", before);
        view.click(*view.button("Lines"));
        view.click(*view.button("Dark Blue"));
        view.click(*view.button(button));
        // A dialog that is still closing could catch the next turn's clicks.
        view.waitUntilGone(button);
        EXPECT_EQ(view.root()->property("argb").toDouble(), after);
    }
}
