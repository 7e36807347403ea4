/*
 * Checks that selecting a chip whose tick is ChoiceChip.Beside does not widen it: the next chip in
 * the row must keep its x once the change has settled.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ChoiceChip, MovesNothingBesideItWhenItIsTicked)
{
    TestView view(R"(
        Row {
            property bool isChosen: false
            ChoiceChip { objectName: "chip"; text: "Animals"; tick: ChoiceChip.Beside; selected: parent.isChosen }
            ChoiceChip { objectName: "next"; text: "Plants" }
        })");
    view.keepPicture("plain");
    const qreal place = view.find("next")->x();
    view.root()->setProperty("isChosen", true);
    view.wait(300);
    view.keepPicture("ticked");
    EXPECT_EQ(view.find("next")->x(), place);
}
