/*
 * Uses the text tool as a user would: a click on the canvas opens the dialog, key events fill it,
 * and Return turns the text into floating cells. Those cells are what most tests examine, by their
 * area or by whether there are any. The tool box and the text style are shared with the program,
 * so a test can set or read them directly. Fonts come from a test server and are kept in a folder
 * of the profile, which lets tests count requests and look at the files.
 */
#include "api/client/HttpClient.h"
#include "canvas/tools/ToolBox.h"
#include "components/fonts/FontChange.h"
#include "components/fonts/PixelFonts.h"
#include "core/files/SafeFile.h"
#include "editor/support/TestEditor.h"
#include "editor/text/TextStyle.h"
#include "support/Await.h"

#include <QFontDatabase>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// The text tool in hand over an empty canvas.
class TextToolTest : public testing::Test {
protected:
    // The document has to be open before the tool is chosen. Its palette is the default one with
    // the single red R1, which the test of the text color picks.
    TextToolTest()
    {
        program.openNew({200, 40});
        tools.setColor(Qt::red);
        tools.setTool(DrawingTool::text);
    }

    void openDialog()
    {
        program.draw({20, 5}, {20, 5});
        QTest::qWait(50);
    }
    void type(const QString &text)
    {
        for (const QChar letter : text) {
            // Carries the letter as text without a key code, so letters that no key stands for can
            // be typed too.
            QKeyEvent key(QEvent::KeyPress, 0, {}, letter);
            QCoreApplication::sendEvent(&program.window(), &key);
        }
    }
    /// Confirms the dialog and returns the cells that float then.
    LayerPixels confirm()
    {
        QTest::keyClick(&program.window(), Qt::Key_Return);
        QTest::qWait(50);
        return program.drawing().selection().state().floating.placedIn(program.drawing().area());
    }
    QStringList storedFonts() const { return QDir(program.profile().filePath("font_cache")).entryList(QDir::Files); }

    TestEditor program{{1000, 700}};
    ToolBox &tools = program.shared<ToolBox>();
    TextStyle &style = program.shared<TextStyle>();
};

} // namespace

TEST_F(TextToolTest, WritesInTheFontOfTheSystem)
{
    // An empty font stands for that of the system, with the id 0. Without this the dialog takes
    // the first one of the server.
    style.setFont({});
    program.drawing().showLayer(program.drawing().layers().first().id, false); // the text may go elsewhere
    for (const QString text : {"jHi", "拼豆图案"}) {
        openDialog();
        type(text);
        const LayerPixels written = confirm();
        const QRect area = areaOf(written);
        EXPECT_TRUE(QRect(20, 5, 70, 24).contains(area)) << text.toStdString();
        EXPECT_GT(area.height(), 10);
        // Letters leave gaps. If most of the box were filled, they would have run together.
        EXPECT_LT(written.count(), area.width() * area.height() * 0.6) << "its letters are blots";
        written.visit([](int, int, CellColor cell) { EXPECT_EQ(cell.look(), 0xFFFF0000); });
        EXPECT_EQ(tools.settings().tool, DrawingTool::adjust) << "it can be moved at once";
        // Takes the floating text away and brings the text tool back, which the next round needs
        // for its click to open the dialog.
        program.drawing().undo();
        EXPECT_EQ(tools.settings().tool, DrawingTool::text);
    }
}

TEST_F(TextToolTest, ASecondClickLeavesTheDialogOpen)
{
    openDialog();
    program.draw({20, 5}, {20, 5});
    type("A");
    EXPECT_FALSE(confirm().isEmpty());
}

TEST_F(TextToolTest, WhatNoFontHasIsNotPlaced)
{
    openDialog();
    // The dialog stays open when nothing can be placed, so the following lines type on without
    // opening it again.
    type(" ");
    EXPECT_TRUE(confirm().isEmpty());
    type("\uF3A7");
    EXPECT_TRUE(program.shows("These characters can't be drawn. Try different ones or another font."));
    EXPECT_TRUE(confirm().isEmpty());
    type("A");
    EXPECT_FALSE(confirm().isEmpty());
}

TEST_F(TextToolTest, WritesInAFontOfTheServer)
{
    style.setFont({});
    openDialog();
    type("iii");
    // Three narrow letters in the system font are the measure for the same text in a font of fixed
    // width, which must come out clearly wider.
    const int narrow = areaOf(confirm()).width();
    program.drawing().undo();

    program.profile().mkpath("font_cache");
    const QByteArray font = readFile("/usr/share/fonts/truetype/liberation2/LiberationMono-Regular.ttf").value();
    // Leaves a damaged file under the name that the font is kept by, with the last eighth missing.
    // Its presence must not stop the download, which replaces it.
    replaceFile(program.profile().filePath("font_cache/1_typewriter.ttf"), font.chopped(font.size() / 8));
    openDialog();
    type("iii");
    program.answer("Typewriter");
    ASSERT_TRUE(QTest::qWaitFor([&] { return style.font.id == 1; }));
    EXPECT_GT(areaOf(confirm()).width(), narrow + 5);
    EXPECT_EQ(storedFonts(), QStringList("1_typewriter.ttf")) << "the server chooses no other folder";

    // A second set of fonts over the same folder knows only the files. It has to load the font
    // from there, so the count of downloads stays at one.
    PixelFonts afterRestart(program.shared<HttpClient>(), program.profile());
    EXPECT_TRUE(await(afterRestart.load(style.font)));
    const QList<Request> downloads = program.server.requestsTo("/files/fonts/1");
    EXPECT_EQ(downloads.size(), 1);
    EXPECT_FALSE(downloads.first().headers.contains("authorization"));

    // Keeps the port and path of the real address, which follow the second colon, and changes only
    // the host. The refusal therefore cannot come from a wrong path.
    PixelFont changeable{.id = 3, .fileUrl = "http://0.0.0.0:" + style.font.fileUrl.section(':', 2)};
    EXPECT_FALSE(await(afterRestart.load(changeable))) << "on its way, anybody could put in another file";
}

TEST_F(TextToolTest, GoesOnWhenFontsChangeMeanwhile)
{
    const QString icons = ":/assets/fonts/MaterialIcons-Outlined.ttf";
    for (int round = 0; round < 5; ++round) {
        openDialog();
        type("拼豆");
        EXPECT_FALSE(confirm().isEmpty());
        program.drawing().undo();
        // Adds a font and removes it again at once, between two uses of the dialog. Text must
        // still be drawn in the next round.
        changeFonts([&] { QFontDatabase::removeApplicationFont(QFontDatabase::addApplicationFont(icons)); });
        QTest::qWait(50);
    }
}

TEST_F(TextToolTest, BeginsWithTheFirstFontOfTheServer)
{
    openDialog();
    // Nothing was chosen before, so the dialog takes the first font by itself once the list has
    // arrived.
    EXPECT_TRUE(QTest::qWaitFor([&] { return style.font.id == 1; }));
    program.answer("System font");
    EXPECT_TRUE(QTest::qWaitFor([&] { return style.font.id == 0; }));
    program.closeLayers();
    openDialog();
    // The id 0 now comes from a choice, so opening the dialog again must not replace it as it did
    // the first time.
    EXPECT_EQ(style.font.id, 0) << "the user has chosen";
}

TEST_F(TextToolTest, AFontThatCannotBeHadLeavesTheTextAsItIs)
{
    style.setFont({});
    openDialog();
    type("Hi");
    for (const QString font : {"Broken", "Lost"}) {
        program.answer(font);
        const QString message = QString("“%1” did not load. Try again or choose another font.").arg(font);
        EXPECT_TRUE(program.shows(message)) << font.toStdString();
    }
    // A download that fails must leave no file behind, or a later start could take it for a font.
    EXPECT_EQ(storedFonts(), QStringList());
    EXPECT_EQ(style.font.id, 0);
    EXPECT_FALSE(confirm().isEmpty());
}

TEST_F(TextToolTest, AsksAgainForFontsThatDidNotCome)
{
    // Only the first request fails. The second opening asks again and gets the list, and the third
    // makes do with it, hence two requests in all.
    program.server.disturb("/api/font", {.times = 1, .status = 500, .body = "down"});
    openDialog();
    const QString hint = "The pixel fonts did not load. You can still use the system font.";
    EXPECT_TRUE(program.shows(hint));
    program.closeLayers();
    openDialog();
    EXPECT_TRUE(program.shows("Typewriter"));
    program.closeLayers();
    openDialog();
    EXPECT_EQ(program.server.requestsTo("/api/font").size(), 2);
}

TEST_F(TextToolTest, TheTextCanHaveAColorOfItsOwn)
{
    tools.setColor(Qt::blue);
    program.press("Text colour");
    QTest::qWait(50);
    program.answer("R1");
    EXPECT_TRUE(QTest::qWaitFor([&] { return style.color() == QColor(Qt::red); }));
    // The two colors are separate from here on: choosing one for the text leaves the tools blue,
    // and a new color for the tools leaves the text red.
    EXPECT_EQ(tools.color(), QColor(Qt::blue));
    tools.setColor(Qt::green);
    EXPECT_EQ(style.color(), QColor(Qt::red));
}
