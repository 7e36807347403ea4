/*
 * Builds the tool box and the canvas display on the same preferences, and hands these very objects
 * to a QML engine on request.
 */
#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
#include "core/CoreObjects.h"

struct CanvasObjects {
    explicit CanvasObjects(CoreObjects &core)
        : tools(core.preferences)
        , canvasDisplay(core.preferences)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, tools);
        SharedObjects::share(engine, canvasDisplay);
    }

    ToolBox tools;
    CanvasDisplay canvasDisplay;
};
