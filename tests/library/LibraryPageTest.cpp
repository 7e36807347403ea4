/*
 * Tests the library page in a running program: search, folders, selection, filters, the way to the
 * published works and the scrolling title. TestLibrary saves its works first and then opens the
 * page, so a test starts with Rose and Tree at the top and Cat in Pets. Later changes go through
 * the same DocumentLibrary while the page is open, and the page must follow them by itself. The
 * folder and the order last used live in Preferences and outlast the page.
 */
#include "library/actions/LibraryProgram.h"

#include "components/pictures/PictureView.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "editor/document/NewDocument.h"
#include "store/database/Database.h"

namespace {

/// A library with two works at the top, one of them finished, and a third in a folder.
class TestLibrary : public LibraryProgram {
public:
    // The folder is saved before Cat, whose category names its id. The seconds 3000, 2000 and 1000
    // make Rose the latest work and Cat the oldest.
    TestLibrary()
        : LibraryProgram({1280, 800})
    {
        await(shared<Database>().run([](Connection &connection) {
            saveFolder(connection, {"pets", "Pets", "label", 0, {}});
        }));
        add("Rose", "", 3000, DesignStage::done);
        add("Tree", "", 2000, DesignStage::draft);
        add("Cat", "pets", 1000, DesignStage::draft);
        open("/projects");
        EXPECT_TRUE(shows("Tree"));
    }

    // The name is also the id, so adding a known name again does not make a second work: it moves
    // the old one to the given folder, time and stage. Several tests below rely on this.
    void add(const QString &name, const QString &folder, int second, DesignStage stage)
    {
        PatternDocument document = newDocument(name, {9, 9}, {{"R1", "#FF0000"}}, shared<LanguageController>());
        document.id = name;
        document.category = folder;
        document.updatedAt = QDateTime::fromSecsSinceEpoch(second);
        document.designStage = stage;
        document.beadBrandKey = "mard"; // the user's, or he would be asked
        document.frames.first().layers.first().pixels.set(0, 0, "R1");
        document.thumbnail = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR42mNgAAAA"
                             "AgAB5Sfe/AAAAABJRU5ErkJggg=="; // a black dot
        await(shared<DocumentLibrary>().save(document));
    }

    // Opens the search by its shortcut and types letter by letter, as a user would. Only Latin-1
    // letters can be typed this way.
    void search(const QString &text)
    {
        QTest::keySequence(&window(), QKeySequence::Find);
        for (const QChar letter : text)
            QTest::keyClick(&window(), letter.toLatin1());
    }
};

/// Those that can be seen.
int picturesIn(const QQuickItem &item)
{
    // Counts the item itself as 0 or 1 before its children. An item inside a hidden one is not
    // visible either, so hidden parts add nothing.
    int count = item.isVisible() && qobject_cast<const PictureView *>(&item);
    for (const QQuickItem *child : item.childItems())
        count += picturesIn(*child);
    return count;
}

} // namespace

TEST(LibraryPage, FindsAndOpensWorks)
{
    TestLibrary library;
    EXPECT_TRUE(library.hides("Cat")) << "it lies in a folder";

    library.search("ca");
    EXPECT_TRUE(library.shows("Cat"));
    EXPECT_TRUE(library.hides("Rose"));
    QTest::keyClick(&library.window(), Qt::Key_Escape);
    EXPECT_TRUE(library.shows("Rose")) << "Escape ends the search";

    library.click("Pets");
    EXPECT_TRUE(library.shows("Cat"));
    library.click("Cat");
    EXPECT_TRUE(library.comesTo("/editor/doc/Cat"));
}

TEST(LibraryPage, TellsWhatIsKnownOfAWorkThatIsOnlyInTheCloud)
{
    TestLibrary library;
    PatternDocument oak = newDocument("Oak", {29, 30}, {}, library.shared<LanguageController>());
    oak.docType = "cloud";
    // The pattern has no colors of its own here, so the 12 on the card can only come from this
    // count.
    oak.cloudColorCount = 12;
    await(library.shared<DocumentLibrary>().save(oak));
    EXPECT_TRUE(library.shows("29×30 · 12 colours"));
    EXPECT_TRUE(library.shows("In the cloud"));
}

TEST(LibraryPage, StartsInTheFolderAndOrderOfLastTime)
{
    TestLibrary library;
    library.click("Pets");
    EXPECT_EQ(library.shared<Preferences>().text("library_last_folder_id"), "pets");
    library.click("Library");
    // The page is at the top now, so the stale folder is written behind its back; it is read when
    // the page is made anew.
    library.shared<Preferences>().store("library_last_folder_id", "deleted meanwhile");
    library.shared<Preferences>().store("library_sort_mode", "nameAsc");

    library.shared<LanguageController>().switchLanguage("zh"); // makes the page anew
    library.shared<LanguageController>().switchLanguage("en");
    EXPECT_TRUE(library.shows("Rose")) << "a folder that is gone leads to the top";
    // The useless id must also be forgotten, not just passed over.
    EXPECT_EQ(library.shared<Preferences>().text("library_last_folder_id"), std::nullopt);
    EXPECT_TRUE(library.shows("Name"));
}

TEST(LibraryPage, FindsItsWayBetweenFolders)
{
    TestLibrary library;
    // Builds Pets / Cats / Kittens, three levels deep, so that two of them can vanish at once
    // later.
    const QString cats = library.addFolder("Cats", "pets");
    library.addFolder("Kittens", cats);
    library.click("Pets");
    QTest::mouseClick(&library.window(), Qt::RightButton, {}, library.control("Cats")->mapToScene({60, 60}).toPoint());
    EXPECT_TRUE(library.shows("Pets / Cats"));
    library.answer("Open");
    // The menu has to be gone before the next click, which would otherwise hit it and not the
    // card.
    ASSERT_TRUE(library.hides("Pets / Cats"));
    ASSERT_TRUE(library.shows("Kittens"));
    library.click("Kittens");
    // Deletes Cats with Kittens while Kittens is open. The page must climb to the nearest folder
    // that is left, Pets, and remember that one.
    await(library.shared<DocumentLibrary>().change(deleteFolderTree, cats));
    EXPECT_TRUE(library.shows("Cat")) << "it lies in the folder above";
    EXPECT_EQ(library.shared<Preferences>().text("library_last_folder_id"), "pets");

    QTest::keyClick(&library.window(), Qt::Key_Left, Qt::AltModifier);
    EXPECT_TRUE(library.shows("Rose")) << "outside of all folders";
    library.click("Pets");
    ASSERT_TRUE(library.shows("Cat"));
    // The back button of the mouse does the same as Alt+Left.
    QTest::mouseClick(&library.window(), Qt::BackButton, {}, {600, 400});
    EXPECT_TRUE(library.shows("Rose"));

    library.search("rose");
    EXPECT_TRUE(library.shows("Rose"));
    // Makes a folder inside Pets while a search for "rose" is on. The search has to give way, or
    // the new folder could not be seen.
    library.actions().createFolder("pets");
    library.write("birds");
    EXPECT_TRUE(library.shows("birds"));
    EXPECT_TRUE(library.hides("Rose"));
}

TEST(LibraryPage, ShowsOnAFolderWhatLiesInItNow)
{
    TestLibrary library;
    // Looks the card up anew at each call, as it may be replaced when its content changes.
    const auto pictures = [&] { return picturesIn(*library.control("Pets")); };
    EXPECT_TRUE(QTest::qWaitFor([&] { return pictures() == 1; }));
    // Tree moves in from the top and joins Cat, which makes two pictures. After both have moved
    // out, none may be left over.
    library.add("Tree", "pets", 5000, DesignStage::draft);
    EXPECT_TRUE(QTest::qWaitFor([&] { return pictures() == 2; }));
    library.add("Tree", "", 6000, DesignStage::draft);
    library.add("Cat", "", 7000, DesignStage::draft);
    EXPECT_TRUE(QTest::qWaitFor([&] { return pictures() == 0; }));
}

TEST(LibraryPage, ChoosesSeveralWorks)
{
    TestLibrary library;
    const auto chooseFrom = [&](const QString &card) {
        QTest::mouseClick(&library.window(), Qt::RightButton, {},
                          library.control(card)->mapToScene({60, 60}).toPoint());
        library.answer("Select several");
    };
    chooseFrom("Tree");
    EXPECT_TRUE(library.shows("1 selected"));
    library.click("Rose");
    EXPECT_TRUE(library.shows("2 selected"));
    library.click("Tree");
    EXPECT_TRUE(library.shows("1 selected"));
    // Selects Rose and Tree; the folder Pets is not counted.
    library.click("Select all");
    EXPECT_TRUE(library.shows("2 selected"));

    // Tree leaves the folder shown and so drops out of the selection, while Rose stays in it.
    library.add("Tree", "pets", 5000, DesignStage::draft); // as another program does
    EXPECT_TRUE(library.shows("1 selected")) << "the others stay chosen";
    library.click("Mark as finished");
    EXPECT_TRUE(library.hides("1 selected")) << "the choice has served";

    chooseFrom("Rose");
    QTest::keyClick(&library.window(), Qt::Key_Escape);
    EXPECT_TRUE(library.hides("1 selected"));
}

TEST(LibraryPage, LeadsToTheCommunityAndBack)
{
    TestLibrary library;
    library.click("Published");
    EXPECT_TRUE(library.shows("You need an account for this."));
    library.server.accounts.add("mei", "secret");
    ASSERT_TRUE(await(library.shared<AuthNotifier>().login("mei", "secret")));
    // Nothing is clicked after the login: the page has to notice it and replace the request for an
    // account.
    EXPECT_TRUE(library.shows("Your published artworks will appear here."));
    EXPECT_TRUE(library.hides("Rose"));
    QTest::keyClick(&library.window(), Qt::Key_Escape);
    EXPECT_TRUE(library.shows("Rose"));
}

TEST(LibraryPage, FiltersByTheColoursOfTheWorks)
{
    TestLibrary library;
    library.click("Filter");
    // Counts Cat too, although it lies in Pets: the three works share this one color.
    ASSERT_TRUE(library.offers("#FF0000 · 3"));
    // A work here has one color and one bead, so this range fits none of them.
    library.answer("33-64");
    library.answer("Apply");
    EXPECT_TRUE(library.shows("0 matches"));
    EXPECT_TRUE(library.hides("Rose"));

    library.click("Filter");
    // Takes the range away first; together with the color it would still match nothing.
    library.answer("Reset");
    library.answer("#FF0000 · 3");
    library.answer("Apply");
    EXPECT_TRUE(library.shows("Rose"));
    EXPECT_TRUE(library.shows("1 match")) << "the folder tells how many it has";
}

// So many rows come and go at once that the cards get other works instead of being built anew.
TEST(LibraryPage, ShowsTheRightWorksWhileOneTypes)
{
    TestLibrary library;
    // The time falls as the number grows, so "odd 1" is the latest, and even the last, at 9760,
    // comes before Rose at 3000. Odd and even alternate, so the search drops every second one.
    for (int number = 1; number <= 240; ++number)
        library.add((number % 2 ? "odd " : "even ") + QString::number(number), "", 10000 - number, DesignStage::done);
    // Takes the first three of these works in the order of the page, which shows both wrong cards
    // and a wrong order.
    const auto works = [&] {
        QStringList names = library.words();
        names.removeIf([](const QString &word) { return !word.startsWith("odd ") && !word.startsWith("even "); });
        return names.mid(0, 3);
    };
    ASSERT_TRUE(QTest::qWaitFor([&] { return works() == QStringList({"odd 1", "even 2", "odd 3"}); }));
    library.search("even");
    EXPECT_TRUE(QTest::qWaitFor([&] { return works() == QStringList({"even 2", "even 4", "even 6"}); }));
    QTest::keyClick(&library.window(), Qt::Key_Escape);
    EXPECT_TRUE(QTest::qWaitFor([&] { return works() == QStringList({"odd 1", "even 2", "odd 3"}); }));
}

TEST(LibraryPage, GivesTheRoomOfItsTitleToTheWorks)
{
    TestLibrary library;
    // With Rose these make 41 finished works, the number looked for below, and enough rows to
    // scroll.
    for (int number = 1; number <= 40; ++number)
        library.add("Flower " + QString::number(number), "", 1000 - number, DesignStage::done);
    ASSERT_TRUE(library.shows("Flower 1"));
    // Gives the place in the scene, not in the list, so that values from before and after
    // scrolling can be compared.
    const auto placeOf = [&](const QString &text) {
        for (const QQuickItem *item : library.texts()) {
            if (item->property("text") == text)
                return item->mapRectToScene(item->boundingRect());
        }
        return QRectF();
    };
    const qreal before = placeOf("Albums").y();
    QTest::keyClick(&library.window(), Qt::Key_End);
    EXPECT_LT(placeOf("Albums").y(), before - 40);
    QTest::keyClick(&library.window(), Qt::Key_PageUp);
    EXPECT_LT(placeOf("Albums").y(), before - 40) << "the title stays away until one is at the top";
    EXPECT_GE(placeOf("Albums").y(), 0);
    const QRectF search = placeOf("Search patterns and folders");
    // Once scrolled, title and search field share one line: their centers differ by less than
    // about 3 pixels, and the field begins to the right of the "Finished 41" tab.
    EXPECT_NEAR(search.center().y(), placeOf("Albums").center().y(), 3);
    EXPECT_GT(search.x(), placeOf("Finished 41").right());
    QTest::keyClick(&library.window(), Qt::Key_Home);
    EXPECT_EQ(placeOf("Albums").y(), before);
}
