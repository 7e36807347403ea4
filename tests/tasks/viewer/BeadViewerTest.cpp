/*
 * Takes the bead viewer through the window of a running program: a task is worked off, timed,
 * restored and finished, and its display is set. Crafter is a program with a stock and one task,
 * cat; the tests of plain patterns and published works start from TestProgram. Keys, clicks and
 * answers to dialogs go in through the window, and results are read from the screen and from the
 * stores. The page saves in the background, so many checks wait until a state is reached, while
 * some that expect no change let a fixed time pass first.
 */
#include "api/session/AuthNotifier.h"
#include "components/window/UserPresence.h"
#include "store/documents/DocumentLibrary.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"
#include "tasks/viewer/board/BoardView.h"
#include "warehouse/TestWarehouse.h"

namespace {

/// Somebody with a bead task: a picture of 6 × 4 beads, 12 of A01, 8 of A04 and 4 of B03.
class Crafter : public TestWarehouse {
public:
    explicit Crafter(const QMap<QString, int> &beads)
        : TestWarehouse(beads, {900, 900})
    {
        BeadTaskPattern pattern{{{"A01", "#FAF5CD"}, {"A04", "#FFF830"}, {"B03", "#33AA44"}}, {}, {}};
        for (int x = 0; x < 6; ++x) {
            for (int y = 0; y < 4; ++y)
                pattern.cells.set(x, y, y < 2 ? "A01" : x < 4 ? "A04" : "B03");
        }
        BeadTaskSummary cat;
        cat.id = "cat";
        cat.title = "Cat";
        cat.brandKey = "mard";
        cat.width = 6;
        cat.height = 4;
        await(shared<BeadTasks>().change(addBeadTasks, QList{cat}, pattern));
    }

    // Reads the stored task anew on each call, so it shows what was saved, not what the page
    // holds.
    BeadTaskSummary task() { return *await(shared<BeadTasks>().read(beadTaskSummary, QString("cat"))); }
    void openTask()
    {
        open("/tools/beads?taskId=cat");
        ASSERT_TRUE(offers("See all colours"));
        picture(); // everything finds its place for it
    }
    void pressKey(Qt::Key key) { QTest::keyClick(&window(), key); }
    /// After whatever else he is told.
    bool willTell(const std::string &text)
    {
        for (int i = 0; i < 9; ++i) {
            if (toast() == text)
                return true;
        }
        return false;
    }
    bool willHave(const QString &code, int beads)
    {
        return QTest::qWaitFor([&] { return quantity(code) == beads; });
    }
};

} // namespace

TEST(BeadViewer, LeadsFromTheFirstColourToTheLast)
{
    Crafter crafter({{"A01", 20}, {"A04", 8}, {"B03", 1}});
    crafter.openTask();

    crafter.click("A01 ×12");
    // The button stays the same object when its label turns into "Take back", so the reference
    // serves for the second click too.
    QQuickItem &done = *crafter.control("Mark as placed");
    crafter.click(done);
    EXPECT_TRUE(crafter.willHave("A01", 8));
    EXPECT_TRUE(crafter.offers("Take back"));
    // QTest moves its mouse clock on after a click so that two clicks don't make a double click.
    // Taking back all but 100 ms of that lets the next click follow as quickly as in a double
    // click; it must not bring the 12 beads back.
    QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
    crafter.click(done); // the second click of an excited hand
    QTest::qWait(100);
    EXPECT_EQ(crafter.quantity("A01"), 8);

    // Right leads on to A04. Whatever the keys after it mark and take back, in the end all 8 beads
    // must be in stock.
    for (const Qt::Key key : {Qt::Key_Right, Qt::Key_Space, Qt::Key_Space, Qt::Key_Backspace})
        crafter.pressKey(key);
    EXPECT_TRUE(crafter.offers("A04 ×8"));
    EXPECT_EQ(crafter.quantity("A04"), 8) << "that was a mistake";
    crafter.pressKey(Qt::Key_Space);
    EXPECT_TRUE(crafter.willHave("A04", 0));

    crafter.restart();
    EXPECT_FALSE(crafter.task().timerStartedAt) << "the user had a break";
    crafter.openTask();
    EXPECT_TRUE(crafter.offers("A04 ×8, Done"));
    EXPECT_TRUE(crafter.offers("Take back")) << "the same colour is chosen";

    crafter.pressKey(Qt::Key_Right);
    crafter.pressKey(Qt::Key_Space);
    EXPECT_TRUE(crafter.willTell("B03: you need 4 and have 1"));
    // StockStep::by adds to the count: 1 + 9 = 10, of which B03 takes 4, so 6 remain.
    await(crafter.shared<BeadStock>().change(bookStock, QList{StockStep{*crafter.bead("B03").id, StockStep::by, 9}},
                                             StockChange()));
    crafter.pressKey(Qt::Key_Space);
    EXPECT_TRUE(crafter.willHave("B03", 6));

    EXPECT_TRUE(QTest::qWaitFor([&] { return crafter.control("Finish task")->isEnabled(); }));
    crafter.press("Finish task");
    crafter.answer("Finish task");
    EXPECT_TRUE(QTest::qWaitFor([&] { return crafter.task().status == BeadTaskStatus::done; }));

    EXPECT_TRUE(crafter.hides("Finish task"));
    const auto showsAllBeads = [&] {
        // In RGB32 a pixel has four bytes and full alpha, so it compares with the 0xFF constants,
        // and the size in bytes divided by 4 is the number of pixels.
        const QImage seen = crafter.picture().convertToFormat(QImage::Format_RGB32);
        const auto *pixels = reinterpret_cast<const QRgb *>(seen.constBits());
        return std::ranges::all_of(QList<QRgb>{0xFFFAF5CD, 0xFFFFF830, 0xFF33AA44}, [&](QRgb color) {
            return std::count(pixels, pixels + seen.sizeInBytes() / 4, color) > 20000; // more than its button has
        });
    };
    EXPECT_TRUE(QTest::qWaitFor(showsAllBeads)) << "what is finished no longer fades";
    crafter.pressKey(Qt::Key_Backspace);
    // Nothing is to happen, so a fixed time has to pass. Had Backspace taken B03 back, the stock
    // would be 10.
    QTest::qWait(100);
    EXPECT_EQ(crafter.quantity("B03"), 6) << "whoever looks at a finished task changes nothing";

    const BeadTaskSummary task = crafter.task();
    EXPECT_EQ(task.completedColors, 3);
    EXPECT_EQ(task.completedBeads, 24);
    EXPECT_FALSE(task.timerStartedAt);
    EXPECT_TRUE(crafter.agreesWithLedger());
    // A04 was marked by mistake and then marked again, yet the log entries of a colour must add up
    // to just what it took, here -8.
    const auto ledgerOf = [](Connection &connection, const QString &line) {
        return connection.value("SELECT SUM(change) FROM bead_stock_logs WHERE ref_id = ?", {line}).toInt();
    };
    for (const BeadTaskColor &color : await(crafter.shared<BeadTasks>().read(beadTaskColors, task.id))) {
        EXPECT_TRUE(color.isCompleted);
        EXPECT_EQ(color.stockDeducted, color.requiredCount);
        EXPECT_EQ(-color.stockDeducted, await(crafter.shared<BeadTasks>().read(+ledgerOf, color.id)));
    }
}

TEST(BeadViewer, LeadsToAPhotoOfAPublishedWorkAlsoWithoutAStock)
{
    Crafter crafter({});
    // The address at the end must carry the ID 42 and the name of the source, Tabby, not the
    // task's title Cat.
    await(crafter.shared<BeadTasks>().change(+[](Connection &connection) {
        connection.execute("UPDATE bead_tasks SET source_artwork_cloud_id = 42, source_artwork_name = 'Tabby'");
    }));
    crafter.openTask();
    for (int color = 0; color < 3; ++color) {
        crafter.pressKey(Qt::Key_Right);
        crafter.pressKey(Qt::Key_Space);
    }
    EXPECT_TRUE(QTest::qWaitFor([&] { return crafter.control("Finish task")->isEnabled(); }));
    crafter.press("Finish task");
    crafter.answer("Finish task");
    crafter.answer("📸 Share a photo");
    EXPECT_TRUE(crafter.comesTo("/artworks/42/homework?taskId=cat&title=Tabby"));
}

TEST(BeadViewer, AsksForTheBrandOfATaskThatHasNone)
{
    Crafter crafter({{"A01", 20}});
    await(crafter.shared<BeadTasks>().change(+[](Connection &connection) {
        connection.execute("UPDATE bead_tasks SET brand_key = '', brand_name = ''");
        connection.execute("UPDATE bead_task_colors SET color_code = 'FFF830' WHERE color_code = 'A04'");
    }));
    crafter.openTask();
    crafter.click("A01 ×12");
    // Space asks for the colour system first; after the answer the same marking goes through
    // without a second press: 20 - 12 = 8.
    crafter.pressKey(Qt::Key_Space);
    crafter.answer("221 colours");
    EXPECT_TRUE(crafter.willHave("A01", 8));
    EXPECT_EQ(crafter.task().brandName, "MARD");
}

TEST(BeadViewer, TellsThatADamagedTaskCannotBeShown)
{
    Crafter crafter({});
    // The damages build on each other, so the third sets the size right again and leaves the empty
    // pixels as the only thing wrong.
    for (const char *damage :
         {"width = -5", "width = 2000000000, height = 2000000000", "width = 6, height = 4, pixels_json = ''"}) {
        await(crafter.shared<BeadTasks>().change(
            +[](Connection &connection, const QString &damage) {
                connection.execute("UPDATE bead_tasks SET " + damage);
            },
            QString(damage)));
        crafter.open("/tools/beads?taskId=cat");
        EXPECT_TRUE(crafter.shows("This couldn't be opened")) << damage;
        crafter.open("/home");
    }
}

TEST(BeadViewer, CountsTheTimeOnlyWhileTheUserSeesTheTask)
{
    Crafter crafter({});
    // A start time in the store means that the timer runs; it is gone when the timer stands still.
    const auto willRun = [&](bool runs) {
        return QTest::qWaitFor([&] { return crafter.task().timerStartedAt.has_value() == runs; });
    };
    crafter.openTask();
    EXPECT_TRUE(willRun(true));
    crafter.setInFront(false);
    EXPECT_TRUE(willRun(false));
    crafter.setInFront(true);
    EXPECT_TRUE(willRun(true));
    crafter.shared<Router>().push("about");
    EXPECT_TRUE(willRun(false)) << "another page lies above";
    crafter.shared<Router>().back();
    EXPECT_TRUE(willRun(true));

    crafter.press("Pause the timer");
    EXPECT_TRUE(willRun(false));
    crafter.setInFront(false);
    crafter.setInFront(true);
    // The timer already stands still, so willRun(false) would succeed at once. The wait gives a
    // wrong restart time to reach the store.
    QTest::qWait(100);
    EXPECT_TRUE(willRun(false)) << "the user has stopped it";
    crafter.press("Start the timer");
    EXPECT_TRUE(willRun(true));
    crafter.shared<Router>().back();
    EXPECT_TRUE(willRun(false));

    const qint64 worked = crafter.task().workSeconds;
    // Pretends that the timer was started ten minutes ago (600'000 ms). The restart has to clear
    // the start time and add none of it to the work.
    const auto leaveRunning = [](Connection &connection) {
        connection.execute("UPDATE bead_tasks SET timer_started_at = ?",
                           {QDateTime::currentMSecsSinceEpoch() - 600'000});
    };
    await(crafter.shared<BeadTasks>().change(+leaveRunning)); // as a program that was killed does
    crafter.restart();
    EXPECT_TRUE(willRun(false));
    EXPECT_EQ(crafter.task().workSeconds, worked);
}

TEST(BeadViewer, NoticesWhenTheUserHasGoneToBed)
{
    Crafter crafter({});
    crafter.openTask();
    crafter.click("A01 ×12"); // the pointer stays there
    UserPresence user;
    user.setPatience(1200);
    EXPECT_TRUE(user.isHere());
    EXPECT_TRUE(QTest::qWaitFor([&] { return !user.isHere(); })) << "the ticking clock keeps him awake";
    bool isBack = false;
    // No wait follows the key press, so the signal has to be emitted while the key is handled.
    QObject::connect(&user, &UserPresence::changed, [&] { isBack = user.isHere(); });
    crafter.pressKey(Qt::Key_Right);
    EXPECT_TRUE(isBack);
}

namespace {

// The name serves as ID too, so tests can address Rose in the database. One cell is set, which the
// viewer lists as "R1 ×1".
void storePattern(const TestProgram &program, const QString &name, const QString &color)
{
    PatternDocument document{.id = name, .name = name, .width = 4, .height = 4, .colors = {{color, "#FF0000"}}};
    document.frames += PatternFrame{.id = name, .layers = {{.id = name}}};
    document.frames[0].layers[0].pixels.set(0, 0, color);
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    await(program.shared<DocumentLibrary>().save(document));
}

BoardView *boardIn(QQuickItem &view)
{
    // Goes depth first through the child items; nullptr means that no board lies below view.
    if (auto *board = qobject_cast<BoardView *>(&view))
        return board;
    for (QQuickItem *item : view.childItems()) {
        if (BoardView *board = boardIn(*item))
            return board;
    }
    return nullptr;
}

} // namespace

TEST(BeadViewer, ComesBackWhereTheUserWasOnTheBoard)
{
    Crafter crafter({});
    crafter.openTask();
    // Looked up anew on each use, because the program is restarted halfway and an old pointer must
    // not be kept.
    const auto board = [&] { return boardIn(*crafter.window().contentItem()); };
    const auto pressCell = [&](int x, int y) {
        // Aims at the middle of a cell, hence the 0.5: with a side of 100, cell (2, 1) is hit 250
        // right of and 150 below the origin.
        const QPointF place = board()->origin() + QPointF(x + 0.5, y + 0.5) * board()->cellSide();
        QTest::mouseClick(&crafter.window(), Qt::LeftButton, {}, board()->mapToScene(place).toPoint());
    };
    const double whole = board()->cellSide();
    crafter.pressKey(Qt::Key_Plus);
    pressCell(2, 1);
    EXPECT_TRUE(crafter.shows("(3, 2)")) << "people count from one";
    const double cellSide = board()->cellSide();
    const QPointF origin = board()->origin();
    EXPECT_GT(cellSide, whole);

    crafter.restart();
    crafter.openTask();
    EXPECT_TRUE(crafter.shows("(3, 2)"));
    EXPECT_EQ(board()->cellSide(), cellSide);
    EXPECT_LT((board()->origin() - origin).manhattanLength(), 0.01);

    for (const auto modifiers : {Qt::KeyboardModifiers(), Qt::KeyboardModifiers(Qt::AltModifier)}) {
        crafter.press("Full screen");
        EXPECT_TRUE(crafter.hides("Cat"));
        // Escape the first time, Alt+Left the second. The title Cat comes back only if the page
        // itself was not left.
        QTest::keyClick(&crafter.window(), modifiers ? Qt::Key_Left : Qt::Key_Escape, modifiers);
        EXPECT_TRUE(crafter.shows("Cat")) << "one way back leads out of full screen only";
    }
    crafter.pressKey(Qt::Key_0);
    EXPECT_TRUE(QTest::qWaitFor([&] { return board()->cellSide() == whole; }));
    crafter.pressKey(Qt::Key_F11);
    const double switcher = crafter.control("Next colour")->mapToScene({}).y();
    // The board has four rows, so this is the lower edge of the last one; it has to end above the
    // colour switcher.
    EXPECT_TRUE(QTest::qWaitFor([&] { return board()->origin().y() + 4 * board()->cellSide() < switcher; }))
        << "it covers the last beads";
}

TEST(BeadViewer, TheTabKeyLeadsBackToTheBoard)
{
    Crafter crafter({});
    crafter.openTask();
    const QQuickItem *board = boardIn(*crafter.window().contentItem());
    EXPECT_EQ(crafter.window().activeFocusItem(), board);
    const QImage before = crafter.picture();
    int stops = 0;
    // Counts the other stops of the focus before it returns to the board. The limit of 50 ends the
    // loop if it never does, and at least one stop proves that Tab has left the board.
    do {
        crafter.pressKey(Qt::Key_Tab);
    } while (crafter.window().activeFocusItem() != board && ++stops < 50);
    EXPECT_TRUE(stops > 0 && stops < 50);
    EXPECT_NE(crafter.picture(), before) << "nobody sees that it has the keyboard";
}

TEST(BeadViewer, TheBoardTriesTheColoursThatTheUserMixes)
{
    Crafter crafter({});
    crafter.openTask();
    const auto settings = [&] {
        return readViewerSettings(crafter.shared<Preferences>().text("bead_viewer_screen_state_v1").value_or(""));
    };
    const auto hasGround = [&](QRgb color) {
        return QTest::qWaitFor([&] { return crafter.picture().pixel(40, 200) == color; });
    };
    crafter.press("Display settings");
    crafter.answer("Style");
    // Cancel comes first, while no colour is stored: the board shows cyan as a trial and must then
    // fall back to its former ground. Only OK stores the choice.
    for (const bool isTaken : {false, true}) {
        crafter.answer("Your own colour");
        crafter.answer("Cyan");
        EXPECT_TRUE(hasGround(0xFF00FFFF));
        crafter.answer(isTaken ? "OK" : "Cancel");
        EXPECT_TRUE(hasGround(isTaken ? 0xFF00FFFF : 0xFFF8FAFC));
        EXPECT_EQ(settings().isBackgroundChosen, isTaken) << "else it follows the theme";
    }
    crafter.answer("Guides");
    crafter.answer("Add a vertical guide");
    crafter.answer("Vertical guide at 3");
    crafter.answer("Red");
    // value(0) gives a default guide while the list is still empty, so the wait can't read past
    // its end.
    EXPECT_TRUE(QTest::qWaitFor([&] { return settings().verticalGuides.value(0).color == 0xFFFF0000; }));
}

TEST(BeadViewer, HandlesOfGuidesLeaveWithTheirPartOfTheBoard)
{
    Crafter crafter({});
    crafter.openTask();
    crafter.press("Display settings");
    crafter.answer("Guides");
    crafter.answer("Add a horizontal guide");
    crafter.answer("Add a vertical guide");
    crafter.answer("Close");
    EXPECT_TRUE(crafter.offers("Horizontal guide at 2"));

    BoardView &board = *boardIn(*crafter.window().contentItem());
    const QPointF middle = board.mapToScene(board.boundingRect().center());
    // Pulls the board along from its middle, so way is how far the picture shifts.
    const auto drag = [&](QPointF way) {
        QTest::mousePress(&crafter.window(), Qt::LeftButton, {}, middle.toPoint());
        QTest::mouseMove(&crafter.window(), (middle + way).toPoint());
        QTest::mouseRelease(&crafter.window(), Qt::LeftButton, {}, (middle + way).toPoint());
    };
    const auto isOffered = [&](const char *handle) { return !crafter.controlsNamed(handle).isEmpty(); };
    // The horizontal one comes to lie over the bar above, below the arrow.
    const QQuickItem &back = *crafter.control("Back");
    // The guide at 2 of 4 rows lies about in the middle, so this shift brings it to the height of
    // the arrow. Moving straight up leaves the vertical one in view.
    drag({0, back.mapToScene(back.boundingRect().center()).y() - middle.y()});
    EXPECT_TRUE(QTest::qWaitFor([&] { return !isOffered("Horizontal guide at 2"); }));
    EXPECT_TRUE(isOffered("Vertical guide at 3"));
    drag({-board.width(), 0});
    EXPECT_TRUE(QTest::qWaitFor([&] { return !isOffered("Vertical guide at 3"); }));
    // The click must reach the arrow, not a handle that lies there unseen.
    crafter.click(back);
    EXPECT_TRUE(crafter.comesTo("/beads"));
}

TEST(BeadViewer, LeavesItsSettingsOpenAfterEnter)
{
    Crafter crafter({});
    crafter.openTask();
    crafter.press("Display settings");
    ASSERT_TRUE(crafter.shows("Your own spacing"));
    // The class is private to Qt Quick, so it is asked for by name. Forty tabs are the limit if no
    // text field takes the focus.
    for (int i = 0; i < 40 && !crafter.window().activeFocusItem()->inherits("QQuickTextInput"); ++i)
        crafter.pressKey(Qt::Key_Tab);
    const auto enter = [&](const QString &number) {
        QTest::keySequence(&crafter.window(), QKeySequence::SelectAll);
        crafter.type(number);
        crafter.pressKey(Qt::Key_Return);
    };
    enter("999");
    EXPECT_TRUE(crafter.shows("Enter a number from 1 to 200"));
    enter("7");
    EXPECT_TRUE(crafter.hides("Enter a number from 1 to 200"));
    EXPECT_TRUE(crafter.shows("Your own spacing"));
}

TEST(BeadViewer, ShowsAPublishedWorkWithoutForgettingTheLastPattern)
{
    TestProgram program({900, 700});
    storePattern(program, "Rose", "R1");
    program.open("/tools/beads");
    EXPECT_TRUE(program.offers("R1 ×1"));
    const Account &mei = program.server.accounts.add("mei", "secret");
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    const qint64 id = program.server.artworks.add(mei, "Dots", {"r.", ".r"}).summary["id"].toInteger();
    program.open("/tools/beads/" + QString::number(id));
    EXPECT_TRUE(program.shows("2 × 2"));
    // Without an ID the page shows the last pattern; the work seen in between must not have taken
    // Rose's place.
    program.open("/tools/beads");
    EXPECT_TRUE(program.offers("R1 ×1"));
}

TEST(BeadViewer, PaysForNoWorkUnasked)
{
    TestProgram program({900, 700});
    const Account &mei = program.server.accounts.add("mei", "secret");
    const Account &ana = program.server.accounts.add("ana", "secret");
    standin::Artworks::Work &work = program.server.artworks.add(mei, "Dots", {"r.", ".r"});
    work.summary["download_price"] = 5;
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login("ana", "secret")));
    const qint64 before = ana.credits();
    // With a size of 0 the page reports the missing pattern and names no price. The real size is
    // kept here and put back for the second try.
    const QJsonValue size = work.summary["file_size"];
    work.summary["file_size"] = 0;
    program.open("/tools/beads/" + QString::number(work.id()));
    EXPECT_TRUE(program.shows("This artwork comes without its pattern."));
    work.summary["file_size"] = size;
    program.press("Try again");
    program.answer("Cancel");
    EXPECT_TRUE(program.shows("It costs 5 credits. You only pay once for each artwork."));
    EXPECT_EQ(ana.credits(), before);

    program.press("Try again");
    EXPECT_TRUE(program.offers("Get it for 5 credits"));
    // The answer takes 200 ms and the user leaves meanwhile; waiting 400 ms gives a late one time
    // to arrive, and still nothing may be paid.
    program.server.disturb(QString("/api/artwork/%1").arg(work.id()), {.delay = std::chrono::milliseconds(200)});
    program.answer("Get it for 5 credits");
    program.shared<Router>().back();
    QTest::qWait(400);
    EXPECT_EQ(ana.credits(), before) << "nobody waits for it any more";

    program.open("/tools/beads/" + QString::number(work.id()));
    program.answer("Get it for 5 credits");
    EXPECT_TRUE(program.shows("2 × 2"));
    EXPECT_EQ(ana.credits(), before - 5);
    const auto &shown = program.shared<AuthNotifier>().state().creditBalance;
    EXPECT_TRUE(QTest::qWaitFor([&] { return shown == before - 5; }));
}

TEST(BeadViewer, ComesBackToThePatternThatWasShownLast)
{
    TestProgram program({900, 700});
    const auto rename = [&](const QString &from, const QString &to) {
        // The statement comes as an argument, since a lambda that captures something could not
        // become a function pointer.
        const auto work = [](Connection &connection, const QString &change) { connection.execute(change); };
        await(program.shared<BeadTasks>().change(+work, "ALTER TABLE " + from + " RENAME TO " + to));
    };
    // Reading fails as long as the table has another name; after the second rename it is empty but
    // whole.
    rename("documents", "unreadable");
    program.open("/tools/beads");
    EXPECT_TRUE(program.offers("Try again"));
    rename("unreadable", "documents");
    program.press("Try again");
    EXPECT_TRUE(program.shows("You have no patterns to look at yet"));
    storePattern(program, "Rose", "R1");
    EXPECT_TRUE(program.offers("R1 ×1")) << "there is no other";
    storePattern(program, "Lily", "L1");

    program.press("Choose a pattern");
    program.answer("Lily");
    program.press("L1 ×1");
    program.restart();
    program.open("/tools/beads");
    EXPECT_TRUE(program.offers("L1 ×1"));
    // Lily was shown last, also after the restart. When it is deleted, the open page has to turn
    // to Rose, the one pattern left.
    await(program.shared<DocumentLibrary>().change(deleteDocuments, QStringList{"Lily"}));
    EXPECT_TRUE(program.offers("R1 ×1")) << "the other is gone";

    storePattern(program, "Iris", "I1");
    // Rose alone is damaged. The page has to report that instead of turning silently to Iris, and
    // still let the user choose.
    await(program.shared<DocumentLibrary>().change(
        +[](Connection &connection) { connection.execute("UPDATE documents SET width = -5 WHERE id = 'Rose'"); }));
    program.open("/home");
    program.open("/tools/beads");
    EXPECT_TRUE(program.shows("This couldn't be opened")) << "it is damaged";
    program.press("Choose a pattern");
    program.answer("Iris");
    EXPECT_TRUE(program.offers("I1 ×1"));

    // A task that doesn't exist must not replace Iris as the remembered pattern.
    program.open("/tools/beads?taskId=gone");
    EXPECT_TRUE(program.shows("This bead task is gone"));
    program.open("/tools/beads");
    EXPECT_TRUE(program.offers("I1 ×1"));
}
