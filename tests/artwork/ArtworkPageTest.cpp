/*
 * Opens the page of an artwork in a running program and checks what it shows and does while
 * answers are late, lost or refused, while users sign in and out, and while the work changes
 * elsewhere. A test changes the server's records directly or disturbs a path, presses buttons by
 * their names, and then compares the screen with the records. Those records are the truth: a
 * button has to agree with them in the end, even if the answer to its request never arrives.
 */
#include "api/people/People.h"
#include "api/telemetry/BehaviorLog.h"
#include "community/CommunityProgram.h"
#include "components/links/WebPages.h"

namespace {

/// Mei has published a cat, and Ana looks at it.
class ArtworkPageTest : public testing::Test {
protected:
    QString page() const { return QString("/artworks/%1").arg(cat); }
    // The action is appended as it stands, so it has to bring its own slash. Without one this is
    // the path of the artwork itself.
    QString path(const QString &action = {}) const { return QString("/api/artwork/%1%2").arg(cat).arg(action); }
    // The cat is the first work added, so it stays the first when a test adds more.
    standin::Artworks::Work &work() { return server.artworks.works.first(); }

    // Waits for the button to appear and to become active, since both may happen only after an
    // answer. Gives false when the time runs out.
    static bool isOn(const CommunityProgram &program, const QString &button)
    {
        return QTest::qWaitFor([&] {
            const auto found = program.controlsNamed(button);
            return !found.isEmpty() && found.first()->property("active").toBool();
        });
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    // Comes after mei, whose account it needs, and after the server that keeps both.
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
};

} // namespace

TEST_F(ArtworkPageTest, ShowsAtFirstWhatTheCardKnows)
{
    CommunityProgram program(server, ana);
    // Fetched before the delay is set, so the card is at hand while the page's own request takes
    // 600 ms.
    const ArtworkSummary card = await(program.artworks().fetchArtwork(cat));
    server.disturb(path(), {.delay = std::chrono::milliseconds(600)});
    program.shared<Router>().push("artworkDetail", {{"artworkId", cat}}, QVariant::fromValue(card));
    EXPECT_TRUE(program.shows("Cat"));
    EXPECT_TRUE(program.shows("mei"));
    // words() looks at this very moment, whereas shows() waits. These checks therefore have to
    // come before the delayed answer does.
    EXPECT_FALSE(program.words().contains("Details")) << "nobody knows them yet";
    EXPECT_TRUE(program.controlsNamed("Like").isEmpty());
    EXPECT_TRUE(program.shows("Details"));
    EXPECT_TRUE(program.offers("Like"));
}

TEST_F(ArtworkPageTest, TellsTheTruthWhenAnAnswerIsLost)
{
    struct Reaction {
        QString button, path;
        // Refers to the server's own set, so it follows what the requests do to it.
        const QSet<QString> &people;
    };
    CommunityProgram program(server, ana);
    program.open(page());
    for (const Reaction &reaction :
         {Reaction{"Like", "/like", work().likes}, {"Favourite", "/favorite", work().favorites}}) {
        const QString &button = reaction.button, &action = reaction.path;
        const QSet<QString> &people = reaction.people;
        const auto asked = server.requestsTo(path()).size();
        // The server carries the request out, and only its answer is lost. The page has to read
        // the artwork again to learn the outcome, which the count of requests shows.
        server.disturb(path(action), {.losesAnswer = true});
        program.press(button);
        EXPECT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(path()).size() > asked; }));
        QTest::qWait(200);
        EXPECT_TRUE(people.contains(ana.uuid()));
        EXPECT_TRUE(isOn(program, button));

        // Nor is the server there to say what has come of it.
        server.disturb(path(action), {.losesAnswer = true});
        server.disturb(path(), {.times = 3, .disconnects = true});
        program.press(button);
        EXPECT_TRUE(QTest::qWaitFor([&] { return people.isEmpty(); }));
        QTest::qWait(500);
        // Lifts what may be left of the three broken connections, so the next press meets a server
        // that answers.
        server.disturb(path(), {.times = 0});
        // If this press merely turned the state around at the server, she would be in the set
        // again.
        program.press(button);
        QTest::qWait(500);
        EXPECT_TRUE(people.isEmpty()) << "it was taken back already, which is what this press asks for";
    }
}

TEST_F(ArtworkPageTest, KnowsWhoeverSignsIn)
{
    work().likes.insert(ana.uuid());
    CommunityProgram program(server, mei);
    await(program.shared<AuthNotifier>().logout());
    program.open(page());
    ASSERT_TRUE(program.offers("Like"));
    // The like is Ana's, so a guest must not see it. It has to appear once she signs in, without
    // the page being opened anew.
    EXPECT_FALSE(program.control("Like")->property("active").toBool());
    await(program.shared<AuthNotifier>().login(ana.username, ana.password));
    EXPECT_TRUE(isOn(program, "Like"));
    EXPECT_TRUE(program.offers("Follow"));
    await(program.shared<AuthNotifier>().logout());
    // Makes the work private while nobody is signed in. Its author can still see it, a guest
    // can't.
    work().summary["status"] = 2;
    await(program.shared<AuthNotifier>().login(mei.username, mei.password));
    EXPECT_TRUE(program.shows("Details"));
    EXPECT_TRUE(program.hides("Follow")) << "she is the author";
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(program.shows("This artwork isn't there any more.")) << "it is private";
}

TEST_F(ArtworkPageTest, FollowsAndBlocksTheAuthor)
{
    // Ana comes first as the one who follows or blocks, Mei second as the one it happens to.
    const auto pair = std::pair(ana.uuid(), mei.uuid());
    CommunityProgram program(server, ana);
    program.open(page());
    program.press("Follow");
    ASSERT_TRUE(program.offers("Following"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.people.follows.contains(pair); }));
    QTest::qWait(200);
    program.press("Following");
    // Ending a follow is asked about first, and cancelling keeps it.
    program.answer("Cancel");
    EXPECT_TRUE(server.people.follows.contains(pair));
    await(program.artworks().fetchArtwork(cat)); // as after each comment
    EXPECT_TRUE(program.words().contains("Following")) << "although the server tells nothing along with the author";

    // Here the server refuses and does nothing, so both the toast and the button must show that.
    server.disturb("/api/user/block", {.code = 60514});
    program.press("More");
    program.press("Block the author");
    program.answer("Block");
    EXPECT_NE(program.toast(), "Blocked");
    EXPECT_TRUE(program.shows("Following")) << "nothing has come of it";

    // This time the block is carried out and only the answer is lost, so the page has to find that
    // out and report success.
    server.disturb("/api/user/block", {.losesAnswer = true});
    program.press("More");
    program.press("Block the author");
    program.answer("Block");
    EXPECT_EQ(program.toast(), "Blocked");
    EXPECT_TRUE(server.people.blocks.contains(pair));
    EXPECT_TRUE(program.hides("Following")) << "nobody follows whom he has blocked";
    program.press("More");
    program.press("Unblock");
    EXPECT_EQ(program.toast(), "Unblocked");
    // Unblocking doesn't bring the former follow back.
    EXPECT_TRUE(program.offers("Follow"));
}

TEST_F(ArtworkPageTest, DoesForWhoeverSignsInWhatTheButtonSaid)
{
    const auto pair = std::pair(ana.uuid(), mei.uuid());
    // Ana has blocked the author and liked the work already, but the page can't know that while a
    // guest looks at it. Its buttons offer both, and after she signs in they must not undo either.
    server.people.blocks.insert(pair);
    work().likes.insert(ana.uuid());
    TestProgram program({800, 700}, server);
    program.open(page());
    program.press("More");
    program.press("Block the author");
    program.answer("Block");
    signInWhenAsked(program, ana);
    EXPECT_EQ(program.toast(), "Blocked");
    EXPECT_TRUE(server.people.blocks.contains(pair)) << "she had blocked her before";

    await(program.shared<AuthNotifier>().logout());
    program.press("Like");
    program.answer("Sign in");
    program.answer("Agree");
    EXPECT_TRUE(program.offers("Continue as a guest"));
    // Signs in directly instead of through the form, then leaves the page for signing in with true
    // as its result, so that the waiting like can go on.
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    program.shared<Router>().back(true);
    QTest::qWait(300);
    // The like was there before, so a press that only switched it would have removed it.
    EXPECT_TRUE(work().likes.contains(ana.uuid()));

    // For 3 seconds the page can't read the artwork again, so the menu has to tell from what it
    // already knows that the work belongs to whoever has signed in.
    server.disturb(path(), {.delay = std::chrono::seconds(3)});
    await(program.shared<AuthNotifier>().login(mei.username, mei.password));
    program.press("More");
    EXPECT_TRUE(program.offers("Copy the artwork number"));
    EXPECT_FALSE(program.words().contains("Report this artwork")) << "it is her own";
}

TEST_F(ArtworkPageTest, ShowsWhatHappensToTheWorkElsewhere)
{
    CommunityProgram program(server, mei);
    program.open(page());
    ASSERT_TRUE(program.shows("Details"));
    // The change goes past the page, through the artworks object that the program shares, and the
    // page has to follow it.
    await(program.artworks().update(cat, {{"title", "Tiger"}}));
    EXPECT_TRUE(program.shows("Tiger"));
    await(program.artworks().setPrivate(cat, true));
    EXPECT_TRUE(program.shows("Private"));

    const qint64 dog = server.artworks.add(mei, "Dog", {"r.", ".r"}).id();
    program.shared<Router>().push("artworkDetail", {{"artworkId", dog}});
    ASSERT_TRUE(program.shows("Dog"));
    // The cat's page lies beneath the dog's. Removing its work must not touch the page on top.
    await(program.artworks().remove(cat));
    EXPECT_TRUE(program.words().contains("Dog")) << "the page above stays";
    await(program.artworks().remove(dog));
    EXPECT_TRUE(program.shows("This artwork isn't there any more."));
    program.press("Back");
    // Back passes over the cat's page, since that work is gone as well.
    EXPECT_TRUE(program.comesTo("/home"));
}

TEST_F(ArtworkPageTest, OffersToTryAgain)
{
    CommunityProgram program(server, ana);
    server.disturb(path(), {.code = 50000});
    program.open(page());
    // The refusal is used up by the first attempt, so this one gets a normal answer.
    program.press("Try again");
    EXPECT_TRUE(program.shows("Details"));
}

TEST_F(ArtworkPageTest, OpensOnlyWebPagesThatOthersName)
{
    CommunityProgram program(server, ana);
    QStringList opened;
    // Records the addresses instead of opening them, and reports success.
    program.shared<WebPages>().opener = [&](const QUrl &page) {
        opened += page.toString();
        return true;
    };
    for (const QString &address : {"file:///bin/sh", "javascript:1", "mailto:mei@beads.example", "C:\\Windows\\x.exe",
                                   " https://beads.example/cat "}) {
        work().summary["source_url"] = address;
        // Leaves the page in between, so that it is built anew with the changed address.
        program.open("/home");
        program.open(page());
        program.press(address.trimmed());
    }
    // Only the last address belongs to a web page, and it is opened without the blanks around it.
    EXPECT_EQ(opened, QStringList("https://beads.example/cat"));
}

TEST_F(ArtworkPageTest, LeadsToTheColouringGameWhereTheAuthorAllowsIt)
{
    server.challenges.attempts += {1, cat, server.accounts.add("leo", "secret").uuid(), 1, 3601};
    CommunityProgram program(server, ana);
    program.open(page());
    program.press("Colouring");
    EXPECT_TRUE(program.shows("One person has coloured it"));
    // 3601 seconds are one hour, no minutes and one second.
    EXPECT_TRUE(program.shows("1h0m1s"));
    program.press("Colour it");
    EXPECT_TRUE(program.comesTo(QString("/coloring/%1/workspace").arg(cat)));
    // Added while the workspace covers the page, so going back has to bring the count up to date.
    server.challenges.attempts += {2, cat, server.accounts.add("kim", "secret").uuid(), 1, 4000};
    program.press("Back");
    EXPECT_TRUE(program.shows("2 people have coloured it"));

    work().summary["allow_coloring"] = 0;
    program.open(page());
    // Waits until the page is complete, because a missing button proves nothing before that.
    EXPECT_TRUE(program.offers("Comments"));
    EXPECT_TRUE(program.controlsNamed("Colouring").isEmpty());
    // The author keeps the button even where others have lost it.
    CommunityProgram author(server, mei);
    author.open(page());
    EXPECT_TRUE(author.offers("Colouring"));
}

TEST_F(ArtworkPageTest, ShowsTheAlbumThatTheWorkLiesInNow)
{
    const qint64 former = server.albums.add(mei, "Animals", {cat}).id;
    const qint64 present = server.albums.add(mei, "Pets", {}).id;
    CommunityProgram program(server, mei);
    // Holds back the first answer about the albums, so the work can be moved while it is still
    // due.
    server.disturb(path("/albums"), {.delay = std::chrono::milliseconds(500)});
    program.open(page());
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(path("/albums")).isEmpty(); }));
    await(program.shared<Albums>().moveWork(cat, former, present));
    EXPECT_TRUE(program.offers("Pets"));
    // Past the delay of 500 ms, so the late answer is in and could have replaced the newer album.
    QTest::qWait(600);
    EXPECT_TRUE(program.words().contains("Pets")) << "an older answer has come since";
}

TEST_F(ArtworkPageTest, LeadsToItsAlbumAtItsAuthorsAndTellsOfTheVisit)
{
    const qint64 album = server.albums.add(mei, "Animals", {cat}).id;
    CommunityProgram program(server, ana);
    program.open(page());
    program.press("Animals");
    // The address names the author by the public id, not by the uuid.
    EXPECT_TRUE(program.comesTo(QString("/users/%1?albumId=%2").arg(mei.profile["public_id"].toInteger()).arg(album)));
    program.open("/home");
    const auto reports = [&] { return server.requestsTo("/api/user/behavior/batch"); };
    EXPECT_TRUE(QTest::qWaitFor([&] {
        // Repeated in each round, because the visit may not be in the log yet at the first.
        await(program.shared<BehaviorLog>().flush());
        return !reports().isEmpty();
    }));
    const QJsonValue entry = reports().first().json()["logs"][0];
    // The action is sent in Chinese, saying that a work was viewed, although the screen is in
    // English.
    EXPECT_EQ(entry["action"], "浏览作品");
    EXPECT_EQ(entry["target"], "Cat");
}
