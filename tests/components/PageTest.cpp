#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(Page, GivesTheKeyboardToItsContentUnlessItsFootWantsIt)
{
    for (const bool isWanted : {false, true}) {
        const QByteArray focus = isWanted ? "true" : "false";
        TestView view(R"(
            Page {
                id: page
                property int presses: 0
                foot: PageFoot { text: "Go on"; onClicked: ++page.presses; focus: )"
                      + focus + R"( }
                ColumnPane { Label { text: "Words" } }
            })");
        view.pressKey(Qt::Key_Return);
        EXPECT_EQ(view.root()->property("presses").toInt(), isWanted);
    }
}
