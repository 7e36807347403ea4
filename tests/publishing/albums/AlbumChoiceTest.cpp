/*
 * Puts an artwork into albums and takes it out again through the action that opens the album
 * picker, and compares the toast with the works the server then holds. choose runs the action on
 * the cat and answers the picker, while worksIn looks past the program at the server's own list.
 * The members are set up in the order of their declaration, so the account, the cat and its album
 * exist before the program starts.
 */
#include "community/CommunityProgram.h"
#include "community/artworks/ArtworkActions.h"

namespace {

class AlbumChoiceTest : public testing::Test {
protected:
    void choose(const QString &entry)
    {
        program.shared<ArtworkActions>().run("chooseAlbum", await(program.artworks().fetchArtwork(cat)));
        program.answer(entry);
    }
    // Needs an album of this title on the server, so a new album has to be waited for before this
    // is called.
    const QList<qint64> &worksIn(const QString &title)
    {
        return std::ranges::find(server.albums.albums, title,
                                 [](const auto &album) { return album.fields["title"].toString(); })
            ->works;
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
    const qint64 album = server.albums.add(mei, "Animals").id;
    CommunityProgram program{server, mei};
};

} // namespace

TEST_F(AlbumChoiceTest, PutsAWorkInAndTakesItOut)
{
    choose("No album"); // it was in none
    choose("Animals");
    EXPECT_EQ(program.toast(), "Added to “Animals”");
    EXPECT_EQ(worksIn("Animals"), QList{cat});
    choose("No album");
    EXPECT_EQ(program.toast(), "Taken out of the album");
    EXPECT_EQ(worksIn("Animals"), QList<qint64>());
    // Three choices but two requests: the first "No album" had nothing to take out, so it sent
    // none.
    EXPECT_EQ(server.requestsTo(QString("/api/album/%1/works").arg(album)).size(), 2);
}

TEST_F(AlbumChoiceTest, TakesItOutOfTheShownAlbumOnly)
{
    server.albums.add(mei, "Pets", {cat});
    choose("Animals");
    EXPECT_EQ(program.toast(), "Added to “Animals”");
    // The cat is in both albums by now, and taking it out of one of them leaves 1 work in the sum.
    choose("No album");
    program.toast();
    EXPECT_EQ(worksIn("Pets").size() + worksIn("Animals").size(), 1);
}

TEST_F(AlbumChoiceTest, EndsWhereTheUserGoesElsewhere)
{
    choose("My albums");
    ASSERT_TRUE(program.shows("Animals"));
    program.open("/suggestion");
    ASSERT_TRUE(program.comesTo("/suggestion"));
    // Gives a layer that would open late the time to do so, else the check below could pass too
    // early.
    QTest::qWait(50);
    EXPECT_TRUE(program.controlsInLayers().isEmpty());
}

TEST_F(AlbumChoiceTest, OffersToMakeAnAlbumForIt)
{
    choose("New album");
    ASSERT_TRUE(program.shows("Name"));
    QTest::qWait(20);
    QTest::keyClick(&program.window(), Qt::Key_B);
    program.press("New album");
    // Comes before the look at the works, because worksIn can't be asked for "b" until that album
    // exists.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.albums.albums.size() == 2; }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return worksIn("b") == QList{cat}; }));
}
