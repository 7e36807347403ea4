/*
 * Walks through the page of new canvases with keys and clicks and examines the document that the
 * editor gets. Size, name, folder, colour system and editor mode each have to arrive there as
 * chosen. Some choices outlive the page through Preferences: the last size and the mode come back
 * on the next visit, so the order of visits within a test matters. Limits are tested from both
 * sides, for sizes from 8 to 512 as well as for the number of colours.
 */
#include "creation/CreationTest.h"
#include "editor/screen/EditorPanels.h"

#include "beads/systems/CustomColorSystems.h"
#include "core/settings/Preferences.h"
#include "support/Await.h"

TEST(NewCanvasPage, OpensWhatTheUserChose)
{
    // The folder in the address becomes the category of the document.
    CreationProgram program("/create-canvas?folder=cats");
    program.press("40×40");
    EXPECT_TRUE(program.offers("32×32")) << "the way back";
    program.press("More");
    program.press("52×104");
    EXPECT_TRUE(program.shows("52 × 104"));
    // The blanks around the name have to be gone in the document.
    program.typeName(" Tom ");
    QTest::keyClick(&program.window(), Qt::Key_Return);

    const PatternDocument document = program.opened();
    EXPECT_EQ(document.name, "Tom");
    EXPECT_EQ(QSize(document.width, document.height), QSize(52, 104));
    EXPECT_EQ(document.category, "cats");
    EXPECT_EQ(document.beadBrandKey, "mard");
    EXPECT_EQ(document.colors.size(), 221);

    // Another one in the same moment shares nothing with it, or the library would mix them up.
    QTest::keyClick(&program.window(), Qt::Key_F2);
    EXPECT_TRUE(program.shows("52 × 104")) << "the last size";
    QTest::keyClick(&program.window(), Qt::Key_Return);
    const PatternDocument next = program.opened();
    // Without a name the canvas is called after the day. More text may follow, as two canvases of
    // one day must differ in name, which the end of this test checks.
    EXPECT_TRUE(next.name.startsWith(QDate::currentDate().toString("'Canvas_'yyyyMMdd"))) << next.name.toStdString();
    EXPECT_NE(next.id, document.id);
    EXPECT_NE(next.frames[0].id, document.frames[0].id);
    EXPECT_NE(next.frames[0].layers[0].id, document.frames[0].layers[0].id);

    program.open("/create-canvas");
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_NE(program.opened().name, next.name);
}

TEST(NewCanvasPage, OpensItsCanvasInPlaceOfThePatternInTheEditor)
{
    CreationProgram program("/home");
    program.openUnsaved();
    // The first answer leaves the page as it is, so the same steps can be repeated; the second
    // lets the new canvas through.
    for (const char *answer : {"Cancel", "Don't save"}) {
        QTest::keyClick(&program.window(), Qt::Key_F2);
        program.press("New canvas");
        EXPECT_TRUE(program.shows("Save “Rose”?"));
        program.answer(answer);
    }
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    EXPECT_NE(program.opened().id, "rose");
    program.shared<Router>().back();
    EXPECT_TRUE(program.comesTo("/home")) << "no other editor lies below";
}

TEST(NewCanvasPage, TakesAnySizeThatACanvasCanHave)
{
    CreationProgram program;
    program.press("More");
    program.press("Custom size");
    // The values just outside both limits, and no number at all.
    const std::pair<QString, QString> refused[] = {
        {"7", "From 8 to 512"}, {"513", "From 8 to 512"}, {"", "Enter a whole number"}};
    const auto replace = [&](const QString &text) {
        QTest::keyClick(&program.window(), Qt::Key_A, Qt::ControlModifier);
        QTest::keyClick(&program.window(), Qt::Key_Backspace);
        program.type(text);
    };
    for (const auto &[width, problem] : refused) {
        replace(width);
        program.press("Confirm");
        // Exactly one message, since the height beside it is still valid.
        EXPECT_EQ(program.words().count(problem), 1) << width.toStdString();
    }
    // A leading zero does no harm: this is 512, the upper limit. The height of 8 below is the
    // lower one, so both ends are shown to be allowed.
    replace("0512");
    QTest::keyClick(&program.window(), Qt::Key_Tab);
    program.type("8"); // in place of what was there
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsInLayers().isEmpty(); }));
    program.press("New canvas");
    EXPECT_EQ(program.opened().width, 512);
    EXPECT_EQ(program.opened().height, 8);
}

TEST(NewCanvasPage, StartsWithEachSideOfTheLastCanvasThatIsPossible)
{
    CreationProgram program("/home");
    // 600 is above the limit of 512, so the width falls back to 32, while the stored height of 40
    // is kept. The sides are judged one by one.
    program.shared<Preferences>().store("last_canvas_width", 600);
    program.shared<Preferences>().store("last_canvas_height", 40);
    program.open("/create-canvas");
    EXPECT_TRUE(program.shows("32 × 40"));
}

TEST(NewCanvasPage, OpensTheEditorThatTheUserLastChose)
{
    CreationProgram program;
    const auto openedMode = [&] {
        program.press("New canvas");
        EXPECT_TRUE(program.isInEditor());
        return program.shared<EditorPanels>().openMode();
    };
    // Nothing has been chosen yet, so this is the preset mode.
    EXPECT_EQ(openedMode(), "advanced");
    program.open("/create-canvas");
    program.press("Basic");
    // The choice is stored when it is pressed, before a canvas is opened.
    EXPECT_EQ(program.shared<Preferences>().text("default_editor_open_mode"), "basic");
    program.open("/create-canvas");
    EXPECT_EQ(openedMode(), "basic");
}

TEST(NewCanvasPage, TakesTheColorsOfTheChosenSystem)
{
    CreationProgram program;
    QString present = "MARD · 221";
    const auto choose = [&](const QString &name, int colors) {
        CustomColorSystem own = newCustomColorSystem({}, name);
        // Numbers the colours in hexadecimal with six digits, so that no two are alike: 255
        // becomes #0000ff.
        for (int i = 0; i < colors; ++i)
            own.colors += {QString::number(i), QString("#%1").arg(i, 6, 16, QChar('0'))};
        await(program.shared<CustomColorSystems>().addCustomColorSystem(own));
        // The button shows the name of the present system. exchange hands over that name for the
        // press and remembers the new one for the next call.
        program.press(std::exchange(present, name));
        program.press("My own");
        program.press(name);
        // While the list is open the name can stand there as well as on the button. A single
        // control means that the choice is finished.
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsNamed(name).size() == 1; }));
    };
    choose("Empty box", 0);
    // A second empty system follows the first, so the eight substitute colours also have to hold
    // when changing from one empty system to another.
    choose("Another empty box", 0);
    EXPECT_TRUE(program.shows("8 bead colours")) << "one has to draw with something";
    // 201 more than a pattern can have. The page tells about the cut, and the document gets the
    // 999.
    choose("All the beads", 1200);
    EXPECT_TRUE(program.shows("999 bead colours"));
    EXPECT_TRUE(program.shows("A pattern can have 999 colours. The others were left out."));
    program.press("New canvas");
    EXPECT_EQ(program.opened().colors.size(), 999);
    EXPECT_TRUE(program.opened().beadBrandKey->startsWith("custom:"));
}
