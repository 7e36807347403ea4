/*
 * Puts the same demands on six kinds of buttons and then tests what is special to BareButton,
 * IconButton and PageBar. EveryButton writes its parameter, the name of a type, into a small QML
 * scene, so its tests run once for each name in the list below them. The scene counts clicks in
 * its root item; the tests send pointer and key events and then read that count.
 */
#include "support/TestView.h"

#include <QAccessible>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class EveryButton : public testing::TestWithParam<const char *> {
protected:
    TestView view{
        "Item { property int clicks: 0; " + QByteArray(GetParam())
        + " { objectName: 'button'; x: 100; y: 100; text: 'Save'; icon.name: 'save'; onClicked: ++parent.clicks } }"};
    // Looked up in the view, so it must stay declared after it.
    QQuickItem &button = *view.find("button");

    int clicks() const { return view.root()->property("clicks").toInt(); }
    void pressKey(Qt::Key key) { QTest::keyClick(button.window(), key); }
};

} // namespace

TEST_P(EveryButton, AnswersToPointerAndKeyboard)
{
    view.click(button);
    EXPECT_EQ(clicks(), 1);

    pressKey(Qt::Key_Tab);
    EXPECT_TRUE(button.hasActiveFocus());
    for (const Qt::Key key : {Qt::Key_Space, Qt::Key_Return, Qt::Key_Enter})
        pressKey(key);
    EXPECT_EQ(clicks(), 4);
}

TEST_P(EveryButton, TakesNoClicksWhileDisabledOrLoadingAndKeepsTheFocus)
{
    button.forceActiveFocus();
    const qreal width = button.width();
    // The value is the one that stops the button, and !value frees it again. The second Return
    // arrives without a new forceActiveFocus(), so the count of 1 shows that the focus was kept.
    for (const auto &[property, value] : {std::pair("enabled", false), {"loading", true}}) {
        button.setProperty(property, value);
        view.click(button);
        pressKey(Qt::Key_Return);
        EXPECT_EQ(clicks(), 0) << property;
        EXPECT_EQ(button.width(), width) << property;

        button.setProperty(property, !value);
        pressKey(Qt::Key_Return);
        EXPECT_EQ(clicks(), 1) << property;
        view.root()->setProperty("clicks", 0);
    }
}

TEST_P(EveryButton, CanNotBePressedByKeyOnceItIsHidden)
{
    button.forceActiveFocus();
    button.setVisible(false);
    for (const Qt::Key key : {Qt::Key_Space, Qt::Key_Return})
        pressKey(key);
    EXPECT_EQ(clicks(), 0);
}

TEST_P(EveryButton, ComesBackAfterALoadingThatBeganBelowAnotherPage)
{
    // isEnabled() also answers false while a parent is disabled. A button that took this answer
    // for its own state when the loading began would stay disabled afterwards.
    view.root()->setEnabled(false);
    button.setProperty("loading", true);
    view.root()->setEnabled(true);
    button.setProperty("loading", false);
    EXPECT_TRUE(button.isEnabled());
}

TEST_P(EveryButton, CanBeHitWithAFingerAndReadAloud)
{
    EXPECT_LE(button.height(), 40);
    // At y 96, outside the button, which begins at 100: a finger gets more room than the button's
    // own height.
    const QPoint justAbove(int(button.x() + button.width() / 2), int(button.y()) - 4);
    view.press(justAbove);
    view.release(justAbove);
    EXPECT_EQ(clicks(), 1);

    QAccessible::setActive(true);
    QAccessibleInterface *description = QAccessible::queryAccessibleInterface(&button);
    EXPECT_EQ(description->role(), QAccessible::Button);
    EXPECT_EQ(description->text(QAccessible::Name), "Save");
}

INSTANTIATE_TEST_SUITE_P(Buttons, EveryButton,
                         testing::Values("FilledButton", "TonalButton", "OutlinedButton", "TextButton", "IconButton",
                                         "ShadowIconButton"));

TEST(BareButton, GivesFingersRoomButTakesNoneFromItsNeighbours)
{
    TestView view("Item { property string pressed; component Key: BareButton { y: 100; width: 30; height: 30; "
                  "onClicked: parent.pressed = text } "
                  "Key { x: 100; text: '1' } Key { x: 132; text: '2' } }");
    // The keys cover x 100 to 130 and 132 to 162, from y 100 to 130. A press 8 above, 7 to the
    // left or 8 to the right still counts, one 12 above does not. In the narrow gap their extra
    // room would overlap, yet 129 must stay with the first key and 133 with the second.
    const std::pair<QPoint, const char *> places[] = {{{110, 92}, "1"},  {{93, 115}, "1"},  {{129, 115}, "1"},
                                                      {{133, 115}, "2"}, {{170, 115}, "2"}, {{110, 88}, ""}};
    for (const auto &[place, pressed] : places) {
        view.root()->setProperty("pressed", "");
        view.press(place);
        view.release(place);
        EXPECT_EQ(view.root()->property("pressed"), pressed) << place.x() << "," << place.y();
    }
}

TEST(IconButton, ExplainsItselfAfterAMomentUnderThePointer)
{
    TestView view("Item { property int clicks: 0; IconButton { objectName: 'button'; x: 100; y: 250; text: 'Save'; "
                  "icon.name: 'save'; onClicked: ++parent.clicks } }");
    QQuickItem &button = *view.find("button");
    // Null while there is no hint, so it serves waitUntil() as a condition, too.
    const auto hint = [&] { return button.findChild<QObject *>("hint"); };
    view.move({5, 5});
    view.move(TestView::centreOf(button));
    ASSERT_TRUE(TestView::waitUntil(hint));
    // The hint exists before it shows: 200 ms after it was found it must still be hidden.
    TestView::wait(200);
    EXPECT_FALSE(hint()->property("visible").toBool());
    EXPECT_TRUE(TestView::waitUntil([&] { return hint()->property("opened").toBool(); }));
    EXPECT_LT(hint()->property("y").toReal(), 0) << "there is room only above";
    view.keepPicture("hint");

    view.click(button);
    EXPECT_EQ(view.root()->property("clicks"), 1);
    EXPECT_TRUE(TestView::waitUntil([&] { return !hint(); })) << "whoever pressed it needs no hint";
    view.move({5, 5});
    view.move(TestView::centreOf(button));
    EXPECT_TRUE(TestView::waitUntil(hint));
    view.move({5, 5});
    EXPECT_TRUE(TestView::waitUntil([&] { return !hint(); }));
}

TEST(PageBar, LeadsBackAndCutsALongTitleBeforeItsActions)
{
    TestView view("Item { property int returns: 0; PageBar { objectName: 'bar'; width: 300; onBack: ++parent.returns; "
                  "title: 'A title that is far too long for this bar'; IconButton { objectName: 'action' } } }");
    view.click(*view.root());
    EXPECT_EQ(view.root()->property("returns"), 0);
    const QPoint arrow(28, 28);
    view.press(arrow);
    view.release(arrow);
    EXPECT_EQ(view.root()->property("returns"), 1);
    // The point 40 into the action lies 8 before the bar's end at 300. A title that pushed the
    // action aside would move it.
    EXPECT_EQ(view.find("action")->mapToScene({40, 0}).x(), 292);
}
