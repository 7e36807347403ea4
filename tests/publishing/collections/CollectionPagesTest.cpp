/*
 * Covers the collection pages from the list of one's own collections to adding, arranging,
 * renaming and deleting. Changes are made on the pages or through the program's shared objects,
 * and pages that are already open have to follow both. The order of works is kept on the page
 * until it is saved, while taking works out reaches the server at once. Some tests falsify the
 * server's counts or break its connection, since the pages must neither rely on the one nor lose a
 * choice to the other.
 */
#include "api/collections/Collections.h"

#include "community/CommunityProgram.h"

namespace {

/// Mei has a collection of three works, and a fourth one.
class CollectionPagesTest : public testing::Test {
protected:
    qint64 publish(const QString &title) { return server.artworks.add(mei, title, {"r.", ".r"}).id(); }
    // Looked up on each call, so the tests see the server's present state. It needs at least one
    // collection.
    standin::Collections::Collection &collection() { return server.collections.collections.first(); }
    QString page() { return QString("/collections/%1").arg(collection().id); }
    QString path(const QString &rest = {}) { return QString("/api/collection/%1").arg(collection().id) + rest; }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 cat = publish("Cat");
    const qint64 dog = publish("Dog");
    const qint64 owl = publish("Owl");
    const qint64 fox = publish("Fox");
    const qint64 first = server.collections.add(mei, "Animals", {cat, dog, owl}).id;
};

} // namespace

TEST_F(CollectionPagesTest, AreFoundBelowTheAlbumsOfTheirOwner)
{
    server.collections.add(ana, "Flowers");
    CommunityProgram program(server, mei);
    program.open("/albums");
    EXPECT_TRUE(program.shows("My collections")) << "also without any album";
    EXPECT_TRUE(program.hides("Flowers"));
    program.press("Animals");
    EXPECT_TRUE(program.shows("Owl"));
    program.press("Back");
    // Goes past the page and straight to the program's shared object; the open list has to show
    // the new name without being loaded by hand.
    await(program.shared<::Collections>().update(first, "Pets", {}));
    EXPECT_TRUE(program.shows("Pets"));
    await(program.shared<::Collections>().removeWorks(first, {cat}));
    EXPECT_TRUE(program.shows("2 artworks"));
    await(program.shared<::Collections>().remove(first));
    // That was Mei's last collection, so the heading goes with it.
    EXPECT_TRUE(program.hides("My collections"));
}

TEST_F(CollectionPagesTest, ShowACollectionToOthers)
{
    collection().fields["description"] = "Soft ones";
    server.artworks.works.last().summary["status"] = 2; // the cat is private
    CommunityProgram program(server, ana);
    program.open(page() + "?public=1");
    EXPECT_TRUE(program.shows("Animals"));
    EXPECT_TRUE(program.shows("Soft ones"));
    // Three works are in it, but the private cat is neither shown nor counted for Ana.
    EXPECT_TRUE(program.shows("2 artworks"));
    EXPECT_TRUE(program.shows("Dog"));
    EXPECT_TRUE(program.controlsNamed("Add artworks").isEmpty());
    EXPECT_TRUE(program.controlsNamed("Edit collection").isEmpty());
    const auto asked = server.requestsTo("/api/user-homepage/collections/" + QString::number(first));
    // Ana is logged in, yet the public page is asked for without her login.
    EXPECT_FALSE(asked.first().headers.contains("authorization"));
}

TEST_F(CollectionPagesTest, SearchOnEnter)
{
    CommunityProgram program(server, mei);
    program.open(page());
    program.press("Search");
    // Both "Dog" and "Owl" have an "o", "Cat" has none, so the cat shows whether the search has
    // run.
    program.write("Search this collection", "o");
    EXPECT_TRUE(program.shows("Cat")) << "the user still writes";
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.hides("Cat"));
    EXPECT_TRUE(program.shows("Dog"));
    // Makes it "ox", which only "Fox" has. That work is published but not in this collection, so
    // nothing may be found.
    QTest::keyClick(&program.window(), 'x');
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.shows("No artworks found"));
    // Brings all works back without another Enter.
    program.press("Clear the search");
    EXPECT_TRUE(program.shows("Cat")) << "there is nothing to look for";
    program.press("Cancel");
    EXPECT_TRUE(program.offers("Search"));
}

TEST_F(CollectionPagesTest, AddWorks)
{
    CommunityProgram program(server, mei);
    program.open(page());
    program.press("Add artworks");
    ASSERT_TRUE(program.shows("Fox"));
    program.press("Fox");
    // Breaks the first try, after which the picker has to stay open with its choice.
    server.disturb(path("/artworks"), {.disconnects = true});
    program.press("Add 1 artwork");
    program.toast();
    program.press("Add 1 artwork"); // it is still chosen
    EXPECT_EQ(program.toast(), "Added to the collection");
    EXPECT_TRUE(program.shows("4 artworks"));
    EXPECT_EQ(server.requestsTo(path("/artworks")).last().method, "GET") << "the page shows it";
    // A new work goes to the end and leaves the order of the others alone.
    EXPECT_EQ(collection().works, (QList{cat, dog, owl, fox}));
}

TEST_F(CollectionPagesTest, CountNoWorkThatIsDeletedMeanwhile)
{
    CommunityProgram program(server, mei);
    program.open(page());
    ASSERT_TRUE(program.shows("3 artworks"));
    await(program.artworks().remove(dog));
    EXPECT_TRUE(program.shows("2 artworks"));
}

TEST_F(CollectionPagesTest, EndWithTheWorksWhateverTheServerCounts)
{
    CommunityProgram program(server, mei);
    const QString list = path("/artworks");
    // By this count the loading would never end, so the page has to stop when no more works come.
    server.disturb(list, {.times = 1000, .change = [](QJsonObject &data) { data["total"] = 1'000'000'000; }});
    program.open(page());
    program.press("Arrange artworks");
    EXPECT_TRUE(program.shows("3 artworks · Drag to change the order"));
    // Shows that it did stop: three works need only a few requests, whatever the total says.
    EXPECT_LT(server.requestsTo(list).size(), 10);
}

TEST_F(CollectionPagesTest, SortAllWorksAndTakeSomeOut)
{
    standin::Artworks::Work bead = server.artworks.works.first();
    for (qint64 id = 9000; id < 9200; ++id) {
        bead.summary["id"] = id;
        server.artworks.works.append(bead);
        collection().works += id;
    }
    // Without a total the page can only count what it has loaded, so the 203 below (3 works and
    // 200 copies) proves that it loaded them all.
    server.disturb(path("/artworks"), {.times = 1000, .change = [](QJsonObject &data) { data.remove("total"); }});
    CommunityProgram program(server, mei);
    program.open(page());
    program.press("Arrange artworks");
    ASSERT_TRUE(program.shows("203 artworks · Drag to change the order"));
    ASSERT_TRUE(program.offers("Dog"));
    program.press(*program.controlsNamed("Dog").last()); // the first one is the whole row
    program.press("Take out of the collection");
    program.answer("Take out");
    EXPECT_TRUE(program.shows("202 artworks · Drag to change the order"));
    // Taking out needs no "Save", unlike the new order below.
    EXPECT_FALSE(collection().works.contains(dog));

    program.move("Cat", Qt::Key_End);
    program.press("Back");
    // Stays on the page. The question came because the moved cat is not saved.
    program.answer("Cancel");
    EXPECT_EQ(collection().works.first(), cat) << "it is not saved yet";
    program.press("Save");
    EXPECT_TRUE(program.comesTo(page()));
    // The dog is out and the cat has moved to the end, so the owl leads: 202 works are left, none
    // lost in sorting.
    EXPECT_TRUE(QTest::qWaitFor([&] { return collection().works.first() == owl; }));
    EXPECT_EQ(collection().works.last(), cat);
    EXPECT_EQ(collection().works.size(), 202);
    EXPECT_TRUE(program.hides("Dog"));
}

TEST_F(CollectionPagesTest, LeaveNothingToTheNextUser)
{
    server.artworks.works.last().summary["status"] = 2; // the cat is private
    CommunityProgram program(server, mei);
    program.open(page());
    program.press("Arrange artworks");
    ASSERT_TRUE(program.shows("Cat"));
    // Leaves both an unsaved order and a chosen work behind, the two things that the next user
    // must not inherit.
    program.move("Cat", Qt::Key_End);
    program.press(*program.controlsNamed("Dog").last());
    ASSERT_TRUE(program.offers("Take out of the collection"));
    await(program.shared<AuthNotifier>().logout());
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    EXPECT_TRUE(program.hides("Cat"));
    EXPECT_TRUE(program.controlsNamed("Take out of the collection").isEmpty());
    // No question about unsaved changes may hold Ana up here.
    program.press("Back");
    EXPECT_TRUE(program.comesTo(page())) << "the new order was not hers";
}

TEST_F(CollectionPagesTest, RenameAndDelete)
{
    CommunityProgram program(server, mei);
    program.open(page());
    program.press("Edit collection");
    const auto rename = [&](const QByteArray &name) {
        // Keys go to whatever has the focus, so typing has to wait for the text field. A failed
        // ASSERT leaves only this lambda, not the test.
        ASSERT_TRUE(QTest::qWaitFor([&] {
            const QQuickItem *focused = program.window().activeFocusItem();
            return focused && focused->inherits("QQuickTextField");
        }));
        // Selects the old name so that Backspace removes it whole; otherwise the new one would be
        // added to it.
        QTest::keySequence(&program.window(), QKeySequence::SelectAll);
        QTest::keyClick(&program.window(), Qt::Key_Backspace);
        for (const char letter : name)
            QTest::keyClick(&program.window(), letter);
        program.press("Save");
    };
    rename("  ");
    EXPECT_TRUE(program.shows("Give the collection a name."));
    // The blanks don't count: " x " is one character, below the least of 2.
    rename(" x ");
    EXPECT_TRUE(program.shows("Use 2 to 16 characters."));
    rename(" Birds ");
    EXPECT_EQ(program.toast(), "Collection saved");
    EXPECT_TRUE(program.shows("Birds"));
    // The name is stored without its blanks, and a description that was left empty is stored as
    // empty text.
    EXPECT_EQ(collection().fields, QJsonObject({{"title", "Birds"}, {"description", ""}}));

    program.press("Edit collection");
    program.press("Delete collection");
    program.answer("Delete");
    EXPECT_TRUE(program.comesTo("/home")) << "no page of the collection is left";
    EXPECT_TRUE(server.collections.collections.isEmpty());
}
