#pragma once

#include "beads/BeadObjects.h"
#include "components/ComponentObjects.h"
#include "editor/colors/ColorFilter.h"
#include "editor/screen/EditorPanels.h"
#include "editor/start/CanvasCreator.h"

struct EditorObjects {
    EditorObjects(CoreObjects &core, ComponentObjects &components, BeadObjects &beads)
        : editorPanels(core.preferences)
        , canvasCreator(core.preferences, beads.inventory, components.language, components.router)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, editorPanels);
        SharedObjects::share(engine, colorFilter);
        SharedObjects::share(engine, canvasCreator);
    }

    EditorPanels editorPanels;
    ColorFilter colorFilter{nullptr};
    CanvasCreator canvasCreator;
};
