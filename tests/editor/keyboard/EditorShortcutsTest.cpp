/*
 * Presses the editor's shortcuts and checks what they do, how they can be bound anew, where they
 * are listed and when a text field has the keys instead. The keys go to the window as from a real
 * keyboard, and the results are read from the shared ToolBox, the selection or the words on the
 * screen. Bindings are changed through the shared Shortcuts, and the open page, its menu and its
 * list have to follow at once. Helpers close whatever they open, because an open layer would take
 * the next key.
 */
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "components/shortcuts/Shortcuts.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(EditorShortcuts, TakeTheTools)
{
    // P stands last, so the pen is taken from another tool and its check cannot pass by standing
    // still.
    const std::pair<Qt::Key, DrawingTool> tools[] = {
        {Qt::Key_E, DrawingTool::eraser}, {Qt::Key_B, DrawingTool::bucket},   {Qt::Key_I, DrawingTool::eyedropper},
        {Qt::Key_H, DrawingTool::pan},    {Qt::Key_M, DrawingTool::select},   {Qt::Key_L, DrawingTool::line},
        {Qt::Key_T, DrawingTool::text},   {Qt::Key_G, DrawingTool::gradient}, {Qt::Key_U, DrawingTool::stampShape},
        {Qt::Key_P, DrawingTool::pen},
    };
    TestEditor editor({1000, 700});
    editor.openNew();
    for (const auto &[key, tool] : tools) {
        QTest::keyClick(&editor.window(), key);
        EXPECT_EQ(editor.shared<ToolBox>().settings().tool, tool) << char(key);
        editor.closeLayers(); // the shapes
    }
}

TEST(EditorShortcuts, ReplaceColorsAllAtOnceOrCellByCell)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    QTest::keyClick(&editor.window(), Qt::Key_R);
    EXPECT_TRUE(editor.shows("Press a colour, then choose what takes its place."));
    editor.closeLayers();
    EXPECT_TRUE(editor.shows("1 colour in the palette"));
    editor.shared<ToolBox>().setColor(Qt::red);
    // The stroke comes after closeLayers, so R must leave behind a state in which the canvas can
    // be painted as usual.
    editor.draw({1, 1}, {2, 1});
    EXPECT_EQ(editor.cell(2, 1), 0xFFFF0000);
}

TEST(EditorShortcuts, FollowWhatTheUserWants)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    Shortcuts &shortcuts = editor.shared<Shortcuts>();
    // Takes the pan tool first, so an answer of pan means that the key took no other tool.
    const auto toolAfter = [&](Qt::Key key, Qt::KeyboardModifiers modifiers = {}) {
        editor.shared<ToolBox>().setTool(DrawingTool::pan);
        QTest::keyClick(&editor.window(), key, modifiers);
        return editor.shared<ToolBox>().settings().tool;
    };
    shortcuts.editor()->bind("toolPen", KeyBinding{.keyId = ',', .ctrl = true, .shift = true});
    // With Shift held, many keyboards report the comma key as the less-than sign. The binding
    // names the comma and has to match all the same.
    EXPECT_EQ(toolAfter(Qt::Key_Less, Qt::ControlModifier | Qt::ShiftModifier), DrawingTool::pen);
    EXPECT_EQ(toolAfter(Qt::Key_Comma, Qt::ControlModifier), DrawingTool::pan);
    // The new binding takes the place of the old one, so P alone does nothing now.
    EXPECT_EQ(toolAfter(Qt::Key_P), DrawingTool::pan);

    // On this page its own keys come first.
    constexpr qint64 f2 = 0x100000802;
    shortcuts.editor()->bind("toolPen", KeyBinding{.keyId = f2});
    EXPECT_EQ(toolAfter(Qt::Key_F2), DrawingTool::pen);
    // A depth of 1 shows that F2 opened no further page besides taking the pen.
    EXPECT_EQ(editor.shared<Router>().pages()->depth(), 1);

    shortcuts.setEditorEnabled(false);
    EXPECT_EQ(toolAfter(Qt::Key_E), DrawingTool::pan);
}

TEST(EditorShortcuts, StandInTheMenuAndTheListAsTheyAreNow)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    // Opens the menu anew for each question, so the words are those of the present bindings.
    const auto keyInMenu = [&](const QString &key) {
        editor.click("Menu");
        const bool isShown = editor.words().contains(key);
        editor.closeLayers();
        return isShown;
    };
    EXPECT_TRUE(keyInMenu("Ctrl + S"));
    editor.shared<Shortcuts>().editor()->bind("saveProject", KeyBinding{.keyId = 'k', .alt = true, .meta = true});
    // The modifiers are shown in a fixed order, and the meta key is called Win.
    EXPECT_TRUE(keyInMenu("Win + Alt + K"));
    EXPECT_FALSE(keyInMenu("Ctrl + S"));

    QTest::keyClick(&editor.window(), Qt::Key_Slash, Qt::ControlModifier);
    QTest::qWait(50);
    EXPECT_TRUE(editor.shows("Win + Alt + K"));
    editor.answer("Change shortcuts");
    EXPECT_EQ(editor.shared<Router>().location(), "/settings/shortcuts");
}

TEST(EditorShortcuts, AreListedWhereTheyWork)
{
    TestEditor editor({800, 700});
    editor.openNew();
    // Opens the list of shortcuts by its own key, looks for the action and closes the list again.
    const auto isListed = [&](const QString &action) {
        QTest::keyClick(&editor.window(), Qt::Key_Slash, Qt::ControlModifier);
        QTest::qWait(20);
        const bool isThere = editor.words().contains(action);
        editor.closeLayers();
        return isThere;
    };
    EXPECT_TRUE(isListed("Add a horizontal guideline"));
    EXPECT_TRUE(isListed("Select all"));
    // Ctrl + A chose everything until now. One key serves one action, so the other loses it and
    // leaves the list.
    editor.shared<Shortcuts>().editor()->bind("toolPen", KeyBinding{.keyId = 'a', .ctrl = true});
    EXPECT_FALSE(isListed("Select all")) << "the key takes the pen now";

    editor.click("Menu");
    editor.answer("Show fewer tools");
    QTest::qWait(50);
    EXPECT_TRUE(isListed("Show the whole canvas"));
    // These two are missing because there are fewer tools. Select all would prove nothing here, as
    // it had already lost its key above.
    EXPECT_FALSE(isListed("Add a horizontal guideline"));
    EXPECT_FALSE(isListed("Clear the chosen cells"));
}

TEST(EditorShortcuts, WorkAgainOnceTheUserHasDoneWithAField)
{
    TestEditor editor({1200, 800});
    editor.openNew();
    const auto press = [&](Qt::Key key, Qt::KeyboardModifiers modifiers = {}) {
        QTest::keyClick(&editor.window(), key, modifiers);
        QTest::qWait(20);
    };
    // Each way has to take the keyboard away from the field. Undo is special: its button may be
    // disabled by its own click, and a disabled item cannot keep the focus.
    const std::pair<const char *, std::function<void()>> ways[] = {
        {"another tool", [&] { editor.click("Eraser"); }},
        {"a button that is off then", [&] { editor.click("Undo"); }},
        {"Escape", [&] { press(Qt::Key_Escape); }},
    };
    CanvasSelection &selection = editor.drawing().selection();
    for (const auto &[way, leave] : ways) {
        // Without a painted cell there would be nothing for the selection to hold.
        editor.dot(1, 1);
        selection.chooseAll();
        editor.shared<ToolBox>().setTool(DrawingTool::select);
        editor.control("Filter")->forceActiveFocus();
        // In the field, L is a letter and Down is not for the canvas. If they got through, L would
        // take the line tool, or Down would set the chosen cells afloat.
        for (const Qt::Key key : {Qt::Key_Tab, Qt::Key_Tab, Qt::Key_L, Qt::Key_Down}) // to where a colour is searched
            press(key);
        EXPECT_FALSE(selection.isFloating()) << "the user writes";
        leave();
        press(Qt::Key_L);
        EXPECT_EQ(editor.shared<ToolBox>().settings().tool, DrawingTool::line) << way;
        selection.chooseNone();
        // In a field Ctrl + A would choose its text. That cells are chosen proves that the canvas
        // gets the key again.
        press(Qt::Key_A, Qt::ControlModifier);
        EXPECT_TRUE(selection.hasCells()) << way;
        selection.chooseNone();
        // The next round begins with a dot, which needs the pen.
        editor.shared<ToolBox>().setTool(DrawingTool::pen);
    }
}

TEST(EditorShortcuts, LeaveTheSignsOfAltGrToAField)
{
    TestEditor editor({1200, 800});
    editor.openNew();
    editor.control("Filter")->forceActiveFocus();
    for (int i = 0; i < 2; ++i) // to where a colour is searched
        QTest::keyClick(&editor.window(), Qt::Key_Tab);
    // Becomes null if the field is destroyed, so the comparison below cannot meet a dangling
    // pointer.
    const QPointer field = editor.window().activeFocusItem();
    // Windows reports AltGr as Ctrl and Alt together, so the same event may mean a sign to write
    // or a shortcut. Only the text that comes with it tells them apart.
    const auto press = [&](const QString &sign) {
        QTest::sendKeyEvent(QTest::Click, &editor.window(), Qt::Key_S, sign, Qt::ControlModifier | Qt::AltModifier);
        QTest::qWait(50);
    };
    press("ś");
    EXPECT_EQ(field->property("text"), "ś");
    EXPECT_EQ(editor.window().activeFocusItem(), field);

    press("S"); // so says Windows where the keyboard has no sign for AltGr
    // The plain letter was taken as the shortcut, so it must not be written as well.
    EXPECT_EQ(field->property("text"), "ś");
    EXPECT_TRUE(editor.shows("Save as a pattern file"));
}
