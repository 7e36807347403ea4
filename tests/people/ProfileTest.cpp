/*
 * Checks the profile page against the server: its figures, the parts of the user's works, the
 * activity lists, the albums, and what administrators, guests and visitors find there. Most tests
 * fill the server, open the page and then act in the program, or through a second program signed
 * in as somebody else. Changes made elsewhere have to reach the page by the time it is shown
 * again, and changes made in the same program have to reach lists that are already loaded.
 */
#include "api/people/People.h"
#include "community/CommunityProgram.h"

namespace {

/// Mei looks at her own profile, while Ana has a program of her own.
class ProfileTest : public testing::Test {
protected:
    static std::pair<QString, QString> pair(const Account &one, const Account &other)
    {
        return {one.uuid(), other.uuid()};
    }
    // The work is fetched first, so that the toggle starts from the state this program's user has
    // on the server now.
    static void like(const CommunityProgram &program, qint64 id)
    {
        const Artwork artwork = await(program.artworks().fetchArtwork(id));
        await(program.artworks().toggleLike(artwork));
    }
    static void favorite(const CommunityProgram &program, qint64 id)
    {
        const Artwork artwork = await(program.artworks().fetchArtwork(id));
        await(program.artworks().toggleFavorite(artwork));
    }
    // The server keeps the latest work first, so afterwards Rose is at 0, the draft at 1, Dog at 2
    // and Cat at 3. Tests that pick works by position depend on this order of calls. Status 2
    // makes the draft private.
    void addWorks()
    {
        cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
        server.artworks.add(mei, "Dog", {"r.", ".r"});
        server.artworks.add(mei, "Draft of a cat", {"r.", ".r"}).summary["status"] = 2;
        rose = server.artworks.add(ana, "Rose", {"r.", ".r"}).id();
    }

    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const Account &tom = server.accounts.add("tom", "secret");
    qint64 cat = 0;
    qint64 rose = 0;
};

} // namespace

TEST_F(ProfileTest, CountsWhatTheServerHoldsAfterAnEvening)
{
    addWorks();
    server.people.follows = {pair(mei, tom), pair(mei, ana), pair(tom, mei)};
    CommunityProgram program(server, mei);
    program.open("/profile");
    // Compares each figure on the page with the profile the server works out at this moment. A
    // label such as "Following" may also stand on a tab, so only a text whose grandparent has a
    // count is taken. A label that is not found fails the check, and the page has three seconds to
    // catch up.
    const auto showsTruth = [&] {
        const QJsonObject truth = server.accounts.profileOf(mei);
        const QMap<QString, QString> figures{{"Following", "follow_count"},
                                             {"Followers", "fans_count"},
                                             {"Likes received", "like_count"},
                                             {"Favourites", "favorite_count"}};
        return QTest::qWaitFor(
            [&] {
                return std::ranges::all_of(figures.asKeyValueRange(), [&](const auto &figure) {
                    for (const QQuickItem *text : program.texts()) {
                        const QVariant count = text->parentItem()->parentItem()->property("count");
                        if (text->property("text") == figure.first && count.isValid())
                            return count.toInt() == truth[figure.second].toInt();
                    }
                    return false;
                });
            },
            3000);
    };
    ASSERT_TRUE(program.shows("Cat"));
    EXPECT_TRUE(showsTruth());

    // Ana acts in a program of her own, so Mei's program learns of the like and the new follower
    // only by asking the server again.
    const CommunityProgram other(server, ana);
    like(other, cat);
    favorite(other, cat);
    await(other.shared<People>().toggleFollow({.uuid = mei.uuid()}));
    program.open("/artworks/" + QString::number(rose));
    favorite(program, rose);
    program.open("/profile");
    // This makes sure that the truth has really moved; otherwise old figures on the page could
    // pass the next check.
    ASSERT_EQ(server.accounts.profileOf(mei)["like_count"], 1);
    EXPECT_TRUE(showsTruth()) << "it is shown again";

    program.press("Like");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.accounts.profileOf(mei)["like_count"] == 2; }, 3000));
    EXPECT_TRUE(showsTruth()) << "she likes a work of her own";

    program.open("/users/" + QString::number(tom.profile["public_id"].toInteger()));
    program.press("More");
    // The first "Block" is the entry in the menu, the second the answer to the question that
    // follows.
    program.press("Block");
    program.answer("Block");
    EXPECT_EQ(program.toast(), "Blocked");
    program.open("/profile");
    // Mei followed Tom and Ana. Blocking Tom ends that relation on the server too, which leaves
    // one.
    ASSERT_EQ(server.accounts.profileOf(mei)["follow_count"], 1);
    EXPECT_TRUE(showsTruth()) << "nobody follows whom he has blocked";
    program.press("Following");
    EXPECT_TRUE(program.shows("@ana"));
    EXPECT_FALSE(program.words().contains("@tom"));
    program.open("/profile");
    // Cat, Dog and the draft make three. Rose belongs to Ana and is not counted.
    EXPECT_TRUE(program.shows("All 3"));
    EXPECT_TRUE(program.shows("Private 1"));
}

TEST_F(ProfileTest, ShowsPresentFiguresFromTheAccountPanelOn)
{
    mei.ledger = {{7}};
    CommunityProgram program(server, mei);
    program.open("/home");
    ASSERT_TRUE(program.offers("My profile"));
    // The ledger and the followers change after the program has started, so figures kept from then
    // would be out of date. The entries add up to 7 + 1234 = 1241.
    mei.ledger = {{7}, {1234}}; // a tip
    for (int fan = 0; fan < 4321; ++fan)
        server.people.follows.insert({QString::number(fan), mei.uuid()});
    program.press("My profile");
    EXPECT_TRUE(program.shows("1,241"));
    // The first "My profile" opened the account panel; this one is pressed within it and leads to
    // the page itself.
    program.answer("My profile");
    EXPECT_TRUE(program.shows("4,321"));
}

TEST_F(ProfileTest, ShowsPartsOfTheWorksAndFindsThem)
{
    addWorks();
    // The last work is Cat, the oldest. Its 1234 different visitors are shortened to 1.2k on the
    // page.
    for (int visitor = 0; visitor < 1234; ++visitor)
        server.artworks.works.last().visits[QString::number(visitor)] = {};
    CommunityProgram program(server, mei);
    program.open("/profile");
    ASSERT_TRUE(program.shows("Dog"));
    EXPECT_TRUE(program.shows("1.2k")) << "so often others have seen it";
    program.press("Private 1");
    EXPECT_TRUE(program.hides("Dog"));
    EXPECT_TRUE(program.shows("Draft of a cat"));
    // Position 1 is the draft. It is made public past the page, through the service the page
    // shares, and the open list of private works must drop it by itself.
    await(program.artworks().setPrivate(server.artworks.works.at(1).id(), false));
    EXPECT_TRUE(program.hides("Draft of a cat")) << "everybody sees it now";
    program.press("All 3");

    program.press("Search my artworks");
    ASSERT_TRUE(program.shows("Dog"));
    for (const char letter : std::string("cat"))
        QTest::keyClick(&program.window(), letter);
    EXPECT_TRUE(program.words().contains("Dog")) << "she is still typing";
    // Only Return starts the search. It also finds the word at the end of a title, and "Cancel"
    // below brings the full list back.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.hides("Dog"));
    EXPECT_TRUE(program.shows("Draft of a cat"));
    program.press("Cancel");
    EXPECT_TRUE(program.shows("Dog"));
}

TEST_F(ProfileTest, KeepsWhatTheUserHasDoneWithOtherWorks)
{
    addWorks();
    // With a comment of hers on the server, Rose is what Mei sees first under "Activity".
    server.comments.add(mei, rose, "What a colour!");
    CommunityProgram program(server, mei);
    program.open("/profile");
    ASSERT_TRUE(program.shows("Cat"));
    program.press("Activity");
    EXPECT_TRUE(program.shows("Rose")) << "she has written about it";
    EXPECT_TRUE(server.requestsTo("/api/profile/likes").isEmpty()) << "nobody has looked at them yet";
    program.press("Liked");
    EXPECT_TRUE(program.shows("You haven't liked any artworks yet"));
    // The list of liked works has already been loaded and was empty. A like given in another list
    // must still appear in it.
    program.press("Commented");
    program.press("Like");
    program.press("Liked");
    EXPECT_TRUE(program.shows("Rose"));

    // Only the next request fails. Rose has to stay in the list after the failed attempt and leave
    // it after the one that succeeds.
    server.disturb("/api/artwork/" + QString::number(rose) + "/like", {.code = 500});
    program.press("Like");
    QTest::qWait(300);
    EXPECT_TRUE(program.words().contains("Rose")) << "it did not work";
    program.press("Like");
    EXPECT_TRUE(program.hides("Rose"));
}

TEST_F(ProfileTest, HidesTheCommentsFromWhomTheyAreClosed)
{
    // An account that is not qualified gets no "Commented" part, so "Activity" begins with the
    // favourites instead.
    mei.profile["is_qualified"] = 0;
    CommunityProgram program(server, mei);
    program.open("/profile");
    program.press("Activity");
    EXPECT_TRUE(program.shows("You haven't added any favourites yet"));
    EXPECT_FALSE(program.words().contains("Commented"));
}

TEST_F(ProfileTest, OpensAlbumsInItsPlace)
{
    addWorks();
    // The album holds Cat alone, so the sight of Dog later proves that the page is back at all
    // works.
    server.albums.add(mei, "Animals", {cat});
    CommunityProgram program(server, mei);
    program.open("/profile/page");
    program.press("Albums");
    program.press("Animals");
    EXPECT_TRUE(program.shows("Cat"));
    program.press("Artworks");
    EXPECT_TRUE(program.shows("Dog"));
    program.press("Albums");
    EXPECT_TRUE(program.offers("Animals")) << "the tab has closed it";
}

TEST_F(ProfileTest, LeadsAdministratorsToWhatWaitsForThem)
{
    // Three suggestions wait on the server, and their number is what the administrator finds on
    // the profile.
    for (const char *wish : {"More cats", "More dogs", "More beads"})
        server.suggestions.add(ana, {{"title", wish}, {"content", "Because beads"}, {"category", 1}});
    CommunityProgram program(server, server.administrators.add("moderator", "secret"));
    program.open("/profile");
    EXPECT_TRUE(program.shows("3"));
    program.press("Administration");
    EXPECT_TRUE(program.comesTo("/administration"));
}

TEST_F(ProfileTest, LeadsWhoHasNoneToAnAccount)
{
    // Nobody is signed in at first. The open page must change its words once a guest session
    // begins, and still offer the way to a real account.
    TestProgram program({400, 700}, server);
    program.open("/profile");
    EXPECT_TRUE(program.shows("Your profile is waiting for you"));
    await(program.shared<AuthNotifier>().loginAsGuest());
    EXPECT_TRUE(program.shows("You're here as a guest"));
    program.press("Sign up");
    EXPECT_TRUE(program.comesTo("/register"));
}
