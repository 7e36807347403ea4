#include "components/shortcuts/BossKey.h"

#include <QSet>
#include <QTest>
#include <gtest/gtest.h>

namespace {

constexpr int f7 = 0x76, f8 = 0x77, f9 = 0x78, f10 = 0x79;

class BossKeyTest : public testing::Test {
protected:
    BossKeyTest()
    {
        bossKey.registerKey = [this](const SystemKey &key) {
            const bool isFree = !othersKeys.contains(key.code);
            registered = isFree ? key : SystemKey();
            return isFree;
        };
    }

    void showWindow()
    {
        window.setGeometry(100, 50, 400, 300);
        window.show();
        ASSERT_TRUE(QTest::qWaitForWindowExposed(&window));
        bossKey.setWindow(window);
    }

    bool isMinimised() const { return window.windowState() == Qt::WindowMinimized; }

    /// A system in which other programs have taken some keys.
    QSet<int> othersKeys;
    SystemKey registered;
    QWindow window;
    BossKey bossKey{nullptr};
};

} // namespace

TEST_F(BossKeyTest, TakesTheFirstDefaultKeyThatIsFree)
{
    const std::pair<QSet<int>, int> expected[] = {{{}, f10}, {{f10}, f9}, {{f10, f9, f8}, f7}, {{f10, f9, f8, f7}, 0}};
    for (const auto &[taken, code] : expected) {
        bossKey.setBinding({});
        othersKeys = taken;
        EXPECT_EQ(bossKey.useDefaultKey(), code != 0);
        EXPECT_EQ(registered.code, code);
    }
}

TEST_F(BossKeyTest, KeepsItsKeyWhenTheSystemRefusesAnother)
{
    const SystemKey ctrlAltB{'B', Qt::ControlModifier | Qt::AltModifier};
    EXPECT_TRUE(bossKey.setBinding(KeyBinding{.keyId = 'b', .ctrl = true, .alt = true}));
    EXPECT_EQ(registered, ctrlAltB);

    othersKeys = {'X'};
    EXPECT_FALSE(bossKey.setBinding(KeyBinding{.keyId = 'x'}));
    EXPECT_EQ(registered, ctrlAltB);
}

TEST_F(BossKeyTest, ReleasesItsKeyWhenTheUserWantsNoneOrOneThatTheSystemCannotHave)
{
    constexpr qint64 insert = 0x100000407;
    for (const auto &none : {std::optional<KeyBinding>(), {KeyBinding{.keyId = insert}}}) {
        bossKey.useDefaultKey();
        EXPECT_TRUE(bossKey.setBinding(none));
        EXPECT_EQ(registered, SystemKey());
    }
}

TEST_F(BossKeyTest, BringsTheWindowBackWhereItWas)
{
    showWindow();
    const QRect place = window.geometry();
    bossKey.toggle();
    EXPECT_TRUE(isMinimised());
    bossKey.toggle();
    EXPECT_FALSE(isMinimised());
    EXPECT_EQ(window.geometry(), place);

    window.showMaximized();
    bossKey.toggle();
    bossKey.toggle();
    EXPECT_EQ(window.windowState(), Qt::WindowMaximized);
}

TEST_F(BossKeyTest, HidesAWindowThatCameBackByOtherMeans)
{
    showWindow();
    bossKey.toggle();
    window.showNormal(); // from the taskbar
    bossKey.toggle();
    EXPECT_TRUE(isMinimised());
}

TEST_F(BossKeyTest, NeverShowsAWindowThatTheUserHasMinimisedAtTheFirstPress)
{
    showWindow();
    bossKey.toggle();
    bossKey.toggle();
    window.setPosition(20, 30);
    window.showMinimized();
    bossKey.toggle();
    EXPECT_TRUE(isMinimised());
    bossKey.toggle();
    EXPECT_FALSE(isMinimised());
    EXPECT_EQ(window.position(), QPoint(20, 30));
}
