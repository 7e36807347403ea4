/*
 * Plays presses around the opening of the editor and counts the cells that end up drawn. In each
 * round the first press lands on the home page, a call opens the editor, and the following presses
 * land on its canvas. A press that still belongs to a double-click or double tap must draw
 * nothing, while one that comes later or elsewhere draws its cell.
 */
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

// The first press opens the editor, and the second one lands on its canvas.
TEST(DoubleClick, DrawsNothingInThePageThatItOpened)
{
    TestEditor program({1280, 800});
    program.shared<ToolBox>().change({{"tool", "pen"}});
    program.shared<ToolBox>().setColor(Qt::red);
    program.openNew();
    // The places are measured with an editor open, because the first press needs them while none
    // is.
    const QPoint cell = program.placeOf({3, 3});
    const QPoint otherCell = program.placeOf({4, 3});
    program.shared<Router>().goHome();

    QPointingDevice &screen = *QTest::createTouchDevice();
    const auto click = [&](QPoint place) { QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place); };
    const auto clickSoon = [&](QPoint place) {
        // QTest moves its clock on by the double-click interval after a click; taking back all but
        // 100 ms makes this press follow soon.
        QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
        click(place);
    };
    const auto tap = [&](QPoint place) {
        QTest::touchEvent(&program.window(), &screen).press(0, place);
        QTest::touchEvent(&program.window(), &screen).release(0, place);
    };
    const QPoint shake(3, -3);
    struct {
        const char *what;
        std::function<void(QPoint)> first;
        std::function<void()> then;
        int cells;
    } const cases[] = {
        {"a double-click", click, [&] { clickSoon(cell + shake); }, 0},
        {"a triple click", click,
         [&] {
             clickSoon(cell);
             clickSoon(cell);
         },
         0},
        {"a double tap", tap, [&] { tap(cell); }, 0},
        {"a click in good time", click, [&] { click(cell); }, 1},
        {"a quick click elsewhere", click, [&] { clickSoon(otherCell); }, 1},
        {"a double-click and a click", click,
         [&] {
             clickSoon(cell);
             click(cell);
         },
         1},
    };
    for (const auto &[what, first, then, cells] : cases) {
        SCOPED_TRACE(what);
        first(cell);
        program.openNew();
        then();
        EXPECT_EQ(program.drawing().layers().first().pixels.count(), cells);
        program.drawing().undo();
        program.shared<Router>().goHome();
    }
}
