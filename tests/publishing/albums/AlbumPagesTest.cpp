#include "community/CommunityProgram.h"

namespace {

/// Mei has an album of two works, and a third one.
class AlbumPagesTest : public testing::Test {
protected:
    qint64 publish(const QString &title) { return server.artworks.add(mei, title, {"r.", ".r"}).id(); }
    // The server puts what is new in front, so this is the album made last: "Birds" once it
    // exists, and "Animals" again after that one is deleted. It is looked up anew on each call and
    // needs at least one album.
    standin::Albums::Album &album() { return server.albums.albums.first(); }
    QString worksPage() { return QString("/albums/%1/works").arg(album().id); }
    QString sortPath() { return QString("/api/album/%1/works/sort").arg(album().id); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 cat = publish("Cat");
    const qint64 dog = publish("Dog");
    const qint64 owl = publish("Owl");
    const qint64 first = server.albums.add(mei, "Animals", {cat, dog}).id;
};

} // namespace

TEST_F(AlbumPagesTest, MakeFillAndDeleteAnAlbum)
{
    CommunityProgram program(server, mei);
    program.open("/albums");
    ASSERT_TRUE(program.shows("Animals"));
    program.press("New album");
    ASSERT_TRUE(program.shows("Name"));
    // The first try has no name, so the form stays open with its hint and nothing is made.
    program.press("New album");
    EXPECT_TRUE(program.shows("Give the album a name."));
    program.write("For example: Animals", "  Birds ");
    program.press("Public");
    program.press("New album");
    ASSERT_TRUE(program.shows("Birds")) << "among the others";
    // The blanks around the name are gone, and the one press on "Public" has switched it off,
    // hence the 0.
    EXPECT_EQ(album().fields, QJsonObject({{"title", "Birds"}, {"is_public", 0}}));

    program.press("Birds");
    ASSERT_TRUE(program.shows("No artworks in this album yet"));
    program.press("Add artworks");
    program.press("Owl");
    program.press("Add 1 artwork");
    EXPECT_TRUE(program.offers("Take out of the album"));
    EXPECT_EQ(album().works, QList{owl});

    program.press("Edit details");
    program.press("Delete album");
    program.answer("Delete");
    EXPECT_TRUE(program.comesTo("/albums")) << "the page of an album that is gone closes, too";
    EXPECT_TRUE(program.hides("Birds"));
    // The new album stood in front; with it gone, the old one is the first again.
    EXPECT_EQ(album().id, first);
}

TEST_F(AlbumPagesTest, OfferWorksAtOnceForAnEmptyAlbum)
{
    const qint64 birds = server.albums.add(mei, "Birds", {}).id;
    CommunityProgram program(server, mei);
    program.open("/albums/" + QString::number(birds));
    // The album was opened by its own address, not by that of its works page, and still leads to
    // the picker while it is empty.
    program.press("Add artworks");
    program.press("Owl");
    program.press("Add 1 artwork");
    EXPECT_TRUE(program.offers("Take out of the album"));
}

TEST_F(AlbumPagesTest, ShowTheirWorksAsTheyAreNow)
{
    CommunityProgram program(server, mei);
    program.open("/albums");
    ASSERT_TRUE(program.shows("Animals"));
    auto &work = server.artworks.works.last(); // the cat
    // Changes the server's copy only. The program learns of it from the fetch below, and the list
    // of albums, which is not loaded again by hand, has to ask for the picture under its new
    // address.
    work.summary["preview_url"] = work.summary["preview_url"].toString() + "?new";
    await(program.artworks().fetchArtwork(cat));
    EXPECT_TRUE(QTest::qWaitFor([&] {
        // The "?new" added to the address arrives at the server as a query item, which tells the
        // new picture from the old one.
        return std::ranges::any_of(server.requests,
                                   [](const Request &request) { return request.query.hasQueryItem("new"); });
    })) << "the cover of the album has the old picture";
}

TEST_F(AlbumPagesTest, KeepWhatWasWritten)
{
    CommunityProgram program(server, mei);
    program.open(worksPage());
    program.press("Edit details");
    program.write("What is it about? (optional)", "Soft");
    // Lets the first save fail, so that the written text has to survive both the error and the
    // question on leaving.
    server.disturb(QString("/api/album/%1").arg(first), {.disconnects = true});
    program.press("Save");
    program.toast();
    program.press("Back");
    // Stays on the form. The second save then sends the text without it being written again.
    program.answer("Cancel");
    program.press("Save");
    EXPECT_EQ(program.toast(), "Album saved");
    EXPECT_EQ(album().fields["description"], "Soft");
}

TEST_F(AlbumPagesTest, ShowNoHiddenWorkToTheNextUser)
{
    server.artworks.works.last().summary["status"] = 2; // the cat is private
    CommunityProgram program(server, mei);
    program.open(worksPage());
    ASSERT_TRUE(program.shows("Cat"));
    await(program.shared<AuthNotifier>().logout());
    // The works page was opened by Mei and is still there when Ana logs in, so it has to drop the
    // cat by itself.
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    EXPECT_TRUE(program.hides("Cat"));
}

TEST_F(AlbumPagesTest, ShowNoFormOfTheirsToTheNextUser)
{
    CommunityProgram program(server, mei);
    const qint64 weekend = server.collections.add(mei, "Weekend", {cat}).id;
    const std::pair<QString, QString> forms[]{{worksPage(), "Edit details"},
                                              {QString("/collections/%1").arg(weekend), "Edit collection"}};
    auto &auth = program.shared<AuthNotifier>();
    for (const auto &[page, button] : forms) {
        SCOPED_TRACE(button.toStdString());
        program.open(page);
        program.press(button);
        ASSERT_TRUE(program.offers("Save"));
        await(auth.logout());
        await(auth.login("ana", "secret"));
        // An open form would let Ana save over something of Mei's, so its button has to go without
        // any press.
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsNamed("Save").isEmpty(); }));
        // Mei has to be back for the next round, because only the owner is offered the form.
        await(auth.logout());
        await(auth.login("mei", "secret"));
    }
}

TEST_F(AlbumPagesTest, AskNothingAboutWhatIsSavedMeanwhile)
{
    CommunityProgram program(server, mei);
    program.open("/albums");
    program.press("New album");
    program.write("For example: Animals", "Birds");
    // Holds the answer back for 300 ms, long enough to press "Back" while the album is still being
    // made.
    server.disturb("/api/album", {.delay = std::chrono::milliseconds(300)});
    program.press("New album");
    program.press("Back"); // before the server has answered
    ASSERT_TRUE(program.shows("Leave this page?"));
    // Nobody answers the question: once the album is saved there is nothing left to lose, so the
    // question and the form both go by themselves.
    EXPECT_TRUE(program.comesTo("/albums"));
    EXPECT_TRUE(program.hides("Leave this page?"));
    EXPECT_TRUE(program.shows("Birds"));
}

TEST_F(AlbumPagesTest, MakeOneAlbumWhenTheAnswerIsLost)
{
    CommunityProgram program(server, mei);
    program.open("/albums");
    program.press("New album");
    program.write("For example: Animals", "Birds");
    const auto count = server.albums.albums.size();
    // The server makes the album, but the program doesn't hear of it and has to take it for a
    // failure.
    server.disturb("/api/album", {.losesAnswer = true});
    program.press("New album");
    program.toast();
    program.press("New album");
    EXPECT_EQ(program.toast(), "Album created");
    // The second press finds the album from the first one: from 1 album the count goes to 2, not
    // to 3.
    EXPECT_EQ(server.albums.albums.size(), count + 1);
}

TEST_F(AlbumPagesTest, SendTheLatestOrderOnly)
{
    // The order is cat, dog, owl at first. The three moves below turn it into dog, owl, cat, then
    // owl, dog, cat, and at last owl, cat, dog.
    album().works += owl;
    CommunityProgram program(server, mei);
    program.open(worksPage());
    ASSERT_TRUE(program.shows("Owl"));
    server.disturb(sortPath(), {.delay = std::chrono::milliseconds(300)});
    program.move("Cat", Qt::Key_End);
    program.move("Owl", Qt::Key_Home);
    program.move("Cat", Qt::Key_Up);
    program.press("Back"); // before the server has answered
    EXPECT_TRUE(QTest::qWaitFor([&] { return album().works == QList{owl, cat, dog}; }));
    // Three moves but two requests: while the first is under way, the later orders wait, and only
    // the last of them is sent. It is sent although the page has been left.
    EXPECT_EQ(server.requestsTo(sortPath()).size(), 2);
}

TEST_F(AlbumPagesTest, SortAllWorksOfALongAlbum)
{
    // A copy, so that giving it other ids leaves the original as it is.
    standin::Artworks::Work bead = server.artworks.works.first();
    for (qint64 id = 9000; id < 9500; ++id) {
        bead.summary["id"] = id;
        server.artworks.works.append(bead);
        album().works += id;
    }
    const qint64 last = publish("Last");
    // The work published last is the first in the server's list, so this hides "Last". A private
    // work counts for its owner and must keep its place when the others are sorted.
    server.artworks.works.first().summary["status"] = 2; // private
    album().works += last;
    CommunityProgram program(server, mei);
    program.open(worksPage());
    // The cat and the dog, 500 copies and "Last" make 503.
    ASSERT_TRUE(program.shows("503 artworks · Public"));
    EXPECT_LT(program.controlsNamed("Take out of the album").size(), 20) << "only rows in sight exist";
    program.move("Cat", Qt::Key_End);
    EXPECT_TRUE(QTest::qWaitFor([&] { return album().works.last() == cat; }));
    // With the cat moved from the front to the end, the dog is at 0, the copies are at 1 to 500,
    // "Last" is at 501 and the cat at 502.
    EXPECT_EQ(album().works[501], last);
    EXPECT_EQ(album().works.size(), 503);
}

TEST_F(AlbumPagesTest, CountWhatIsLeftOfThem)
{
    CommunityProgram program(server, mei);
    program.open("/albums");
    ASSERT_TRUE(program.shows("2 artworks"));
    // Lays the album on top of the list, so that "Back" leads to the same list, which has to know
    // the new count by then.
    program.shared<Router>().push("albumDetail", {{"albumId", first}});
    ASSERT_TRUE(program.shows("Dog"));
    await(program.artworks().remove(dog));
    EXPECT_TRUE(program.hides("Dog"));
    EXPECT_TRUE(program.shows("1 artwork"));
    program.press("Back");
    EXPECT_TRUE(program.hides("2 artworks"));
    EXPECT_TRUE(program.shows("1 artwork"));
}

TEST_F(AlbumPagesTest, ShowHiddenWorksToTheirOwner)
{
    server.artworks.find(QString::number(dog), &mei).summary["status"] = 2; // private
    const QString page = QString("/albums/%1").arg(first);
    CommunityProgram anas(server, ana);
    anas.open(page);
    EXPECT_TRUE(anas.shows("1 artwork"));
    EXPECT_TRUE(anas.shows("Cat"));
    // Needs no wait, since the cat is shown already and the works of the album have therefore
    // arrived.
    EXPECT_FALSE(anas.words().contains("Dog"));

    CommunityProgram meis(server, mei);
    meis.open(page);
    EXPECT_TRUE(meis.shows("2 artworks"));
    EXPECT_TRUE(meis.shows("Dog"));
    EXPECT_TRUE(meis.shows("Private"));
    meis.open(worksPage());
    EXPECT_TRUE(meis.shows("Private"));
    meis.open(page);

    meis.press("Album menu");
    EXPECT_TRUE(meis.shows("2 artworks · Public"));
    meis.answer("Delete album");
    meis.answer("Delete");
    // The album was opened several times, and all its pages have to go, not just the one on top.
    EXPECT_TRUE(meis.comesTo("/home"));
    EXPECT_TRUE(server.albums.albums.isEmpty());
}

TEST_F(AlbumPagesTest, ShowAnAlbumToOthers)
{
    CommunityProgram meis(server, mei);
    // Both programs talk to the same server at once, each with its own user.
    CommunityProgram anas(server, ana);
    const QString page = QString("/albums/%1").arg(first);
    anas.open(page);
    EXPECT_TRUE(anas.shows("2 artworks"));
    EXPECT_TRUE(anas.shows("Cat"));
    EXPECT_TRUE(anas.controlsNamed("Album menu").isEmpty());

    meis.open(page);
    meis.press("Album menu");
    meis.answer("Add and sort artworks");
    // Every row has a button of this name, so the one in the row of the dog is picked.
    meis.press(meis.button("Dog", "Take out of the album"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return album().works == QList{cat}; }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return meis.controlsNamed("Dog").isEmpty(); })) << "nor for a screen reader";
    meis.press("Back");
    // The page below the works page was loaded with two works and has to follow the change.
    EXPECT_TRUE(meis.shows("1 artwork"));
    EXPECT_TRUE(meis.hides("Dog"));

    meis.press("Album menu");
    meis.answer("Add and sort artworks");
    meis.press("Edit details");
    meis.press("Delete album");
    meis.answer("Delete");
    EXPECT_TRUE(meis.comesTo("/home")) << "no page of the album is left";
}
