/*
 * Drives guidelines as a user would: by shortcuts, by dragging their handles and through their
 * dialog. The helper class opens a canvas of 9 by 8 cells, so a new line lands at column 5 or row
 * 4. A line is recognised by the name of its handles, two for each line, and that name changes
 * with its place. Results are read from controls, from words on the screen and once from the
 * pixels of the picture.
 */
#include "editor/display/Guidelines.h"
#include "canvas/display/CanvasDisplay.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

class GuidedCanvas : public TestEditor {
public:
    GuidedCanvas()
        : TestEditor({1000, 700})
    {
        openNew({9, 8});
    }

    void key(Qt::Key key, Qt::KeyboardModifiers modifiers = {})
    {
        // Control belongs to each of these shortcuts, so callers pass only what is held besides
        // it.
        QTest::keyClick(&window(), key, Qt::ControlModifier | modifiers);
        QTest::qWait(20);
    }

    /// What the handles say, each line twice.
    QStringList lines() const
    {
        QStringList names;
        for (const QString &word : words()) {
            if (word.startsWith("Row ") || word.startsWith("Column "))
                names += word;
        }
        return names;
    }

    void drag(const QQuickItem &handle, QPoint way)
    {
        const QPoint start = handle.mapToScene(handle.boundingRect().center()).toPoint();
        QTest::mousePress(&window(), Qt::LeftButton, {}, start);
        // The stop halfway makes this a movement in two parts rather than one leap to the end.
        QTest::mouseMove(&window(), start + way / 2);
        QTest::mouseMove(&window(), start + way);
        QTest::mouseRelease(&window(), Qt::LeftButton, {}, start + way);
        QTest::qWait(20);
    }
};

} // namespace

TEST(Guidelines, AreAddedInTheMiddleAndDraggedByTheirHandles)
{
    GuidedCanvas canvas;
    // Switched off first, so that the expectation below shows that adding a line makes guidelines
    // visible again.
    canvas.shared<CanvasDisplay>().change({{"showGuidelines", false}});
    canvas.key(Qt::Key_Apostrophe, Qt::AltModifier);
    canvas.key(Qt::Key_Apostrophe, Qt::ShiftModifier);
    EXPECT_TRUE(canvas.shared<CanvasDisplay>().settings().showGuidelines);
    EXPECT_EQ(canvas.controlsNamed("Column 5").size(), 2);
    EXPECT_EQ(canvas.controlsNamed("Row 4").size(), 2);

    // One cell in pixels, across and down: two to the left take column 5 to column 3, and three
    // down take row 4 to row 7. The 30 pixels along the line must change nothing.
    const QPoint cell = canvas.placeOf({1, 1}) - canvas.placeOf({0, 0});
    canvas.drag(*canvas.control("Column 5"), {-2 * cell.x(), 30});
    canvas.drag(*canvas.controlsNamed("Row 4").last(), {30, 3 * cell.y()});
    EXPECT_EQ(canvas.controlsNamed("Column 3").size(), 2);
    EXPECT_EQ(canvas.controlsNamed("Row 7").size(), 2);
    EXPECT_FALSE(canvas.drawing().canUndo()); // nothing was drawn below

    const QImage picture = canvas.picture();
    // Cells count from 0 and names from 1, so the edge between cells 2 and 3 is where the line
    // named "Column 3" runs.
    const QPoint edge = (canvas.placeOf({2, 2}) + canvas.placeOf({3, 2})) / 2;
    int blue = 0;
    // Looks three pixels to either side, as the line need not fall on the exact pixel that was
    // computed.
    for (int x = edge.x() - 3; x <= edge.x() + 3; ++x)
        blue += picture.pixelColor(x, edge.y()).red() < 100;
    EXPECT_GE(blue, 1);
}

TEST(Guidelines, CanBeDraggedBelowAPanelAndBack)
{
    GuidedCanvas canvas;
    canvas.key(Qt::Key_Apostrophe, Qt::AltModifier);
    const QQuickItem *handle = canvas.control("Column 5");
    const QPoint start = handle->mapToScene(handle->boundingRect().center()).toPoint();
    const QPoint cell(canvas.placeOf({1, 0}).x() - canvas.placeOf({0, 0}).x(), 0);
    QTest::mousePress(&canvas.window(), Qt::LeftButton, {}, start);
    // Goes to the left border of the window first, then to one cell left of the start, hence
    // column 4.
    for (const QPoint place : {QPoint(5, start.y()), start - cell}) {
        QTest::mouseMove(&canvas.window(), place);
        QTest::qWait(20);
    }
    QTest::mouseRelease(&canvas.window(), Qt::LeftButton, {}, start - cell);
    EXPECT_EQ(canvas.controlsNamed("Column 4").size(), 2);
    EXPECT_TRUE(canvas.shows("Guidelines: Column 4"));
    EXPECT_TRUE(canvas.hides("Guidelines: Column 4")) << "though the pointer is still there";
    QTest::mouseMove(&canvas.window(), {500, 350});
    EXPECT_FALSE(canvas.words().contains("Guidelines: Column 4")) << "as the pointer leaves";
}

TEST(Guidelines, AreManagedInTheirDialog)
{
    GuidedCanvas canvas;
    canvas.key(Qt::Key_J, Qt::ShiftModifier);
    canvas.answer("New vertical line");
    canvas.answer("New horizontal line");
    canvas.answer("New horizontal line");
    EXPECT_EQ(canvas.controlsNamed("Row 4").size(), 4); // two at the same place are two

    canvas.answer("Choose a colour"); // of the first
    QTest::qWait(20);
    canvas.answer("#FF4444");
    const auto line = canvas.control("Column 5")->property("line").value<Guideline>();
    EXPECT_EQ(line.color, "#FF4444");

    canvas.answer("Delete");
    EXPECT_TRUE(canvas.controlsNamed("Column 5").isEmpty());
    canvas.answer("Delete all");
    EXPECT_TRUE(canvas.controlsNamed("Row 4").isEmpty());
    EXPECT_TRUE(canvas.shows("No guidelines yet"));
}
