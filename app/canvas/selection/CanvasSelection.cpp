/*
 * Holds what is chosen and what floats as one SelectionState and replaces it as a whole: change()
 * edits a copy, and show() compares it with the present one, stores it and emits changed(). The
 * operations here do so between beginStep and endStep of the drawing, so that cells taken from a
 * layer and the selection that goes with them change in the same step. The mask is kept in places
 * of the canvas, while cells in a layer are shifted by its offset.
 */
#include "CanvasSelection.h"

#include "canvas/drawing/Drawing.h"
#include "canvas/tools/CellPainting.h"
#include "patterns/document/DocumentIds.h"

CanvasSelection::CanvasSelection(Drawing &drawing)
    : m_drawing(drawing)
{
}

void CanvasSelection::show(const SelectionState &state)
{
    if (state == m_state)
        return;
    // areaOf looks through the cells, so it runs only when the mask differs. This must come before
    // m_state is replaced, and before changed() is emitted, because hasCells() reads the area.
    if (!CellMask::tilesThatDiffer(m_state.mask, state.mask).isEmpty())
        m_chosenArea = areaOf(state.mask);
    m_state = state;
    emit changed();
}

void CanvasSelection::change(const std::function<void(SelectionState &)> &change)
{
    // A copy, since show() needs the old state to tell whether anything changed.
    SelectionState state = m_state;
    change(state);
    show(state);
}

void CanvasSelection::changeInStep(const std::function<void(SelectionState &)> &change)
{
    m_drawing.beginStep();
    this->change(change);
    m_drawing.endStep();
}

// Choosing -----------------------------------------------------------------------------------------------------------

void CanvasSelection::choose(const CellMask &cells, bool isChosen)
{
    if (!isFloating())
        changeInStep([&](SelectionState &state) { ::choose(state.mask, cells, isChosen); });
}

void CanvasSelection::chooseRegion(const QRect &region)
{
    // On a canvas with columns 0 to 9, a region from column 8 that is 5 wide keeps columns 8 and
    // 9.
    const QRect inside = region & m_drawing.area();
    if (!inside.isEmpty()) // else nothing could be drawn anywhere
        changeInStep([&](SelectionState &state) { state.region = inside; });
}

void CanvasSelection::leaveRegion()
{
    changeInStep([](SelectionState &state) { state.region.reset(); });
}

void CanvasSelection::startAnew(bool keepsRegion)
{
    changeInStep([&](SelectionState &state) {
        state.mask.clear();
        if (!keepsRegion)
            state.region.reset();
    });
}

void CanvasSelection::chooseAll()
{
    if (!m_drawing.activeLayer() || isFloating())
        return;
    const CellMask all = paintedCells(*m_drawing.activeLayer(), m_drawing.area());
    if (!all.isEmpty())
        changeInStep([&](SelectionState &state) { state.mask = all; });
}

void CanvasSelection::chooseNone()
{
    changeInStep([](SelectionState &state) { state.mask.clear(); });
}

void CanvasSelection::invert()
{
    if (!m_drawing.activeLayer() || isFloating())
        return;
    // Starts from what is painted and takes out what was chosen. Chosen cells that are empty are
    // in neither set, so inverting twice does not bring them back.
    CellMask others = paintedCells(*m_drawing.activeLayer(), m_drawing.area());
    ::choose(others, m_state.mask, false);
    changeInStep([&](SelectionState &state) { state.mask = others; });
}

// Chosen cells -------------------------------------------------------------------------------------------------------

void CanvasSelection::clear()
{
    // cutOut and letFloat leave the mask empty, so after dropping what floats the method normally
    // ends at the next check.
    if (isFloating())
        changeInStep([](SelectionState &state) { state.floating = {}; });
    if (!hasCells() || !m_drawing.letsUserEdit())
        return;
    m_drawing.beginStep();
    // The mask is cleared only after this, as it tells which cells to take.
    m_drawing.changeActiveLayer([&](EditorLayer &layer) { takeCells(layer, m_state.mask); });
    change([](SelectionState &state) { state.mask.clear(); });
    m_drawing.endStep();
}

void CanvasSelection::fill(CellColor paint)
{
    if (isFloating())
        transform([&](FloatingCells &floating) { floating.fill(paint); });
    else if (hasCells())
        m_drawing.draw([&](EditorLayer &layer) { fillMask(layer, m_state.mask, paint); });
}

void CanvasSelection::cutOut()
{
    if (!hasCells() || !m_drawing.letsUserEdit())
        return;
    m_drawing.beginStep();
    FloatingCells floating;
    m_drawing.changeActiveLayer([&](EditorLayer &layer) {
        const LayerPixels lifted = takeCells(layer, m_state.mask);
        // The lifted cells have their places in the layer, so the offset is still to be added:
        // cells from (2, 3) in a layer at (10, 0) float at (12, 3).
        floating = FloatingCells::of(lifted);
        if (floating.isEmpty()) // they were erased since
            return;
        floating.place += {layer.offsetX, layer.offsetY};
        floating.id = newId();
        floating.name = layer.name;
        floating.sourceId = layer.id;
        // Kept as they lay in the layer, so that putBack can return them however they are moved,
        // turned or painted meanwhile.
        floating.lifted = lifted;
    });
    // Runs even when nothing was lifted: then the mask goes and nothing floats.
    change([&](SelectionState &state) {
        state.mask.clear();
        state.floating = floating;
    });
    m_drawing.endStep();
}
