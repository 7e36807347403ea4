/*
 * Works with the AI tool inside a complete editor, with a test server that runs the jobs. A test
 * prepares a canvas, starts a job from the workspace and waits for the sheet that offers the
 * picture. Placed, a cut-out picture goes on a new layer and hides the old ones if the canvas is
 * still as it was when the job began; otherwise it floats for the user to move, as newly drawn
 * pictures do. A picture that was declined can be shown again, and PendingPicture hands over one
 * from the history.
 */
#include "editor/ai/AiWorkspace.h"
#include "ai/jobs/AiJobs.h"
#include "ai/prompts/PromptHistory.h"
#include "ai/results/PendingPicture.h"
#include "api/session/AuthNotifier.h"
#include "beads/inventory/InventoryController.h"
#include "canvas/tools/ToolBox.h"
#include "components/files/FileDialogs.h"
#include "core/pictures/PngFile.h"
#include "editor/support/TestEditor.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <QTest>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace {

// Opaque colours as look() reports them; a cell without a bead gives 0.
constexpr QRgb white = 0xFFFFFFFF, red = 0xFFFF0000, blue = 0xFF0000FF;

class AiWorkspaceTest : public testing::Test {
protected:
    AiWorkspaceTest()
    {
        mei.ledger = {{.amount = 1000}};
        server.aiJobs.waitingTime = 50ms;
        signIn();
    }
    void signIn()
    {
        AiJobs &jobs = editor.shared<AiJobs>();
        // Set here rather than in the constructor, so that the sign-in after a restart sets them
        // again.
        jobs.pauseAfterFailure = 20ms;
        jobs.pauseBetweenLists = 50ms;
        jobs.pauseBetweenPolls = 10ms;
        EXPECT_TRUE(await(editor.shared<AuthNotifier>().login("mei", "secret")));
    }

    /// A red square with a single blue cell, on white.
    void openSquare(QSize size = {40, 40})
    {
        editor.openNew(size, {{"W1", "#FFFFFF"}, {"R1", "#FF0000"}, {"B1", "#0000FF"}});
        editor.drawing().draw([&](EditorLayer &layer) {
            for (int y = 0; y < size.height(); ++y) {
                // The square covers the cells from 10 to 29 in both directions.
                for (int x = 0; x < size.width(); ++x)
                    layer.pixels.set(x, y, QRect(10, 10, 20, 20).contains(x, y) ? red : white);
            }
            layer.pixels.set(15, 15, blue);
        });
        takeTool();
    }
    void takeFromHistory()
    {
        AiJobs &jobs = editor.shared<AiJobs>();
        // Lists come with the newest job first, so this takes the last one started; there has to
        // be one.
        const VoziruroJob job = await(jobs.fetchJobs("all", 1, 5)).items.constFirst();
        // Hands over the place noted for the job along with the picture; nothing is placed before
        // the workspace takes it.
        editor.shared<PendingPicture>().set({await(jobs.fetchPicture(job)), job, jobs.placeOf(job.jobId)});
    }
    void takeTool() { editor.shared<ToolBox>().setTool(DrawingTool::ai); }

    AiWorkspace &workspace() const
    {
        // The workspace belongs to a page somewhere above the editor, so the search climbs until
        // an item has it; the editor must be open.
        auto *page = editor.editor().parent();
        while (page && !page->property("ai").isValid())
            page = page->parent();
        return *page->property("ai").value<AiWorkspace *>();
    }
    AiWords &words() const { return *workspace().property("words").value<AiWords *>(); }
    const EditorLayer &layer(int place) const { return editor.drawing().layers()[place]; }
    QRect floating() const { return editor.drawing().selection().state().floating.area(); }

    // Comes before the editor, which is built on it, and before the account, which lives in it.
    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    TestEditor editor{{1280, 800}, server};
};

} // namespace

TEST_F(AiWorkspaceTest, LaysAChangedPictureOverItsLayers)
{
    openSquare();
    editor.press("Cut out");
    editor.press("Cut it out");
    editor.answer("Place it");
    EXPECT_EQ(editor.toast(), "It's on a new layer. The old layers are hidden.");
    ASSERT_EQ(editor.drawing().layers().size(), 2);
    EXPECT_FALSE(layer(0).isVisible);
    EXPECT_EQ(editor.drawing().activeLayerIndex(), 1);
    EXPECT_EQ(layer(1).pixels.at(2, 2).look(), 0u);
    EXPECT_EQ(layer(1).pixels.at(12, 12).look(), red);
    EXPECT_EQ(layer(1).pixels.at(15, 15).look(), blue) << "a single bead is no mistake of the AI";
    // Adding the layer and hiding the old one make a single step, so one undo takes back both.
    editor.drawing().undo();
    ASSERT_EQ(editor.drawing().layers().size(), 1);
    EXPECT_TRUE(layer(0).isVisible);
    EXPECT_EQ(editor.drawing().activeLayerIndex(), 0);
    editor.drawing().redo();
    EXPECT_EQ(editor.drawing().activeLayerIndex(), 1) << "the other one is hidden again";
}

TEST_F(AiWorkspaceTest, CoversNothingThatWasDrawnMeanwhile)
{
    openSquare();
    server.aiJobs.runningTime = 300ms;
    editor.press("Cut out");
    editor.press("Cut it out");
    EXPECT_TRUE(editor.shows("Removing the background"));
    // Stays open as a stroke does while the mouse is down, and the result has to wait for
    // endStep().
    editor.drawing().beginStep();
    editor.drawing().changeActiveLayer([](EditorLayer &layer) { layer.pixels.set(0, 0, blue); });
    ASSERT_TRUE(QTest::qWaitFor([&] { return workspace().hasResult(); }));
    QTest::qWait(400);
    EXPECT_TRUE(editor.controlsInLayers().isEmpty()) << "it came into the middle of a stroke";
    editor.drawing().endStep();

    editor.answer("Place it");
    // The blue cell at (0, 0) came after the job began, so covering the old layer would hide it;
    // the picture floats over it instead.
    EXPECT_EQ(editor.toast(), "Move it where you want it, then put it down.");
    EXPECT_EQ(editor.drawing().layers().size(), 1);
    EXPECT_TRUE(layer(0).isVisible);
    // Only the square is left of the 40 × 40 cells, and the floating area shrinks to it.
    EXPECT_EQ(floating(), QRect(10, 10, 20, 20));
}

TEST_F(AiWorkspaceTest, WaitsWhileOneWritesOrMovesCells)
{
    openSquare();
    server.aiJobs.runningTime = 1min;
    editor.press("Cut out");
    editor.press("Cut it out");
    ASSERT_TRUE(editor.shows("Removing the background"));
    editor.press("Draw");
    editor.press("Draw it"); // leads to the field
    QTest::keyClick(&editor.window(), Qt::Key_A);
    // Ends the job by hand between two letters, so that the picture is there while the user is
    // writing.
    server.aiJobs.advance(server.aiJobs.jobs[0].id, standin::AiJobs::success);
    ASSERT_TRUE(editor.offers("Show the picture"));
    QTest::qWait(900);
    EXPECT_TRUE(editor.controlsInLayers().isEmpty());
    QTest::keyClick(&editor.window(), Qt::Key_B);
    // Both letters have arrived, so the finished job didn't take the keyboard away.
    EXPECT_EQ(words().property("text"), "ab");

    CanvasSelection &selection = editor.drawing().selection();
    selection.chooseAll();
    selection.cutOut();
    QTest::qWait(900);
    EXPECT_TRUE(editor.controlsInLayers().isEmpty());
    EXPECT_TRUE(selection.isFloating());
    // Puts the moved cells down, after which nothing holds the sheet back.
    selection.apply();
    editor.answer("Place it");
}

TEST_F(AiWorkspaceTest, CoversTheSameLayersWhenItsPictureComesFromTheHistory)
{
    openSquare();
    editor.press("Cut out");
    editor.press("Cut it out");
    editor.answer("Not now");
    const auto placeAgain = [&] {
        takeFromHistory();
        workspace().takePending();
        editor.answer("Place it");
        EXPECT_FALSE(editor.toast().empty());
    };
    placeAgain();
    ASSERT_EQ(editor.drawing().layers().size(), 2);
    EXPECT_FALSE(layer(0).isVisible);

    // Brings back the canvas of the job; the cell drawn next is what makes the second placing
    // differ from the first.
    editor.drawing().undo();
    editor.drawing().draw([](EditorLayer &layer) { layer.pixels.set(0, 0, blue); });
    placeAgain();
    EXPECT_EQ(editor.drawing().layers().size(), 1);
    EXPECT_TRUE(layer(0).isVisible) << "what was drawn since would vanish";
}

TEST_F(AiWorkspaceTest, RedrawsOnlyWhatIsSelected)
{
    openSquare({300, 300});
    editor.drawing().selection().chooseRegion({100, 120, 40, 30});
    editor.press("Change");
    words().setProperty("text", "a red heart");
    editor.press("Redraw it");
    editor.answer("Place it");
    EXPECT_FALSE(editor.toast().empty());
    EXPECT_EQ(floating(), QRect(100, 120, 40, 30));
    const QJsonObject sent = server.requestsTo("/api/voziruro/transform").last().json();
    EXPECT_EQ(sent["action"], "inpaint");
    // The server is asked for 8 cells more on every side than are selected, 40 + 16 by 30 + 16,
    // but only the selected area comes back into the canvas.
    EXPECT_EQ(QSize(sent["width"].toInt(), sent["height"].toInt()), QSize(56, 46));
}

TEST_F(AiWorkspaceTest, DrawsWhereTheWordsSay)
{
    editor.openNew({100, 80}, {});
    takeTool();
    editor.press("Draw it");
    EXPECT_EQ(editor.toast(), "First say what you'd like to build.");
    words().setProperty("text", "a cat, 40x36, bottom right");
    editor.press("Draw it");
    editor.press("Not now");
    editor.press("Show the picture"); // nothing is lost
    editor.answer("Place it");
    EXPECT_FALSE(editor.toast().empty());
    // Bottom right on 100 × 80 cells: 100 − 40 = 60 and 80 − 36 = 44.
    EXPECT_EQ(floating(), QRect(60, 44, 40, 36));
    // Takes back the placing alone; the picture itself can be shown again.
    editor.drawing().undo();
    EXPECT_TRUE(floating().isEmpty());
    takeTool();
    editor.press("Show the picture"); // it is paid
    editor.answer("Place it");
    EXPECT_TRUE(QTest::qWaitFor([&] { return floating() == QRect(60, 44, 40, 36); }));
}

TEST_F(AiWorkspaceTest, AsksForAPaletteWhenThereAreNoColours)
{
    const CustomColorSystem empty = newCustomColorSystem({}, "Nothing");
    await(editor.shared<CustomColorSystems>().addCustomColorSystem(empty));
    await(editor.shared<InventoryController>().chooseColorSystem({customBrand(empty.id, empty.name), {}}));
    server.palettes.add(mei, "Ocean", {"#000080", "#FFFFFF"});
    editor.openNew({40, 40}, {});
    takeTool();
    words().setProperty("text", "a cat");
    editor.press("Draw it");
    EXPECT_EQ(editor.toast(), "There are no colours here yet. Pick a palette first.");
    // Leaving the choice of a palette starts nothing, so in the end there is a single job.
    editor.press("Back");
    EXPECT_TRUE(editor.offers("Draw it"));
    editor.press("Draw it");
    editor.press("Ocean");
    editor.answer("Place it");
    EXPECT_FALSE(floating().isEmpty());
    // The colours of a palette get codes in their order.
    EXPECT_EQ(editor.drawing().colors(), QList<PixelColor>({{"A1", "#000080"}, {"A2", "#FFFFFF"}}));
    EXPECT_EQ(server.aiJobs.jobs.size(), 1);
}

TEST_F(AiWorkspaceTest, FindsBetterWordsAndRemembersThemOnce)
{
    editor.openNew({40, 40}, {});
    takeTool();
    words().setProperty("text", "kitten");
    editor.press("Find better words");
    editor.answer("kitten"); // the first one
    editor.answer("Not now");
    const QString better = "kitten, cute, thick outline, few flat colors, centered";
    EXPECT_EQ(words().property("text"), better);
    ASSERT_EQ(editor.shared<PromptHistory>().entries().size(), 1);

    words().setProperty("text", "");
    editor.press("Earlier descriptions");
    editor.answer("kitten");
    EXPECT_TRUE(editor.shows(better));
    // The name is found twice by now; the second control is the one that puts the better words
    // back.
    editor.press(*editor.controlsNamed("kitten")[1]);
    EXPECT_EQ(editor.toast(), "Your description is back.");
    EXPECT_EQ(words().property("text"), better);
}

TEST_F(AiWorkspaceTest, DrawsAPhotoWithoutWhatItTells)
{
    editor.openNew({60, 45}, {});
    takeTool();
    const QString path = editor.profile().filePath("cat.png");
    QImage photo(1200, 600, QImage::Format_RGB32);
    photo.fill(Qt::darkGreen);
    // Travels inside the PNG file as text and must not reach the server.
    photo.setText("Place", "at home");
    photo.save(path);
    editor.shared<FileDialogs>().answerer = [path](const FileQuestion &) { return QStringList(path); };
    editor.press("Draw from a picture");
    editor.press("Apply");
    EXPECT_TRUE(editor.shows("Becomes 60 × 44 cells"));
    editor.press("Convert");
    editor.answer("Place it");
    EXPECT_FALSE(editor.toast().empty());
    EXPECT_EQ(floating(), QRect(0, 0, 60, 44)) << "the AI draws even sides only";
    const auto sent = [&] {
        const QJsonObject json = server.requestsTo("/api/voziruro/image-to-pixel").last().json();
        return QImage::fromData(QByteArray::fromBase64(json["imageBase64"].toString().toLatin1()));
    };
    // Cut to the shape of the 60 × 44 cells: 366 × 60 / 44 is 499 and a bit.
    EXPECT_EQ(sent().size(), QSize(499, 366));
    EXPECT_TRUE(sent().text().isEmpty());
    editor.drawing().selection().putBack();
    takeTool();

    editor.drawing().selection().chooseRegion({0, 0, 10, 40});
    // The 10 columns selected are fewer than the AI takes, so the width goes up to 32, and the
    // photo is cut to match: 366 × 32 / 40 = 292.8, sent as 292.
    EXPECT_TRUE(editor.shows("Becomes 32 × 40 cells"));
    editor.press("Convert");
    editor.answer("Not now");
    EXPECT_EQ(sent().size(), QSize(292, 366)) << "the AI would squeeze it";
    editor.press("Don't use this picture");
    EXPECT_TRUE(editor.offers("Draw it"));
}

TEST_F(AiWorkspaceTest, KeepsNothingForTheNextUser)
{
    openSquare();
    const QString path = editor.profile().filePath("cat.png");
    ASSERT_TRUE(QImage(60, 60, QImage::Format_Grayscale8).save(path));
    editor.shared<FileDialogs>().answerer = [path](const FileQuestion &) { return QStringList(path); };
    editor.press("Draw from a picture");
    editor.press("Apply");
    editor.press("Convert");
    ASSERT_TRUE(editor.offers("Place it"));
    server.accounts.add("ana", "secret");
    // Switches users without a sign-out while the picture is still on offer.
    EXPECT_TRUE(await(editor.shared<AuthNotifier>().login("ana", "secret")));
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.controlsInLayers().isEmpty(); }));
    EXPECT_FALSE(workspace().hasResult());
    EXPECT_TRUE(editor.offers("Draw it")) << "the photo is gone";
}

TEST_F(AiWorkspaceTest, AsksBeforeItStopsAJob)
{
    openSquare();
    server.aiJobs.runningTime = 10s;
    editor.press("Cut out");
    editor.press("Cut it out");
    ASSERT_TRUE(editor.shows("Removing the background"));
    editor.press("Cut it out");
    editor.answer("Keep waiting");
    EXPECT_TRUE(editor.hides("Stop the AI job?"));
    EXPECT_EQ(server.aiJobs.jobs.size(), 1);
    editor.press("Cut it out");
    editor.answer("Stop it and start");
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.jobs.size() == 2; }));
    // The newest job is first, so the last one is the one that was stopped.
    EXPECT_EQ(server.aiJobs.jobs.last().status, standin::AiJobs::canceled);
    editor.press("Cancel");
    EXPECT_TRUE(editor.hides("Removing the background"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.activeOf(mei) == 0; }));
}

TEST_F(AiWorkspaceTest, StopsNoJobForAnImpatientUser)
{
    editor.openNew({40, 40}, {});
    takeTool();
    server.aiJobs.runningTime = 1min;
    editor.press("Draw it"); // leads to the field
    words().setProperty("text", "a cat");
    // The first Return starts the job, and the others may only bring up the question, not stop it.
    for (int press = 0; press < 3; ++press) {
        QTest::keyClick(&editor.window(), Qt::Key_Return);
        ASSERT_TRUE(editor.offers("Cancel"));
    }
    ASSERT_TRUE(editor.shows("Stop the AI job?"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.activeOf(mei) == 1; }));
    // With the job finished there is nothing left to stop, and the question has to close by
    // itself.
    server.aiJobs.advance(server.aiJobs.jobs[0].id, standin::AiJobs::success);
    EXPECT_TRUE(editor.hides("Stop the AI job?"));
    editor.answer("Not now");

    const QPoint starter = TestView::centreOf(*editor.control("Draw it"));
    // The second half of a double click must not count as a wish to start over.
    QTest::mouseDClick(&editor.window(), Qt::LeftButton, {}, starter);
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.activeOf(mei) == 1; }));
    EXPECT_TRUE(editor.hides("Stop the AI job?"));
}

TEST_F(AiWorkspaceTest, FindsThePlaceOfAPictureThatCameTooLate)
{
    PatternDocument rose{.id = "1", .name = "Rose", .width = 100, .height = 80, .colors = {{"R1", "#FF0000"}}};
    // A place is bound to the id of a stored pattern, so the job has to begin in one.
    editor.store(rose);
    editor.openStored("1");
    takeTool();
    server.aiJobs.runningTime = 300ms;
    words().setProperty("text", "a cat, 40x36, bottom right");
    editor.press("Draw it");
    ASSERT_TRUE(editor.shows("Drawing · Bottom right, 40 × 36"));
    editor.open("/home");
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.activeOf(mei) == 0; }));
    // Without these the size can only come from the place that the program noted itself, and that
    // has to survive the restart.
    for (const QString side : {"width", "height"}) // which some servers don't tell
        server.aiJobs.jobs[0].fields.remove(side);

    editor.restart();
    signIn();
    takeFromHistory();
    editor.openStored("1");
    editor.answer("Place it");
    EXPECT_EQ(floating(), QRect(60, 44, 40, 36));
}

TEST_F(AiWorkspaceTest, PlacesAPictureWhoseJobTellsNoSize)
{
    QImage cat(64, 64, QImage::Format_RGB32);
    cat.fill(red);
    // The words depend on where the area lies: the one at (60, 50) reaches 100 and 80, the
    // canvas's lower right corner, and is named after it, while the one at (5, 6) touches no edge
    // and is called the selected area.
    const struct {
        std::optional<AiPlace> place;
        QRect area;
        QString words;
    } cases[] = {
        {std::nullopt, {0, 0, 52, 52}, "52 × 52 → Top left"}, // as large as it would be as a pattern of its own
        {AiPlace{"1", {5, 6, 40, 30}, {0, 0, 40, 30}}, {5, 6, 40, 30}, "40 × 30 → Selected area"},
        {AiPlace{"1", {60, 50, 40, 30}, {0, 0, 40, 30}}, {60, 50, 40, 30}, "40 × 30 → Bottom right"},
    };
    editor.store({.id = "1", .name = "Rose", .width = 100, .height = 80, .colors = {{"R1", "#FF0000"}}});
    for (const auto &[place, area, words] : cases) {
        // The empty job in the middle is what tells no size.
        editor.shared<PendingPicture>().set({pngOf(cat), {}, place});
        editor.openStored("1");
        EXPECT_TRUE(editor.shows(words + " · 1 colour"));
        editor.answer("Place it");
        EXPECT_FALSE(editor.toast().empty());
        EXPECT_EQ(floating(), area);
        // Otherwise the cells would still float when the next case opens the pattern.
        editor.drawing().selection().putBack();
    }
}

TEST_F(AiWorkspaceTest, OffersOnlyWhatWorksOnTheCanvas)
{
    openSquare({29, 29});
    EXPECT_TRUE(editor.shows("The AI needs at least 32 × 32 cells. This area has only 29 × 29."));
    EXPECT_TRUE(editor.controlsNamed("Draw it").isEmpty());
    EXPECT_TRUE(editor.controlsNamed("Draw with AI").isEmpty());
    editor.press("Tidy up");
    // Unlike drawing, tidying up also works on 29 × 29 cells.
    workspace().start();
    EXPECT_TRUE(editor.shows("This is how it looks in beads"));
    editor.answer("Not now");

    editor.drawing().resize({32, 32});
    editor.press("Draw");
    EXPECT_TRUE(editor.control("Draw it"));
    EXPECT_TRUE(editor.control("Draw with AI"));
    // One side below 32 is enough to take the tool away.
    editor.drawing().resize({31, 40});
    EXPECT_EQ(editor.toast(), "The AI needs at least 32 × 32 cells to draw. You're back to the pen.");
    EXPECT_EQ(editor.shared<ToolBox>().settings().tool, DrawingTool::pen);
}

TEST_F(AiWorkspaceTest, TellsWhyThereIsNoPicture)
{
    openSquare();
    editor.press("Tidy up");
    const auto start = [&] { workspace().start(); };
    mei.ledger.clear();
    start();
    EXPECT_EQ(editor.toast(), "You don't have enough credits.");
    mei.ledger = {{.amount = 1000}};
    server.aiJobs.end = standin::AiJobs::failed;
    start();
    EXPECT_EQ(editor.toast(), "The AI couldn't make this picture: The model had no idea");
    editor.drawing().clearLayer();
    start();
    EXPECT_EQ(editor.toast(), "There is nothing here yet. Draw something first, or let the AI make it.");
    // With a single layer as the source the emptiness is told of that layer rather than of the
    // whole drawing.
    workspace().setProperty("sourceLayerId", layer(0).id);
    start();
    EXPECT_EQ(editor.toast(), "There is nothing on this layer. Choose another one.");
    // Counts the failed one; without credits or cells no job is created.
    EXPECT_EQ(server.aiJobs.jobs.size(), 1);
}

TEST_F(AiWorkspaceTest, TellsWhatTakesTooLong)
{
    openSquare();
    server.aiJobs.runningTime = 60s;
    // Far below the 60 s of the job, so the waiting ends first while the job goes on.
    editor.shared<AiJobs>().longestWait = 50ms;
    editor.press("Tidy up");
    workspace().start();
    EXPECT_TRUE(editor.shows("Tidying up takes longer this time. It goes on, and you'll find the picture in the AI job "
                             "history."));
}

TEST(AiTool, NeedsAnAccountAndLeavesCellsThatFloatAlone)
{
    // Has nobody signed in, unlike the fixture above.
    TestEditor editor({1280, 800});
    editor.openNew({40, 40});
    editor.dot(1, 1);
    editor.drawing().selection().chooseAll();
    editor.drawing().selection().cutOut();
    const auto tool = [&] { return editor.shared<ToolBox>().settings().tool; };
    editor.click("Draw with AI");
    EXPECT_TRUE(editor.shows("Sign in or continue as a guest to use the AI."));
    editor.answer("Cancel");
    // Refusing to sign in leaves the tool that floating cells have.
    EXPECT_EQ(tool(), DrawingTool::adjust);
    editor.signIn();
    editor.click("Draw with AI");
    EXPECT_TRUE(QTest::qWaitFor([&] { return tool() == DrawingTool::ai; }));
    // Changing to the AI tool neither puts the cells down nor drops them.
    EXPECT_TRUE(editor.drawing().selection().isFloating());
}
