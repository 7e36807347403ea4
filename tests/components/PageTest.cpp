/*
 * Loads small pages and checks, for two settings each, whether the foot gets the keyboard and
 * whether its button covers the body.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(Page, GivesTheKeyboardToItsContentUnlessItsFootWantsIt)
{
    for (const bool isWanted : {false, true}) {
        // Goes into the QML as the foot's focus. With "true" Return clicks the foot and presses
        // becomes 1; with "false" it stays 0, which is isWanted as a number.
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

TEST(Page, CoversNothingWithItsButtonInANarrowWindow)
{
    for (const int width : {360, 900}) {
        TestView view(R"(
            Page {
                foot: PageButton { text: "Add" }
                ColumnPane { objectName: "body" }
            })",
                      {width, 500});
        const auto topOf = [](const QQuickItem &item) { return item.mapToScene({}).y(); };
        const QQuickItem &body = *view.find("body");
        // Covered means that the button begins above the lower edge of the body.
        const bool isCovered = topOf(*view.button("Add")) < topOf(body) + body.height();
        EXPECT_EQ(isCovered, width == 900) << width;
    }
}
