// Follows a large pattern in the bead viewer, and prints how long the program takes for each picture, with the limits.
// With QT_QUICK_BACKEND=software it draws as on a computer without a graphics card, and the drawing counts, too.

#include "../MeasureViews.h"
#include "components/toolkit/Toolkit.h"
#include "patterns/colors/HexColor.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"
#include "tasks/records/BeadTask.h"

#include <QKeyEvent>
#include <QMouseEvent>
#include <QTemporaryDir>
#include <QWheelEvent>
#include <cmath>

// Stores one task with a generated board, opens it in the viewer by its id and measures zooming,
// dragging and choosing colours. Bench turns each input into a Qt event for the window, and all of
// them pass through send, which decides how the time is taken. The task has to be stored before
// the viewer is opened, and the bench has to be made after the window. The times are gathered in
// three lists, of which only the slowest entry counts against the limit.
constexpr int side = 200;
constexpr int colorCount = 60;

static void storeTask(Connection &connection)
{
    BeadTaskPattern pattern;
    // Ten codes for each letter: 0 gives A01 and 59 gives F10. The hue ends at 353, within the
    // range that fromHsv takes; saturation changes between three values and brightness between
    // four, so neighbours in hue differ clearly.
    for (int i = 0; i < colorCount; ++i)
        pattern.colors += {QString("%1%2").arg(QChar('A' + i / 10)).arg(i % 10 + 1, 2, 10, QChar('0')),
                           QColor::fromHsv(i * 359 / colorCount, 90 + i % 3 * 80, 250 - i % 4 * 40).name()};
    for (int y = 0; y < side; ++y) {
        // Mixes the colours so that long runs of equal cells are rare, yet each run of the program
        // gets the same board. For x = 7 and y = 3 the sum is 2 + 7 + 1 = 10, which is colour B01.
        for (int x = 0; x < side; ++x)
            pattern.cells.set(x, y, pattern.colors[(x / 3 + y / 2 * 7 + x * y % 5) % colorCount].code);
    }
    BeadTaskSummary task;
    task.id = task.title = "carpet";
    task.brandKey = "mard";
    task.width = task.height = side;
    addBeadTasks(connection, {task}, pattern);
}

namespace {

class Bench {
public:
    explicit Bench(QQuickWindow &window)
        : m_window(window)
    {
    }

    double press(Qt::Key key) { return send(QKeyEvent(QEvent::KeyPress, key, {})); }
    double turnWheel(int delta)
    {
        // The first empty pair is the distance in pixels, the second one the angle. A usual notch
        // of a wheel is 120, so a delta of 60 is half a notch.
        return send(QWheelEvent(middle, middle, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false));
    }
    /// Each step of a way around the middle.
    QList<double> drag()
    {
        QList<double> times;
        sendMouse(QEvent::MouseButtonPress, middle);
        // The angle is in radians, so the pointer leaps rather than glides: the first move goes
        // from the middle 90 to the right, and none goes further than 90 in either direction.
        for (int i = 0; i < 12; ++i)
            times += sendMouse(QEvent::MouseMove, middle + QPointF(std::cos(i) * 90, std::sin(i * 0.7) * 90));
        sendMouse(QEvent::MouseButtonRelease, middle);
        return times;
    }

private:
    static constexpr QPointF middle{600, 400};

    double sendMouse(QEvent::Type type, QPointF position)
    {
        const bool isMove = type == QEvent::MouseMove;
        // Qt expects a move to name no button as its cause but the left one as held, and a release
        // to name the left one but none as held. Otherwise the moves would not count as dragging.
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        return send(QMouseEvent(type, position, position, isMove ? Qt::NoButton : Qt::LeftButton, buttons, {}));
    }
    double send(QEvent &&event)
    {
        // sendEvent delivers at once, so a temporary event is enough: it lives until the caller's
        // statement ends.
        const auto change = [&] { QCoreApplication::sendEvent(&m_window, &event); };
        if (qgetenv("QT_QUICK_BACKEND") != "software")
            return frameMilliseconds(m_window, change);
        // Grabbing the window draws it within the measured work, so the drawing is included in the
        // processor time.
        return processorMilliseconds([&] {
            change();
            m_window.grabWindow();
        });
    }

    // Only referred to, so the window has to outlive the bench.
    QQuickWindow &m_window;
};

} // namespace

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    QCoro::waitFor(application.database.initialize());
    QCoro::waitFor(application.database.transaction(storeTask));
    const ProgramWindow program(application);
    program.window().resize(1280, 800);
    application.startUp.start();
    letRun(1000);
    application.router.goTo("/tools/beads?taskId=carpet");
    letRun(2000);

    Bench bench(program.window());
    QList<double> zooms;
    QList<double> moves;
    QList<double> choices;
    // From the whole board to a few cells and back.
    for (int step = 0; step < 80; ++step) {
        // Forty half notches one way and forty back. Every fourth step also drags, twelve moves
        // each time, and presses a key, left and right in turn, so both are measured at many sizes
        // of the cells.
        zooms += bench.turnWheel(step < 40 ? 60 : -60);
        if (step % 4 == 0) {
            moves += bench.drag();
            choices += bench.press(step % 8 ? Qt::Key_Right : Qt::Key_Left);
        }
    }

    // The same condition as in send, so the limit fits the way the time was taken.
    const bool isSoftware = qgetenv("QT_QUICK_BACKEND") == "software";
    const int limit = isSoftware ? 33 : 8;
    printTitle(isSoftware ? "the same without a graphics card" : "200 × 200 beads in 60 colours in the viewer");
    print("step of zooming, slowest", part(zooms, 1), "ms", limit);
    print("step of moving the board, slowest", part(moves, 1), "ms", limit);
    print("another colour stands out, slowest", part(choices, 1), "ms", limit);
    return exitCode;
}
