#pragma once

#include "beads/BeadObjects.h"
#include "components/ComponentObjects.h"
#include "editor/colors/ColorFilter.h"
#include "editor/document/RecoveryCopies.h"
#include "editor/screen/EditorPanels.h"
#include "editor/start/CanvasCreator.h"
#include "store/StoreObjects.h"

struct EditorObjects {
    EditorObjects(CoreObjects &core, StoreObjects &store, ComponentObjects &components, BeadObjects &beads)
        : editorPanels(core.preferences)
        , canvasCreator(core.preferences, beads.inventory, components.language, components.router)
        , recoveryCopies(core.profile, store.documents, components.language, components.layers)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, editorPanels);
        SharedObjects::share(engine, colorFilter);
        SharedObjects::share(engine, canvasCreator);
        SharedObjects::share(engine, recoveryCopies);
    }

    EditorPanels editorPanels;
    ColorFilter colorFilter{nullptr};
    CanvasCreator canvasCreator;
    RecoveryCopies recoveryCopies;
};
