/*
 * Follows a document through the editor: opening, drawing, saving by hand or by the clock,
 * conflicts in the library, and leaving. The fixture runs a whole program with its own window and
 * database, and the tests compare what the canvas shows with what the library has stored. Failures
 * are brought about in the database itself, by renaming a table or by holding it busy until a
 * semaphore is released. Messages and the question before leaving are then read from the window.
 */
#include "editor/support/TestEditor.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "components/shortcuts/BossKey.h"
#include "editor/document/StoredLayers.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolders.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

namespace {

constexpr QRgb red = 0xFFFF0000;

class OpenDocumentTest : public testing::Test {
protected:
    // Starts with the pen, so that strokes paint whatever tool the program would begin with.
    OpenDocumentTest() { program.shared<ToolBox>().change({{"tool", "pen"}}); }

    qsizetype documentCount() { return await(program.shared<Database>().run(documentSummaries)).size(); }
    bool waitFor(const std::function<bool()> &condition) { return QTest::qWaitFor(condition); }
    // For saves that have to succeed. Tests that expect a question or another message call the
    // editor directly.
    void save()
    {
        program.editor().save();
        EXPECT_EQ(program.toast(), "Saved");
    }
    // Does not promise that the document is closed: after the short wait it may be gone or the
    // question may be open, and the test has to look.
    void leave()
    {
        program.editor().leave();
        QTest::qWait(50);
    }
    // Runs plain SQL on the database of the program, mostly to take a table away and bring it
    // back.
    void execute(const QString &statement)
    {
        // The plus sign before the lambda below turns it into an ordinary function pointer. That
        // works only because it captures nothing.
        const auto run = [](Connection &connection, const QString &statement) { connection.execute(statement); };
        await(program.shared<Database>().run(+run, statement));
    }
    bool asks() const { return program.words().contains("Save “Rose”?"); }
    /// The code of a stored cell.
    std::string codeAt(const PatternDocument &document, int x, int y) const
    {
        // Looks at the lowest layer of the first frame and gives an empty text for a document
        // without frames or a cell without a bead.
        return document.frames.isEmpty() ? "" : document.frames[0].layers[0].pixels.at(x, y).toStdString();
    }

    TestEditor program{{1280, 800}};
};

} // namespace

TEST_F(OpenDocumentTest, ReopensWithTheSameCellsAlsoInColorsThatThePaletteLacks)
{
    program.openNew({8, 8}, {{"R1", "#FF0000"}, {"G2", "00ff00"}});
    // The first two are in the palette, the second written there in small letters without a number
    // sign. The third is missing, so saving has to add an entry for it.
    const QList<QRgb> colors{red, 0xFF00FF00, 0xFF123456};
    for (int row = 0; row < colors.size(); ++row) {
        program.shared<ToolBox>().setColor(QColor::fromRgba(colors[row]));
        program.draw({0, row}, {7, row});
    }
    save();
    EXPECT_EQ(program.editor().title(), "Rose (8x8)");
    leave();
    ASSERT_FALSE(program.isOpen());

    const PatternDocument stored = program.onlyStored();
    EXPECT_EQ(stored.revision, 1);
    EXPECT_EQ(stored.colors.size(), 3);
    EXPECT_TRUE(stored.thumbnail);
    program.openStored(stored.id);
    for (int row = 0; row < colors.size(); ++row) {
        EXPECT_EQ(program.cell(0, row), colors[row]) << row;
        EXPECT_EQ(program.cell(7, row), colors[row]) << row;
    }
    // Row 3 was never painted and must come back empty, not in some colour.
    EXPECT_EQ(program.cell(0, 3), 0u);
    EXPECT_FALSE(program.drawing().canUndo()) << "steps of another visit";
    EXPECT_EQ(program.shared<ToolBox>().color(), QColor::fromRgba(colors.last())) << "the colour last used here";
}

TEST_F(OpenDocumentTest, ChangesNothingByOpening)
{
    PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8};
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    document.beadBrandKey = ""; // nobody has noted that these are the beads of the user
    program.store(document);
    program.openStored("cat");
    leave();
    ASSERT_FALSE(program.isOpen());
    EXPECT_EQ(program.stored("cat")->revision, 1) << "it would count as edited since it was published";
}

TEST_F(OpenDocumentTest, StoresTheColorInUseAtOnce)
{
    program.openNew({8, 8}, {{"R1", "#FF0000"}, {"G2", "#00FF00"}});
    save();
    // The same green as 0xFF00FF00. It is picked after the save and never drawn with, so just
    // remembering it at once can explain the result.
    program.shared<ToolBox>().setColor(Qt::green);
    auto &library = program.shared<DocumentLibrary>();
    // No document has this id, so the clean-up has to drop its colour, and the lookup then gives
    // black.
    library.rememberColor("gone", 0xFF00FF00);
    await(library.forgetOldColors());
    EXPECT_EQ(library.lastColor(program.onlyStored().id), 0xFF00FF00);
    EXPECT_EQ(library.lastColor("gone"), 0xFF000000);
}

TEST_F(OpenDocumentTest, StartsWithoutTheSymmetryOfTheLastPattern)
{
    program.shared<ToolBox>().change({{"symmetryMode", "both"}});
    program.openNew();
    program.dot(0, 0);
    EXPECT_EQ(program.cell(0, 0), red);
    // With the symmetry still on, the dot at one corner would also have appeared at the opposite
    // one.
    EXPECT_EQ(program.cell(7, 7), 0u);
}

TEST_F(OpenDocumentTest, AsksBeforeLeavingOnlyWhenTheContentDiffers)
{
    // Each case changes an open drawing and tells whether it then differs from its last saved
    // state. That a step was made is not enough: what was undone must not bring a question.
    struct {
        const char *what;
        std::function<void()> change;
        bool asks;
    } const cases[] = {
        {"nothing", [] {}, false},
        {"a step and back",
         [&] {
             program.dot(1, 1);
             program.drawing().undo();
         },
         false},
        {"a cell", [&] { program.dot(1, 1); }, true},
        {"a hidden layer", [&] { program.drawing().showLayer(program.drawing().activeLayer()->id, false); }, true},
        {"a layer with another name",
         [&] { program.drawing().renameLayer(program.drawing().activeLayer()->id, "Sky"); }, true},
        {"a layer that came and went",
         [&] {
             program.drawing().addEmptyLayer("Sky");
             program.drawing().undo();
         },
         false},
        {"a new colour in the palette",
         [&] {
             program.drawing().setColors(program.drawing().colors() + QList<PixelColor>{{"B3", "#0000FF"}});
         },
         true},
        {"the same cell as before, after a step too many",
         [&] {
             program.dot(1, 1);
             program.dot(2, 1);
             program.drawing().undo();
         },
         true},
    };
    // Goes through the cases with a drawing that was never saved and with one that was, as each
    // has something else to compare with.
    for (const bool isStored : {false, true}) {
        for (const auto &[what, change, asksThen] : cases) {
            SCOPED_TRACE(what);
            program.openNew();
            if (isStored)
                save();
            change();
            // The state of the save button is read as a screen reader gets it, and it must agree
            // with the question.
            const QString state =
                QAccessible::queryAccessibleInterface(program.control("Save"))->text(QAccessible::Description);
            EXPECT_EQ(state, asksThen ? "Not saved yet" : "");
            leave();
            EXPECT_EQ(asks(), asksThen);
            // Also closes the editor, so that the next case starts without a drawing.
            if (asks())
                program.answer("Don't save");
            EXPECT_FALSE(program.isOpen());
        }
    }
}

TEST_F(OpenDocumentTest, LeavesByEveryWayOnlyWithTheUsersConsent)
{
    program.openNew();
    program.dot(1, 1);
    // Each way runs against the same unsaved drawing, which "Cancel" must leave open every time.
    const std::pair<const char *, std::function<void()>> ways[] = {
        {"back", [&] { QTest::keyClick(&program.window(), Qt::Key_Left, Qt::AltModifier); }},
        {"another location", [&] { program.shared<Router>().goHome(); }},
        {"the end of the program", [&] { program.window().close(); }},
        {"the end of the program while it is out of sight",
         [&] {
             program.shared<BossKey>().toggle();
             // The window has been put out of sight, so it has to come back for the question. The
             // checks on visibility and window state below are for this case.
             program.window().close();
         }},
        {"the end of the system's session", [&] { EXPECT_FALSE(program.letSessionEnd()); }},
    };
    // The session case expects the refusal on both calls, as the unsaved drawing remains.
    for (const auto &[what, leaveProgram] : ways) {
        SCOPED_TRACE(what);
        leaveProgram();
        leaveProgram(); // one question is enough
        QTest::qWait(50);
        EXPECT_TRUE(asks());
        program.answer("Cancel");
        EXPECT_FALSE(asks());
        EXPECT_TRUE(program.isOpen());
        EXPECT_TRUE(program.window().isVisible());
        EXPECT_EQ(program.window().windowState(), Qt::WindowNoState);
    }
    program.window().close();
    QTest::qWait(50);
    program.answer("Save");
    // Closing goes on by itself once the save has finished, without a second attempt.
    EXPECT_TRUE(waitFor([&] { return !program.window().isVisible(); }));
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "R1");
    // With nothing left to save, the same request that was refused above is granted.
    EXPECT_TRUE(program.letSessionEnd());
}

TEST_F(OpenDocumentTest, LeavesWithWhatWasDrawnWhileItSaved)
{
    program.openNew();
    save();
    program.dot(1, 1);
    leave();
    QSemaphore gate;
    const auto wait = [](Connection &, QSemaphore *gate) { gate->acquire(); };
    // Occupies the database until the gate opens. The save chosen below has to wait behind it,
    // which leaves time to draw another cell.
    const auto busy = program.shared<Database>().run(+wait, &gate);
    program.answer("Save");
    ASSERT_TRUE(program.isOpen());
    // Drawn after the save has begun. Closing right after that first save would lose this cell.
    program.dot(3, 3);
    gate.release();
    EXPECT_TRUE(waitFor([&] { return !program.isOpen(); }));
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "R1");
    EXPECT_EQ(codeAt(program.onlyStored(), 3, 3), "R1");
}

TEST_F(OpenDocumentTest, AsksWhenTheSaveUnderWayFailsWhileTheUserLeaves)
{
    program.openNew();
    save();
    program.dot(1, 1);
    QSemaphore gate;
    const auto fail = [](Connection &connection, QSemaphore *gate) {
        // Waits first and breaks the table afterwards, so the save queued behind it is certain to
        // fail, but not before the user tries to leave.
        gate->acquire();
        connection.execute("ALTER TABLE layers RENAME TO away");
    };
    const auto busy = program.shared<Database>().run(+fail, &gate);
    program.editor().save();
    leave();
    EXPECT_TRUE(program.isOpen());
    EXPECT_FALSE(asks()) << "perhaps nothing will be left to save";
    // In place before the gate opens, as the warning can come as soon as the database goes on.
    const ExpectedWarning warning("Failed to save document");
    gate.release();
    EXPECT_TRUE(waitFor([&] { return asks(); }));
}

TEST_F(OpenDocumentTest, SavesNothingByItselfWhileItAsks)
{
    program.openNew();
    save();
    // The clock of the editor for saving by itself. The tests reach it as a child object and
    // shorten its interval instead of waiting.
    QTimer &clock = *program.editor().findChild<QTimer *>();
    for (const char *answer : {"Cancel", "Don't save"}) {
        program.dot(1, 1);
        leave();
        EXPECT_TRUE(program.words().join(' ').contains("Last saved: ")) << "what does not saving mean?";
        // The clock is now due at once, yet the library must stay as it was while the question is
        // open.
        clock.setInterval(1);
        QTest::qWait(50);
        EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "");
        program.answer(answer);
        if (program.isOpen()) { // then it goes on
            EXPECT_TRUE(waitFor([&] { return codeAt(program.onlyStored(), 1, 1) == "R1"; }));
            // Back to a long interval and an empty saved layer, so that the second round starts
            // like the first and the clock does not save before the question.
            clock.setInterval(30'000);
            program.drawing().clearLayer();
            save();
        }
    }
    EXPECT_FALSE(program.isOpen());
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "");
}

TEST_F(OpenDocumentTest, GoesOnSavingWhenAPageBelowKeepsItOpen)
{
    program.open("/about");
    // The page beneath refuses to close. Going home therefore fails even after the user has given
    // up the changes, and the drawing remains open.
    program.shared<Router>().askBeforeClosing(&program.window(), []() -> QCoro::Task<bool> { co_return false; });
    program.openNew();
    save();
    program.dot(1, 1);
    program.shared<Router>().goHome();
    QTest::qWait(50);
    program.answer("Don't save");
    ASSERT_TRUE(program.isOpen());
    program.editor().findChild<QTimer *>()->setInterval(1);
    QTest::qWait(50);
    // What the user chose not to save is not written behind his back, even though the clock runs.
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "");
    // A new change ends that restraint, and the clock saves again.
    program.dot(2, 2);
    EXPECT_TRUE(waitFor([&] { return codeAt(program.onlyStored(), 2, 2) == "R1"; }));
}

TEST_F(OpenDocumentTest, KeepsCellsThatNobodyPainted)
{
    PatternDocument document;
    document.id = "twins";
    document.width = document.height = 8;
    // Two codes for white, and one for two colours.
    document.colors = {{"A1", "#FFFFFF"}, {"T1", "#FFFFFF"}, {"D", "#0000FF"}, {"D", "#00FF00"}, {"R1", "#FF0000"}};
    document.frames = {{.id = "f", .layers = {{.id = "l"}}}};
    // One cell for each difficulty: two codes of the same colour, a code with two colours and a
    // code that the palette does not have.
    const QStringList codes{"A1", "T1", "D", "unknown"};
    for (int x = 0; x < codes.size(); ++x)
        document.frames[0].layers[0].pixels.set(x, 0, codes[x]);
    program.store(document);

    program.openStored("twins");
    // Of the two entries called D the later one decides the colour, hence green and not blue.
    EXPECT_EQ(program.cell(2, 0), 0xFF00FF00);
    EXPECT_EQ(program.cell(3, 0), 0xFFCBD5E1) << "it must be seen";
    // Changes a cell elsewhere, so that the save has something to write and could damage the
    // others.
    program.dot(5, 5);
    save();
    for (int x = 0; x < codes.size(); ++x)
        EXPECT_EQ(codeAt(program.onlyStored(), x, 0), codes[x].toStdString());
}

TEST_F(OpenDocumentTest, KeepsBothVersionsWhenAnotherProgramHasChangedTheDocument)
{
    program.openNew();
    save();
    PatternDocument other = program.onlyStored();
    // A higher revision than the one the editor knows is how the library shows that somebody else
    // has written.
    ++other.revision;
    other.frames.first().layers.first().pixels.set(5, 5, "R1");
    program.store(other);

    for (const int x : {1, 2}) { // the second time it is a document like any other
        program.dot(x, 1);
        program.editor().save();
        if (x == 1)
            EXPECT_EQ(program.toast(), "This pattern was changed elsewhere too. Yours is saved as “Rose copy”.");
        // The message about the copy was taken just above, so this is the next one in the first
        // round and the only one in the second.
        EXPECT_EQ(program.toast(), "Saved");
    }
    EXPECT_EQ(program.editor().title(), "Rose copy (8x8)");
    const auto all = await(program.shared<Database>().run(documentSummaries));
    ASSERT_EQ(all.size(), 2);
    const PatternDocument copy = *program.stored(all.first().id);
    // The copy has both new cells and not the foreign one, whose empty code adds nothing to the
    // text. The versions are kept apart, not merged.
    EXPECT_EQ(codeAt(copy, 1, 1) + codeAt(copy, 2, 1) + codeAt(copy, 5, 5), "R1R1");
    other = *program.stored(other.id);
    EXPECT_EQ(codeAt(other, 1, 1) + codeAt(other, 2, 1) + codeAt(other, 5, 5), "R1");
}

TEST_F(OpenDocumentTest, KnowsItsArtworkWhenItIsPublishedMeanwhile)
{
    program.openNew();
    program.dot(1, 1);
    save();
    const PatternDocument sent = program.onlyStored();
    // Changes the stored workflow behind the open editor, with 7 as the number of the artwork.
    await(program.shared<DocumentLibrary>().changeWorkflow(sent.id,
                                                           workflowAfterPublishing(sent, PublishState::reviewing, 7)));
    EXPECT_TRUE(waitFor([&] { return program.editor().statusText() == "In review"; }));
    program.dot(2, 2);
    save();
    // The second save must write the cells without putting the old workflow back, or the link to
    // artwork 7 would be gone.
    EXPECT_EQ(artworkToUpdate(program.onlyStored()), 7);
    EXPECT_EQ(program.editor().statusText(), "In review");
}

TEST_F(OpenDocumentTest, SavesAgainWhatAnotherProgramHasDeleted)
{
    program.openNew();
    program.dot(1, 1);
    save();
    await(program.shared<Database>().run(deleteDocument, program.onlyStored().id));
    // Nothing was drawn since the last save, but the document has gone from the library, so this
    // has to write all the same.
    program.editor().save();
    EXPECT_EQ(program.toast(), "This pattern was changed elsewhere too. Yours is saved as “Rose copy”.");
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "R1");
}

TEST(OpenDocument, MayGoWithTheProgramWhileItSaves)
{
    // Created without the fixture, since the program has to be destroyed in the middle of the
    // test.
    auto program = std::make_unique<TestEditor>(QSize(900, 700));
    PatternDocument document{.id = "rose", .width = 300, .height = 300};
    document.frames = {{.id = "f", .layers = {{.id = "l"}}}};
    program->store(document);
    program->openStored("rose");
    program->dot(1, 1);
    program->editor().save();
    // Ends the program with the save still under way. The wait after it gives late results the
    // chance to arrive, and the test passes if nothing breaks.
    program.reset();
    QTest::qWait(200);
}

TEST_F(OpenDocumentTest, TakesOverTheNameThatTheLibraryGaveIt)
{
    program.openNew();
    save();
    // Renames the stored document while the editor still holds the old name.
    await(program.shared<DocumentLibrary>().change(renameDocument, program.onlyStored().id, QString("Tulip")));
    // Twice, because the first save takes the new name over and the second must not treat the
    // rename as a conflict or bring "Rose" back.
    for (const int x : {1, 2}) {
        program.dot(x, 1);
        save();
        EXPECT_EQ(program.editor().title(), "Tulip (8x8)");
        EXPECT_EQ(program.onlyStored().name, "Tulip");
        EXPECT_EQ(codeAt(program.onlyStored(), x, 1), "R1");
    }
}

TEST_F(OpenDocumentTest, DoesNotLoseCellsThatCameWithANewDocument)
{
    PatternDocument document;
    document.name = "Rose";
    document.width = document.height = 4;
    document.frames.append(PatternFrame());
    document.frames.first().layers.append(PatternLayer());
    // The cell comes with the document, so there is no step to undo and no stroke that would mark
    // it as changed. Leaving has to ask nevertheless.
    document.frames.first().layers.first().pixels.set(0, 0, "#00FF00");
    program.shared<Router>().pushView("Tessellane.Editor/EditorPage", {{"document", QVariant::fromValue(document)}});
    QTest::qWait(50);
    leave();
    EXPECT_TRUE(asks());
}

TEST_F(OpenDocumentTest, AsksForTheFolderOfANewDocument)
{
    const auto addFolder = [](Connection &connection, const QString &id) {
        LibraryFolder folder;
        folder.id = id;
        folder.name = "Folder " + id;
        saveFolder(connection, folder);
    };
    for (char id = 'a'; id <= 'z'; ++id) // more than the sheet can show
        await(program.shared<Database>().run(+addFolder, QString(id)));
    // A remembered folder that does not exist must not be used silently; the editor has to ask.
    program.shared<DocumentLibrary>().rememberFolder("gone");

    program.openNew();
    program.editor().save();
    ASSERT_TRUE(program.shows("Save to a folder"));
    // Closing the sheet means not saving at all, rather than saving outside the folders.
    program.closeLayers();
    EXPECT_EQ(documentCount(), 0) << "saved without a folder";

    program.editor().save();
    ASSERT_TRUE(program.shows("Folder b"));
    program.answer("Folder b");
    ASSERT_TRUE(program.shows("You are in: Folder b"));
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_EQ(program.toast(), "Saved");
    // The document keeps the id of the folder, not the name shown on the sheet.
    EXPECT_EQ(program.onlyStored().category, "b");
    EXPECT_EQ(program.shared<DocumentLibrary>().lastFolder(), "b");
}

TEST_F(OpenDocumentTest, SavesByItselfAndKeepsInMindWhatWasDrawnMeanwhile)
{
    program.openNew();
    QTimer &clock = *program.editor().findChild<QTimer *>();
    EXPECT_FALSE(clock.isActive()) << "a drawing that nobody saved yet would ask for its folder";
    save();
    program.dot(1, 1);
    program.editor().save();
    program.dot(2, 2); // while the first cell is being written
    EXPECT_EQ(program.toast(), "Saved");
    const QString id = program.onlyStored().id;
    const auto storedCell = [&](int x, int y) { return codeAt(*program.stored(id), x, y); };
    EXPECT_EQ(storedCell(1, 1), "R1");
    // The save wrote the state it began with. The later cell has to count as unsaved, or the clock
    // would never store it.
    EXPECT_EQ(storedCell(2, 2), "");

    clock.setInterval(1);
    EXPECT_TRUE(waitFor([&] { return storedCell(2, 2) == "R1"; }));
    QTest::qWait(50);
    // One revision for each of the two saves by hand and one by the clock. The clock went on at an
    // interval of one millisecond, so saving without a change would have pushed the number higher.
    EXPECT_EQ(program.stored(id)->revision, 3) << "saved without a change";
    leave();
    EXPECT_FALSE(program.isOpen());
}

TEST_F(OpenDocumentTest, StaysOpenWhenTheLibraryCannotStore)
{
    program.openNew();
    program.dot(1, 1);
    // Without this table the layers cannot be written, although the documents table is still
    // there.
    execute("ALTER TABLE layers RENAME TO away");
    {
        const ExpectedWarning warning("Failed to save document");
        leave();
        program.answer("Save");
        EXPECT_EQ(program.toast(), "Your pattern could not be saved. Please try again.");
    }
    EXPECT_TRUE(program.isOpen());
    // No half-written document may stay behind when its layers could not be stored.
    EXPECT_EQ(documentCount(), 0);

    execute("ALTER TABLE away RENAME TO layers");
    // The failed attempt must not count as saved, so the question comes again and this time can be
    // answered with success.
    leave();
    EXPECT_TRUE(asks());
    program.answer("Save");
    EXPECT_TRUE(waitFor([&] { return !program.isOpen(); }));
    EXPECT_EQ(documentCount(), 1);
}

TEST_F(OpenDocumentTest, NamesAFullDiskAsTheReason)
{
    program.openNew({100, 100});
    // Fills all 10,000 cells, so that saving needs more room than the database has left.
    program.drawing().draw([](EditorLayer &layer) { fillCells(layer.pixels, {0, 0, 100, 100}, red); });
    // SQLite does not go below the present size of the file, so this forbids further growth and
    // the next large write finds the disk full.
    execute("PRAGMA max_page_count = 1"); // it keeps what it has
    const ExpectedWarning warning("Failed to save document");
    program.editor().save();
    EXPECT_EQ(program.toast(), "Your pattern could not be saved. The disk is full. Free some space and try again.");
}

TEST_F(OpenDocumentTest, TellsWhyALayerDoesNotChange)
{
    program.openNew();
    program.drawing().showLayer(program.drawing().activeLayer()->id, false);
    program.draw({1, 1}, {5, 5});
    // The stroke is refused with a reason, and the cell stays empty instead of being painted
    // unseen.
    EXPECT_EQ(program.toast(), "This layer is hidden. Show it to change it.");
    EXPECT_EQ(program.cell(1, 1), 0u);
}

TEST_F(OpenDocumentTest, AClearedCanvasCanComeBack)
{
    program.openNew();
    program.dot(1, 1);
    // Clearing is confirmed by the user but remains an ordinary step that undo can take back.
    program.editor().runMenuAction("clear");
    program.answer("Clear");
    EXPECT_EQ(program.cell(1, 1), 0u);
    program.drawing().undo();
    EXPECT_EQ(program.cell(1, 1), red);
}

TEST_F(OpenDocumentTest, StoresTheCodeThatTheUserChoseAmongThoseThatLookTheSame)
{
    // Both entries are the same red, so the canvas cannot tell them apart and only the stored
    // codes show which was used.
    program.openNew({8, 8}, {{"A1", "#FF0000"}, {"T1", "#FF0000"}});
    const QStringList codes{"A1", "T1"};
    for (int row = 0; row < codes.size(); ++row) {
        program.click(codes[row]);
        program.draw({0, row}, {7, row});
    }
    program.shared<ToolBox>().setTool(DrawingTool::eyedropper);
    // Picks from the first row while T1 is in hand. Going by the colour alone, the pen could just
    // as well stay with T1.
    program.draw({0, 0}, {0, 0});
    program.shared<ToolBox>().setTool(DrawingTool::pen);
    program.draw({0, 2}, {7, 2});
    save();
    const PatternDocument stored = program.onlyStored();
    EXPECT_EQ(codeAt(stored, 3, 0), "A1");
    EXPECT_EQ(codeAt(stored, 3, 1), "T1");
    EXPECT_EQ(codeAt(stored, 3, 2), "A1") << "as the cell that was picked";

    // Chosen but not drawn with, so leaving asks nothing, and yet the choice itself has to survive
    // until the pattern is opened again.
    program.click("T1");
    leave();
    program.openStored(stored.id);
    program.draw({0, 3}, {7, 3});
    save();
    EXPECT_EQ(codeAt(program.onlyStored(), 3, 3), "T1") << "the user goes on with it";
}

TEST_F(OpenDocumentTest, FinalizesOnlyWhatIsSaved)
{
    program.openNew();
    execute("ALTER TABLE layers RENAME TO away");
    {
        const ExpectedWarning warning("Failed to save document");
        // Finalizing saves first. As that fails here, the stage has to remain a draft.
        program.editor().runMenuAction("mark_finalized");
        EXPECT_EQ(program.toast(), "Your pattern could not be saved. Please try again.");
    }
    EXPECT_EQ(program.editor().designStage(), "draft");

    execute("ALTER TABLE away RENAME TO layers");
    save();
    program.editor().runMenuAction("mark_finalized");
    program.dot(1, 1);
    program.editor().save(); // must not bring the old stage back
    // The messages are taken in the order in which they were shown: first the one about the stage,
    // then the one about the save.
    EXPECT_EQ(program.toast(), "The status has changed");
    EXPECT_EQ(program.toast(), "Saved");
    EXPECT_EQ(program.editor().designStage(), "done");
    EXPECT_EQ(program.onlyStored().designStage, DesignStage::done);
    EXPECT_EQ(codeAt(program.onlyStored(), 1, 1), "R1");
}

// Whatever is missing to draw on is added, and nothing else goes away.
TEST_F(OpenDocumentTest, DrawsOnIncompleteDocuments)
{
    PatternLayer painted;
    painted.id = "1";
    painted.pixels.set(0, 0, "R1");
    const auto frame = [](const QString &id, const QList<PatternLayer> &layers) {
        PatternFrame frame;
        frame.id = id;
        frame.layers = layers;
        return frame;
    };
    // Tells how many frames each document has after saving: a missing one is added, and existing
    // ones stay, even when the first has no layer to draw on.
    struct {
        QString id;
        QList<PatternFrame> frames;
        qsizetype framesAfter;
    } const cases[] = {
        {"no-frame", {}, 1},
        {"no-layer", {frame("f1", {}), frame("f2", {painted})}, 2},
        {"equal-ids", {frame("f3", {painted, painted})}, 1},
    };
    for (const auto &[id, frames, framesAfter] : cases) {
        SCOPED_TRACE(id.toStdString());
        PatternDocument document;
        document.id = id;
        document.width = document.height = 4;
        document.colors = {{"R1", "#FF0000"}};
        document.frames = frames;
        program.store(document);
        program.openStored(id);
        program.dot(3, 3);
        // Undo and redo have to find the right layer again, which is hardest where two layers came
        // with the same id.
        program.drawing().undo();
        program.drawing().redo();
        EXPECT_EQ(program.cell(3, 3), red);
        save();
        const PatternDocument after = *program.stored(id);
        EXPECT_EQ(after.frames.size(), framesAfter);
        // The bead painted beforehand lies on the last layer of the last frame and must outlast
        // the repair.
        EXPECT_EQ(after.frames.last().layers.last().pixels.at(0, 0), frames.isEmpty() ? "" : "R1");
    }
}

TEST_F(OpenDocumentTest, TellsWhatCannotBeOpened)
{
    program.openStored("nowhere");
    EXPECT_TRUE(program.shows("This pattern isn't there any more."));
    program.press("Back");
    // The page for a missing pattern offers a way back, so the user is not stuck on it.
    EXPECT_EQ(program.shared<Router>().location(), "/home");

    PatternDocument document;
    document.id = "damaged";
    document.width = 8;
    // About 800 million cells. The size has to be refused with a message instead of being opened.
    document.height = 99'999'999;
    program.store(document);
    const ExpectedWarning warning("Document damaged cannot be opened");
    program.openStored(document.id);
    EXPECT_TRUE(program.shows("This couldn't be opened"));
}
