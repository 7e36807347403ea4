/*
 * Tests the text field by what a user does to it: typing, pasting, composing, undoing and
 * clicking. show() builds a page with the field under test and a second one to move the focus to,
 * and the helpers type(), paste() and compose() focus the field before they send real events to
 * it. The tests then read the field's properties, mainly to see how filter and length limit work
 * together without harming caret, undo history or bindings.
 */
#include "components/theme/AppColors.h"
#include "components/theme/Theme.h"
#include "support/TestView.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QInputMethodEvent>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class TextInputFieldTest : public testing::Test {
protected:
    /// Shows a field with these properties, and an empty one below it.
    QQuickItem &show(const QByteArray &properties)
    {
        // Replaces any earlier view, so a reference from a previous call must not be used any
        // more. The root counts the accepted submissions, which tests read or set from outside.
        view = std::make_unique<TestView>(
            "Item { property int submissions: 0; TextInputField { objectName: 'field'; x: 20; "
            "y: 20; width: 300; onAccepted: ++parent.submissions; "
            + properties + " } TextInputField { objectName: 'other'; x: 20; y: 200 } }");
        return *view->find("field");
    }

    static QString text(const QQuickItem &field) { return field.property("text").toString(); }

    // Sends the text of each key without a key code, so letters of any script can be typed. It
    // goes by UTF-16 units and would split a character that needs two of them.
    static void type(QQuickItem &field, const QString &text)
    {
        field.forceActiveFocus();
        for (const QChar letter : text)
            QTest::sendKeyEvent(QTest::Click, field.window(), Qt::Key_unknown, letter, Qt::NoModifier);
    }

    // Overwrites the clipboard, which belongs to the whole application.
    static void paste(QQuickItem &field, const QString &text)
    {
        QGuiApplication::clipboard()->setText(text);
        field.forceActiveFocus();
        QTest::keyClick(field.window(), Qt::Key_V, Qt::ControlModifier);
    }

    // An empty preedit together with a commit string ends the composition, as an input method does
    // when the user accepts a word.
    static void compose(QQuickItem &field, const QString &preedit, const QString &commit = {})
    {
        field.forceActiveFocus();
        QInputMethodEvent event(preedit, {});
        event.setCommitString(commit);
        QCoreApplication::sendEvent(&field, &event);
    }

    std::unique_ptr<TestView> view;
};

// Ends with a semicolon and a space so that further properties can be appended.
constexpr auto digitsOnly = "filter: text => text.replace(/\\D/g, ''); ";

} // namespace

TEST_F(TextInputFieldTest, FiltersWhatIsTypedAndPastedAndKeepsTheCaretInPlace)
{
    QQuickItem &field = show(digitsOnly + QByteArray("text: '1234'; lengthLimit: 6"));
    field.forceActiveFocus();
    field.setProperty("cursorPosition", 2);
    // Only the 9 stays and goes in at the caret, between 2 and 3. Of "x8y" the 8 then follows it,
    // which leaves the caret at 4.
    paste(field, "a9b");
    EXPECT_EQ(text(field), "12934");
    type(field, "x8y");
    EXPECT_EQ(text(field), "129834");
    EXPECT_EQ(field.property("cursorPosition"), 4);
    type(field, "7");
    EXPECT_EQ(text(field), "129834") << "the field is full";
    field.setProperty("text", "");
    paste(field, "code 123 456");
    // The pasted text has 12 characters but only six digits. Were the limit of 6 applied before
    // the filter, just "1" would be left.
    EXPECT_EQ(text(field), "123456") << "only what may stay counts";
}

// The text has 23 characters against a limit of 16. Adding is refused and deleting still works,
// one character at a time, without a cut down to the limit.
TEST_F(TextInputFieldTest, NeverShortensWhatWasTooLongAlready)
{
    QQuickItem &field = show("text: 'TRANSLUCENT NEON ORANGE'; lengthLimit: 16");
    type(field, "S");
    EXPECT_EQ(text(field), "TRANSLUCENT NEON ORANGE");
    QTest::keyClick(field.window(), Qt::Key_Backspace);
    EXPECT_EQ(text(field), "TRANSLUCENT NEON ORANG");
    QTest::keyClick(field.window(), Qt::Key_A, Qt::ControlModifier);
    paste(field, "TRANSLUCENT BLUE GREY");
    // The whole text was selected, so the pasted one replaces it and is itself cut to 16
    // characters.
    EXPECT_EQ(text(field), "TRANSLUCENT BLUE") << "the limit holds for what is added";
    QTest::keyClick(field.window(), Qt::Key_Z, Qt::ControlModifier);
    EXPECT_EQ(text(field), "TRANSLUCENT NEON ORANG");
}

// The rejected x must not leave an undo step of its own, or the first undo would seem to do
// nothing. Redo has to survive as well.
TEST_F(TextInputFieldTest, LetsTheUserUndoWhatCameBeforeARejectedLetter)
{
    QQuickItem &field = show(digitsOnly);
    type(field, "12x");
    QTest::keyClick(field.window(), Qt::Key_Z, Qt::ControlModifier);
    EXPECT_EQ(text(field), "");
    QTest::keyClick(field.window(), Qt::Key_Z, Qt::ControlModifier | Qt::ShiftModifier);
    EXPECT_EQ(text(field), "12");
}

TEST_F(TextInputFieldTest, FiltersACompositionOnlyWhenItIsCommitted)
{
    QQuickItem &field = show("filter: text => text.replace(/[a-z ]/g, '')");
    compose(field, "ni hao");
    EXPECT_EQ(field.property("preeditText"), "ni hao");
    // Filtering earlier would disturb the input method, which still works on "ni hao". On commit
    // the space and the a go.
    compose(field, "", "你好 a");
    EXPECT_EQ(text(field), "你好");
}

// The emoji takes two UTF-16 units, so the text has five. A plain cut at four would leave a lone
// surrogate, therefore the whole character goes.
TEST_F(TextInputFieldTest, NeverKeepsHalfACharacterAtTheLengthLimit)
{
    QQuickItem &field = show("lengthLimit: 4");
    paste(field, "abc😀");
    EXPECT_EQ(text(field), "abc");
}

// In QML, assigning to a bound property from script ends its binding. The filter has to put its
// result back without that.
TEST_F(TextInputFieldTest, StillFollowsItsSourceAfterItHasFiltered)
{
    QQuickItem &field = show(digitsOnly + QByteArray("text: parent.submissions"));
    type(field, "x");
    EXPECT_EQ(text(field), "0");
    view->root()->setProperty("submissions", 5);
    EXPECT_EQ(text(field), "5");
}

TEST_F(TextInputFieldTest, HidesASecretUntilTheEyeIsPressed)
{
    QQuickItem &field = show("secret: true; text: 'pass'");
    EXPECT_EQ(field.property("displayText"), "••••");
    field.forceActiveFocus();
    // The eye sits at the right end, and 28 is half of the field's height of 56.
    const QPoint eye(field.x() + field.width() - 24, field.y() + 28);
    view->press(eye);
    view->release(eye);
    EXPECT_EQ(field.property("displayText"), "pass");
    EXPECT_TRUE(field.hasActiveFocus());

    QTest::keyClick(field.window(), Qt::Key_F8, Qt::AltModifier);
    EXPECT_EQ(field.property("displayText"), "••••");
    // Tab must pass over the eye and go straight to the next field.
    QTest::keyClick(field.window(), Qt::Key_Tab);
    EXPECT_TRUE(view->find("other")->hasActiveFocus()) << "what one types next belongs there";
}

TEST_F(TextInputFieldTest, TellsOfEnterAndMakesRoomForItsError)
{
    QQuickItem &field = show("placeholderText: 'Name'");
    const qreal height = field.height();
    EXPECT_EQ(height, 56);
    type(field, "文字");
    QTest::keyClick(field.window(), Qt::Key_Return);
    EXPECT_EQ(view->root()->property("submissions"), 1);
    // Such letters may come from a fallback font with a taller line.
    EXPECT_EQ(field.height(), height) << "letters of another script must not move what lies below";

    field.setProperty("errorText", "This name is taken");
    EXPECT_GT(field.height(), height + 12);
}

TEST_F(TextInputFieldTest, LetsWhoPressesANumberReplaceIt)
{
    QQuickItem &field = show("text: '32'; selectsOnFocus: true");
    view->click(field);
    // The selection may come only after the click has been handled, so it is waited for. Without
    // it "40" would be added to "32".
    EXPECT_TRUE(view->waitUntil([&] { return field.property("selectedText") == "32"; }));
    type(field, "40");
    EXPECT_EQ(text(field), "40");
}

TEST_F(TextInputFieldTest, ShowsItsStateByItsFrame)
{
    QQuickItem &field = show({});
    const auto *frame = field.property("background").value<QQuickItem *>();
    const AppColors &colors = view->shared<AppColors>();
    // The error decides the colour, even over the accent of a focused field, and the focus alone
    // decides the width.
    const struct {
        const char *error;
        bool focused;
        QColor line;
        int width;
    } states[] = {
        {"", false, colors.border(), 1},
        {"", true, colors.accent(), 2},
        {"Wrong", false, colors.danger(), 1},
        {"Wrong", true, colors.danger(), 2},
    };
    for (const auto &[error, focused, line, width] : states) {
        field.setProperty("errorText", error);
        (focused ? field : *view->find("other")).forceActiveFocus();
        EXPECT_EQ(frame->property("borderColor"), line) << error << focused;
        EXPECT_EQ(frame->property("borderWidth"), width) << error << focused;
    }
}
