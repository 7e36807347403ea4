#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ColorSetting, TakesAReadyColorAndKeepsItsOpacity)
{
    TestView view(R"(
        Item {
            id: root
            property real argb: 0x80FF8800
            ColorSetting { width: 300; text: "Lines"; argb: root.argb; onChosen: argb => root.argb = argb }
            LayerHost {}
        })",
                  {700, 900});
    for (const auto &[button, argb] : {std::pair("Cancel", 0x80FF8800), {"OK", 0x800000CC}}) {
        view.click(*view.button("Lines"));
        view.click(*view.button("Dark Blue"));
        view.click(*view.button(button));
        view.waitUntilGone(button);
        EXPECT_EQ(view.root()->property("argb").toDouble(), argb);
    }
}
