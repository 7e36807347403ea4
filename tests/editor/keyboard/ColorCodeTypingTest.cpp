/*
 * Types colour codes while Alt is held down and checks which colour the tools have once it is let
 * go. TypingEditor opens a small pattern with four known codes and sends the key events; the tests
 * then look at the colour, the palette, the hint on the screen and the tool. The order matters:
 * type() leaves Alt pressed, so each call needs its letGo() before the next one.
 */
#include "beads/systems/ColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "components/shortcuts/Shortcuts.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

class TypingEditor : public TestEditor {
public:
    TypingEditor()
        : TestEditor({1000, 700})
    {
        openNew({8, 8}, {{"A1", "#0000FF"}, {"a12", "#00FF00"}, {"B1", "#FF0000"}, {"Z01", "#FFFF00"}});
        // No entry of the palette is black, so a colour that was taken by mistake shows at once.
        shared<ToolBox>().setColor(Qt::black);
    }

    void type(const QList<Qt::Key> &keys)
    {
        QTest::keyPress(&window(), Qt::Key_Alt, Qt::AltModifier);
        for (const Qt::Key key : keys)
            QTest::keyPress(&window(), key, Qt::AltModifier); // a click would let go of Alt, too
    }
    void letGo() { QTest::keyRelease(&window(), Qt::Key_Alt); }

    ToolBox &tools = shared<ToolBox>();
};

} // namespace

TEST(ColorCodeTyping, TakesTheColorOnceAltIsLetGo)
{
    // Case does not matter, so A12 finds a12, and a zero may be left out, so Z1 finds Z01.
    // Backspace shortens A12 to A1 again. Escape, a code that nothing has and Alt alone all leave
    // the colour as it was.
    const struct {
        QList<Qt::Key> keys;
        QColor color;
    } cases[] = {
        {{Qt::Key_A, Qt::Key_1}, Qt::blue},
        {{Qt::Key_A, Qt::Key_1, Qt::Key_2}, Qt::green},
        {{Qt::Key_A, Qt::Key_1, Qt::Key_2, Qt::Key_Backspace}, Qt::blue},
        {{Qt::Key_A, Qt::Key_1, Qt::Key_Escape}, Qt::black},
        {{Qt::Key_Z, Qt::Key_1}, Qt::yellow},
        {{Qt::Key_A, Qt::Key_9, Qt::Key_9}, Qt::black},
        {{}, Qt::black},
    };
    TypingEditor editor;
    for (const auto &[keys, color] : cases) {
        editor.tools.setColor(Qt::black);
        editor.type(keys);
        // Even a complete code changes nothing while Alt is down, as A1 may still become a12.
        EXPECT_EQ(editor.tools.color(), QColor(Qt::black));
        editor.letGo();
        EXPECT_EQ(editor.tools.color(), color) << keys.size();
    }
}

TEST(ColorCodeTyping, TakesTheOtherColorsOfThePaletteToo)
{
    TypingEditor editor;
    const QList<PixelColor> brand = editor.shared<ColorSystems>().systemPalette("mard");
    const auto other = std::ranges::find(brand, "A02", &PixelColor::code);
    ASSERT_NE(other, brand.end());
    // Leaves the drawing a single colour, so that the typed code has to be found outside its
    // palette. Taking it also appends it there.
    editor.drawing().setColors({brand.first()});
    editor.type({Qt::Key_A, Qt::Key_0, Qt::Key_2});
    editor.letGo();
    EXPECT_EQ(editor.tools.color(), QColor(other->color));
    EXPECT_EQ(editor.drawing().colors(), QList({brand.first(), *other}));
}

TEST(ColorCodeTyping, LeavesTheKeysOfOtherShortcuts)
{
    TypingEditor editor;
    // Alt + 1 is now both a shortcut and a possible part of a code. The first key after Alt
    // decides: after A the 1 belongs to the code, alone it takes the eraser.
    editor.shared<Shortcuts>().editor()->bind("toolEraser", KeyBinding{.keyId = '1', .alt = true});
    editor.type({Qt::Key_A, Qt::Key_1});
    editor.letGo();
    EXPECT_EQ(editor.tools.color(), QColor(Qt::blue)) << "the code had begun";
    EXPECT_NE(editor.tools.settings().tool, DrawingTool::eraser);
    editor.type({Qt::Key_1});
    editor.letGo();
    EXPECT_EQ(editor.tools.settings().tool, DrawingTool::eraser);
}

TEST(ColorCodeTyping, ShowsWhatTheCodeMayBecome)
{
    TypingEditor editor;
    editor.type({Qt::Key_A});
    QTest::qWait(20);
    EXPECT_TRUE(editor.shows("Colour code A"));
    // Both codes that begin with A are offered, in their own spelling; B1 and Z01 are not.
    EXPECT_TRUE(editor.shows("Possible codes: A1, a12"));
    editor.letGo();
    QTest::qWait(20);
    EXPECT_TRUE(editor.hides("Colour code A"));
}

TEST(ColorCodeTyping, LeavesFieldsAndDialogsTheirKeys)
{
    TypingEditor editor;
    // With the settings open the same keys that gave blue above must not reach the colour.
    editor.click("Canvas settings");
    QTest::qWait(50);
    editor.type({Qt::Key_A, Qt::Key_1});
    editor.letGo();
    EXPECT_EQ(editor.tools.color(), QColor(Qt::black));
}
