/*
 * Sends pointer events to the canvas input and turns its preview into text that a test can
 * compare.
 */
#include "TestCanvas.h"

TestCanvas::TestCanvas(const std::string &picture) { drawing.open(sizeOf(picture), {layerOf(picture)}); }

std::string TestCanvas::preview() const
{
    EditorLayer cells;
    cells.pixels = input.preview().cells;
    return textOf(cells, drawing.size());
}

void TestCanvas::drag(const QList<QPoint> &cells)
{
    // Adding 0.5 aims at the middle of a cell.
    const auto pointerAt = [](QPoint cell) { return mouse(cell.x() + 0.5, cell.y() + 0.5); };
    input.press(pointerAt(cells.first()));
    for (const QPoint cell : cells.sliced(1))
        input.move(pointerAt(cell));
    input.release(pointerAt(cells.last()));
}
