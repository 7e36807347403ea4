/*
 * Builds the gallery's service and shares it with the QML engine. The service keeps references to
 * the core and API objects, so these must outlive it.
 */
#pragma once

#include "api/ApiObjects.h"
#include "core/CoreObjects.h"
#include "gallery/atlas/MotifAtlasService.h"

struct GalleryObjects {
    GalleryObjects(CoreObjects &core, ApiObjects &api)
        : motifAtlas(api.client, api.credits, api.auth, core.preferences, api.session, core.deployment)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, motifAtlas); }

    MotifAtlasService motifAtlas;
};
