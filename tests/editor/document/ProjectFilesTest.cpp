/*
 * Sends pattern files through the running program, out by the export menu and in by the file
 * choice, and checks what reaches the editor, the library and the tools. The fixture answers file
 * questions with one path in the profile, so what a test writes or exports is what it opens next.
 * When a file is opened, the library decides whether its own document, a copy or the file's
 * document appears, and whether that counts as unsaved work. A brand without colours keeps
 * questions about beads out of the way, until a test switches to another.
 */
#include "editor/support/TestEditor.h"

#include "beads/inventory/InventoryController.h"
#include "canvas/tools/ToolBox.h"
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "core/files/SafeFile.h"
#include "editor/document/ProjectFiles.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/database/Database.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

// Builds a 30x40 document of one frame with one empty layer. The ids inside follow from the given
// one, as "rose-f" and "rose-l" from "rose", so documents with different ids share none of them.
PatternDocument rose(const QString &id = "rose", const QString &name = "Rose")
{
    PatternDocument document{.id = id, .name = name, .width = 30, .height = 40};
    document.colors = {{"R1", "#FF0000"}, {"G2", "#00FF00"}};
    document.createdAt = document.updatedAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'123);
    document.frames = {{.id = id + "-f", .layers = {{.id = id + "-l", .name = "Layer"}}}};
    document.frames[0].createdAt = document.createdAt;
    return document;
}

// Works on its own copy, so the caller's document stays as it was. The cell holds the code of a
// colour, "R1", not the colour itself.
PatternDocument painted(PatternDocument document)
{
    document.frames[0].layers[0].pixels.set(1, 1, "R1");
    return document;
}

/// All that a file says of a document, but for the time.
std::string contentOf(PatternDocument document)
{
    // With this, two documents that differ in nothing but their last change give the same bytes.
    document.updatedAt = document.createdAt;
    return encodeProjectFile(document).toStdString();
}

class ProjectFilesTest : public testing::Test {
protected:
    ProjectFilesTest()
    {
        // Without colours of his own, the user is asked about none.
        await(program.shared<InventoryController>().switchBrand(officialBrand("own", "Own"), {}, {}));
        // The path is read when the question comes, not here, and the answerer holds on to the
        // fixture, which owns the program.
        program.shared<FileDialogs>().answerer = [this](const FileQuestion &) { return QStringList(path); };
    }

    // A failed ASSERT leaves this helper but not the test that called it. The file is closed on
    // return, so its content is complete before anyone opens it.
    void write(const QByteArray &content) const
    {
        QFile file(path);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(content) == content.size());
    }
    void openFile()
    {
        program.shared<ProjectFiles>().choose();
        // The opening goes on in the event loop, which has to run before a test may look at the
        // result.
        QTest::qWait(100);
    }
    void chooseInMenu(const QString &entry)
    {
        program.press("Menu");
        program.answer(entry);
        QTest::qWait(50);
    }
    // Call this while "File opened" is still the latest toast, as the first check wants exactly
    // that one.
    void saveOpened()
    {
        EXPECT_EQ(program.toast(), "File opened");
        program.editor().save();
        EXPECT_EQ(program.toast(), "Saved");
    }
    QString location() { return program.shared<Router>().location(); }

    TestEditor program{{1200, 800}};
    // Must stay below program, since members are initialised in the order of their declaration and
    // this one asks program for its profile.
    const QString path = program.profile().filePath("chosen.pxa");
};

} // namespace

TEST_F(ProjectFilesTest, BringBackWhatWasExported)
{
    PatternDocument frames = painted(rose("frames"));
    // A second frame with its own delay and two layers, of which the upper one is painted, shows
    // whether order and nesting survive.
    frames.frames += {.id = "f2", .name = "2", .order = 1, .delayMs = 250, .layers = {{.id = "l2"}, {.id = "l3"}}};
    frames.frames[1].createdAt = frames.createdAt;
    // The last cell of a 30x40 pattern, where a slip by one in width or height would show.
    frames.frames[1].layers[1].pixels.set(29, 39, "G2");

    PatternDocument moved = painted(rose("moved"));
    moved.frames[0].layers += {.id = "up", .name = "Up", .zIndex = 1, .isLocked = true, .opacity = 0.25};
    // A shift to the left and one downwards, so that a lost sign or swapped axes would change the
    // outcome.
    moved.frames[0].layers[1].offsetX = -7;
    moved.frames[0].layers[1].offsetY = 12;
    moved.frames[0].layers[1].pixels.set(3, 3, "G2");
    // A hidden layer must keep its cell too; an export that took just the visible picture would
    // lose it.
    moved.frames[0].layers[0].isVisible = false;

    PatternDocument colorful = rose("colorful");
    colorful.colors.clear();
    // Gives each colour one cell, row by row: colour 31 is "#007918" (31000 in hex) and lies at
    // (31 % 30, 31 / 30) = (1, 1). This fits as long as mostColors isn't above 30 x 40 = 1200.
    for (int i = 0; i < PatternDocument::mostColors; ++i) {
        colorful.colors += {QString::number(i), QString("#%1").arg(i * 1000, 6, 16, QChar('0')).toUpper()};
        colorful.frames[0].layers[0].pixels.set(i % 30, i / 30, QString::number(i));
    }

    const PatternDocument documents[] = {
        rose("empty"),
        painted(rose("cell")),
        frames,
        moved,
        colorful,
        painted(rose("odd", "小猫 🐈 / \"..\\C:*?\" </b>")),
        painted(rose("unnamed", "")),
    };
    // Each document goes from the library into a file, is deleted, and has to come back from the
    // file with the same id and content.
    for (const PatternDocument &document : documents) {
        SCOPED_TRACE(document.id.toStdString());
        program.store(document);
        program.openStored(document.id);
        // Otherwise a failed export could go unnoticed, with the file of the round before opened
        // instead.
        QFile::remove(path);
        chooseInMenu("Export");
        program.answer("Save as a pattern file");
        // A document without a name needs one typed before the export; this key gives it the "x"
        // that is expected further down.
        if (document.name.isEmpty())
            QTest::keyClick(&program.window(), Qt::Key_X);
        program.answer("Export");
        ASSERT_TRUE(program.shows("Saved to"));
        program.closeLayers();

        program.open("/home");
        // With the document gone from the library, whatever is opened next can come from the file
        // alone, and its id is free again.
        await(program.shared<Database>().run(deleteDocument, document.id));
        openFile();
        ASSERT_TRUE(QTest::qWaitFor([&] { return location() == "/editor/doc/" + document.id; }));
        saveOpened();
        PatternDocument expected = document;
        if (document.name.isEmpty())
            expected.name = "x";
        // If nothing was stored, an empty document takes its place and the comparison fails,
        // rather than the test reading an empty optional.
        EXPECT_EQ(contentOf(program.stored(document.id).value_or(PatternDocument())), contentOf(expected));
    }
}

TEST_F(ProjectFilesTest, BeginWithTheToolsAsOnTheFirstDay)
{
    ToolBox &tools = program.shared<ToolBox>();
    // Both values differ from those of a fresh ToolSettings, which the opening has to bring back.
    tools.change({{"penSize", 7}, {"tool", "eraser"}});
    write(encodeProjectFile(painted(rose())));
    openFile();
    ASSERT_TRUE(QTest::qWaitFor([&] { return location() == "/editor/doc/rose"; }));
    EXPECT_EQ(tools.settings(), ToolSettings());
}

TEST_F(ProjectFilesTest, ReplaceNothingInTheLibrary)
{
    const PatternDocument stored = painted(rose());
    PatternDocument renamed = stored;
    renamed.name = "Rose for Ada";
    PatternDocument nameless = stored;
    nameless.id.clear();
    // The stored rose has one painted cell. A file that differs from it in name alone leads to the
    // stored document, one without that cell becomes a copy with another id, and one without an id
    // gets a new one and keeps its name.
    const struct {
        const char *what;
        PatternDocument file;
        QString title;
        bool isStoredOne;
    } cases[] = {
        {"the same under another name", renamed, "Rose (30x40)", true},
        {"an older one", rose(), "Rose copy (30x40)", false},
        {"one without an id", nameless, "Rose (30x40)", false},
    };
    program.store(stored);
    for (const auto &test : cases) {
        SCOPED_TRACE(test.what);
        write(encodeProjectFile(test.file));
        openFile();
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.isOpen() && program.editor().title() == test.title; }));
        EXPECT_EQ(location() == "/editor/doc/rose", test.isStoredOne);
        program.dot(5, 5);
        saveOpened();
        // In the first case the dot went into the stored document itself, so it is put back before
        // the next file is compared with it.
        program.store(stored);
    }
    // The stored one, the copy and the one that had no id; the first case added nothing.
    EXPECT_EQ(await(program.shared<Database>().run(documentSummaries)).size(), 3);
}

TEST_F(ProjectFilesTest, LeaveAloneWhatTheUserSavesOfThemAsHeLeaves)
{
    const PatternDocument document = painted(rose());
    write(encodeProjectFile(document));
    // The open document has the same id as the file. Once as a document the library doesn't have
    // yet, once as a stored one, it gets another cell and is saved while the file waits to be
    // opened.
    for (const bool isNew : {true, false}) {
        SCOPED_TRACE(isNew);
        if (isNew) {
            program.shared<Router>().push("editorDocument", {{"docId", "rose"}}, QVariant::fromValue(document));
            ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen(); }));
        } else {
            program.store(document);
            program.openStored("rose");
        }
        program.dot(5, 5);
        chooseInMenu("Open a pattern file");
        ASSERT_TRUE(program.shows("Save “Rose”?"));
        program.answer("Save");
        // The save has just put other content under the id of the file, so the file must open as a
        // copy. A choice made before that save would have led to "Rose" itself.
        EXPECT_TRUE(
            QTest::qWaitFor([&] { return program.isOpen() && program.editor().title() == "Rose copy (30x40)"; }));
        EXPECT_EQ(program.cell(5, 5), 0u);
        program.dot(7, 7);
        saveOpened();
        const auto saved = program.stored("rose");
        // The copy was saved after the work on "rose", and the cell drawn there must still be in
        // the library.
        EXPECT_TRUE(saved && saved->frames[0].layers[0].pixels.at(5, 5) == "R1");
        program.open("/home");
    }
}

TEST_F(ProjectFilesTest, AreNoWorkToSaveWhenTheLibraryHasWhatCameOfThem)
{
    PatternDocument stored = painted(rose());
    // The library's version is a day newer than the file, whose cell at (2, 2) it doesn't have.
    stored.updatedAt = stored.createdAt.addDays(1);
    program.store(stored);
    PatternDocument file = painted(rose());
    file.frames[0].layers[0].pixels.set(2, 2, "G2");
    write(encodeProjectFile(file));
    openFile();
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen(); }));
    EXPECT_EQ(program.editor().title(), "Rose copy (30x40)");
    // The file is older than what the library holds, so closing it loses nothing and the user
    // needn't be asked.
    EXPECT_FALSE(program.editor().hasUnsavedWork());
    program.dot(5, 5);
    EXPECT_TRUE(program.editor().hasUnsavedWork());
    // Takes back the one change, so that the way to "/home" is free without a question.
    program.drawing().undo();
    program.open("/home");
    EXPECT_FALSE(program.isOpen());

    openFile();
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen(); }));
    const QString id = program.editor().id();
    // Publishing has to store the copy first, although it has no unsaved work; a save that looked
    // at that alone would skip it.
    program.editor().runMenuAction("save_publish");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.stored(id).has_value(); })) << "nobody could publish it";
    program.open("/home");

    // Now the file is a day newer than the stored document, and so it counts as work that could be
    // lost.
    file.updatedAt = stored.updatedAt.addDays(1);
    write(encodeProjectFile(file));
    openFile();
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen(); }));
    EXPECT_TRUE(program.editor().hasUnsavedWork()) << "the library has nothing so new";
}

TEST_F(ProjectFilesTest, TellWhatIsWrongAndChangeNothing)
{
    program.openNew();
    program.dot(1, 1);
    const QByteArray good = encodeProjectFile(painted(rose()));
    // An empty file counts as damaged and not as one of another kind. The last two are valid JSON
    // whose values can't make a document.
    const std::pair<QByteArray, const char *> cases[] = {
        {good.first(good.size() / 2), "This pattern file is damaged and can't be opened."},
        {"", "This pattern file is damaged and can't be opened."},
        {"PK\x03\x04", "This isn't a pattern file. Choose one that ends in .pxa."},
        {R"({"frames": [5]})", "This pattern file is damaged and can't be opened."},
        {R"({"frames": [], "width": 1e9})", "This pattern file is damaged and can't be opened."},
    };
    for (const auto &[content, reason] : cases) {
        write(content);
        chooseInMenu("Open a pattern file");
        EXPECT_EQ(program.toast(), reason);
    }
    // A path that doesn't exist, a folder, and a device that never ends: the last must be turned
    // down without an attempt to read it whole.
    for (const QString &nothing : {QString("/nowhere.pxa"), program.profile().path(), QString("/dev/zero")}) {
        program.shared<ProjectFiles>().open(nothing);
        EXPECT_EQ(program.toast(), "This file can't be opened. Choose another one.") << nothing.toStdString();
    }
    EXPECT_EQ(program.cell(1, 1), 0xFFFF0000);
    EXPECT_TRUE(program.drawing().canUndo());
}

TEST_F(ProjectFilesTest, OpenOnlyWhenTheUserLetsGoOfHisWork)
{
    program.openNew();
    program.dot(1, 1);
    program.drawing().selection().chooseRegion({0, 0, 2, 2});
    program.shared<ToolBox>().change({{"penSize", 7}});
    write(encodeProjectFile(rose()));
    chooseInMenu("Open a pattern file");
    ASSERT_TRUE(program.shows("Save “Rose”?"));
    program.answer("Cancel");
    EXPECT_EQ(program.cell(1, 1), 0xFFFF0000);
    // The tools go back to their first settings when a file is really opened, not when it is
    // merely chosen.
    EXPECT_EQ(program.shared<ToolBox>().settings().penSize, 7);

    chooseInMenu("Open a pattern file");
    ASSERT_TRUE(program.shows("Save “Rose”?"));
    program.answer("Don't save");
    EXPECT_EQ(program.editor().title(), "Rose (30x40)");
    EXPECT_FALSE(program.drawing().canUndo());
    // The file has no painted cell, so bounds would show anything left over from the old canvas or
    // its selection.
    EXPECT_EQ(program.drawing().bounds(), std::nullopt);
    EXPECT_EQ(program.cell(1, 1), 0u);
}

TEST_F(ProjectFilesTest, ShowWhatBecomesOfOtherBeadsFirst)
{
    await(program.shared<InventoryController>().switchBrand(officialBrand("mard", "MARD"), {}, {}));
    program.openNew();
    program.dot(1, 1);
    write(encodeProjectFile(painted(rose())));
    const auto ask = [&] {
        openFile();
        return program.offers("Import pattern");
    };
    ASSERT_TRUE(ask());
    program.shared<Router>().back();
    // A depth of 1 means the page with the preview is gone and the editor lies on top again, with
    // its work untouched.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<Router>().pages()->depth() == 1; }));
    EXPECT_EQ(program.cell(1, 1), 0xFFFF0000);
    EXPECT_TRUE(program.drawing().canUndo());

    ASSERT_TRUE(ask());
    program.press("Import pattern");
    // Agreeing to the beads doesn't answer for the open work; that question still comes after it.
    ASSERT_TRUE(program.shows("Save “Rose”?"));
    program.answer("Don't save");
    EXPECT_EQ(program.editor().title(), "Rose (30x40)");
    EXPECT_FALSE(program.editor().hasOtherBeads());
    const QList<PixelColor> &colors = program.drawing().colors();
    // The file lists two colours but uses one, and just that one is turned into a bead. The check
    // also guards first(), which needs a list that isn't empty.
    ASSERT_EQ(colors.size(), 1);
    EXPECT_TRUE(program.shared<InventoryController>().activeColors().contains(colors.first()));
}

TEST_F(ProjectFilesTest, HoldOnlyBeadsIfTheUserWantsThat)
{
    PatternDocument document = rose();
    // The cell holds a colour value instead of a code from the document's list. Of the two colours
    // there, the red R1 is the near one.
    document.frames[0].layers[0].pixels.set(1, 1, "#E01010");
    program.store(document);
    program.openStored(document.id);
    chooseInMenu("Export");
    program.answer("Save as a pattern file");
    program.answer("Export");
    ASSERT_TRUE(program.shows("Some colours have no bead"));
    program.answer("Use similar colours");
    ASSERT_TRUE(program.shows("Saved to"));
    // Read from the file itself, since it is the export that has to hold beads.
    const PatternDocument saved = decodeProjectFile(readFile(path).value_or(QByteArray()));
    EXPECT_EQ(saved.frames[0].layers[0].pixels.at(1, 1), "R1");
}

TEST_F(ProjectFilesTest, TellWhenTheFileCannotBeWritten)
{
    program.openNew();
    const QString folder = program.profile().filePath("folder.pxa");
    ASSERT_TRUE(QDir().mkpath(folder));
    // An empty answer is a dialog that was closed without a choice. The other path names a folder,
    // so it can't be written as a file whatever rights the user has.
    const std::pair<QStringList, const char *> cases[] = {
        {{}, "Not saved"},
        {{folder}, "The file couldn't be saved. Choose another folder, or make some room."},
    };
    for (const auto &[answer, reason] : cases) {
        // The answer is copied into the function, because the answerer stays in place after this
        // round of the loop is over.
        program.shared<FileDialogs>().answerer = [answer = answer](const FileQuestion &) { return answer; };
        chooseInMenu("Export");
        program.answer("Save as a pattern file");
        program.answer("Export");
        EXPECT_EQ(program.toast(), reason);
    }
    EXPECT_TRUE(program.hides("Saved to"));
}
