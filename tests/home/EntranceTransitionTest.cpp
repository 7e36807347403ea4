/*
 * Checks that an entrance starts later the higher its index is, up to a limit, that the wrapper
 * takes the size of its content, and that nothing moves when motion is reduced.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(EntranceTransition, ComesLaterForLaterItemsUpToALimit)
{
    TestView view(R"(import Tessellane.Home
        Item {
            EntranceTransition { objectName: "first"; Rectangle { width: 60; height: 40 } }
            EntranceTransition { objectName: "eighth"; index: 8 }
            EntranceTransition { objectName: "twentieth"; index: 20 }
        })");
    EXPECT_EQ(view.find("first")->size(), QSizeF(60, 40));
    EXPECT_TRUE(TestView::waitUntil([&] { return view.find("eighth")->opacity() > 0; }));
    EXPECT_GT(view.find("first")->opacity(), 0.9) << "it has nearly arrived by then";
    // Equal opacity at the same moment means that both started together, so the delay has stopped
    // growing by index 8.
    EXPECT_EQ(view.find("twentieth")->opacity(), view.find("eighth")->opacity()) << "it comes no later";
    EXPECT_TRUE(TestView::waitUntil([&] { return view.find("twentieth")->opacity() == 1; }));
}

TEST(EntranceTransition, IsInPlaceWhenTheUserWantsNoMotion)
{
    TestView view(R"(import Tessellane.Home
        EntranceTransition { objectName: "entrance"; index: 8 })");
    view.shared<Motion>().setReduced(true);
    // Read without waiting: an entrance that already exists must jump to its end at once.
    EXPECT_EQ(view.find("entrance")->opacity(), 1);
    EXPECT_EQ(view.find("entrance")->scale(), 1);
}
