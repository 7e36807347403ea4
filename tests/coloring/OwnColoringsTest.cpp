#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/SavedGame.h"
#include "coloring/records/ColoringRecords.h"
#include "components/files/FileDialogs.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace {

/// The program of ana, who colours the works of mei.
class OwnColoringsTest : public testing::Test {
protected:
    // Signs in before each test body. EXPECT stands here because the fatal ASSERT macros return
    // from the function, which a constructor doesn't allow.
    OwnColoringsTest() { EXPECT_TRUE(await(m_program.shared<AuthNotifier>().login("ana", "secret"))); }

    /// Fills some of the cells, in a challenge when it has an id.
    void play(qint64 work, int cells, std::optional<qint64> challenge = {}, std::optional<QDateTime> replaced = {})
    {
        // Two by two cells, filled from the first on, so 1 cell gives 25%, 3 give 75% and 4 finish
        // the picture.
        ColoringPuzzle puzzle{{2, 2}, {{"A1", "#d03030"}, {"A2", "#3050d0"}}, {0, 1, 1, 0}, QByteArray(4, 0), {}};
        for (int cell = 0; cell < cells; ++cell)
            puzzle.fill(cell);
        ColoringRecord record;
        record.artworkId = work;
        record.title = "Cat";
        record.challengeId = challenge;
        // Only a game in a challenge belongs to a user; without an id the puzzle names nobody.
        if (challenge)
            puzzle.challengeUser = m_ana.uuid();
        await(records().change(saveGame, GameStep{record, puzzle, 65, true, replaced}));
    }
    ColoringRecords &records() { return m_program.shared<ColoringRecords>(); }
    std::optional<StoredColoring> game(qint64 work) { return await(records().read(storedColoring, work)); }

    // The order of these members matters: the accounts, the work and the program are all built
    // from the server, and the program, declared last, is destroyed first.
    StandInServer m_server;
    const Account &m_author = m_server.accounts.add("mei", "secret");
    const Account &m_ana = m_server.accounts.add("ana", "secret");
    const qint64 m_cat = m_server.artworks.add(m_author, "Cat", {"rb", "br"}).id();
    TestProgram m_program{{900, 800}, m_server};
};

} // namespace

TEST_F(OwnColoringsTest, KeepsAWorkForLater)
{
    // With 20 by 20 cells this work falls under "Medium", which must leave out the tiny "Cat".
    m_server.artworks.add(m_author, "Field", QStringList(20, QString(20, 'g')));
    m_program.open("/coloring");
    EXPECT_TRUE(m_program.shows("Cat"));
    m_program.press("Medium");
    EXPECT_TRUE(m_program.shows("Field"));
    EXPECT_TRUE(m_program.hides("Cat"));

    // The second round adds the same work again and must be told so instead of adding it twice.
    for (const QString toast : {"Added to My colouring.", "It's already in My colouring."}) {
        QTest::mouseClick(&m_program.window(), Qt::RightButton, {},
                          m_program.control("Field")->mapToScene({40, 40}).toPoint());
        m_program.answer("Add to My colouring");
        EXPECT_EQ(m_program.toast(), toast.toStdString());
    }
    // Finishes the other work, so that one stands under the unfinished games at 0% and one under
    // the finished at 100%.
    play(m_cat, 4);
    m_program.press("My colouring");
    EXPECT_TRUE(m_program.shows("0%"));
    m_program.press("Finished 1");
    EXPECT_TRUE(m_program.shows("100%"));
}

TEST_F(OwnColoringsTest, DeletesOnlyTheGameThatIsMeant)
{
    play(m_cat, 4);
    // Begins a second game in place of the finished one, named by its time of creation. Both exist
    // until the second is finished, so deleting the one in progress must bring the finished one
    // back.
    play(m_cat, 1, {}, game(m_cat)->createdAt);
    m_program.open("/coloring");
    m_program.press("My colouring");
    ASSERT_TRUE(m_program.offers("Finished 1"));
    QTest::mouseClick(&m_program.window(), Qt::RightButton, {},
                      m_program.control("Cat")->mapToScene({40, 40}).toPoint());
    m_program.answer("Delete");
    EXPECT_TRUE(m_program.offers("In progress 0"));
    EXPECT_TRUE(m_program.offers("Finished 1"));
    EXPECT_TRUE(game(m_cat)->isCompleted());
}

TEST_F(OwnColoringsTest, TellsAResultThatHasWaited)
{
    m_server.challenges.attempts += {1, m_cat, m_author.uuid(), 1, 50};
    // Ana's attempt has no time yet, unlike Mei's of 50 seconds. Its id 2 is the challenge that
    // the finished game below carries, so the page has a time to send.
    m_server.challenges.attempts += {2, m_cat, m_ana.uuid(), 1};
    play(m_cat, 4, 2);
    const QString page = QString("/coloring/%1/completion").arg(m_cat);
    m_program.open(page);
    EXPECT_TRUE(m_program.shows("50s"));
    // Breaks the first attempt to send. The button must remain for a second press, which gets
    // through and puts ana on the list.
    m_server.disturb(QString("/api/artwork/%1/coloring/challenge/complete").arg(m_cat), {.disconnects = true});
    m_program.press("Send my time");
    m_program.toast();
    m_program.press("Send my time");
    EXPECT_TRUE(m_program.offers("ana"));

    // Leaves the page and comes back, so that it's built from what was stored and not from what it
    // still remembers.
    m_program.open("/coloring");
    m_program.open(page);
    EXPECT_TRUE(m_program.offers("ana"));
    EXPECT_TRUE(m_program.controlsNamed("Send my time").isEmpty()) << "asks once";
}

TEST_F(OwnColoringsTest, ShowsTheGameInsteadOfAPictureThatIsNotFinished)
{
    play(m_cat, 1);
    m_program.open(QString("/coloring/%1/completion").arg(m_cat));
    EXPECT_TRUE(m_program.comesTo(QString("/coloring/%1/workspace").arg(m_cat)));
}

TEST_F(OwnColoringsTest, ShowsWhatWasFinishedOnAnotherDevice)
{
    // 3725 seconds are 3600 + 2 * 60 + 5, hence "1h 2m 5s". No game is stored on this device, so
    // the result can only come from the server.
    m_server.challenges.attempts += {1, m_cat, m_ana.uuid(), 1, 3725};
    for (const bool isWithheld : {false, true}) {
        if (isWithheld)
            m_server.challenges.withheld += m_cat;
        m_program.open("/coloring");
        m_program.press("Cat");
        EXPECT_TRUE(m_program.shows("1h 2m 5s"));
        EXPECT_EQ(m_program.controlsNamed("Save picture").isEmpty(), isWithheld) << "there only is a preview";
    }
    EXPECT_EQ(m_server.challenges.attempts.size(), 1) << "a look begins no challenge";

    // Now a game in progress stands beside the finished result. From the gallery the work still
    // leads to the result, but from "My colouring" it leads to the workspace.
    play(m_cat, 1);
    m_program.open("/coloring");
    m_program.press("Cat");
    EXPECT_TRUE(m_program.shows("1h 2m 5s"));
    m_program.open("/coloring");
    m_program.press("My colouring");
    ASSERT_TRUE(m_program.shows("25%"));
    m_program.press("Cat");
    EXPECT_TRUE(m_program.comesTo(QString("/coloring/%1/workspace").arg(m_cat)));
}

TEST_F(OwnColoringsTest, ShowsWhoeverSignsInWhatHeHasFinished)
{
    m_server.challenges.attempts += {1, m_cat, m_ana.uuid(), 1, 50};
    // Without a user nothing may be marked as finished. The mark has to appear after signing in,
    // while the page stays open.
    await(m_program.shared<AuthNotifier>().logout());
    m_program.open("/coloring");
    EXPECT_TRUE(m_program.shows("Cat"));
    EXPECT_FALSE(m_program.words().contains("Finished"));
    EXPECT_TRUE(await(m_program.shared<AuthNotifier>().login("ana", "secret")));
    EXPECT_TRUE(m_program.shows("Finished"));
}

TEST_F(OwnColoringsTest, SavesThePictureInTheChosenShape)
{
    play(m_cat, 4);
    const QString path = m_program.profile().filePath("cat.png");
    // Answers the file dialog in place of a person. The path is captured by value, so the answerer
    // doesn't depend on this test's local variable.
    m_program.shared<FileDialogs>().answerer = [=](const FileQuestion &) { return QStringList(path); };
    m_program.open(QString("/coloring/%1/completion").arg(m_cat));
    m_program.press("Circles");
    m_program.press("Save picture");
    ASSERT_TRUE(m_program.shows("Your picture has been saved."));
    const QImage picture(path);
    // Two cells of 10 pixels each way. A circle leaves the ground at (0, 0) and shows the first
    // cell's colour at its centre (5, 5).
    EXPECT_EQ(picture.size(), QSize(20, 20));
    EXPECT_EQ(picture.pixelColor(0, 0), QColor("#F7F8FA"));
    EXPECT_EQ(picture.pixelColor(5, 5), QColor("#D03030"));
}

TEST_F(OwnColoringsTest, AsksOnceForTheTimeOfANewPicture)
{
    m_server.challenges.attempts += {1, m_cat, m_ana.uuid(), 1};
    play(m_cat, 3, 1);
    m_program.open(QString("/coloring/%1/workspace").arg(m_cat));
    EXPECT_TRUE(m_program.shows("75%"));
    for (int i = 0; i < 2; ++i) // shows the mark, at the last cell, and fills that
        QTest::keyClick(&m_program.window(), Qt::Key_Space);
    // Delays the answer by 500 ms. The check 200 ms after "Play again" appears is there to catch a
    // second question that opens while the first result is still on its way.
    m_server.disturb(QString("/api/artwork/%1/coloring/challenge/complete").arg(m_cat), {.delay = 500ms});
    m_program.answer("Send my time");
    EXPECT_TRUE(m_program.offers("Play again"));
    QTest::qWait(200);
    EXPECT_TRUE(m_program.controlsInLayers().isEmpty());
    EXPECT_TRUE(m_program.offers("ana")) << "she is among the fastest now";
}
