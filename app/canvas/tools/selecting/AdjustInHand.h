#pragma once

#include "canvas/tools/ToolBox.h"

class Drawing;

/// Takes the adjust tool in hand when cells begin to float, by whatever way, and then the tool from before.
class AdjustInHand : public QObject {
public:
    AdjustInHand(Drawing &drawing, ToolBox &tools);

private:
    void follow();

    Drawing &m_drawing;
    ToolBox &m_tools;
    DrawingTool m_before = DrawingTool::select;
    /// Of what floats now.
    QString m_floatingId;
};
