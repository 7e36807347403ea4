#include "community/CommunityProgram.h"

TEST(LibraryAlbums, AreFoundMadeAndDeleted)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    server.albums.add(mei, "Flowers");
    server.albums.add(mei, "Animals", {server.artworks.add(mei, "Cat", {"r.", ".r"}).id()});
    CommunityProgram program(server, mei);
    program.open("/projects");
    program.click("Published 1");
    program.click("Albums");
    ASSERT_TRUE(program.shows("Animals"));

    program.press("Search");
    for (const char letter : {'f', 'l', 'o'})
        QTest::keyClick(&program.window(), letter);
    EXPECT_TRUE(program.hides("Animals"));
    EXPECT_TRUE(program.shows("Flowers"));
    QTest::keyClick(&program.window(), 'x');
    EXPECT_TRUE(program.shows("No albums found"));
    program.press("Close search");
    EXPECT_TRUE(program.shows("Animals"));

    program.control("Animals")->forceActiveFocus();
    QTest::keyClick(&program.window(), Qt::Key_Menu);
    program.answer("Delete album");
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "Album deleted. Its artworks are still there.");
    EXPECT_FALSE(program.words().contains("Animals"));

    program.press("New album");
    EXPECT_TRUE(program.shows("Everyone can see it"));
    program.press("Back");
    program.press("Flowers");
    EXPECT_TRUE(program.shows("No artworks in this album yet"));
}
