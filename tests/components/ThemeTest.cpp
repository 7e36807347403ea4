#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(Theme, BlendsToTheDarkColoursWhenSwitched)
{
    TestView view("Rectangle { color: Theme.pageBackground }");
    EXPECT_EQ(view.root()->property("color").value<QColor>(), QColor("#FFFFFF"));

    view.application.theme.setThemeMode(1);
    EXPECT_TRUE(
        TestView::waitUntil([&] { return view.root()->property("color").value<QColor>() == QColor("#09080E"); }));
    EXPECT_EQ(view.application.preferences.number("theme_mode"), 1);
}
