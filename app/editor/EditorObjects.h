/*
 * Holds the shared objects of the editor as members, builds them from members of the core, store,
 * canvas, component and bead bundles, and hands them to a QML engine. Those bundles have to exist
 * before this one is constructed, and shareWith() comes after that.
 */
#pragma once

#include "beads/BeadObjects.h"
#include "canvas/CanvasObjects.h"
#include "components/ComponentObjects.h"
#include "editor/ai/AiSettings.h"
#include "editor/colors/ColorFilter.h"
#include "editor/document/ProjectFiles.h"
#include "editor/document/RecoveryCopies.h"
#include "editor/placing/PatternPlacer.h"
#include "editor/reference/ReferenceImageStore.h"
#include "editor/screen/EditorPanels.h"
#include "editor/text/TextStyle.h"
#include "store/StoreObjects.h"

struct EditorObjects {
    EditorObjects(CoreObjects &core, StoreObjects &store, CanvasObjects &canvas, ComponentObjects &components,
                  BeadObjects &beads)
        : editorPanels(core.preferences)
        , recoveryCopies(core.profile, store.documents, components.layers)
        , projectFiles(store.documents, components.fileDialogs, components.files, components.router, components.layers,
                       beads.brandAdaptation, canvas.tools)
        , referenceImages(core.preferences, components.images, components.layers)
        , textStyle(canvas.tools)
        , aiSettings(core.preferences)
        , patternPlacer(beads.inventory, beads.colorSystems, components.router, components.layers)
    {
        /* The folder is assigned once the store has been constructed, so nothing in the store's
           constructor can depend on this path. */
        referenceImages.folder = core.profile.filePath("reference_images");
    }

    /* An object that is added to this struct needs a line here too, or the engine is not given
       this instance. */
    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, editorPanels);
        SharedObjects::share(engine, colorFilter);
        SharedObjects::share(engine, recoveryCopies);
        SharedObjects::share(engine, projectFiles);
        SharedObjects::share(engine, referenceImages);
        SharedObjects::share(engine, textStyle);
        SharedObjects::share(engine, aiSettings);
        SharedObjects::share(engine, patternPlacer);
    }

    /* C++ constructs these in the order in which they stand here, whatever the initializer list
       says, and destroys them in reverse. */
    EditorPanels editorPanels;
    ColorFilter colorFilter{nullptr};
    RecoveryCopies recoveryCopies;
    ProjectFiles projectFiles;
    ReferenceImageStore referenceImages;
    TextStyle textStyle;
    AiSettings aiSettings;
    PatternPlacer patternPlacer;
};
