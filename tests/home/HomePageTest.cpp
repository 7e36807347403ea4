/*
 * Drives the home page of a running program through its window and compares the words and places
 * found on it with what the stored patterns should give. A test builds a HomeProgram in the window
 * size it needs, stores patterns with an age in minutes, then presses keys or controls. The age
 * decides the order of the cards, so most expectations here follow from the numbers given to
 * store. The page catches up with a change in its own time, which is why conditions without a
 * ready check are polled with qWaitFor.
 */
#include "home/HomeTest.h"

#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "store/database/Database.h"

// Filters and does not sort: the words that are wanted stay in the order in which the page gave
// them, so comparing the result with a list also checks the order of the cards. A name that stands
// twice on the page stays twice and makes the comparison fail.
static QStringList sorted(QStringList words, const QStringList &wanted)
{
    words.removeIf([&](const QString &word) { return !wanted.contains(word); });
    return words;
}

TEST(HomePage, LeadsANewUserToTheFirstPattern)
{
    HomeProgram program({1440, 800});
    ASSERT_TRUE(program.shows("Let's make your first pattern"));
    EXPECT_TRUE(program.hides("Start something new")) << "these ways stand there already";

    program.press("New canvas");
    EXPECT_TRUE(program.comesTo("/create-canvas"));

    // The page below is built anew meanwhile.
    program.shared<LanguageController>().switchLanguage("zh");
    // Switching there and back leaves the texts in English, which the later lookups by label need.
    program.shared<LanguageController>().switchLanguage("en");
    program.shared<Router>().goHome();
    QImage photo(40, 40, QImage::Format_RGB32);
    photo.fill(Qt::red);
    photo.save(program.profile().filePath("photo.png"));
    // The answer must be in place before the presses below, since choosing a photo asks
    // FileDialogs for a file; the lambda hands over the picture saved just above.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) {
        return QStringList(program.profile().filePath("photo.png"));
    };
    ASSERT_TRUE(program.shows("Photo to pattern"));
    program.press("Photo to pattern");
    program.press("Quick conversion");
    // One page on the router's stack means that a page has opened above the home page.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<Router>().pages()->depth() == 1; })) << "no page to crop";
}

TEST(HomePage, StaysWhereItIsInAnotherLanguage)
{
    HomeProgram program({1280, 800});
    program.press("Community");
    ASSERT_TRUE(program.offers("Following"));
    program.shared<LanguageController>().switchLanguage("zh");
    program.shared<LanguageController>().switchLanguage("en");
    EXPECT_TRUE(program.offers("Following"));
}

TEST(HomePage, FindsPatternsWhileOneWrites)
{
    HomeProgram program({1280, 800});
    for (const QString name : {"Rose", "Red fox"})
        program.store(name);
    program.store("Tree", 0, "cloud"); // its content is still on the server
    ASSERT_TRUE(program.shows("Tree"));

    program.clickText("Search patterns");
    // Polls because the list follows the typing with a delay. The names must match in order too:
    // after Escape, Tree comes first because it was stored last.
    const auto willFind = [&](const QStringList &names) {
        return QTest::qWaitFor([&] { return sorted(program.words(), {"Rose", "Red fox", "Tree"}) == names; });
    };
    QTest::keyClick(&program.window(), Qt::Key_R);
    QTest::keyClick(&program.window(), Qt::Key_O);
    // "ro" occurs in Rose only: Tree has an r without an o after it, and Red fox has neither. The
    // x then makes it "rox", which fits none of the three.
    EXPECT_TRUE(willFind({"Rose"}));
    QTest::keyClick(&program.window(), Qt::Key_X);
    EXPECT_TRUE(willFind({}));
    EXPECT_TRUE(program.shows("Nothing found for “rox”"));
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    EXPECT_TRUE(willFind({"Tree", "Red fox", "Rose"}));
}

TEST(HomePage, ShowsWhatItFoundWhereverTheReaderWas)
{
    HomeProgram program({1280, 800});
    // The cats are 10 to 69 minutes old and Rose is 5, so Rose is the first card and Cat 69 the
    // last. The End key thus takes Rose out of view, and the search for "r", which no cat
    // contains, has to bring it back.
    for (int number = 10; number < 70; ++number)
        program.store("Cat " + QString::number(number), number);
    program.store("Rose", 5);
    ASSERT_TRUE(program.shows("Rose"));
    QTest::keyClick(&program.window(), Qt::Key_End);
    ASSERT_TRUE(program.shows("Cat 69") && program.hides("Rose"));
    program.clickText("Search patterns");
    QTest::keyClick(&program.window(), Qt::Key_R);
    ASSERT_TRUE(program.shows("Rose"));
    // Being shown does not tell where, so the place is polled as well: the only match must lie in
    // the upper 300 of the 800 pixels, not where the reader had scrolled to.
    EXPECT_TRUE(QTest::qWaitFor([&] {
        const double y = program.control("Rose")->mapToScene({0, 0}).y();
        return y > 0 && y < 300;
    })) << program.control("Rose")->mapToScene({0, 0}).y();
}

TEST(HomePage, ShowsTheNewestPatternFirstAndOpensIt)
{
    HomeProgram program({1280, 800});
    // Stored in another order than expected: with ages 2, 1 and 3 the page must show Cat, Rose,
    // Tree, which neither the order of saving nor its reverse would give.
    for (const auto &[name, age] : {std::pair("Rose", 2), {"Cat", 1}, {"Tree", 3}})
        program.store(name, age);
    EXPECT_TRUE(program.shows("Tree"));
    EXPECT_EQ(sorted(program.words(), {"Rose", "Cat", "Tree"}), QStringList({"Cat", "Rose", "Tree"}));
    program.click("Rose");
    EXPECT_TRUE(program.comesTo("/editor/doc/Rose"));
}

TEST(HomePage, StaysWhereTheReaderIsWhenAPatternIsSaved)
{
    HomeProgram program({1280, 800});
    // Ages run from 1 to 60 minutes, so "0" is the newest card and "59" the oldest.
    for (int number = 0; number < 60; ++number)
        program.store(QString::number(number), 1 + number);
    ASSERT_TRUE(program.shows("0"));
    for (int page = 0; page < 3; ++page)
        QTest::keyClick(&program.window(), Qt::Key_PageDown);
    ASSERT_TRUE(program.shows("30") && program.hides("0"));

    // Kept as a pointer so that the comparison below also notices when the card was built anew
    // instead of staying.
    const QQuickItem *card = program.control("30");
    const QPointF place = card->mapToScene({});
    // The name is the id, so this saves the existing "31" again with age 0. It moves from behind
    // "30" to the front, before "0" with its age of 1, and one more card now lies above the
    // reader. Only y is compared afterwards, as "30" may move sideways in its row.
    program.store("31");
    ASSERT_TRUE(program.hides("31")) << "it is the first one now";
    EXPECT_EQ(program.control("30"), card);
    EXPECT_EQ(card->mapToScene({}).y(), place.y());
    QTest::keyClick(&program.window(), Qt::Key_Home);
    EXPECT_TRUE(program.shows("31"));
}

TEST(HomePage, ShowsItsLastPatternAboveTheTabBar)
{
    HomeProgram program({360, 700});
    for (int number = 10; number < 30; ++number)
        program.store("Cat " + QString::number(number), number);
    for (const char *location : {"/home", "/projects"}) {
        program.open(location);
        ASSERT_TRUE(program.shows("Cat 10"));
        const double bar = program.control("Bead tasks")->mapToScene({0, 0}).y();
        // End is pressed again at each poll, so a list that grows after the first press is still
        // followed to its end. Cat 29 is the oldest of the 20 and its lower edge must lie above
        // the upper edge of the tab bar.
        EXPECT_TRUE(QTest::qWaitFor([&] {
            QTest::keyClick(&program.window(), Qt::Key_End);
            const QQuickItem *card = program.control("Cat 29");
            const double end = card->mapToScene({0, card->height()}).y();
            return end > 0 && end < bar;
        })) << location;
    }
}

TEST(HomePage, HasRoomBesideThePatternsOnlyInALargeWindow)
{
    HomeProgram program({1308, 800});
    program.store("Rose");
    ASSERT_TRUE(program.shows("Rose"));
    // 1308 is the smallest width with the panel, as 1307 lacks it; 1308 by 500 shows that the
    // height counts too. One window is resized throughout, so the panel has to come and go while
    // the page is open.
    const struct {
        QSize window;
        bool hasSidePanel;
    } cases[] = {{{1308, 800}, true}, {{1307, 800}, false}, {{1308, 500}, false}, {{360, 640}, false}};
    for (const auto &[window, hasSidePanel] : cases) {
        program.window().resize(window);
        const QString panel = "Start something new";
        EXPECT_TRUE(hasSidePanel ? program.shows(panel) : program.hides(panel))
            << window.width() << " x " << window.height();
        EXPECT_TRUE(program.shows("Words to pattern")) << "the ways to a pattern are there in any window";
        EXPECT_TRUE(program.controlsNamed("Read a pattern sheet").isEmpty()) << "nothing here can do that yet";
    }
}

TEST(HomePage, KeepsTheLatestWorkBesideTheCommunity)
{
    HomeProgram program({1440, 900});
    program.press("Community");
    EXPECT_TRUE(program.shows("Your patterns will live here"));
    EXPECT_TRUE(program.shows("Nothing on the pegboard now"));

    // Cat is 5, Rose 70 and Tree 200 minutes old. Just the two latest have room here, so Tree must
    // be missing; the 9 × 8 is the size that store gives its patterns.
    for (const auto &[name, minutes] : {std::pair("Rose", 70), {"Cat", 5}, {"Tree", 200}})
        program.store(name, minutes);
    ASSERT_TRUE(program.shows("9 × 8 · 5 min ago"));
    EXPECT_EQ(sorted(program.words(), {"Rose", "Cat", "Tree"}), QStringList({"Cat", "Rose"}));

    // Finished has the latest updated_at but is done, so Present, the later of the other two, must
    // be the one to continue. With 205 of 1000 beads it stands at 20.5 percent, shown as 21.
    await(program.shared<Database>().run([](Connection &connection) {
        for (const auto &[title, status, updated] :
             {std::tuple("Old", "doing", 1), {"Present", "todo", 2}, {"Finished", "done", 3}})
            connection.execute("INSERT INTO bead_tasks (id, title, status, source_snapshot_at, width, height, "
                               "created_at, updated_at, total_beads, completed_beads)"
                               " VALUES (?, ?, ?, 0, 9, 9, 0, ?, 1000, 205)",
                               {title, title, status, updated});
    }));
    program.open("/home");
    EXPECT_TRUE(program.shows("Beads placed · 21%"));
    EXPECT_TRUE(program.shows("Present"));
    EXPECT_TRUE(program.shows("2"));
    program.press("Continue");
    EXPECT_TRUE(program.comesTo("/tools/beads?taskId=Present"));
}

TEST(HomePage, CountsWhatTheUserHasNotRead)
{
    HomeProgram program({1280, 800});
    auto &auth = program.shared<AuthNotifier>();
    // Set before anyone signs in, so the number is known and yet must not be shown. 120 is above
    // 99 and therefore appears as "99+" after the sign-in.
    auth.change([](AuthState &state) { state.unreadCount = 120; });
    EXPECT_FALSE(program.words().contains("99+")) << "nobody is signed in";
    program.signIn();
    EXPECT_TRUE(program.shows("99+"));
    auth.change([](AuthState &state) { state.unreadCount = 0; });
    EXPECT_TRUE(program.hides("99+"));
}
