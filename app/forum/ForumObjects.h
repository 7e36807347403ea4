#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"

struct ForumObjects {
    ForumObjects(CoreObjects &, ApiObjects &, ComponentObjects &, CommunityObjects &) {}

    void shareWith(QQmlEngine &) {}
};
