#include "community/CommunityProgram.h"

namespace {

/// Two albums, of which the user looks for one.
class LibraryAlbums : public testing::Test {
protected:
    // The server is filled before the program starts. The artwork in Animals is also what the
    // "Published 1" clicked below counts.
    LibraryAlbums()
    {
        server.albums.add(mei, "Flowers");
        server.albums.add(mei, "Animals", {server.artworks.add(mei, "Cat", {"r.", ".r"}).id()});
        program.emplace(server, mei);
        program->open("/projects");
        program->click("Published 1");
        program->click("Albums");
        EXPECT_TRUE(program->shows("Animals"));
        program->press("Search");
        for (const char letter : {'f', 'l', 'o'})
            QTest::keyClick(&program->window(), letter);
        EXPECT_TRUE(program->hides("Animals"));
    }

    StandInServer server;
    // Declared after the server, because members are set up in the order of their declaration and
    // this one needs the server.
    const Account &mei = server.accounts.add("mei", "secret");
    // Left empty at first, so that the constructor can fill the server before the program starts.
    std::optional<CommunityProgram> program;
};

} // namespace

TEST_F(LibraryAlbums, AreFoundMadeAndDeleted)
{
    EXPECT_TRUE(program->shows("Flowers"));
    // The search becomes "flox", which matches neither album. Closing it brings both back.
    QTest::keyClick(&program->window(), 'x');
    EXPECT_TRUE(program->shows("No albums found"));
    program->press("Close search");
    EXPECT_TRUE(program->shows("Animals"));

    // The menu key works on whatever has the focus, so the album has to take it first.
    program->control("Animals")->forceActiveFocus();
    QTest::keyClick(&program->window(), Qt::Key_Menu);
    program->answer("Delete album");
    program->answer("Delete");
    EXPECT_EQ(program->toast(), "Album deleted. Its artworks are still there.");
    EXPECT_FALSE(program->words().contains("Animals"));

    program->press("New album");
    EXPECT_TRUE(program->shows("Everyone can see it"));
    program->press("Back");
    program->press("Flowers");
    EXPECT_TRUE(program->shows("No artworks in this album yet"));
}

TEST_F(LibraryAlbums, ForgetWhatTheUserBeforeLookedFor)
{
    server.albums.add(server.accounts.add("ana", "secret"), "Trees");
    EXPECT_TRUE(await(program->shared<AuthNotifier>().login("ana", "secret")));
    // "Trees" doesn't contain "flo", so it can only be seen if the search ended with the change of
    // user.
    EXPECT_TRUE(program->shows("Trees"));
}
