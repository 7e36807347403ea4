/*
 * Shows an ArtworkList in a real grid and checks that it follows changes to works without losing
 * or reviving anything. TestWorks is created by QML and offers two lists, one of an album and one
 * of the user's own public works; its static members are the bridge by which a test sets the album
 * and reaches the object. Changes are made on the server or through the program's own services,
 * sometimes while a delayed answer to a refresh is still on its way.
 */
#include "community/artworks/ArtworkList.h"
#include "api/people/People.h"
#include "community/CommunityProgram.h"
#include "components/pages/PageObject.h"

/// The works of an album, and the public ones of the user.
class TestWorks : public PageObject {
    Q_OBJECT
    Q_PROPERTY(PagedList *ofAlbum READ shownOfAlbum CONSTANT)
    Q_PROPERTY(PagedList *own READ shownOwn CONSTANT)

public:
    explicit TestWorks(QObject *parent = nullptr)
        : PageObject(parent)
    {
        latest = this;
        // Decides on this side whether a changed work still belongs to the list. The request below
        // asks the server for public works only, but a work made private later has to leave
        // without a new request.
        own.showOwn([](const ArtworkSummary &work) { return work.status != ArtworkStatus::private_; });
    }

    PagedList *shownOfAlbum() { return &ofAlbum; }
    PagedList *shownOwn() { return &own; }

    // The object is made by QML, so the constructor leaves its address here; with several objects
    // the last one counts.
    static inline TestWorks *latest = nullptr;
    static inline qint64 album = 0;

    // Reads the album when a page is fetched, not when the list is built, so it only has to be set
    // before the first fetch.
    ArtworkList ofAlbum{[this](int page, int pageSize) { return shared<Albums>().fetchWorks(album, page, pageSize); },
                        this};
    ArtworkList own{[this](int page, int pageSize) {
                        return shared<Artworks>().fetchMyWorks(page, pageSize,
                                                               {.visibility = ArtworkVisibility::public_});
                    },
                    this};
};

namespace {

/// Mei has published something, and Ana sees it in an album.
class ArtworkListTest : public testing::Test {
protected:
    ArtworkListTest()
    {
        // Has to happen before any QML that names TestWorks is loaded. The album can already use
        // cat here, as members are initialized before the constructor's body runs.
        qmlRegisterType<TestWorks>("Test", 1, 0, "TestWorks");
        TestWorks::album = server.albums.add(mei, "Animals", {cat}).id;
    }

    static TestWorks &show(CommunityProgram &program, const QByteArray &list)
    {
        program.show("TestWorks { id: works } ArtworkGrid { anchors.fill: parent; list: works." + list + " }");
        return *TestWorks::latest;
    }
    QString albumPath() const { return QString("/api/album/%1/works").arg(TestWorks::album); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
};

} // namespace

TEST_F(ArtworkListTest, ShowsWhatAnotherUserDoes)
{
    // Sets the work back to an unapproved state before either program starts, so the album is
    // empty for Ana until approve().
    server.artworks.works.first().summary["status"] = 3;
    CommunityProgram meis(server, mei);
    CommunityProgram anas(server, ana);
    TestWorks &works = show(anas, "ofAlbum");
    ASSERT_TRUE(anas.shows("No artworks here yet")) << "it is under review";
    server.artworks.approve(cat);
    // The change was made on the server alone, so the list has to ask again to learn of it.
    works.ofAlbum.refresh();
    ASSERT_TRUE(anas.shows("Cat"));

    anas.press("Like");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.artworks.works.first().likes.contains(ana.uuid()); }));
    EXPECT_EQ(await(meis.artworks().fetchArtwork(cat)).likesCount, 1);
    EXPECT_FALSE(await(meis.artworks().fetchArtwork(cat)).isLiked) << "that was somebody else";
    await(meis.artworks().setPrivate(cat, true));
    works.ofAlbum.refresh();
    EXPECT_TRUE(anas.hides("Cat"));
}

TEST_F(ArtworkListTest, KeepsWhatWasToldWhileAnOlderAnswerWasOnItsWay)
{
    CommunityProgram program(server, ana);
    TestWorks &works = show(program, "ofAlbum");
    ASSERT_TRUE(program.shows("Cat"));
    server.disturb(albumPath(), {.delay = std::chrono::milliseconds(300)});
    // Counts the requests first, then waits for one more. Only then is the refresh known to be
    // under way, and the like and the follow below come after it.
    const auto asked = server.requestsTo(albumPath()).size();
    works.ofAlbum.refresh();
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(albumPath()).size() > asked; }));
    program.press("Like");
    await(program.shared<People>().toggleFollow({.uuid = mei.uuid()}));
    ASSERT_TRUE(QTest::qWaitFor([&] { return !works.ofAlbum.isRefreshing(); }));
    // The delayed answer arrives last but is older than the like, so it mustn't reset the like or
    // its count.
    EXPECT_TRUE(works.ofAlbum.item(0).isLiked);
    EXPECT_EQ(works.ofAlbum.item(0).likesCount, 1);
    EXPECT_TRUE(works.ofAlbum.item(0).isFollowed) << "the card tells about its author, too";
}

TEST_F(ArtworkListTest, OfOnesOwnWorksFollowsThem)
{
    const qint64 dog = server.artworks.add(mei, "Dog", {"r.", ".r"}).id();
    CommunityProgram program(server, mei);
    show(program, "own");
    ASSERT_TRUE(program.shows("Cat"));
    await(program.artworks().setPrivate(dog, true));
    EXPECT_FALSE(program.words().contains("Dog")) << "it is no public one any more";
    server.disturb("/api/artwork/mine", {.delay = std::chrono::milliseconds(300)});
    TestWorks::latest->own.refresh();
    // Removes the cat about 100 ms into an answer that takes 300 ms. The 400 ms afterwards outlast
    // the rest, so the late answer has arrived by the time of the check.
    QTest::qWait(100);
    await(program.artworks().remove(cat));
    QTest::qWait(400);
    EXPECT_FALSE(program.words().contains("Cat")) << "an older answer still holds it";

    const QByteArray project = R"({"width":9,"height":9,"frames":[{"layers":[{"pixels":{"0_0":"#FF0000"}}]}]})";
    await(program.artworks().publish({{"title", "Bird"}}, project));
    EXPECT_TRUE(program.shows("Bird")) << "without being asked to load anew";
    // The list holds the user's own works, so signing out has to empty it.
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(program.hides("Bird"));
}

#include "ArtworkListTest.moc"
