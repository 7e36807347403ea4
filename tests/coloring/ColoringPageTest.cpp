/*
 * Works the colouring page as a user does, with mouse, keys and buttons in a real window, and
 * checks the board, its game and the server. The fixture signs in and opens the cat before each
 * test. Cells are turned into window positions through the board's own origin and size, so the
 * helpers still hit them after it has moved or been zoomed. The state of the cells is compared as
 * a string, row by row.
 */
#include "api/session/AuthNotifier.h"
#include "coloring/board/ColoringBoard.h"
#include "coloring/records/ColoringRecords.h"
#include "components/layers/Layers.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// Searches depth first and gives null if there is no board below the item. board() dereferences
// the result, so it needs the page to be open.
ColoringBoard *boardIn(const QQuickItem &view)
{
    for (QQuickItem *item : view.childItems()) {
        if (auto *board = qobject_cast<ColoringBoard *>(item))
            return board;
        if (ColoringBoard *board = boardIn(*item))
            return board;
    }
    return nullptr;
}

/// Somebody who colours a small cat in two colours, whose order is up to the server.
class ColoringPageTest : public testing::Test {
protected:
    ColoringPageTest()
    {
        m_server.accounts.add("ana", "secret");
        signIn();
        openCat();
    }

    void signIn() { EXPECT_TRUE(await(m_program.shared<AuthNotifier>().login("ana", "secret"))); }

    void openCat()
    {
        m_program.open(QString("/coloring/%1/workspace").arg(m_cat));
        ASSERT_TRUE(m_program.offers("2"));
        // Drawing the window once settles the layout, without which place() could point to the
        // wrong spot.
        m_program.picture(); // everything finds its place for it
    }
    ColoringBoard &board() const { return *boardIn(*m_program.window().contentItem()); }
    ColoringGame &game() const { return *board().game(); }
    void takeColorOf(QPoint cell) { game().setSelectedPlace(game().puzzle().wantedAt(cell)); }
    QString filled() const
    {
        QString cells;
        for (const char cell : game().puzzle().filled)
            cells += cell ? 'x' : '.';
        return cells;
    }
    QPoint place(QPoint cell) const
    {
        const QPointF middle = QPointF(cell) + QPointF(0.5, 0.5);
        return board().mapToScene(board().origin() + middle * board().cellSide()).toPoint();
    }
    void click(QPoint cell) { drag(cell, cell); }
    // Sends at most one move, straight to the end, so the cells between must be worked out by the
    // board. Without a move it is a click.
    void drag(QPoint from, QPoint to)
    {
        const QPoint end = place(to);
        QTest::mousePress(&m_program.window(), Qt::LeftButton, {}, place(from));
        if (from != to)
            QTest::mouseMove(&m_program.window(), end);
        QTest::mouseRelease(&m_program.window(), Qt::LeftButton, {}, end);
    }
    void press(Qt::Key key) { QTest::keyClick(&m_program.window(), key); }
    QColor colorAt(QPoint cell) const
    {
        // Looks a third of a cell left of the middle, 10 pixels in a cell of 30, to miss what
        // stands in the centre.
        return m_program.picture().pixelColor(place(cell) - QPoint(int(board().cellSide() / 3), 0));
    }

    StandInServer m_server;
    // Five by three cells, of which only (2, 1) wants nothing. Six want k and eight want o.
    const qint64 m_cat =
        m_server.artworks.add(m_server.accounts.add("mei", "secret"), "Cat", {"koook", "kk.ok", "ooook"}).id();
    TestProgram m_program{{500, 600}, m_server};
};

} // namespace

TEST_F(ColoringPageTest, FillsByMouseOnlyWhatWantsTheColourInHand)
{
    takeColorOf({1, 0});
    // The drag ends on (4, 0), which wants k and so stays empty with o in hand.
    drag({1, 0}, {4, 0});
    EXPECT_EQ(filled(), ".xxx...........") << "also the cells between two events";

    const QColor before = colorAt({0, 0});
    click({0, 0});
    EXPECT_NE(colorAt({0, 0}), before) << "it is told to be wrong";
    EXPECT_TRUE(QTest::qWaitFor([&] { return colorAt({0, 0}) == before; }));

    const QPointF origin = board().origin();
    // It starts on a cell that wants k, so it moves the board instead of filling, even though it
    // ends on one that wants o.
    drag({0, 1}, {2, 2});
    EXPECT_NE(board().origin(), origin) << "he moves the board";
    EXPECT_EQ(filled(), ".xxx...........");
}

TEST_F(ColoringPageTest, FillsByKeysAndGoesOnLater)
{
    board().forceActiveFocus();
    game().setSelectedPlace(0);
    press(Qt::Key_PageDown);
    EXPECT_EQ(game().selectedPlace(), 1);
    // With two colours the second step wraps round to the first.
    press(Qt::Key_PageDown);
    EXPECT_EQ(game().selectedPlace(), 0);
    takeColorOf({1, 1});
    press(Qt::Key_Tab);
    // The limit of ten keeps the test from running forever if the focus never comes back.
    for (int others = 0; others < 10 && !board().hasActiveFocus(); ++others)
        press(Qt::Key_Tab);
    ASSERT_TRUE(board().hasActiveFocus()) << "who has been at the colours comes back to it";
    // The mark starts at (2, 1), which wants nothing, so the first Space does nothing. The steps
    // to the left then fill (1, 1) and (0, 1), which are cells 6 and 5.
    for (const Qt::Key key : {Qt::Key_Space, Qt::Key_Left, Qt::Key_Space, Qt::Key_Left, Qt::Key_Space})
        press(key); // the mark is in the middle
    EXPECT_EQ(filled(), ".....xx........");
    m_program.restart(); // at once
    openCat();
    EXPECT_EQ(filled(), ".....xx........");
}

TEST_F(ColoringPageTest, TellsCellsApartThatAreTooSmallForTheirNumbers)
{
    const qint64 flag = m_server.artworks.add(m_server.accounts.add("leo", "secret"), "Flag", {"rkw"}, 66).id();
    m_program.open(QString("/coloring/%1/workspace").arg(flag));
    ASSERT_TRUE(m_program.offers("3"));
    m_program.picture();
    takeColorOf({0, 0});
    board().zoomBy(3);
    // Each letter is 66 columns wide, so w begins at column 132: column 133 wants w and 125 wants
    // k.
    EXPECT_GE(colorAt({133, 33}).lightness() - colorAt({125, 33}).lightness(), 60);
}

TEST_F(ColoringPageTest, FillsWhatTheMarkComesToWhileSpaceIsHeld)
{
    board().forceActiveFocus();
    takeColorOf({1, 0});
    const auto told = [this] {
        return QAccessible::queryAccessibleInterface(&board())->text(QAccessible::Name).toStdString();
    };
    // Left only shows the mark at (2, 1), then Up and Left bring it to (1, 0), which is told as
    // column 2, row 1.
    for (const Qt::Key key : {Qt::Key_Left, Qt::Key_Up, Qt::Key_Left}) // the first one shows the mark
        press(key);
    const std::string number = std::to_string(game().selectedPlace() + 1);
    EXPECT_EQ(told(), number + ", not filled, column 2, row 1");
    // Held from here, Space fills (1, 0), (2, 0) and (3, 0) on the way. The step down to (2, 1)
    // and back changes nothing, as that cell is empty.
    QTest::keyPress(&m_program.window(), Qt::Key_Space);
    press(Qt::Key_Right);
    press(Qt::Key_Down);
    press(Qt::Key_Up);
    press(Qt::Key_Right);
    QTest::keyRelease(&m_program.window(), Qt::Key_Space);
    // (3, 1) wants the colour in hand too, but Space is no longer held, so it must stay unfilled.
    press(Qt::Key_Down);
    EXPECT_EQ(filled(), ".xxx...........");
    press(Qt::Key_Up);
    EXPECT_EQ(told(), number + ", filled, column 4, row 1");
}

TEST_F(ColoringPageTest, TellsTheServerTheTimeOfAFinishedPicture)
{
    for (const int color : {0, 1}) {
        m_program.press(color ? "2" : "1");
        EXPECT_EQ(game().selectedPlace(), color);
        for (int y = 0; y < 3; ++y) {
            for (int x = 0; x < 5; ++x) {
                if (game().takesColor({x, y}))
                    click({x, y});
            }
        }
    }
    EXPECT_TRUE(m_program.shows("Finished!"));
    m_program.restart(); // without an answer
    signIn();
    m_program.open(QString("/coloring/%1/workspace").arg(m_cat));
    EXPECT_TRUE(m_program.shows("Finished!"));
    // Closing the question must not lose the time: the page still offers to send it.
    m_program.shared<Layers>().closeAll(); // without one again
    m_program.press("Send my time");
    const auto isKnown = [this] {
        // The seconds are there only once the attempt is completed, and no second attempt may have
        // been started.
        return m_server.challenges.attempts.size() == 1 && m_server.challenges.attempts[0].seconds;
    };
    EXPECT_TRUE(QTest::qWaitFor(isKnown));
}
