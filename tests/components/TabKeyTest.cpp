/*
 * Checks where Tab and Backtab lead once a TabKey is installed on a window. Each test hands a page
 * and a list of steps to follow(), which starts at the button called "first", presses the keys in
 * turn and compares the text of the focused item after each one.
 */
#include "components/press/TabKey.h"

#include "support/TestView.h"

#include <QQuickWindow>
#include <gtest/gtest.h>

namespace {

struct Step {
    Qt::Key key;
    const char *focused;
};

/// Presses keys, beginning at the first button.
void follow(const QByteArray &qml, std::initializer_list<Step> steps)
{
    TestView view(qml);
    new TabKey(*view.root()->window());
    view.button("first")->forceActiveFocus(Qt::TabFocusReason);
    for (const auto &[key, focused] : steps) {
        view.pressKey(key);
        // An item without a text property reads as an empty string, so "" stands for focus on no
        // button.
        EXPECT_EQ(view.root()->window()->activeFocusItem()->property("text").toString(), focused);
    }
}

} // namespace

// With nothing chosen, the third group is entered at its near end: "0" going forwards, "3" going
// backwards. The way back also enters the first group at its chosen "2", although Left had moved
// the focus to "1".
TEST(TabKey, EntersAGroupAtWhatIsChosen)
{
    follow(R"(
        Column {
            component Group: Row {
                property int chosen
                Repeater {
                    model: 4
                    ChoiceChip { required property int index; text: index; selected: index === parent.chosen }
                }
            }
            TextButton { text: "first" }
            Group { chosen: 2 }
            Group { chosen: 1 }
            Group { chosen: -1 }
            TextInputField { text: "field" }
        })",
           {{Qt::Key_Tab, "2"},
            {Qt::Key_Left, "1"},
            {Qt::Key_Tab, "1"},
            {Qt::Key_Tab, "0"},
            {Qt::Key_Tab, "field"},
            {Qt::Key_Backtab, "3"},
            {Qt::Key_Backtab, "1"},
            {Qt::Key_Backtab, "2"},
            {Qt::Key_Backtab, "first"}});
}

TEST(TabKey, GoesOnFromAButtonThatHasTurnedItselfOff)
{
    for (const QByteArray way : {"enabled", "visible"}) {
        SCOPED_TRACE(way.constData());
        const QByteArray page = R"(
            FocusScope {
                Column {
                    TextButton { text: "before all" }
                    TextButton { text: "before" }
                    TextButton { text: "first"; onClicked: )"
            + way + R"( = false }
                    TextButton { text: "after" }
                }
            })";
        // Disabling the button takes its focus away, while hiding it leaves the focus where it
        // was. Tab must find the neighbours in both cases.
        const char *left = way == "enabled" ? "" : "first";
        follow(page, {{Qt::Key_Return, left}, {Qt::Key_Tab, "after"}, {Qt::Key_Backtab, "before"}});
        // Needs a fresh view, because the run above had already left the button by Tab before it
        // went back.
        follow(page, {{Qt::Key_Return, left}, {Qt::Key_Backtab, "before"}});
    }
    follow("PressableCard { text: 'card'; IconButton { text: 'first'; onClicked: visible = false } }",
           {{Qt::Key_Return, "card"}});
}
