/*
 * Drives the pressable controls with real pointer and key events in a small QML scene and checks
 * what they count, which item has focus and what they tell assistive technology. The parameterised
 * tests run once for each listed control, on a fixture that builds the scene from the control's
 * type name and a string of properties. The plain tests below write out scenes of their own,
 * because they depend on exact sizes, neighbours or handlers.
 */
#include "support/TestView.h"

#include <QAccessible>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// Both strings are pasted into QML source, so they have to be valid QML. The type also becomes the
// suffix of the test's name, where GoogleTest accepts letters, digits and underscores and wants no
// duplicates.
struct Control {
    const char *type;
    const char *properties;
};

class EveryPressable : public testing::TestWithParam<Control> {
protected:
    TestView view{"Item { property int clicks: 0; " + QByteArray(GetParam().type)
                  + " { objectName: 'control'; x: 100; y: 100; onClicked: ++parent.clicks; " + GetParam().properties
                  + "} }"};
    // This has to stay below the view: members are initialised in the order of their declaration,
    // and the reference points into the scene that the view has made.
    QQuickItem &control = *view.find("control");

    int clicks() const { return view.root()->property("clicks").toInt(); }
};

} // namespace

TEST_P(EveryPressable, AnswersToPointerAndKeyboardAndCanBeReadAloud)
{
    view.click(control);
    EXPECT_EQ(clicks(), 1);
    // Tab brings the focus to the control and must not click. Space and Return then add one click
    // each to that of the pointer: 1 + 2 = 3.
    for (const Qt::Key key : {Qt::Key_Tab, Qt::Key_Space, Qt::Key_Return})
        QTest::keyClick(control.window(), key);
    EXPECT_EQ(clicks(), 3);

    const auto *spoken = QAccessible::queryAccessibleInterface(&control);
    ASSERT_TRUE(spoken);
    EXPECT_NE(spoken->text(QAccessible::Name), "");
    EXPECT_TRUE(spoken->role() == QAccessible::Button || spoken->role() == QAccessible::CheckBox) << spoken->role();
}

TEST_P(EveryPressable, DoesNothingWhenThePointerLeavesBeforeItLifts)
{
    const QPoint middle = TestView::centreOf(control);
    view.press(middle);
    // 150 to the right of the centre is outside as long as the control is narrower than 300.
    view.move(middle + QPoint(150, 0));
    view.release(middle + QPoint(150, 0));
    EXPECT_EQ(clicks(), 0);
}

INSTANTIATE_TEST_SUITE_P(
    Controls, EveryPressable,
    testing::Values(Control{"PressableCard", "text: 'Open'; height: 50; contentItem: Rectangle { implicitWidth: 80 }"},
                    Control{"BareButton", "text: 'A'; width: 30; height: 30"}, Control{"ToolTile", "text: 'Pen'"}),
    [](const auto &info) { return std::string(info.param.type); });

TEST(Pressable, ShrinksItsContentButCountsATapAtTheVeryEdge)
{
    TestView view(R"(
        Item {
            PressableCard {
                objectName: "card"
                property int clicks: 0
                x: 50; y: 50; width: 200; height: 100
                onClicked: ++clicks
                contentItem: Rectangle { objectName: "face"; color: "orange" }
            }
        })");
    const auto *face = view.find("face");
    // One pixel inside the corner at (50, 50). Were the whole card scaled to 0.98 around its
    // centre, its left edge would move in by 200 × 0.02 / 2 = 2, to 52, and the release at 51
    // would miss it. So only the face may shrink.
    view.press({51, 51});
    EXPECT_TRUE(TestView::waitUntil([&] { return face->scale() == 0.98 && face->opacity() == 0.9; }));
    view.release({51, 51});
    EXPECT_EQ(view.find("card")->property("clicks"), 1);
    EXPECT_TRUE(TestView::waitUntil([&] { return face->scale() == 1 && face->opacity() == 1; }));
}

TEST(Choices, ShareAStopOfTheTabKeyAndAreReachedByTheArrows)
{
    TestView view(R"(
        Column {
            TextButton { text: "before" }
            Flow {
                width: 120
                Repeater { model: 5; ChoiceChip { required property int index; width: 50; text: index } }
            }
            TextButton { text: "after" }
        })");
    view.button("before")->forceActiveFocus();
    // In a width of 120 two chips of 50 fit side by side, which gives the rows 0 1, 2 3 and 4.
    // Each step starts where the one before it ended, so the order counts. Tab leaves the group
    // from 2 without visiting 3 and 4, Backtab enters it at its last chip, and an arrow that finds
    // no neighbour leaves the focus where it is.
    const struct {
        Qt::Key key;
        const char *focused;
    } steps[] = {
        {Qt::Key_Tab, "0"},     {Qt::Key_Right, "1"},   {Qt::Key_Down, "3"},         {Qt::Key_Left, "2"},
        {Qt::Key_Tab, "after"}, {Qt::Key_Backtab, "4"}, {Qt::Key_Right, "4"},        {Qt::Key_Up, "2"},
        {Qt::Key_Up, "0"},      {Qt::Key_Up, "0"},      {Qt::Key_Backtab, "before"},
    };
    for (const auto &[key, focused] : steps) {
        QTest::keyClick(view.root()->window(), key);
        EXPECT_EQ(view.root()->window()->activeFocusItem()->property("text").toString(), focused);
    }
}

TEST(Buttons, LeaveTheKeyboardAndTheSelectionToWhoeverWrites)
{
    TestView view(R"(
        Column {
            TextBox { id: field; objectName: "field"; text: "a red cat" }
            TextButton {
                text: "Black"
                onClicked: { field.remove(field.selectionStart, field.selectionEnd); field.insert(2, "black") }
            }
        })");
    QQuickItem *field = view.find("field");
    field->forceActiveFocus();
    // This selects "red", the positions 2 to 5. The click makes "a black cat" of the text, and
    // Backspace takes away the "k" only if the field still has both the keyboard and its cursor
    // behind the new word.
    QMetaObject::invokeMethod(field, "select", Q_ARG(int, 2), Q_ARG(int, 5));
    view.click(*view.button("Black"));
    view.pressKey(Qt::Key_Backspace);
    EXPECT_EQ(field->property("text"), "a blac cat");

    // With nobody writing, the same click does move the focus to the button.
    field->setFocus(false);
    view.click(*view.button("Black"));
    EXPECT_TRUE(view.button("Black")->hasActiveFocus());
}

TEST(Buttons, LeaveTheRightButtonOfTheMouseToTheirMenu)
{
    TestView view(R"(
        Item {
            property int clicks: 0
            property int menus: 0
            TextButton {
                text: "Tom"
                onClicked: ++parent.clicks
                TapHandler { acceptedButtons: Qt.RightButton; onTapped: ++parent.parent.menus }
            }
        })");
    const QPoint middle = TestView::centreOf(*view.button("Tom"));
    // The handler's parent is the button, so its parent.parent is the root that counts the menus.
    // The button's own onClicked must stay silent.
    QTest::mouseClick(view.root()->window(), Qt::RightButton, {}, middle);
    EXPECT_EQ(view.root()->property("menus").toInt(), 1);
    EXPECT_EQ(view.root()->property("clicks").toInt(), 0);
}
