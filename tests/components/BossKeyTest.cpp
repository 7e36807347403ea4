#include "components/shortcuts/BossKey.h"

#include <QSet>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// These are Windows virtual-key codes, in which a letter is its capital. A binding's keyId is
// numbered differently: 'x' there becomes 'X' here, and f10Id becomes f10.
constexpr int f7 = 0x76, f8 = 0x77, f9 = 0x78, f10 = 0x79;
constexpr qint64 f10Id = 0x10000080A;

class BossKeyTest : public testing::Test {
protected:
    BossKeyTest() { bossKey.begin(system); }

    void showWindow()
    {
        window.setGeometry(100, 50, 400, 300);
        window.show();
        ASSERT_TRUE(QTest::qWaitForWindowExposed(&window));
        bossKey.setWindow(window);
    }

    bool isMinimised() const { return window.windowState() == Qt::WindowMinimized; }

    /// In which other programs have taken some keys.
    const std::function<bool(const SystemKey &)> system = [this](const SystemKey &key) {
        const bool isFree = !othersKeys.contains(key.code);
        // A refusal also clears the record. A test that expects the old key after a refusal
        // therefore needs BossKey to register that key again.
        registered = isFree ? key : SystemKey();
        return isFree;
    };
    QSet<int> othersKeys;
    SystemKey registered;
    QWindow window;
    // Declared last, so it is destroyed first, while the window and the registration function
    // still exist.
    BossKey bossKey{nullptr};
};

} // namespace

TEST_F(BossKeyTest, BeginsWithTheChosenKeyOrTheFirstDefaultOneThatIsFree)
{
    const KeyBinding chosen{.keyId = 'x'}, usual{.keyId = f10Id};
    const struct {
        std::optional<KeyBinding> binding;
        QSet<int> taken;
        // Code 0 means that no key is registered. A taken key falls back to F10, F9, F8 and F7 in
        // turn, but an empty binding gets no fallback, because the user wants none.
        int code;
    } cases[] = {
        {chosen, {f10}, 'X'},       {chosen, {'X'}, f10},          {usual, {}, f10}, {usual, {f10}, f9},
        {usual, {f10, f9, f8}, f7}, {usual, {f10, f9, f8, f7}, 0}, {{}, {}, 0},
    };
    for (const auto &[binding, taken, code] : cases) {
        // Frees the keys and drops the previous binding, so that no case inherits the key of the
        // one before.
        othersKeys = {};
        bossKey.setBinding({});
        othersKeys = taken;
        bossKey.setBinding(binding);
        bossKey.begin(system);
        EXPECT_EQ(registered.code, code);
    }
}

TEST_F(BossKeyTest, KeepsItsKeyWhenTheSystemRefusesAnother)
{
    const SystemKey ctrlAltB{'B', Qt::ControlModifier | Qt::AltModifier};
    EXPECT_TRUE(bossKey.setBinding(KeyBinding{.keyId = 'b', .ctrl = true, .alt = true}));
    EXPECT_EQ(registered, ctrlAltB);

    // Only the code is compared, so X is refused with any modifiers.
    othersKeys = {'X'};
    EXPECT_FALSE(bossKey.setBinding(KeyBinding{.keyId = 'x'}));
    EXPECT_EQ(registered, ctrlAltB);
}

TEST_F(BossKeyTest, ReleasesItsKeyOnlyWhenTheUserWantsNone)
{
    constexpr qint64 insert = 0x100000407, f13 = 0x10000080D;
    bossKey.setBinding(KeyBinding{.keyId = f10Id});
    // Neither id leads to a key that can be registered, so the binding is refused and F10 stays.
    for (const qint64 noSystemKey : {insert, f13}) {
        EXPECT_FALSE(bossKey.setBinding(KeyBinding{.keyId = noSystemKey}));
        EXPECT_EQ(registered.code, f10);
    }
    EXPECT_TRUE(bossKey.setBinding({}));
    EXPECT_EQ(registered, SystemKey());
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

    // The state has to come back as well as the place: a maximised window must not return as a
    // normal one.
    window.showMaximized();
    bossKey.toggle();
    bossKey.toggle();
    EXPECT_EQ(window.windowState(), Qt::WindowMaximized);
}

TEST_F(BossKeyTest, BringsTheWindowBackOntoTheScreensThatAreLeft)
{
    const QRect laptop(0, 0, 1280, 720), monitor(1280, 0, 1920, 1080);
    const struct {
        QRect place;
        QList<QRect> screens;
        // With only the laptop left, a frame is moved just far enough to fit: x becomes 1280 - 400
        // = 880, and y becomes 720 - 300 = 420. One that is too large takes the whole screen. In
        // the last case the monitor has shrunk but still holds the frame, so nothing moves.
        QRect expected;
    } cases[] = {
        {{1400, 100, 400, 300}, {laptop, monitor}, {1400, 100, 400, 300}},
        {{-200, 100, 400, 300}, {laptop, monitor}, {-200, 100, 400, 300}}, // as the user has put it
        {{1400, 100, 400, 300}, {laptop}, {880, 100, 400, 300}},
        {{-200, 600, 400, 300}, {laptop}, {0, 420, 400, 300}},
        {{1300, 40, 1800, 1000}, {laptop}, laptop},
        {{1400, 100, 400, 300}, {laptop, {1280, 0, 800, 600}}, {1400, 100, 400, 300}},
    };
    showWindow();
    QList<QRect> present;
    // The list is captured by reference, so screens can vanish between hiding and showing.
    bossKey.screens = [&] { return present; };
    for (const auto &[place, screens, expected] : cases) {
        present = {laptop, monitor};
        // Places the outer frame, which is also what is compared below; geometry() would leave out
        // the title bar.
        placeWithFrame(window, place);
        bossKey.toggle();
        present = screens;
        bossKey.toggle();
        EXPECT_EQ(window.frameGeometry(), expected);
    }
}

TEST_F(BossKeyTest, HidesAllWindowsOfTheProgramTogether)
{
    QWindow second;
    second.show();
    ASSERT_TRUE(QTest::qWaitForWindowExposed(&second));
    BossKey key(nullptr);
    key.setWindow(second);
    showWindow();
    const auto isMinimised = [](const QWindow &window) { return window.windowState() == Qt::WindowMinimized; };
    // The first function tells whether another window is showing, the second passes on the order
    // to hide or show. The second key never calls begin and merely follows.
    bossKey.others = {[&] { return !isMinimised(second); }, [&](bool isHidden) { key.setHidden(isHidden); }};

    const auto expectHidden = [&](bool isHidden) {
        EXPECT_EQ(isMinimised(window), isHidden);
        EXPECT_EQ(isMinimised(second), isHidden);
    };
    bossKey.toggle();
    expectHidden(true);
    bossKey.toggle();
    expectHidden(false);
    bossKey.toggle();
    second.showNormal(); // from the taskbar
    // One window is visible and one is not. A visible window anywhere makes the press hide, so
    // both end up minimised instead of swapping.
    bossKey.toggle();
    expectHidden(true);
    bossKey.toggle();
    expectHidden(false);
}

TEST_F(BossKeyTest, HidesAWindowThatCameBackByOtherMeans)
{
    showWindow();
    bossKey.toggle();
    window.showNormal(); // from the taskbar
    // The press goes by the window's actual state. Going by the last toggle would try to show it
    // again.
    bossKey.toggle();
    EXPECT_TRUE(isMinimised());
}

TEST_F(BossKeyTest, NeverShowsAWindowThatTheUserHasMinimisedAtTheFirstPress)
{
    showWindow();
    // This pair leaves an earlier place behind, which must not be used when the window returns to
    // 20, 30.
    bossKey.toggle();
    bossKey.toggle();
    window.setPosition(20, 30);
    window.showMinimized();
    // The user minimised the window, so the first press leaves it down and only the next one shows
    // it.
    bossKey.toggle();
    EXPECT_TRUE(isMinimised());
    bossKey.toggle();
    EXPECT_FALSE(isMinimised());
    EXPECT_EQ(window.position(), QPoint(20, 30));
}
