#pragma once

#include "core/sharing/SharedObjects.h"
#include "creation/charts/ChartReader.h"

struct CreationObjects {
    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, chartReader); }

    ChartReader chartReader;
};
