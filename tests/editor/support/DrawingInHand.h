#pragma once

#include "canvas/input/CanvasInput.h"
#include "canvas/tools/ToolBox.h"
#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>
#include <random>

/// A drawing with all tools but no window, for walks that take the same turns each time.
class DrawingInHand : public testing::Test {
protected:
    int any(int count) { return int(random() % uint(count)); }

    std::mt19937 random{20240611};
    QTemporaryDir profile;
    Preferences preferences{profile.filePath("preferences.ini")};
    ToolBox tools{preferences};
    Drawing drawing;
    CanvasInput input{drawing, tools};
    CanvasSelection &selection = drawing.selection();
};
