/*
 * Checks the Theme on its own and through QML. The fixture gives each test its own preferences
 * file in a temporary folder; a Theme reads its mode from there, blends between a light and a dark
 * colour while it changes, and stores the new mode.
 */
#include "components/theme/Theme.h"
#include "core/settings/Preferences.h"
#include "support/TestView.h"
#include "support/Warnings.h"

#include <QFile>
#include <QQuickItem>
#include <gtest/gtest.h>

namespace {

// With white and black as the two ends, the red channel of a blend tells how far the change has
// come.
const QColor light(Qt::white);
const QColor dark(Qt::black);

class ThemeTest : public testing::Test {
protected:
    // Declared before the preferences, which take their path from it and must be destroyed before
    // the folder is.
    QTemporaryDir folder;
    Preferences preferences{folder.filePath("preferences.ini")};
};

} // namespace

TEST_F(ThemeTest, StartsWithTheStoredModeAndShowsUnknownOnesAsLight)
{
    for (const auto &[stored, isDark] : {std::pair(QVariant(), false), {0, false}, {1, true}, {2, false}}) {
        preferences.store("theme_mode", stored);
        const Theme theme(preferences);
        EXPECT_EQ(theme.isDark(), isDark) << stored.toInt();
        EXPECT_EQ(theme.blend(light, dark), isDark ? dark : light) << stored.toInt();
    }
}

TEST_F(ThemeTest, BlendsWithoutAJumpEvenWhenTheUserTurnsBackHalfway)
{
    Theme theme(preferences);
    // Begins with the light end, since the signal brings only later values.
    std::vector<int> brightness = {255};
    QObject::connect(&theme, &Theme::changed, [&] { brightness.push_back(theme.blend(light, dark).red()); });

    theme.setThemeMode(1);
    ASSERT_TRUE(TestView::waitUntil([&] { return brightness.back() < 150; }));
    theme.setThemeMode(0);
    ASSERT_TRUE(TestView::waitUntil([&] { return brightness.back() == 255; }));

    const auto darkest = std::ranges::min_element(brightness);
    EXPECT_GT(*darkest, 0) << "it never got to the end";
    // Up to the darkest value the brightness may only fall, and after it only rise. A restart from
    // either end would break one of these orders.
    EXPECT_TRUE(std::is_sorted(brightness.begin(), darkest, std::greater()));
    EXPECT_TRUE(std::is_sorted(darkest, brightness.end()));
}

TEST(Theme, ReachesTheViewsAndIsStored)
{
    TestView view(
        "Rectangle { color: AppColors.pageBackground; property color own: Theme.shade('#D8C8FF', '#8CA18BFF') }");
    EXPECT_EQ(view.root()->property("own"), QColor("#D8C8FF"));
    view.shared<Theme>().setThemeMode(1);
    EXPECT_TRUE(TestView::waitUntil([&] { return view.root()->property("own") == QColor("#8CA18BFF"); }));
    EXPECT_LT(view.root()->property("color").value<QColor>().lightness(), 40);
    EXPECT_EQ(view.shared<Preferences>().number("theme_mode"), 1);
}

TEST(Theme, HoldsForThisRunWhenItCannotBeStored)
{
    // Being declared first it is destroyed last, so it still catches a warning that comes when the
    // preferences are destroyed.
    const ExpectedWarning warning("cannot be written"); // at the latest when the preferences go
    QTemporaryDir folder;
    Preferences preferences(folder.filePath("missing/preferences.ini"));
    QFile(folder.filePath("missing")).open(QIODevice::WriteOnly); // a file where the folder should be
    Theme theme(preferences);
    theme.setThemeMode(1);
    EXPECT_TRUE(theme.isDark());
}
