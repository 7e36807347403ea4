/*
 * Offers the same construct-and-share shape as ArtworkObjects, but creates and shares nothing.
 */
#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"

struct ArtworkPageObjects {
    ArtworkPageObjects(CoreObjects &, ApiObjects &, ComponentObjects &, CommunityObjects &) {}

    void shareWith(QQmlEngine &) {}
};
