/*
 * Checks that cards and fields choose their colour by what lies below them: on paper both take the
 * note background, while a field inside such a card takes the panel background.
 */
#include "components/theme/AppColors.h"
#include "support/TestView.h"

#include <QQmlProperty>
#include <gtest/gtest.h>

TEST(Ground, TakesTurnsWithWhatLiesOnIt)
{
    TestView view(R"(
        Item {
            Ground.isPaper: true
            Card {
                objectName: "card"
                FieldFrame { objectName: "fieldInCard" }
            }
            FieldFrame { objectName: "field" }
        })");
    const AppColors &colors = view.shared<AppColors>();
    const auto colorOf = [&](const char *name) { return view.find(name)->property("color").value<QColor>(); };
    EXPECT_EQ(colorOf("card"), colors.noteBackground());
    EXPECT_EQ(colorOf("field"), colors.noteBackground());
    EXPECT_EQ(colorOf("fieldInCard"), colors.panelBackground());

    // Changes the ground of the finished scene; the colours must follow it by themselves.
    QQmlProperty(view.root(), "Ground.isPaper", qmlContext(view.root())).write(false);
    EXPECT_EQ(colorOf("card"), colors.cardBackground());
    EXPECT_EQ(colorOf("field"), colors.panelBackground());
}
