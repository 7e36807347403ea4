/*
 * Sets the properties of two small progress displays from outside and checks what they make of
 * them: a text that counts down, and a bar that only moves forward.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ChartProgress, TellsHowLongItTakes)
{
    TestView view("import Tessellane.Creation; ExtractEtaCountdown { }");
    const auto text = [&] { return view.root()->property("text").toString(); };
    EXPECT_EQ(text(), "Working out how long it takes");
    // Seconds round up to whole minutes: 75 is more than one, so 2 are told.
    view.root()->setProperty("estimate", 75);
    EXPECT_EQ(text(), "About 2 min left");
    view.root()->setProperty("share", 0.456);
    view.root()->setProperty("estimate", 3);
    EXPECT_EQ(text(), "About 3 s left · 46%");
    EXPECT_TRUE(view.waitUntil([&] { return text() == "Nearly there · 46%"; })) << "it counts down by itself";
}

TEST(ChartProgress, NeverGoesBack)
{
    TestView view("import Tessellane.Creation; CreepingBar { }");
    const auto reached = [&] { return view.root()->property("reached").toReal(); };
    view.root()->setProperty("share", 0.5);
    view.root()->setProperty("share", 0.3);
    EXPECT_EQ(reached(), 0.5);
    // Even a full share stops at 0.98.
    view.root()->setProperty("share", 1);
    EXPECT_EQ(reached(), 0.98);
}
