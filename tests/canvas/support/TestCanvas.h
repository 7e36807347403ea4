#pragma once

#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasInput.h"
#include "canvas/support/PictureText.h"
#include "canvas/tools/ToolBox.h"
#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

/// A small picture with all tools, worked on through the pointer.
class TestCanvas {
public:
    /// Opens a canvas of the size of the picture, which is its only layer.
    explicit TestCanvas(const std::string &picture = "........ ........ ........ ........ ........ ........");

    /// The cells of the active layer.
    std::string picture() const { return textOf(*drawing.activeLayer(), drawing.size()); }
    /// What the tool would draw.
    std::string preview() const;

    /// Presses at the first cell, moves over the others and releases at the last.
    void drag(const QList<QPoint> &cells);

    static CellPointer mouse(double x, double y) { return {0, false, {x, y}}; }
    static CellPointer finger(int id, double x, double y) { return {id, true, {x, y}}; }

private:
    QTemporaryDir m_profile;
    Preferences m_preferences{m_profile.filePath("preferences.ini")};

public:
    ToolBox tools{m_preferences};
    Drawing drawing;
    CanvasInput input{drawing, tools};
};
