/*
 * Has nothing to create or share: its constructor and shareWith take their arguments and do
 * nothing.
 */
#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"

struct HomepageObjects {
    HomepageObjects(CoreObjects &, ApiObjects &, ComponentObjects &, CommunityObjects &) {}

    void shareWith(QQmlEngine &) {}
};
