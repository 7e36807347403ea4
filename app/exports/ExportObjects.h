#pragma once

#include "components/ComponentObjects.h"
#include "core/CoreObjects.h"
#include "exports/watermark/Watermark.h"

struct ExportObjects {
    ExportObjects(CoreObjects &core, ComponentObjects &components)
        : watermark(core.preferences, components.pictures, components.images, components.layers, core.profile)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, watermark); }

    Watermark watermark;
};
