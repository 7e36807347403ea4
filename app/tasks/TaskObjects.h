#pragma once

#include "components/ComponentObjects.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/records/BeadTasks.h"

struct TaskObjects {
    TaskObjects(Database &database, ComponentObjects &components)
        : tasks(database)
        , taskCreation(tasks, components.router)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, tasks);
        SharedObjects::share(engine, taskCreation);
    }

    BeadTasks tasks;
    TaskCreation taskCreation;
};
