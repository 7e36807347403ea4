#include "support/ScreenReader.h"
#include "support/TestView.h"

#include <QAccessible>
#include <QAccessibleActionInterface>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// The cases are filled in by position, so a new field belongs at the end. The defaults stand for a
// view without a description that is neither checked nor disabled.
struct Told {
    const char *view;
    QAccessible::Role role;
    const char *name;
    const char *description = "";
    bool isChecked = false;
    bool isDisabled = false;
};

} // namespace

// Qt writes over some of what a view says of itself as soon as somebody listens.
TEST(SpokenView, TellsWhatCanBeSeen)
{
    startScreenReader();
    const Told cases[] = {
        {"Label { text: 'Hello' }", QAccessible::StaticText, "Hello"},
        {"SectionTitle { text: 'Hello' }", QAccessible::Heading, "Hello"},
        {"ChoiceChip { text: 'Small'; selected: true }", QAccessible::RadioButton, "Small", "", true},
        {"ChoiceChip { text: 'Small' }", QAccessible::RadioButton, "Small"},
        {"FilledButton { text: 'Save'; enabled: false }", QAccessible::Button, "Save", "", false, true},
        {"OptionRow { text: 'Bold'; isSwitch: true; isOn: true }", QAccessible::CheckBox, "Bold", "", true},
        {"PressableCard { text: 'Rose'; contentItem: Column { Label { text: 'Rose' } Label { text: '8×8' } } }",
         QAccessible::Button, "Rose", "8×8"},
        {"TextInputField { label: 'Password'; secret: true; errorText: 'Too short' }", QAccessible::EditableText,
         "Password", "Too short"},
    };
    // The card's content repeats its name, so only the rest, "8×8", is left for the description.
    // The text field tells its error there.
    for (const auto &[qml, role, name, description, isChecked, isDisabled] : cases) {
        SCOPED_TRACE(qml);
        const TestView view("Item { " + QByteArray(qml) + " }");
        // The case is wrapped in an Item, so the view in question is the root's first child.
        const auto *told = QAccessible::queryAccessibleInterface(view.root()->childItems().first());
        EXPECT_EQ(told->role(), role);
        EXPECT_EQ(told->text(QAccessible::Name), name);
        EXPECT_EQ(told->text(QAccessible::Description), description);
        EXPECT_EQ(told->state().checked, isChecked);
        EXPECT_EQ(told->state().disabled, isDisabled);
    }
}

TEST(SpokenView, TellsWhichQuestionAGroupAnswers)
{
    startScreenReader();
    const QByteArray group = "ChoiceChips { objectName: 'group'; options: [{value: 52, label: '52'}] }";
    // The group takes its name from a label before it. The nearer of two labels wins, but in a row
    // it is the first one, so the value 2704 is not taken for the question. A group inside an Item
    // finds the label outside of it, and the text of a button is no question, which leaves the
    // name empty.
    const std::pair<QByteArray, const char *> cases[] = {
        {"Label { text: 'Other' } Label { text: 'Size' }" + group, "Size"},
        {"Row { Icon { name: 'crop' } Label { text: 'Size' } Label { text: '2704' } }" + group, "Size"},
        {"Label { text: 'Size' } Item { width: 9; height: 9;" + group + "}", "Size"},
        {"FilledButton { text: 'Save' }" + group, ""},
    };
    for (const auto &[qml, name] : cases) {
        TestView view("Column { " + qml + " }");
        EXPECT_EQ(QAccessible::queryAccessibleInterface(view.find("group"))->text(QAccessible::Name), name)
            << qml.constData();
    }
}

TEST(Speech, SaysWhatIsNewWhereTheKeyboardIs)
{
    // Both fields get the same error at the same moment, but only the first has the keyboard, and
    // its message is what should be heard.
    TestView view(
        "Column { property string error; "
        "TextInputField { focus: true; errorText: parent.error } TextInputField { errorText: parent.error } }");
    ScreenReader reader;
    // The error is set only after the focus has arrived and the event loop has run for a while, so
    // that it is news to a field that already has the keyboard.
    ASSERT_TRUE(view.waitUntil([&] { return view.root()->childItems().first()->hasActiveFocus(); }));
    QTest::qWait(20);
    view.root()->setProperty("error", "Too short");
    EXPECT_EQ(reader.heard(), "Too short");
}

TEST(SpokenView, TellsWhatAButtonOnACardIsFor)
{
    startScreenReader();
    const TestView view("PressableCard { text: 'Rose'; contentItem: Label { text: 'Rose' } "
                        "IconButton { text: 'More' } }");
    const auto *card = QAccessible::queryAccessibleInterface(view.root());
    // The label is not a child for the screen reader, as its text is already the card's name. Only
    // the button remains, and it has the card's name as its description, so that "More" is not
    // heard without telling of what.
    ASSERT_EQ(card->childCount(), 1) << "the card itself tells its texts";
    EXPECT_EQ(card->child(0)->text(QAccessible::Name), "More");
    EXPECT_EQ(card->child(0)->text(QAccessible::Description), "Rose");
    // Both directions have to agree: the child at index 0 must be found at 0 again.
    EXPECT_EQ(card->indexOfChild(card->child(0)), 0);
}

TEST(SpokenView, KeepsAPasswordToItself)
{
    startScreenReader();
    TestView view("TextInputField { label: 'Password'; secret: true; focus: true }");
    for (const char letter : {'a', 'b', 'c'})
        QTest::keyClick(view.root()->window(), letter);
    auto *field = QAccessible::queryAccessibleInterface(view.root());
    // The same three letters are read twice, first hidden and then shown, so the value and the
    // text interface have to follow the property at once.
    for (const auto &[isHidden, told] : {std::pair(true, "•••"), {false, "abc"}}) { // as its user wants to see it
        view.root()->setProperty("textHidden", isHidden);
        EXPECT_EQ(field->text(QAccessible::Value), told);
        EXPECT_EQ(field->textInterface()->text(0, 3), told);
        int start = 0;
        int end = 0;
        const QString word = field->textInterface()->textAtOffset(0, QAccessible::WordBoundary, &start, &end);
        // While hidden, the word at 0 is a single bullet though three letters were typed; once
        // shown, it is the whole "abc".
        EXPECT_EQ(word, isHidden ? "•" : "abc") << "and the program goes on";
    }
}
