// Follows a large pattern in the bead viewer and colours one by numbers. Without a graphics card, the drawing counts,
// too.

#include "MeasuredProgram.h"
#include "coloring/board/ColoringBoard.h"
#include "patterns/colors/HexColor.h"
#include "tasks/records/BeadTask.h"

#include <QKeyEvent>
#include <QMouseEvent>
#include <QWheelEvent>
#include <cmath>

constexpr int side = 200;
constexpr int colorCount = 60;

static bool isSoftware(const QQuickWindow &window)
{
    return window.rendererInterface()->graphicsApi() == QSGRendererInterface::Software;
}

// 0 is A01 and 59 is F10. The hue ends at 59 * 359 / 60 = 353, and three saturations and four
// brightnesses keep neighbouring hues apart.
static PixelColor color(int number)
{
    return {QString("%1%2").arg(QChar('A' + number / 10)).arg(number % 10 + 1, 2, 10, QChar('0')),
            QColor::fromHsv(number * 359 / colorCount, 90 + number % 3 * 80, 250 - number % 4 * 40).name()};
}

/// Each colour lies in lines of 50 cells.
static void storeGame(Connection &connection)
{
    GameStep step;
    // The number in the address "/coloring/1/workspace", where measureBoards() opens this game.
    step.record.artworkId = 1;
    step.puzzle.size = {side, side};
    for (int i = 0; i < colorCount; ++i)
        step.puzzle.palette += color(i);
    // A row of 200 cells holds four lines. The 60 colours start again after 60 * 50 = 3,000 cells,
    // which is every 15 rows. color() below uses the same formula to choose the colour of a line.
    for (int cell = 0; cell < side * side; ++cell)
        step.puzzle.wanted += cell / 50 % colorCount;
    step.puzzle.filled.fill(0, side * side);
    saveGame(connection, step);
}

static void storeTask(Connection &connection)
{
    BeadTaskPattern pattern;
    for (int i = 0; i < colorCount; ++i)
        pattern.colors += color(i);
    for (int y = 0; y < side; ++y) {
        // Blocks of 3 × 2 cells, broken up by the last term, so that the viewer gets many small
        // areas. The cell (3, 2) has 1 + 7 + 6 % 5 = 9.
        for (int x = 0; x < side; ++x)
            pattern.cells.set(x, y, pattern.colors[(x / 3 + y / 2 * 7 + x * y % 5) % colorCount].code);
    }
    BeadTaskSummary task;
    // measureBoards() opens the task by this id, so both have to change together.
    task.id = task.title = "carpet";
    task.brandKey = "mard";
    task.width = task.height = side;
    addBeadTasks(connection, {task}, pattern);
}

namespace {

// Sends input to the window as a user would and returns the milliseconds that it costs. Except for
// the move in stroke(), each event is timed together with the frame that follows it. The window is
// only referred to and has to outlive this object.
class Bench {
public:
    explicit Bench(QQuickWindow &window)
        : m_window(window)
    {
    }

    double press(Qt::Key key) { return send(QKeyEvent(QEvent::KeyPress, key, {})); }
    double turnWheel(int delta)
    {
        return send(QWheelEvent(middle, middle, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false));
    }
    /// Each step of a way around the middle.
    QList<double> drag()
    {
        QList<double> times;
        sendMouse(QEvent::MouseButtonPress, middle);
        // The way stays within 90 pixels of the middle, which is x from 510 to 690 and y from 310
        // to 490, well inside the window of 1280 × 800. Pressing and releasing are not among the
        // times.
        for (int i = 0; i < 12; ++i)
            times += sendMouse(QEvent::MouseMove, middle + QPointF(std::cos(i) * 90, std::sin(i * 0.7) * 90));
        sendMouse(QEvent::MouseButtonRelease, middle);
        return times;
    }

    /// The event that brings a pointer to the other end of a line.
    double stroke(QPointF from, QPointF to)
    {
        sendMouse(QEvent::MouseButtonPress, from);
        QMouseEvent move(QEvent::MouseMove, to, to, Qt::NoButton, Qt::LeftButton, {});
        // Sent without send(), so that no frame is counted: this is the cost of handling one event
        // that has to fill all cells between the two ends.
        const double time = processorMilliseconds([&] { QCoreApplication::sendEvent(&m_window, &move); });
        sendMouse(QEvent::MouseButtonRelease, to);
        return time;
    }

private:
    static constexpr QPointF middle{600, 400};

    double sendMouse(QEvent::Type type, QPointF position)
    {
        const bool isMove = type == QEvent::MouseMove;
        // Qt expects the buttons that are down after the event, so none on release. A move names
        // no button as its cause, but the left one is still held.
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        return send(QMouseEvent(type, position, position, isMove ? Qt::NoButton : Qt::LeftButton, buttons, {}));
    }
    double send(QEvent &&event)
    {
        const auto change = [&] { QCoreApplication::sendEvent(&m_window, &event); };
        // With a graphics card, the measurement ends when the frame is ready to be drawn. In
        // software the processor draws as well, so grabbing the whole frame belongs to the time.
        if (!isSoftware(m_window))
            return frameMilliseconds(m_window, change);
        return processorMilliseconds([&] {
            change();
            m_window.grabWindow();
        });
    }

    QQuickWindow &m_window;
};

struct Times {
    QList<double> zooms;
    QList<double> moves;
    QList<double> choices;
};

} // namespace

/// From the whole board to a few cells and back. The keys choose the next colour and the one before.
static Times lookAround(Bench &bench, Qt::Key next, Qt::Key before)
{
    Times times;
    for (int step = 0; step < 80; ++step) {
        // 60 is half a notch of a usual wheel. 40 steps go in and 40 come back, so the times cover
        // all sizes between.
        times.zooms += bench.turnWheel(step < 40 ? 60 : -60);
        // Every fourth step, which makes 20 drags of 12 moves each. The keys alternate: steps 0,
        // 8, 16 choose the colour before, steps 4, 12, 20 the next one.
        if (step % 4 == 0) {
            times.moves += bench.drag();
            times.choices += bench.press(step % 8 ? next : before);
        }
    }
    return times;
}

// A share of 1 is the largest of the sorted times. The slowest counts, as a single late frame is
// what one notices.
static void print(const Times &times, int limit)
{
    print("step of zooming, slowest", part(times.zooms, 1), "ms", limit);
    print("step of moving the board, slowest", part(times.moves, 1), "ms", limit);
    print("another colour stands out, slowest", part(times.choices, 1), "ms", limit);
}

// Goes by the C++ type and, unlike findItem(), also looks into invisible items. Null means that
// the view has no board.
static ColoringBoard *findBoard(QQuickItem *view)
{
    if (auto *board = qobject_cast<ColoringBoard *>(view))
        return board;
    for (QQuickItem *item : view->childItems()) {
        if (ColoringBoard *board = findBoard(item))
            return board;
    }
    return nullptr;
}

/// Fills lines of 50 cells, also where their numbers can be read.
static QList<double> color(Bench &bench, ColoringBoard &board)
{
    QList<double> times;
    for (int line = 0; line < 20; ++line) {
        const int row = 90 + line;
        // Both 50 and 100 are multiples of 50 and so the beginning of a line of one colour.
        const int column = line % 2 ? 50 : 100;
        // The first ten lines are filled with the whole board in sight, the others from close by,
        // with the middle of the line in the centre.
        board.setSight(line < 10 ? BoardSight() : BoardSight{column + 25.0, row + 0.5, 1});
        letRun(100);
        // The same formula as in storeGame(), as only the wanted colour fills a cell. Row 90 and
        // column 100 give 18,100 / 50 % 60 = 2.
        board.game()->setSelectedPlace((row * side + column) / 50 % colorCount);
        // The middle of a cell in the window. It is worked out after the sight has changed, as
        // that moves the origin and the size of the cells.
        const auto place = [&](int cell) {
            return board.mapToScene(board.origin() + QPointF(cell + 0.5, row + 0.5) * board.cellSide());
        };
        const int before = board.game()->puzzle().filledCount();
        times += bench.stroke(place(column), place(column + 49));
        // Each line has a row of its own, so all its 50 cells are still empty before. A stroke
        // that missed the board would otherwise pass as a very fast one.
        if (board.game()->puzzle().filledCount() != before + 50)
            qFatal("the stroke has not filled its line");
    }
    return times;
}

void measureBoards()
{
    MeasuredProgram program;
    // Both are stored before the window opens, so that the program finds them from its start.
    program.store(storeTask);
    program.store(storeGame);
    QQuickWindow &window = program.open();
    program.application.router.goTo("/tools/beads?taskId=carpet");
    letRun(2000);

    Bench bench(window);
    // Software has 33 ms for a frame, about 30 in a second; otherwise 8 ms are allowed, as the
    // drawing is not included.
    const int limit = isSoftware(window) ? 33 : 8;
    printTitle(isSoftware(window) ? "the bead viewer without a graphics card"
                                  : "200 × 200 beads in 60 colours in the viewer");
    print(lookAround(bench, Qt::Key_Right, Qt::Key_Left), limit);

    program.application.router.goTo("/coloring/1/workspace");
    letRun(2000);
    ColoringBoard *board = findBoard(window.contentItem());
    if (!board)
        qFatal("there is no board to colour");
    printTitle(isSoftware(window) ? "colouring without a graphics card" : "200 × 200 cells to colour by numbers");
    print(lookAround(bench, Qt::Key_PageDown, Qt::Key_PageUp), limit);
    print("stroke over 50 cells, slowest event", part(color(bench, *board), 1), "ms", 2);
}

void measureBoardsWithoutCard()
{
    // Qt takes this choice only before the first window is created, so it has to come before
    // measureBoards(). It then holds for the whole process.
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
    measureBoards();
}
