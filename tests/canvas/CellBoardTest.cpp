/*
 * Plays a small game on a board of cells through real mouse, touch and key events sent to its
 * window. A press on the upper half finds a tool, which notes the cells it fills; on the lower
 * half there is none, so a click is told to the board itself and a drag moves it. The tests read
 * the two lists together with the origin and the cell size, and so tell work, wrong presses and
 * movements of the board apart. Positions are reckoned at 50 pixels for each cell until a test
 * zooms.
 */
#include "canvas/view/CellBoard.h"
#include "canvas/input/CellTool.h"
#include "canvas/tools/brush/BrushPath.h"

#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// A game on 4 × 4 cells: those of the upper half can be filled, and only those.
class Game : public CellBoard, private CellTool {
public:
    // The board has to fill the window, or the 50 pixels for each cell, 200 / 4, would not hold.
    Game() { m_share = 1; }

    // In the order they were reached, with repeats kept, so a cell told twice makes a test fail.
    QList<QPoint> filled;
    QList<QPoint> wrong;

    QSize boardSize() const override { return {4, 4}; }
    CellInput *input() const override { return &m_input; }
    // Wider than what the tool accepts: the lower cells can be pressed too, and then end in
    // pressCell.
    bool canPress(QPoint cell) const override { return board().contains(cell); }
    void pressCell(QPoint cell) override { wrong += cell; }

private:
    class Input : public CellInput {
    public:
        explicit Input(Game &game)
            : m_game(game)
        {
        }
        // No tool means that a drag starting here moves the board.
        CellTool *toolFor(QPoint cell) override { return cell.y() < 2 ? &m_game : nullptr; }

    private:
        Game &m_game;
    };

    // The assignment comes first: the cell is remembered as the start of the next line and then
    // added.
    void press(QPoint cell) override { filled += m_last = cell; }
    // The line includes both ends, and its first cell is already in the list, so mid(1) drops it.
    // From (0, 0) to (3, 0) this adds cells 1, 2 and 3.
    void drag(QPoint cell) override { filled += lineCells(std::exchange(m_last, cell), cell).mid(1); }

    // Mutable because input() is const and still hands out a pointer that can be changed through.
    mutable Input m_input{*this};
    QPoint m_last;
};

/// Each cell is 50 pixels wide.
class GameInHand : public testing::Test {
protected:
    GameInHand()
    {
        window.resize(200, 200);
        game.setParentItem(window.contentItem());
        game.setSize(window.size());
        window.show();
        window.grabWindow(); // the board finds its place
        // Two different points, so at least one of them is a real move wherever the pointer was.
        for (const QPoint corner : {QPoint(0, 0), QPoint(1, 1)})
            QTest::mouseMove(&window, corner); // it tells nothing where the last test has left it
    }

    // Cell (2, 1) gives pixel (125, 75). Cells outside the board work too, as (4, 0) does below.
    static QPoint middleOf(QPoint cell) { return cell * 50 + QPoint(25, 25); }
    void drag(QPoint from, QPoint to, Qt::MouseButton button = Qt::LeftButton)
    {
        QTest::mousePress(&window, button, {}, middleOf(from));
        QTest::mouseMove(&window, middleOf(to));
        QTest::mouseRelease(&window, button, {}, middleOf(to));
    }
    // Each statement that starts with touch() sends one event, when the returned sequence is
    // destroyed at its end. A finger that is down but does not move has to be named as stationary.
    // The device is made once and shared by the tests.
    QTest::QTouchEventSequence touch()
    {
        static QPointingDevice *screen = QTest::createTouchDevice();
        return QTest::touchEvent(&window, screen);
    }

    // Declared before the game and so destroyed after it, because the game has the window's
    // content as its parent item.
    QQuickWindow window;
    Game game;
};

} // namespace

TEST_F(GameInHand, ADragWorksWhereAToolDoesAndElsewhereMovesTheBoard)
{
    drag({0, 0}, {3, 0});
    EXPECT_EQ(game.filled, (QList<QPoint>{{0, 0}, {1, 0}, {2, 0}, {3, 0}}));
    EXPECT_EQ(game.origin(), QPointF());
    QTest::mousePress(&window, Qt::LeftButton, {}, middleOf({0, 1}));
    QTest::mouseRelease(&window, Qt::LeftButton, {}, middleOf({2, 1}));
    EXPECT_EQ(game.filled.mid(4), (QList<QPoint>{{0, 1}, {1, 1}, {2, 1}})) << "no move was told";

    game.filled.clear();
    // Where the drag starts decides, not where it ends: it reaches the upper half and fills
    // nothing. The board moves one cell right and two up, 50 and -100 pixels.
    drag({1, 3}, {2, 1});
    EXPECT_TRUE(game.filled.isEmpty());
    EXPECT_TRUE(game.wrong.isEmpty()) << "he only moved the board";
    EXPECT_EQ(game.origin(), QPointF(50, -100));
    game.fitToView();

    QTest::mousePress(&window, Qt::LeftButton, {}, middleOf({1, 3}));
    // So small a move still counts as a click: the cell is told and the board stays where it is.
    QTest::mouseMove(&window, middleOf({1, 3}) + QPoint(3, 2)); // no hand is steady
    QTest::mouseRelease(&window, Qt::LeftButton, {}, middleOf({1, 3}) + QPoint(3, 2));
    EXPECT_EQ(game.wrong, QList<QPoint>{QPoint(1, 3)});
    EXPECT_EQ(game.origin(), QPointF());
}

TEST_F(GameInHand, ABoardCannotBeLostToSight)
{
    for (const QPoint corner : {QPoint(0, 0), QPoint(3, 0), QPoint(0, 3), QPoint(3, 3)}) {
        // The middle button moves the board even from cells with a tool. Three drags of 150 pixels
        // would carry it 450 away, far out of the window of 200, but half of each side stays in
        // sight.
        for (int i = 0; i < 3; ++i)
            drag(QPoint(3, 3) - corner, corner, Qt::MiddleButton);
        const QRectF seen = game.boundingRect() & QRectF(game.origin(), QSizeF(4, 4) * game.cellSide());
        EXPECT_EQ(seen.size(), QSizeF(100, 100));
    }
}

TEST_F(GameInHand, ASecondFingerEndsTheWorkAndMovesTheBoard)
{
    touch().press(1, middleOf({0, 0}));
    EXPECT_TRUE(game.filled.isEmpty()) << "a second one may follow";
    EXPECT_TRUE(QTest::qWaitFor([&] { return game.filled.size() == 1; }));
    touch().move(1, middleOf({1, 0}));
    EXPECT_TRUE(QTest::qWaitFor([&] { return game.filled.size() == 2; }));

    touch().stationary(1).press(2, middleOf({3, 0}));
    // The fingers were at x = 75 and 175 and are now at 25 and 225. Their distance doubles from
    // 100 to 200, and so does the cell, from 50 to 100.
    touch().move(1, middleOf({0, 0})).move(2, middleOf({4, 0}));
    touch().release(1, middleOf({0, 0})).stationary(2);
    EXPECT_NEAR(game.cellSide(), 100, 0.01);
    const QPointF origin = game.origin();
    touch().move(2, middleOf({4, 1}));
    touch().release(2, middleOf({4, 1}));
    EXPECT_LT((game.origin() - origin - QPointF(0, 50)).manhattanLength(), 0.01) << "it follows the one that is left";
    // What was filled before the second finger came stays, but nothing is added.
    EXPECT_EQ(game.filled.size(), 2);
    EXPECT_TRUE(game.wrong.isEmpty());

    game.fitToView();
    // After both fingers are lifted, a short tap counts as a press again.
    touch().press(3, middleOf({2, 3}));
    touch().release(3, middleOf({2, 3}));
    EXPECT_EQ(game.wrong, QList<QPoint>{QPoint(2, 3)});
}

TEST_F(GameInHand, KeysMoveAMarkThatStaysInSightAndPressIt)
{
    QTest::mouseMove(&window, middleOf({0, 0}));
    game.forceActiveFocus(Qt::OtherFocusReason);
    QTest::keyClick(&window, Qt::Key_Space);
    EXPECT_TRUE(game.filled.isEmpty()) << "the mark was not there yet";
    // The first arrow starts from the cell under the pointer, so the mark appears at (1, 0).
    QTest::keyClick(&window, Qt::Key_Right);
    QTest::keyClick(&window, Qt::Key_Space);
    // With Shift the mark goes from row 0 to the last one, where no tool works, so Return adds to
    // the wrong cells.
    QTest::keyClick(&window, Qt::Key_Down, Qt::ShiftModifier);
    QTest::keyClick(&window, Qt::Key_Return);
    EXPECT_EQ(game.filled, QList<QPoint>{QPoint(1, 0)});
    EXPECT_EQ(game.wrong, QList<QPoint>{QPoint(1, 3)});

    for (const double factor : {8.0, 0.001, 1000.0}) {
        game.zoomBy(factor);
        for (const Qt::Key key : {Qt::Key_Up, Qt::Key_Right, Qt::Key_Left, Qt::Key_Down}) {
            QTest::keyClick(&window, key);
            const QPointF cell = game.hoveredCell().toPoint();
            // The marked cell in pixels. However large or small the cells are, some of it must lie
            // within the view after each key.
            const QRectF shown(game.origin() + cell * game.cellSide(), QSizeF(1, 1) * game.cellSide());
            EXPECT_TRUE(game.boundingRect().intersects(shown)) << factor;
        }
    }
    QTest::mouseMove(&window, {10, 10});
    QTest::keyClick(&window, Qt::Key_Space);
    EXPECT_EQ(game.filled.size() + game.wrong.size(), 2) << "the pointer has taken the mark away";
}

TEST_F(GameInHand, ComesBackToTheMarkWhileThePointerRests)
{
    QTest::mouseMove(&window, middleOf({0, 0}));
    game.forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&window, Qt::Key_Right);
    game.setFocus(false);
    // Old and new position are the same. Such an event tells of no movement, so it must not take
    // the mark away.
    QHoverEvent rest(QEvent::HoverMove, middleOf({0, 0}), middleOf({0, 0}), middleOf({0, 0}));
    QCoreApplication::sendEvent(&game, &rest);
    game.forceActiveFocus(Qt::TabFocusReason);
    EXPECT_EQ(game.markedCell(), QPoint(1, 0));
}
