/*
 * Builds the Watermark from parts of the core, API and component objects, which must therefore
 * exist first, and shares it with the QML engine.
 */
#pragma once

#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"
#include "core/CoreObjects.h"
#include "exports/watermark/Watermark.h"

struct ExportObjects {
    ExportObjects(CoreObjects &core, ApiObjects &api, ComponentObjects &components)
        : watermark(core.preferences, api.session, components.pictures, components.images, components.layers,
                    core.profile)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, watermark); }

    Watermark watermark;
};
