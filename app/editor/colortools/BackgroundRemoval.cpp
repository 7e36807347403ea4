/*
 * Removes the found background from the layers that may be changed, and reports its colour along
 * with the preview.
 */
#include "BackgroundRemoval.h"

#include "editor/colortools/Background.h"

void BackgroundRemoval::setTolerance(int tolerance)
{
    // Clamped before the comparison, so that asking for 200 at 96 starts no new preview.
    tolerance = std::clamp(tolerance, 0, int(MostTolerance));
    if (std::exchange(m_tolerance, tolerance) != tolerance)
        refresh();
}

std::function<ColorTool::Outcome(ColorTool::Work &)> BackgroundRemoval::prepare()
{
    // The tolerance is copied because this runs beside the UI thread; m_color is set by the
    // returned function, back in the UI thread.
    return [this, tolerance = m_tolerance](Work &work) -> Outcome {
        const Background background = findBackground(work.layers, work.layerIds, work.canvas, tolerance);
        const int cells =
            work.changeLayers([&](EditorLayer &layer) { return int(takeCells(layer, background.cells).count()); });
        QVariant color;
        if (background.color)
            color = namedColor(ColorMeanings(work.palette).of(*background.color));
        return {cells, [this, color] { m_color = color; }};
    };
}
