/*
 * Owns the conversion queue and the chart reader and shares both with QML; the AiJobs passed in
 * must outlive the queue.
 */
#pragma once

#include "creation/aitasks/LocalConvertQueue.h"
#include "creation/charts/ChartReader.h"

struct CreationObjects {
    explicit CreationObjects(AiJobs &jobs)
        : localConvertQueue(jobs)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, localConvertQueue);
        SharedObjects::share(engine, chartReader);
    }

    LocalConvertQueue localConvertQueue;
    ChartReader chartReader;
};
