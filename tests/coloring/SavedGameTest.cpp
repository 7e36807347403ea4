/*
 * Checks how saveGame merges a game step with what is already stored, using two Program objects on
 * one profile folder. Each keeps its own GameStep, which may be out of date, and play() saves it
 * and takes back the result, as the next save must go on from there. Further tests cover replaying
 * a finished picture, challenges of different users, results that wait to be sent, and a process
 * killed while saving.
 */
#include "coloring/game/SavedGame.h"
#include "coloring/records/ColoringRecords.h"
#include "support/Await.h"
#include "support/KilledRun.h"

#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// Two programs that share a library, each with a game of the same work: four cells in two colours.
class SavedGameTest : public testing::Test {
protected:
    struct Program {
        explicit Program(const QString &profile)
            : database(profile)
        {
            await(database.initialize());
            step.record.artworkId = 7;
            step.puzzle = {{4, 1}, {{"A", "#AA0000"}, {"B", "#0000AA"}}, {0, 0, 1, 1}, QByteArray(4, 0), {}};
        }
        /// Fills cells and saves, as a program does.
        SavedGame play(const QList<int> &cells, qint64 seconds = 10)
        {
            for (const int cell : cells)
                step.puzzle.fill(cell);
            // An empty list stands for a save without progress, which mustn't bring back a deleted
            // game.
            step.hasNewBeads = !cells.isEmpty();
            step.seconds = seconds;
            const SavedGame saved = await(records.change(saveGame, step));
            // Goes on with the merged game, so beads that the other program has placed are part of
            // the next step.
            step.record = saved.record;
            step.puzzle = *saved.puzzle;
            QTest::qWait(2); // no two games begin in the same millisecond
            return saved;
        }
        void playAgain()
        {
            // Must be read before the record is cleared, as it's the only link to the game that is
            // replaced.
            step.replaced = step.record.createdAt;
            step.record = {};
            step.record.artworkId = 7;
            step.puzzle.filled.fill(0);
        }
        QList<ColoringRecord> list() { return await(records.read(coloringRecords)); }
        void remove(const ColoringRecord &record) { await(records.change(deleteColoring, record)); }

        // Declared before the records, which are built from it.
        Database database;
        ColoringRecords records{database};
        GameStep step;
    };

    QTemporaryDir m_profile;
    Program m_program{m_profile.path()};
    Program m_other{m_profile.path()};
};

} // namespace

TEST_F(SavedGameTest, JoinsWhatTwoProgramsPlay)
{
    m_program.play({0});
    m_other.play({2}, 5);
    // The other program's bead at 2 joins 0 and 1, and the times add up: 10 + 5 + 10 = 25.
    const SavedGame joined = m_program.play({1});
    // The length is given because the text holds zero bytes, which would otherwise end it early.
    EXPECT_EQ(joined.puzzle->filled, QByteArray("\1\1\1\0", 4));
    EXPECT_EQ(joined.record.durationSeconds, 25);
    EXPECT_EQ(joined.record.filledCells, 3);
    ASSERT_EQ(m_program.list().size(), 1);
    EXPECT_EQ(m_program.list()[0], joined.record);

    // This step finishes the picture and adds its 10 seconds, 25 + 10 = 35. The other program then
    // fills the same last cell, but a finished game takes no more time.
    EXPECT_EQ(m_program.play({3}).record.durationSeconds, 35);
    EXPECT_EQ(m_other.play({3}).record.durationSeconds, 35) << "it was finished already";
}

TEST_F(SavedGameTest, LeavesAGameAloneThatBeganAnewElsewhere)
{
    m_program.play({0, 1, 2});
    m_other.step = m_program.step;
    m_other.remove(m_other.step.record);
    // Without a time of creation the step belongs to no stored game, so saving it begins a new
    // one.
    m_other.step.record.createdAt = {};
    m_other.step.puzzle.filled.fill(0);
    const SavedGame fresh = m_other.play({3});

    // This program still holds the deleted game with cells 0 to 2. It must get the new game back
    // unchanged, with only cell 3 filled, instead of mixing the two.
    const SavedGame found = m_program.play({3});
    EXPECT_EQ(found.record, fresh.record);
    EXPECT_EQ(found.puzzle->filled, QByteArray("\0\0\0\1", 4));

    m_other.remove(fresh.record);
    m_program.play({});
    EXPECT_TRUE(m_program.list().isEmpty()) << "nobody has played it since it was deleted";

    // The author has changed the colours of the work.
    m_other.step.record.createdAt = {};
    m_other.step.puzzle.palette[0].color = "#00AA00";
    const SavedGame changed = m_other.play({0});
    // Both steps now lack a time of creation, but their palettes differ. The stored game with the
    // new colours wins, and the beads of the old palette aren't merged into it.
    m_program.step.record.createdAt = {};
    EXPECT_EQ(m_program.play({2}).record, changed.record);
}

TEST_F(SavedGameTest, KeepsAFinishedPictureUntilTheNextOneIsFinished)
{
    const ColoringRecord first = m_program.play({0, 1, 2, 3}).record;
    EXPECT_TRUE(first.isCompleted());

    m_program.playAgain();
    const ColoringRecord second = m_program.play({0}).record;
    EXPECT_EQ(second.durationSeconds, 10);
    // Both games of the work are listed, the newer one first.
    EXPECT_EQ(m_program.list(), QList({second, first}));
    EXPECT_EQ(*await(m_program.records.read(finishedColoring, qint64(7))), first);

    m_program.remove(second);
    EXPECT_EQ(m_program.list(), QList{first}) << "it comes back";

    // Goes back to the finished record, as playAgain() takes the game to replace from the step.
    m_program.step.record = first;
    m_program.playAgain();
    // Saves in two steps: after one cell the first picture is still kept, and only the finishing
    // step drops it.
    m_program.play({0});
    const ColoringRecord third = m_program.play({1, 2, 3}).record;
    EXPECT_EQ(m_program.list(), QList{third});
}

TEST_F(SavedGameTest, HasOneChallengeForEachPlayer)
{
    const auto begin = [](Program &program, qint64 challenge, const QString &user) {
        program.step.record.challengeId = challenge;
        program.step.puzzle.challengeUser = user;
    };
    begin(m_program, 1, "mei");
    begin(m_other, 2, "mei");
    m_program.play({0});
    // The stored challenge 1 wins over the 2 that this program brings, as both are Mei's. Ana's
    // challenge 3 below does replace it, because the user differs.
    EXPECT_EQ(m_other.play({1}).record.challengeId, 1);

    begin(m_other, 3, "ana");
    const SavedGame anas = m_other.play({2, 3});
    EXPECT_EQ(anas.record.challengeId, 3);
    EXPECT_EQ(anas.puzzle->challengeUser, "ana");

    await(m_other.records.change(endChallenge, ColoringResult{3, 7, "ana", 0}));
    const auto ended = await(m_other.records.read(savedGame, qint64(7)));
    EXPECT_EQ(ended->puzzle->challengeUser, "");
    EXPECT_EQ(ended->puzzle->filledCount(), 4);
    // The step saved here may still carry beads and a user from before, but an ended challenge
    // must stay ended.
    EXPECT_EQ(m_other.play({3}).puzzle->challengeUser, "") << "nobody is asked twice for a result";
}

TEST_F(SavedGameTest, KeepsATimeThatWaitsWhenTheNextPictureIsFinished)
{
    const auto waiting = [this](const QString &user) {
        QList<qint64> challenges;
        for (const ColoringResult &result : await(m_program.records.read(waitingResults, qint64(7), user)))
            challenges += result.challengeId;
        return challenges;
    };
    // Each round finishes a picture in two steps and then starts over. The id and user are set
    // anew each time, since playAgain() clears the record.
    for (const int challenge : {1, 2}) {
        m_program.step.record.challengeId = challenge;
        m_program.step.puzzle.challengeUser = "mei";
        m_program.play({0, 1});
        m_program.play({2, 3});
        m_program.playAgain();
    }
    EXPECT_EQ(waiting("mei"), QList<qint64>({1, 2}));
    EXPECT_EQ(waiting("ana"), QList<qint64>());
    // Ending one challenge takes only that one off the waiting list, so 2 remains.
    await(m_program.records.change(endChallenge, ColoringResult{1, 7, "mei", 20}));
    EXPECT_EQ(waiting("mei"), QList<qint64>{2});
}

TEST_F(SavedGameTest, IsWholeWhenTheProgramIsKilled)
{
    const auto play = [](const QString &profile) {
        Program program(profile);
        program.step.puzzle.size = {200, 200};
        program.step.puzzle.wanted.fill(0, 200 * 200);
        program.step.puzzle.filled.fill(0, 200 * 200);
        for (int cell = 0;; ++cell) {
            program.play({cell});
            tellDone();
        }
    };
    // The test runs itself in a second process. There a profile is given, and the endless loop
    // saves one cell after another until it's killed; the process that does the killing goes on
    // below.
    if (!profileToWorkIn().isEmpty())
        play(profileToWorkIn());

    int most = 0;
    for (int kill = 0; kill < 5; ++kill) {
        // Each run starts again at cell 0 and refills cells that earlier runs have stored, so the
        // counts aren't added up: the largest one is what must be there.
        most = std::max(most, killAtWork("SavedGameTest.IsWhole*", m_profile.path()));
        const auto game = await(m_program.records.read(savedGame, qint64(7)));
        ASSERT_TRUE(game && game->puzzle);
        // More may be stored than was reported, as the kill can fall between a save and
        // tellDone().
        EXPECT_GE(game->puzzle->filledCount(), most);
        EXPECT_EQ(game->puzzle->filledCount(), game->record.filledCells);
    }
}
