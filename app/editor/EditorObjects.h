#pragma once

#include "components/ComponentObjects.h"
#include "editor/colors/ColorFilter.h"
#include "editor/document/RecoveryCopies.h"
#include "editor/screen/EditorPanels.h"
#include "store/StoreObjects.h"

struct EditorObjects {
    EditorObjects(CoreObjects &core, StoreObjects &store, ComponentObjects &components)
        : editorPanels(core.preferences)
        , recoveryCopies(core.profile, store.documents, components.language, components.layers)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, editorPanels);
        SharedObjects::share(engine, colorFilter);
        SharedObjects::share(engine, recoveryCopies);
    }

    EditorPanels editorPanels;
    ColorFilter colorFilter{nullptr};
    RecoveryCopies recoveryCopies;
};
