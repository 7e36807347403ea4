/*
 * Opens the two pickers directly, without the pages that use them, and looks at the value each one
 * gives back. The question is asked first and its answer is awaited only after the presses,
 * because the picker has to be on screen in between. The server decides how works and albums are
 * counted, and the artwork picker has to find them even if that count is absent or wrong.
 */
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"

namespace {

class PickersTest : public testing::Test {
protected:
    qint64 publish(const QString &title) { return server.artworks.add(mei, title, {"r.", ".r"}).id(); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
};

} // namespace

TEST_F(PickersTest, OfferOnlyWorksThatAreNotThereYet)
{
    publish("Cat");
    publish("Bird");
    QVariantList existing;
    // What is published later comes first, so these 130 lie before the bird and the cat. All of
    // them are excluded, and the picker has to load on until it finds something to offer.
    for (int number = 0; number < 130; ++number)
        existing += publish("Dog");
    CommunityProgram program(server, mei);
    // The first two answers lack the total, so the picker can't tell from it whether more works
    // follow.
    server.disturb("/api/artwork/mine", {.times = 2, .change = [](QJsonObject &data) { data.remove("total"); }});
    auto answer = program.shared<Router>().askView("Tessellane.Publishing/ArtworkPickerPage", {{"existing", existing}});
    ASSERT_TRUE(program.shows("Cat")) << "it lies two pages further on";
    EXPECT_FALSE(program.words().contains("Dog"));

    program.press("Bird");
    // Clicks the field by the hint written in it, so that the keys below go there.
    for (const QQuickItem *text : program.texts()) {
        if (text->property("text") == "Search your artworks")
            program.click(*text);
    }
    for (const char letter : QByteArray("cat"))
        QTest::keyClick(&program.window(), letter);
    ASSERT_TRUE(program.hides("Bird"));
    program.press("Cat");
    program.press("Add 2 artworks");
    const QVariantList chosen = await(std::move(answer)).toList();
    EXPECT_EQ(chosen.size(), 2) << "also the one that the search hides";

    // A total of 0 must not end the loading either, although works are there.
    server.disturb("/api/artwork/mine", {.times = 100, .change = [](QJsonObject &data) { data["total"] = 0; }});
    auto next = program.shared<Router>().askView("Tessellane.Publishing/ArtworkPickerPage", {{"existing", existing}});
    EXPECT_TRUE(program.shows("Cat")) << "also when nobody has counted them";
}

TEST_F(PickersTest, ShowTheAlbumThatTheWorkIsIn)
{
    const qint64 animals = server.albums.add(mei, "Animals", {publish("Cat")}).id;
    // Not public, which the picker has to say beside the count.
    server.albums.add(mei, "Secret").fields["is_public"] = 0;
    CommunityProgram program(server, mei);
    const auto ask = [&] {
        return program.shared<Layers>().ask("Tessellane.Publishing/AlbumPicker", {{"current", animals}});
    };
    auto first = ask();
    EXPECT_TRUE(program.shows("1 artwork"));
    EXPECT_EQ(server.requestsTo("/api/album/mine").last().number("pageSize", 0), 60);
    EXPECT_TRUE(program.shows("0 artworks · Only you can see it"));
    program.answer("Secret");
    EXPECT_EQ(await(std::move(first)).toMap()["album"].value<AlbumSummary>().title, "Secret");

    auto second = ask();
    program.answer("No album");
    const QVariant none = await(std::move(second));
    // "No album" gives a valid answer without an "album" entry, while closing the picker gives an
    // invalid one. Callers have to tell the two apart, or closing would take the work out.
    EXPECT_TRUE(none.isValid()) << "else the user would only have closed it";
    EXPECT_FALSE(none.toMap().contains("album"));
}
