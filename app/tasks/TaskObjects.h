/*
 * Owns the objects for bead tasks and shares them with the QML engine.
 */
#pragma once

#include "beads/BeadObjects.h"
#include "components/ComponentObjects.h"
#include "library/LibraryObjects.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/pieces/TaskPicture.h"
#include "tasks/records/BeadTasks.h"

struct TaskObjects {
    TaskObjects(Database &database, ComponentObjects &components, BeadObjects &beads, LibraryObjects &library)
        : tasks(database)
        , taskPictures(tasks)
        , taskCreation(tasks, library.libraryActions, components.router, components.layers, beads.colorSystems)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, tasks);
        SharedObjects::share(engine, taskPictures);
        SharedObjects::share(engine, taskCreation);
    }

    /* Must stay the first member: members are built in the order of their declaration, and the two
       below receive it in their constructors. */
    BeadTasks tasks;
    TaskPictures taskPictures;
    TaskCreation taskCreation;
};
