/*
 * Tests shortcuts from three sides: the page on which keys are recorded, their effect in the
 * running program, and the way they are stored. On the page, a button bears the name of an action
 * and its present key, such as "Pen: P", so its label both finds the button and proves the result.
 * A key that is recorded may belong to another action, be refused by the page, or be refused by
 * the system, and each case leaves the older keys in a defined state.
 */
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "components/shortcuts/BossKey.h"
#include "components/shortcuts/Shortcuts.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "editor/document/NewDocument.h"
#include "patterns/projectfile/ProjectFile.h"
#include "support/TestProgram.h"

#include <QFile>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class ShortcutPageTest : public testing::Test {
protected:
    ShortcutPageTest() { program.open("/settings/shortcuts"); }

    // Sends the key to the window as a user would, then gives the page 20 ms to react.
    void press(Qt::Key key, Qt::KeyboardModifiers modifiers = {})
    {
        QTest::keyClick(&program.window(), key, modifiers);
        QTest::qWait(20);
    }
    /// Presses the button that shows the key of an action, and then a key.
    void record(const QString &button, Qt::Key key, Qt::KeyboardModifiers modifiers = {})
    {
        program.press(button);
        // Leaves before the key is sent if nothing is being recorded, as the key would otherwise
        // act on the page itself.
        ASSERT_TRUE(isRecording());
        press(key, modifiers);
    }
    bool isRecording() const { return program.shows("Press the new keys"); }

    TestProgram program{{1000, 700}};
};

} // namespace

TEST_F(ShortcutPageTest, RecordsWhateverTheUserPresses)
{
    // The names are those of the keys, not of the characters: Return reads "Enter", and a question
    // mark typed with Shift is shown as the key "/" with "Shift" before it.
    const struct {
        Qt::Key key;
        Qt::KeyboardModifiers modifiers;
        const char *shown;
    } cases[] = {
        {Qt::Key_Q, {}, "Q"},
        {Qt::Key_Space, Qt::ControlModifier, "Ctrl + Space"},
        {Qt::Key_Return, Qt::ShiftModifier, "Shift + Enter"},
        {Qt::Key_Question, Qt::ControlModifier | Qt::ShiftModifier, "Ctrl + Shift + /"},
        {Qt::Key_Insert, {}, "Insert"},
        {Qt::Key_F2, {}, "F2"},
    };
    // The label changes with every recording, so each round looks for the one that the last has
    // left: "Pen: P", then "Pen: Q", then "Pen: Ctrl + Space".
    QString button = "Pen: P";
    for (const auto &[key, modifiers, shown] : cases) {
        program.press(button);
        // Shift alone is only the beginning of a combination and must not end the recording.
        press(Qt::Key_Shift, Qt::ShiftModifier);
        EXPECT_TRUE(isRecording());
        press(key, modifiers);
        EXPECT_TRUE(program.hides("Press the new keys"));
        button = QString("Pen: ") + shown;
        EXPECT_TRUE(program.offers(button)) << shown;
    }
    // Six recordings, but of one action. Space and Enter went to the recorder too, so the page is
    // still the same.
    EXPECT_TRUE(program.shows("1 changed"));
    EXPECT_EQ(program.shared<Router>().location(), "/settings/shortcuts");
}

TEST_F(ShortcutPageTest, IsLeftWithoutAMouse)
{
    // Escape leaves at once, while Tab moves to the buttons, where Return or Space presses one.
    // None of these plain keys may be recorded, so Pen keeps P each time.
    const QList<Qt::Key> ways[] = {
        {Qt::Key_Escape}, {Qt::Key_Tab, Qt::Key_Return}, {Qt::Key_Tab, Qt::Key_Down, Qt::Key_Space}};
    for (const QList<Qt::Key> &keys : ways) {
        program.control("Pen: P")->forceActiveFocus(Qt::TabFocusReason);
        press(Qt::Key_Return);
        ASSERT_TRUE(isRecording());
        for (const Qt::Key key : keys)
            press(key);
        EXPECT_TRUE(program.hides("Press the new keys"));
        EXPECT_TRUE(program.offers("Pen: P"));
    }
}

TEST_F(ShortcutPageTest, ShowsOnlyWhatTheEditorHasFromWhichOneComes)
{
    EXPECT_TRUE(program.shows("Eraser") && program.shows("File"));
    // Opens the page with a list of the actions that the calling editor offers. Without such a
    // list, as above, all groups are there.
    program.shared<Router>().push("shortcutSettings", {}, QStringList{"toolPen"});
    EXPECT_TRUE(program.shows("Pen") && program.hides("Eraser"));
    EXPECT_TRUE(program.hides("File")) << "a group without any";
}

TEST_F(ShortcutPageTest, TakesAKeyFromAnotherActionOnlyIfTheUserAgrees)
{
    // Ctrl + Z belongs to Undo. Until the user agrees, neither action may change, so after Cancel
    // both have their old keys.
    record("Redo: Ctrl + Shift + Z", Qt::Key_Z, Qt::ControlModifier);
    EXPECT_TRUE(program.shows("“Undo” uses Ctrl + Z now. Do you want to take it over?"));
    program.press("Cancel");
    EXPECT_TRUE(program.offers("Undo: Ctrl + Z"));
    EXPECT_TRUE(program.offers("Redo: Ctrl + Shift + Z"));

    record("Redo: Ctrl + Shift + Z", Qt::Key_Z, Qt::ControlModifier);
    program.press("Take over");
    // A key has one owner: what Redo gains, Undo loses, and Undo gets no replacement.
    EXPECT_TRUE(program.offers("Undo: No key"));
    EXPECT_TRUE(program.offers("Redo: Ctrl + Z"));

    program.press("Back to the default key"); // that of Undo, the first one which has another
    program.press("Take over");
    // Even a default key has to be taken from the action that holds it now. Redo doesn't return to
    // Ctrl + Shift + Z by itself but is left without a key.
    EXPECT_TRUE(program.offers("Undo: Ctrl + Z"));
    EXPECT_TRUE(program.offers("Redo: No key"));
}

TEST_F(ShortcutPageTest, HandsTheBossKeyToTheSystemAndRefusesWhatThatCannotHave)
{
    SystemKey registered;
    // Plays the system: it notes the key that it was given last, and a refused key leaves nothing
    // registered.
    program.shared<BossKey>().begin([&](const SystemKey &key) {
        const bool isFree = key.code != 'X'; // another program has that one
        registered = isFree ? key : SystemKey();
        return isFree;
    });
    // The code of F10 on Windows, which the button below shows.
    EXPECT_EQ(registered.code, 0x79);

    // After a refusal the recording goes on, so the next key is pressed without pressing the
    // button again.
    record("Hide or show the window: F10", Qt::Key_Insert);
    EXPECT_TRUE(program.shows("This key can't be used here. Press another one."));
    press(Qt::Key_B, Qt::ControlModifier | Qt::AltModifier);
    EXPECT_TRUE(program.offers("Hide or show the window: Ctrl + Alt + B"));
    EXPECT_EQ(registered, (SystemKey{'B', Qt::ControlModifier | Qt::AltModifier}));

    // With Shift alone the key still types a capital E, and the system would take it from all
    // other programs.
    record("Hide or show the window: Ctrl + Alt + B", Qt::Key_E, Qt::ShiftModifier);
    EXPECT_TRUE(program.shows("Other programs need this key for typing. Hold Ctrl, Alt or Win with it."));
    press(Qt::Key_Backspace);
    EXPECT_TRUE(isRecording()) << "or nobody could correct a word anywhere";
    press(Qt::Key_X, Qt::ControlModifier);
    EXPECT_TRUE(program.shows("Another program uses this key. It works only while this window is in front."));
    // The refusal of X has emptied the variable, so finding B here means that the earlier key was
    // handed to the system once more.
    EXPECT_EQ(registered.code, 'B');

    program.press("Remove the key");
    // Removing the key must reach the system as well, else it would stay taken.
    EXPECT_EQ(registered, SystemKey());
}

TEST(ProgramShortcuts, WorkOnEveryPageAlsoWhileTheUserWrites)
{
    TestProgram program({1000, 700});
    int asked = 0;
    // Counts the questions and answers each with an empty list, which is a cancelled dialog.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) {
        ++asked;
        return QStringList();
    };
    QTest::keyClick(&program.window(), Qt::Key_F2);
    EXPECT_EQ(program.shared<Router>().location(), "/create-canvas");

    const auto press = [&](Qt::Key key) {
        QTest::keyClick(&program.window(), key);
        QTest::qWait(20);
    };
    const auto focused = [&] { return program.window().activeFocusItem(); };
    // A plain letter as shortcut collides with typing. In the text field it must arrive as text,
    // whereas F3 below types nothing and works there too.
    program.shared<Shortcuts>().everywhere()->bind("createCanvas", KeyBinding{.keyId = 'n'});
    // Nine steps at most, so a page without a text field ends in a failure instead of an endless
    // loop.
    for (int tabs = 0; tabs < 9 && !focused()->inherits("QQuickTextInput"); ++tabs)
        press(Qt::Key_Tab);
    press(Qt::Key_N);
    EXPECT_EQ(focused()->property("text"), "n");
    press(Qt::Key_F3);
    EXPECT_EQ(asked, 1);
    EXPECT_TRUE(program.words().contains("New canvas")) << "a cancelled choice changes nothing";
}

TEST(ProgramShortcuts, OpenAPatternFileInPlaceOfThePage)
{
    TestProgram program({1000, 700});
    // A real project file in the profile, 8 by 8, whose name and size appear in the title once it
    // is open.
    QFile file(program.profile().filePath("rose.pxa"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(encodeProjectFile(newDocument("Rose", {8, 8}, {}, program.shared<LanguageController>())));
    file.close();
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file.fileName()); };
    const auto pages = [&] { return program.shared<Router>().pages()->depth(); };
    for (const char *location : {"/home", "/create-canvas"}) {
        program.open(location);
        QTest::keyClick(&program.window(), Qt::Key_F3);
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.window().title().startsWith("Rose (8x8)"); })) << location;
        // The editor takes the place of the page from which F3 was pressed, so the stack holds one
        // page from either start.
        EXPECT_EQ(pages(), 1);
    }
}

TEST(Shortcuts, KeepWhatTheUserChoseAndSurviveAnythingElse)
{
    const QTemporaryDir profile;
    // Reads the keys as a new start would. With a null pointer the file stays as it is, otherwise
    // the given text replaces the stored shortcuts first.
    const auto keysAfter = [&](const char *stored) {
        Preferences preferences(profile.filePath("settings"));
        if (stored)
            preferences.store("editor_shortcut_config_v1", stored);
        return Shortcuts(preferences).editor()->keys();
    };
    {
        // The block ends the life of both objects before the file is read again.
        Preferences preferences(profile.filePath("settings"));
        Shortcuts shortcuts(preferences);
        // P has to be free before the text tool can take it.
        shortcuts.editor()->clear("toolPen");
        shortcuts.editor()->bind("toolText", KeyBinding{.keyId = 'p'});
        // This changes another part of the same shortcuts, and the two changes of keys before it
        // must survive.
        shortcuts.changeColorCode({{"enabled", false}});
    }
    QVariantMap keys = keysAfter(nullptr);
    EXPECT_FALSE(keys.contains("toolPen"));
    EXPECT_EQ(keys["toolText"], "P");
    EXPECT_EQ(keys["undo"], "Ctrl + Z");

    // Each entry is judged by itself. A number in place of a binding and a key given as text fall
    // back to the defaults P and T, 113 is the character code of "q" and counts, and the eraser,
    // which isn't mentioned, keeps E.
    keys = keysAfter(R"({"bindings": {"toolPen": 3, "toolText": {"keyId": "x"}, "toolLine": {"keyId": 113}}})");
    EXPECT_EQ(keys["toolPen"], "P");
    EXPECT_EQ(keys["toolText"], "T");
    EXPECT_EQ(keys["toolLine"], "Q");
    EXPECT_EQ(keys["toolEraser"], "E");
    // Broken text, or a wrong type where an object belongs, gives the defaults as well.
    for (const char *damaged : {"", "{", "[]", R"({"bindings": 7})"})
        EXPECT_EQ(keysAfter(damaged)["toolPen"], "P") << damaged;
}
