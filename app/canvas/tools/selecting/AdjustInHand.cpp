/*
 * Remembers the latest tool other than adjust and switches tools when the selection reports a
 * change.
 */
#include "AdjustInHand.h"

#include "canvas/drawing/Drawing.h"

AdjustInHand::AdjustInHand(Drawing &drawing, ToolBox &tools)
    : m_drawing(drawing)
    , m_tools(tools)
{
    const auto rememberTool = [this] {
        if (m_tools.settings().tool != DrawingTool::adjust)
            m_before = m_tools.settings().tool;
    };
    rememberTool();
    connect(&tools, &ToolBox::settingsChanged, this, rememberTool);
    connect(&drawing.selection(), &CanvasSelection::changed, this, &AdjustInHand::follow);
    follow();
}

void AdjustInHand::follow()
{
    const FloatingCells &floating = m_drawing.selection().state().floating;
    // Only a new id brings up the tool, so the user may take another one while the same cells
    // float, and moving them does not force it back.
    const bool areOthers = std::exchange(m_floatingId, floating.id) != floating.id;
    if (!floating.isEmpty() && areOthers)
        m_tools.setTool(DrawingTool::adjust);
    else if (floating.isEmpty() && m_tools.settings().tool == DrawingTool::adjust)
        m_tools.setTool(m_before);
}
