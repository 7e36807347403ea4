#include "coloring/game/ColoringGame.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/Challenges.h"
#include "coloring/game/ColoringResults.h"
#include "coloring/leaders/ChallengeLeaders.h"
#include "coloring/records/ColoringRecords.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QQmlComponent>
#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace {

/// Somebody who colours the works of mei.
class Player : public TestProgram {
public:
    Player(StandInServer &server, const Account &user)
        : TestProgram({400, 400}, server)
    {
        signInAs(user);
    }

    // A later call changes the user within the same running program, so the records of the one
    // before are still there.
    void signInAs(const Account &user)
    {
        EXPECT_TRUE(await(shared<AuthNotifier>().login(user.username, user.password)));
    }

    // Gives the game to the caller, and destroying it counts as leaving. It returns as soon as
    // loading has ended, also when it ended in a failure, so a test can read the reason.
    std::unique_ptr<ColoringGame> open(qint64 artworkId, bool again = false) const
    {
        QQmlComponent component(qmlEngine(&window()));
        component.setData("import Tessellane.Coloring\nColoringGame { isSeen: true }", {});
        std::unique_ptr<ColoringGame> game(qobject_cast<ColoringGame *>(component.create()));
        game->open(artworkId, again);
        EXPECT_TRUE(QTest::qWaitFor([&] { return game->property("state").toInt() != ColoringGame::Loading; }));
        return game;
    }

    std::optional<SavedGame> saved(qint64 artworkId) const
    {
        return await(shared<ColoringRecords>().read(savedGame, artworkId));
    }
    // Reads the record again until the count fits or the wait runs out, so no test depends on the
    // moment of saving.
    bool willHave(qint64 artworkId, int cells) const
    {
        return QTest::qWaitFor([&] {
            const auto game = saved(artworkId);
            return game && game->record.filledCells == cells;
        });
    }
};

QString failureOf(const ColoringGame &game) { return game.property("failure").toString(); }

/// Fills the next cells, whatever their colours.
void play(ColoringGame &game, int beads = 1)
{
    // Goes row by row and passes over filled cells and those that want nothing (below 0). It takes
    // each cell's own colour in hand first, so no bead is wrong, and it stops quietly when the
    // picture is full.
    for (qsizetype cell = 0; beads > 0 && cell < game.puzzle().wanted.size(); ++cell) {
        if (game.puzzle().filled[cell] || game.puzzle().wanted[cell] < 0)
            continue;
        game.setSelectedPlace(game.puzzle().wanted[cell]);
        game.fill({game.puzzle().cellOf(cell)});
        --beads;
    }
}

class ColoringGameTest : public testing::Test {
protected:
    // The server comes first because the accounts and the work below are made in it, and members
    // are initialised in the order of their declaration.
    StandInServer m_server;
    const Account &m_author = m_server.accounts.add("mei", "secret");
    const Account &m_ana = m_server.accounts.add("ana", "secret");
    const Account &m_leo = m_server.accounts.add("leo", "secret");
    // Six cells in two rows of three, of which cell 2 is empty, so five beads finish it.
    const qint64 m_cat = m_server.artworks.add(m_author, "Cat", {"ok.", "kok"}).id();
};

} // namespace

TEST_F(ColoringGameTest, CostsNothingAndGoesOnWithoutTheServer)
{
    Player ana(m_server, m_ana);
    const qint64 credits = m_ana.credits();
    for (const bool isWithheld : {false, true}) {
        const qint64 work = m_server.artworks.add(m_author, "Duck", {"yo", "oy"}).id();
        if (isWithheld)
            m_server.challenges.withheld += work;
        {
            const auto game = ana.open(work);
            EXPECT_FALSE(ana.saved(work)) << "a mere look makes no record";
            play(*game);
            // A second bead shows below that only the first one takes a challenge.
            play(*game);
        } // leaves at once
        EXPECT_TRUE(ana.willHave(work, 2));
        // From here each request for the work is cut off, so the two beads can only come from the
        // saved record.
        m_server.disturb("/api/artwork/" + QString::number(work), {.times = 99, .disconnects = true});
        EXPECT_EQ(ana.open(work)->puzzle().filledCount(), 2);
    }
    // Two works with two beads each make two attempts, one for each work.
    EXPECT_EQ(m_server.challenges.attempts.size(), 2)
        << "the first bead takes the challenge that the project came with";
    EXPECT_EQ(m_ana.credits(), credits);
}

TEST_F(ColoringGameTest, TellsWhyThereIsNone)
{
    Player ana(m_server, m_ana);
    // The cat is the only work so far, hence the first.
    m_server.artworks.works.first().summary["allow_coloring"] = 0;
    EXPECT_EQ(failureOf(*ana.open(m_cat)), "coloringForbidden");
    // The author may colour the work even where others may not.
    EXPECT_EQ(failureOf(*Player(m_server, m_author).open(m_cat)), "");
    m_server.artworks.works.first().projectAddress = m_server.address() + "/nothing";
    EXPECT_NE(failureOf(*Player(m_server, m_author).open(m_cat)), "");
}

TEST_F(ColoringGameTest, TakesOverWhatOlderProgramsNoted)
{
    Player ana(m_server, m_ana);
    ColoringRecord record;
    record.artworkId = m_cat;
    record.title = "Cat";
    record.durationSeconds = 60;
    record.createdAt = record.updatedAt = record.lastPlayedAt = QDateTime::currentDateTimeUtc();
    EXPECT_TRUE(await(ana.shared<ColoringRecords>().change(addColoring, record)));
    // The same record cannot be added twice, which the call tells by returning false.
    EXPECT_FALSE(await(ana.shared<ColoringRecords>().change(addColoring, record)));
    // Writes the progress straight into the table, as a plain list of filled cell numbers.
    const auto note = [](Connection &connection) {
        connection.execute("UPDATE coloring_progress SET progress_data = '[0, 2, 3, 99999]'");
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer.
    await(ana.shared<ColoringRecords>().change(+note));

    const auto game = ana.open(m_cat);
    // Of 0, 2, 3 and 99999 only 0 and 3 count: cell 2 wants nothing and 99999 lies beyond the six
    // cells.
    EXPECT_EQ(game->puzzle().filledCount(), 2) << "cell 2 is empty";
    play(*game);
    EXPECT_TRUE(ana.willHave(m_cat, 3));
    // The 60 seconds noted before must be kept, and new time is added to them.
    EXPECT_GE(ana.saved(m_cat)->record.durationSeconds, 60);
}

TEST_F(ColoringGameTest, ShowsWhatAnotherProgramPlays)
{
    Player ana(m_server, m_ana);
    const auto game = ana.open(m_cat);
    // Both games are opened before any bead, so this one starts with an empty board and must learn
    // of the other's beads.
    const auto other = ana.open(m_cat);
    play(*game, 2);
    EXPECT_TRUE(ana.willHave(m_cat, 2));
    other->setSelectedPlace(other->puzzle().wanted.last());
    // This is cell 5, the last one. With cells 0 and 1 from the first game that makes three of
    // five.
    other->fill({{2, 1}});
    EXPECT_TRUE(QTest::qWaitFor([&] { return other->puzzle().filledCount() == 3; }));
    EXPECT_DOUBLE_EQ(other->progress(), 3 / 5.0);

    // The record goes while the first game is still open, and a new one with a single bead takes
    // its place.
    await(ana.shared<ColoringRecords>().change(deleteColoring, ana.saved(m_cat)->record));
    play(*ana.open(m_cat), 1);
    EXPECT_TRUE(ana.willHave(m_cat, 1));
    play(*game, 1);
    // The open game must drop its old beads and take over the new record, so it shows 1 and not
    // the sum of both.
    EXPECT_TRUE(QTest::qWaitFor([&] { return game->puzzle().filledCount() == 1; })) << "it began anew elsewhere";
    EXPECT_TRUE(ana.willHave(m_cat, 1));
}

TEST_F(ColoringGameTest, KeepsAFinishedPictureUntilTheFirstBeadOfTheNext)
{
    Player ana(m_server, m_ana);
    play(*ana.open(m_cat), 5);
    EXPECT_TRUE(ana.willHave(m_cat, 5));
    const auto count = [&] { return await(ana.shared<ColoringRecords>().read(coloringRecords)).size(); };
    {
        // Asking for a new game shows an empty board, but leaving it without a bead must not touch
        // the finished record.
        const auto game = ana.open(m_cat, true);
        EXPECT_EQ(game->puzzle().filledCount(), 0);
    }
    EXPECT_TRUE(ana.saved(m_cat)->record.isCompleted());
    play(*ana.open(m_cat, true));
    EXPECT_TRUE(ana.willHave(m_cat, 1));
    EXPECT_EQ(count(), 2);
    // Asking anew while a game is unfinished must not throw its bead away.
    EXPECT_EQ(ana.open(m_cat, true)->puzzle().filledCount(), 1) << "it goes on with the new game";
}

TEST_F(ColoringGameTest, BeginsAnewWithTheWorkAsItIsNow)
{
    Player ana(m_server, m_ana);
    play(*ana.open(m_cat), 5);
    EXPECT_TRUE(ana.willHave(m_cat, 5));

    const qint64 tiger = m_server.artworks.add(m_author, "Tiger", {"oo", "kk", "oo"}).id();
    standin::Artworks::Work &work = *std::ranges::find(m_server.artworks.works, m_cat, &standin::Artworks::Work::id);
    // The cat now leads to the project of the tiger, which is 2 wide and 3 high instead of 3 by 2,
    // so the size tells which one was loaded.
    work.projectAddress = m_server.address() + "/files/projects/" + QString::number(tiger);
    work.summary["title"] = "Big cat";
    m_server.disturb("/api/artwork/" + QString::number(m_cat), {.times = 99, .disconnects = true});
    // Without an answer from the server the new game falls back on the board in the saved record.
    EXPECT_EQ(ana.open(m_cat, true)->puzzle().size, QSize(3, 2)) << "nobody knows of another one";
    // Lifts the disturbance, so the next opening can see the changed work.
    m_server.disturb("/api/artwork/" + QString::number(m_cat), {});

    const auto game = ana.open(m_cat, true);
    EXPECT_EQ(game->puzzle().size, QSize(2, 3));
    const auto titles = [&] {
        QStringList all;
        for (const ColoringRecord &record : await(ana.shared<ColoringRecords>().read(coloringRecords)))
            all += record.title;
        return all;
    };
    // Opening alone already renames the finished record, and there is still just one.
    EXPECT_TRUE(QTest::qWaitFor([&] { return titles() == QStringList("Big cat"); }));
    play(*game);
    EXPECT_TRUE(ana.willHave(m_cat, 1));
    EXPECT_EQ(titles(), QStringList({"Big cat", "Big cat"}));
}

TEST_F(ColoringGameTest, TakesAChallengeThatComesAfterTheLastBead)
{
    Player ana(m_server, m_ana);
    // The answer takes half a second, so all five beads are laid and the game is gone before the
    // challenge arrives.
    m_server.disturb(QString("/api/artwork/%1/coloring/challenge/start").arg(m_cat), {.delay = 500ms});
    play(*ana.open(m_cat), 5); // and leaves
    EXPECT_TRUE(ana.willHave(m_cat, 5));
    auto &results = ana.shared<ColoringResults>();
    // No result can wait before the challenge is there, so this has to be asked within the delay.
    // The next line then waits for it to appear.
    EXPECT_TRUE(await(results.findWaiting(m_cat)).isEmpty());
    EXPECT_TRUE(QTest::qWaitFor([&] { return await(results.findWaiting(m_cat)).size() == 1; }));
    EXPECT_EQ(ana.saved(m_cat)->record.filledCells, 5);
}

TEST_F(ColoringGameTest, CountsTheTimeThatIsPlayed)
{
    Player ana(m_server, m_ana);
    const auto game = ana.open(m_cat);
    // Only the 900 ms between the first bead and the hiding should count. Either pause of 1100 ms
    // on top would bring the sum to 2 seconds.
    QTest::qWait(1100); // looks at it first
    play(*game);
    QTest::qWait(900);
    game->setProperty("isSeen", false);
    QTest::qWait(1100);
    play(*game, 4);
    EXPECT_TRUE(ana.willHave(m_cat, 5));
    EXPECT_EQ(ana.saved(m_cat)->record.durationSeconds, 1);
}

TEST_F(ColoringGameTest, LetsNobodyFinishTheChallengeOfAnother)
{
    Player player(m_server, m_ana);
    play(*player.open(m_cat));
    EXPECT_TRUE(player.willHave(m_cat, 1));

    player.signInAs(m_leo);
    // Leo goes on with the record that holds Ana's bead: one of hers, one of his and the three
    // below make five.
    auto game = player.open(m_cat);
    play(*game);
    // Leo needs a challenge of his own before the last bead, as the one Ana began belongs to her.
    EXPECT_TRUE(QTest::qWaitFor([&] { return game->hasChallenge(); }));
    QSignalSpy finished(game.get(), &ColoringGame::finished);
    play(*game, 3);
    // The spy notices only a signal that comes during the wait, so the game must tell of the end
    // after the last fill has returned.
    EXPECT_TRUE(finished.wait());
    game.reset();

    auto &results = player.shared<ColoringResults>();
    const QList<ColoringResult> waiting = await(results.findWaiting(m_cat));
    ASSERT_EQ(waiting.size(), 1);
    const QString path = QString("/api/artwork/%1/coloring/challenge/complete").arg(m_cat);
    m_server.disturb(path, {.disconnects = true});
    // A failed sending must keep the result, so that it can be sent again.
    EXPECT_THROW(await(results.send(waiting[0])), Failure);
    ASSERT_EQ(await(results.findWaiting(m_cat)).size(), 1) << "the server has not heard of it";
    await(results.send(waiting[0]));
    EXPECT_TRUE(await(results.findWaiting(m_cat)).isEmpty());
    // An attempt has seconds once it is completed, which leaves out one that was merely begun.
    const auto isLeos = [&](const auto &attempt) { return attempt.player == m_leo.uuid() && attempt.seconds; };
    EXPECT_EQ(std::ranges::count_if(m_server.challenges.attempts, isLeos), 1);

    const auto leaders = await(player.shared<Challenges>().leaderboard(m_cat));
    ASSERT_EQ(leaders.size(), 1);
    EXPECT_EQ(leaders[0].userUuid, m_leo.uuid());
    EXPECT_EQ(leaders[0].rank, 1);
    EXPECT_TRUE(await(player.shared<Artworks>().fetchArtwork(m_cat)).hasCompletedChallenge);
}

TEST_F(ColoringGameTest, LeadsNobodyAwayFromWhereHeHasGoneMeanwhile)
{
    Player player(m_server, m_ana);
    QQmlComponent component(qmlEngine(&player.window()));
    component.setData("import Tessellane.Coloring\nChallengeLeaders { artworkId: Number(1); page: 'test' }", {});
    const std::unique_ptr<ChallengeLeaders> leaders(qobject_cast<ChallengeLeaders *>(component.create()));
    LeaderboardEntry leo;
    leo.userUuid = m_leo.uuid();
    // The profile comes late enough for the user to go elsewhere first.
    m_server.disturb("/api/user/public-profile", {.delay = 300ms});
    leaders->visit(leo);
    // Player has an open() of its own that hides the one for pages, so the base class is named.
    player.TestProgram::open("/about");
    // Outlasts the delay of 300 ms, so a late jump to the profile would have happened by now.
    QTest::qWait(900);
    EXPECT_TRUE(player.comesTo("/about"));
}
