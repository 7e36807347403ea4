#pragma once

#include <QPoint>

/// Works on cells. It hears what its pointer does, also outside the picture.
class CellTool {
public:
    /// When a finger begins to work, which may be the first of two that zoom.
    enum class TouchStart { atOnce, afterDelay, onRelease };

    CellTool() = default;
    virtual ~CellTool() = default;
    CellTool(const CellTool &) = delete;
    CellTool &operator=(const CellTool &) = delete;

    /// Whether a gesture may begin now. If not, the user has heard why.
    virtual bool mayBegin() { return true; }
    virtual void press(QPoint cell) = 0;
    /// The pointer came to another cell, which may lie far from the last one.
    virtual void drag(QPoint) { }
    virtual void release(QPoint) { }
    /// Another finger came to move the view, or the system took the pointer away.
    virtual void cancel() { }

    virtual TouchStart touchStart() const { return TouchStart::afterDelay; }
    /// Whether it works on what lies between a press and its release, as a line does.
    virtual bool spansCells() const { return false; }
};
